export const texts: Record<string, string> = {
  // The forge
  '（品質{quality}以上）': ' (quality {quality}+)',
  '炉は良好な状態です（修復は不要）': 'The forge is in good condition (no repair needed).',
  '回復量が不正です': 'Invalid repair amount.',
  '神代の鍛冶場はこれ以上高められない': 'The Primordial Forge cannot be raised any further.',
  '「{sword}」を捧げ、「{skill}」の魂を宿した': 'Offered “{sword}” and took in the soul of “{skill}”',
  '打ち直しに失敗——「{skill}」を宿し、品質は{quality}へ落ちた（{cost}G）': 'Reforging failed — it took in “{skill}”, but quality fell to {quality} ({cost} G)',
  '打ち直しに失敗——品質は{quality}へ落ちた（{cost}G）': 'Reforging failed — quality fell to {quality} ({cost} G)',
  '「{skill}」を宿し、品質{quality}へ鍛え直した（{cost}G）': 'Reforged to quality {quality}, taking in “{skill}” ({cost} G)',
  '品質{quality}へ鍛え直した（{cost}G）': 'Reforged to quality {quality} ({cost} G)',

  // Purification
  'この剣に清める浸食はない。': 'This blade has no erosion to cleanse.',
  '浄化の資金が足りない。': 'Not enough gold for the purification.',
  '浄化できるのは鑑定済みの在庫の剣だけ。': 'Only appraised blades in stock can be purified.',
  '研鑽で「清めの技法」を会得すると利用できる。': 'Available once you learn “Purification craft” under Mastery.',
  '有料浄化には教会との盟友の縁が必要。': 'Paid purification requires Sworn Ally standing with the Church.',

  // Advanced mastery
  '1段につき素材倉庫 +32枠。施設と基本技能を合わせて最大300枠。': 'Material storage +32 slots per rank. At most 300 slots with facilities and basic skills.',
  '1段につき献上の勢力評価上限 +12。5段で上限80。': 'Standing cap for offerings +12 per rank. The cap is 80 at rank 5.',
  '1段につき渾身の手滑り率 -2ポイント。下限4%。': 'All-out mishap chance -2 points per rank, down to 4%.',
  '追加支度を選ぶと、1段につき素材遠征の成功率 +2・死亡率 -1ポイント。追加費用は出発前に表示。': 'With extra provisions, material expeditions gain +2 points of success and -1 point of death risk per rank. The extra cost is shown before departure.',
  '教会の盟友なら、在庫の剣を有料で浄化できる。1段につき1回の軽減量 +5。品質は変わらない。': 'As a Sworn Ally of the Church, you can pay to purify blades in stock. Each rank removes 5 more erosion at a time. Quality does not change.',

  // Workshop
  '同時製作が 2 → 6 枠になり、火入れの「渾身の一打」が解禁される': 'Each forge now takes two blades (forging slots 2 → 6), and the all-out strike is unlocked at lighting',
  '同時製作が 6 → 8 枠に増える': 'Forging slots rise 6 → 8',
  '同時製作が 8 → 10 枠になり、回収した魔剣を 2 振りまとめて打ち込めるようになる（来歴が重なる）': 'Forging slots rise 8 → 10, and two recovered blades can be folded into one (their chronicles combine)',
  '同時製作が 10 → 12 枠になり、魔剣を 3 振りまで打ち込めるようになる': 'Forging slots rise 10 → 12, and up to three blades can be folded into one',
  '交易網を広げる': 'Expand the Trade Network',
  '交易網はこれ以上広げられません': 'The trade network cannot be expanded any further.',

  // What the appraisal eye reads
  '野心': 'Ambition',
  '倫理観': 'Ethics',
  '器（適合率）': 'Capacity (fit)',
  '寿命': 'Lifespan',
  '状態: 未鑑定（真の姿は鑑定魔法で明らかになる）': 'State: unappraised (an appraisal reveals its true form)',

  // How well a material is known
  '未知': 'Unknown',
  '見習い': 'Beginner',
  '熟知': 'Well known',
  '精通': 'Proficient',

  // The chronicle of a blade
  'この剣を御し、英雄となった': 'Mastered this blade and became a hero',
  '魔剣に呑まれ、災いとなった': 'Devoured by the blade, became a calamity',
  '{owner}から貸し出した剣が戻った': 'The lent blade came back from {owner}',
  '英雄': 'Hero',
};
