/** What each branch of the skill tree is for. */
export const SKILL_BRANCH_HINTS: Readonly<Record<string, string>> = {
  鑑定眼: '客の本質を見抜く',
  鍛冶: '出来の良い剣を打つ',
  商才: '高く売る',
  交渉: '取りこぼさない',
  経営: '店を大きくする',
};

/** The effect of one rank of the skills that come late. */
export const LATE_SKILL_NOTES: Readonly<Record<string, string>> = {
  storehouse: '倉庫 +32枠 / 段（最大300枠）',
  patron: '献上の評価上限 +12 / 段（最大80）',
  steady_hammer: '手滑り率 -2ポイント / 段（下限4%）',
  provisions: '追加支度で成功率 +2・死亡率 -1ポイント / 段',
  purification: '有料浄化 5 / 段。教会の盟友が条件。',
};
