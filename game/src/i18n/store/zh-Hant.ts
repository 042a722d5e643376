export const texts: Record<string, string> = {
  '関係者 — 静かに残す': '相關者 — 靜靜保存',
};
