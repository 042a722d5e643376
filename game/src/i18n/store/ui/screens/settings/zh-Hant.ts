export const texts: Record<string, string> = {
  '上書き前のバックアップを復元する？': '還原覆寫前的備份？',
  '復元する': '還原',
};
