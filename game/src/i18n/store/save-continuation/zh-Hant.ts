export const texts: Record<string, string> = {
  '保存先を上書きして再開': '覆蓋此存檔並繼續',
};
