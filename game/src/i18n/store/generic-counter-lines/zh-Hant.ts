export const texts: Record<string, string> = {
  '現在の浸食': '當前侵蝕',
};
