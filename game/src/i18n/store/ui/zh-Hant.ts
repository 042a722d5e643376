export const texts: Record<string, string> = {
  '？ 見方': '？ 說明',
};
