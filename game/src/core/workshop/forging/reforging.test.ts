/*
 * Runs reforging and purification through a whole test workshop with scripted dice. Most cases ask
 * for a preview and then do the deed, to prove that both give the same figures or the same
 * refusal. Gold is compared afterwards, since a refusal must cost nothing. Test swords have
 * quality 50 unless a case sets another, and the workshop's starting skill gives a gain of 6 and a
 * mishap chance of 18 percent.
 */
import { describe, expect, it } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { Sword } from '../swords/sword.ts';
import { openTestWorkshop, stockTestSword } from '../test-workshop.ts';

function workshopWith(...rolls: number[]) {
  const workshop = openTestWorkshop(new ScriptedRng(...rolls));
  workshop.appraisalSystem.setUniqueSkillPool([]);
  workshop.playerGold = 50000;
  return workshop;
}

/**
 * Sets the appraised value that both price formulas read, so that a case can expect exact costs.
 * The sword must already have an appraisal.
 */
function worth(sword: Sword, gold: number): Sword {
  sword.AppraisalResult!.AppraisedValue = gold;
  return sword;
}

describe('reforging', () => {
  // Nine tenths of 1000 is below the minimum, so the cheap sword costs 3000, while 10000 gives
  // 9000. The catalyst adds 3000 for its value of 20000, on top of the sword's own price. An
  // unknown sword costs 0.
  it('costs by the value of the sword and of its catalyst', () => {
    const workshop = workshopWith();
    const cheap = worth(stockTestSword(workshop), 1000).SwordID;
    const dear = worth(stockTestSword(workshop), 10000).SwordID;
    const catalyst = worth(stockTestSword(workshop), 20000).SwordID;
    expect([
      workshop.getReforgeCost(cheap),
      workshop.getReforgeCost(dear),
      workshop.getReforgeCost(dear, catalyst),
      workshop.getReforgeCost(99),
    ]).toEqual([3000, 9000, 12000, 0]);
  });

  it.each([
    { skill: 1, mishap: 18, gain: 6 },
    { skill: 100, mishap: 3, gain: 19 },
  ])('at skill $skill fails in $mishap % of cases, else gains $gain', ({ skill, mishap, gain }) => {
    const workshop = workshopWith();
    workshop.setCraftingSkill(skill);
    expect([workshop.reforgeMishapPercent(), workshop.reforgeQualityGain()]).toEqual([mishap, gain]);
  });

  // The chance is 18 percent and a slip needs a roll below it, so 18 succeeds and 17 fails. The
  // other rows reach the limits: 198 + 6 stops at 200, and 3 - 5 stops at 1.
  it.each([
    { roll: 18, quality: 198, after: 200, mishap: false },
    { roll: 18, quality: 50, after: 56, mishap: false },
    { roll: 17, quality: 50, after: 45, mishap: true },
    { roll: 17, quality: 3, after: 1, mishap: true },
  ])('keeps what the preview promised: $quality becomes $after', ({ roll, quality, after, mishap }) => {
    const workshop = workshopWith(roll);
    const { SwordID: id } = stockTestSword(workshop, { Quality: quality });
    const preview = workshop.previewReforge(id);
    const result = workshop.reforgeSword(id);
    expect(result).toMatchObject({ ok: true, quality: after, mishap, reforgeCount: 1, cost: preview.cost });
    expect(mishap ? preview.qualityOnMishap : preview.qualityOnSuccess).toBe(after);
    expect(workshop.getPlayerGold()).toBe(50000 - preview.cost);
  });

  it('takes the soul of a catalyst, which is gone', () => {
    const workshop = workshopWith(99, 99);
    const target = stockTestSword(workshop, { InheritedSkills: ['業火'], BonusErosion: 12 });
    const catalyst = stockTestSword(workshop, { InheritedSkills: ['雷光', '吸命'] });
    const id = target.SwordID;
    workshop.factionStanding.set('教会', 100);
    expect(workshop.getReforgeCatalysts(id)).toEqual([
      { swordId: catalyst.SwordID, name: '古い剣', skills: ['雷光', '吸命'] },
    ]);
    expect(workshop.previewReforge(id, catalyst.SwordID)).toMatchObject({
      ok: true,
      catalystSkills: ['雷光', '吸命'],
      bonusErosionBefore: 12,
      bonusErosionAfter: 0,
    });
    // The catalyst lacks this skill. The refusal comes before payment and before the catalyst is
    // used up, so the next call can still reforge the same pair.
    const options = { catalystSwordId: catalyst.SwordID, graftSkill: '絶氷' };
    expect(workshop.reforgeSword(id, options).message).toBe('触媒はスキル「絶氷」を宿していません');
    expect(workshop.reforgeSword(id, { ...options, graftSkill: '吸命' }).graftedSkill).toBe('吸命');
    // The grafted skill goes in front of the sword's own. The catalyst's other skill is lost with
    // it, and the sword comes back appraised.
    expect(target).toMatchObject({ InheritedSkills: ['吸命', '業火'], BonusErosion: 0, Appraised: true });
    // The entries follow the order of the steps: the sacrifice, the reforge, then the church.
    expect(target.Chronicle.map(({ Text }) => Text)).toEqual([
      '「古い剣」を捧げ、「吸命」の魂を宿した',
      '打ち直された（1度目・品質56）',
      '教会の手で清められた（呪いの追加浸食 12 → 0）',
    ]);
    expect([catalyst.Status, workshop.getReforgeableSwords()]).toEqual(['Sold', [id]]);
  });

  it('can give birth to a legend', () => {
    const workshop = workshopWith(99);
    // The reforge lifts quality from 95 to 101 and the inheritance count from 1 to 2, and the
    // birth is recorded under inheritance.
    const { SwordID: id } = stockTestSword(workshop, { Quality: 95, InheritanceCount: 1 });
    expect(workshop.isLegendarySword(id)).toBe(false);
    expect(workshop.reforgeSword(id).becameLegend).toBe(true);
    expect(workshop.drainLegendBirths()).toMatchObject([
      { swordId: id, reason: 'inheritance', quality: 101 },
    ]);
  });

  it('gives preview and smith the same reason to refuse', () => {
    const workshop = workshopWith();
    const target = stockTestSword(workshop);
    const plain = stockTestSword(workshop);
    const sold = stockTestSword(workshop);
    const raw = stockTestSword(workshop);
    raw.Appraised = false;
    workshop.craftingSystem.markAsSold(sold.SwordID);
    const id = target.SwordID;
    // A catalyst of 0 means none. Each row breaks one rule of the shared plan, so preview and
    // smith must answer with the same text.
    const cases: [sword: number, catalyst: number, reason: string][] = [
      [99, 0, 'SwordID 99 が見つかりません'],
      [sold.SwordID, 0, '打ち直せるのは在庫中（未装備・未売却）の魔剣のみ'],
      [raw.SwordID, 0, '未鑑定の魔剣は打ち直せません（先に鑑定を）'],
      [id, id, '同じ剣を触媒にはできません'],
      [id, sold.SwordID, '触媒にできるのは在庫中の魔剣のみ'],
      [id, plain.SwordID, '触媒にはユニークスキルを宿した剣が必要です'],
    ];
    for (const [swordId, catalystSwordId, reason] of cases) {
      expect(workshop.previewReforge(swordId, catalystSwordId).reason).toBe(reason);
      expect(workshop.reforgeSword(swordId, { catalystSwordId }).message).toBe(reason);
    }
    // One gold short of the minimum price. Unlike the refusals above, this one still shows cost
    // and quality, so the player can see what to save for.
    workshop.playerGold = 2999;
    expect(workshop.previewReforge(id)).toMatchObject({ ok: false, cost: 3000, qualityOnSuccess: 56 });
    expect(workshop.reforgeSword(id).ok).toBe(false);
    expect(workshop.getPlayerGold()).toBe(2999);
  });
});

// A sword on display or set aside for someone is refused by the same material check in validation,
// reforging and purification. That check comes before church rank and standing, so this workshop
// needs neither to get the expected reason.
it('keeps shown and promised swords from the fire, whatever the plan', () => {
  const workshop = workshopWith();
  workshop.initializeDisplaySlots();
  const shown = stockTestSword(workshop).SwordID;
  const promised = stockTestSword(workshop).SwordID;
  const free = stockTestSword(workshop).SwordID;
  workshop.displaySword(1, shown);
  workshop.setSwordReservationCheck((id) => id === promised);
  const reasons = [
    [shown, '素材魔剣 古い剣 は展示中です（先に展示を外してください）'],
    [promised, '取り置き中の魔剣は使えません（先に取り置きを解除してください）'],
  ] as const;
  for (const [id, reason] of reasons) {
    expect(workshop.validateSwordMaterials([id])).toBe(false);
    expect(workshop.getLastError()).toBe(reason);
    expect(workshop.reforgeSword(id).message).toBe(reason);
    expect(workshop.purifySword(id).message).toBe(reason);
  }
  expect(workshop.getReforgeableSwords()).toEqual([free]);
});

describe('purification', () => {
  // Rank 2 removes up to 10 points at a time, and a standing of 60 is the least that the church
  // accepts; 59 is refused further down.
  function churchFriend(gold: number) {
    const workshop = workshopWith();
    workshop.mastery.purificationLevel = 2;
    workshop.factionStanding.set('教会', 60);
    workshop.playerGold = gold;
    return workshop;
  }

  // At a value of 1000 each point costs 1002 gold, so 10 points make 10020 and 4 points make 4008.
  it.each([
    { quality: 50, before: 10, after: 0, cost: 10020 },
    { quality: 100, before: 20, after: 10, cost: 10020 },
    { quality: 20, before: 4, after: 0, cost: 4008 },
  ])('takes at most 5 points a rank: $before becomes $after', ({ quality, before, after, cost }) => {
    const workshop = churchFriend(20000);
    const sword = worth(stockTestSword(workshop, { Quality: quality }), 1000);
    expect(workshop.previewPurification(sword.SwordID)).toMatchObject({ ok: true, before, after, cost });
    const message = `教会で剣を清めた（浸食 ${before} → ${after}・費用 ${cost}G）`;
    expect(workshop.purifySword(sword.SwordID)).toEqual({ ok: true, message, cost, before, after });
    expect(sword.AppraisalResult?.ErosionLevel).toBe(after);
    // The stored level and the freshly computed one must agree, or the next purchase would start
    // from another number than the one shown.
    expect(workshop.appraisalSystem.erosionFor(sword)).toBe(after);
    expect(workshop.getPlayerGold()).toBe(20000 - cost);
  });

  it('takes off more each time, until the blade is clean and stays so', () => {
    const workshop = churchFriend(50000);
    const { SwordID: id } = worth(stockTestSword(workshop, { Quality: 100 }), 1000);
    // Erosion goes from 20 to 10 to 0. The third call is refused and reports the unchanged 0.
    const left = [1, 2, 3].map(() => workshop.purifySword(id).after);
    expect(left).toEqual([10, 0, 0]);
    expect(workshop.previewPurification(id).reason).toBe('この剣に清める浸食はない。');
  });

  // Conditions are broken from the last one checked to the first, and none is mended, so each new
  // reason has to win over those before it.
  it('is refused with the first reason, and then costs nothing', () => {
    const workshop = churchFriend(100);
    const { SwordID: id } = stockTestSword(workshop);
    const refusal = () => {
      const { reason } = workshop.previewPurification(id);
      expect(workshop.purifySword(id)).toMatchObject({ ok: false, message: reason, cost: 0 });
      return reason;
    };
    expect(refusal()).toBe('浄化の資金が足りない。');
    workshop.factionStanding.set('教会', 59);
    expect(refusal()).toBe('有料浄化には教会との盟友の縁が必要。');
    workshop.mastery.purificationLevel = 0;
    expect(refusal()).toBe('研鑽で「清めの技法」を会得すると利用できる。');
    workshop.craftingSystem.markAsSold(id);
    expect(refusal()).toBe('浄化できるのは鑑定済みの在庫の剣だけ。');
    expect(workshop.getPlayerGold()).toBe(100);
  });
});
