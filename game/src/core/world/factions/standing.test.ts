/*
 * Checks standings, sword orders and the fate of sold swords on a workshop without a full session
 * around it. Each test starts from a fresh workshop, and those that need a certain outcome swap in
 * one with scripted random numbers. In the last group `sellTo` sells a sword to a made-up owner,
 * one `advanceDay` decides what becomes of it, and the events, effects and chronicle are read
 * afterwards.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { CraftingFacade } from '../../workshop/crafting-facade.ts';
import { openTestWorkshop, stockTestSword } from '../../workshop/test-workshop.ts';

let workshop: CraftingFacade;
// The tests change gold, standings and even the variable itself, so nothing may carry over.
beforeEach(() => {
  workshop = openTestWorkshop();
});

describe('standing', () => {
  // 59 + 2 reaches 61 and costs the rival 1, and 70 + 20 costs it 3. A rival already down at 25
  // loses nothing, and neither does one at 40 when the gain stops at 50.
  it.each([
    { knights: 59, gain: 2, thieves: 40, chilled: 39 },
    { knights: 59, gain: 2, thieves: 25, chilled: 25 },
    { knights: 70, gain: 20, thieves: 40, chilled: 37 },
    { knights: 30, gain: 20, thieves: 40, chilled: 40 },
  ])('of $knights + $gain turns the rival from $thieves to $chilled', (row) => {
    workshop.factionStanding.set('騎士団', row.knights).set('盗賊団', row.thieves);
    // Must come before the real change, as it starts from the live standings.
    const preview = workshop.previewFactionStandingChanges('騎士団', [row.gain]);
    workshop.addFactionStanding('騎士団', row.gain);
    expect(workshop.getFactionStanding('盗賊団')).toBe(row.chilled);
    // A rival that keeps its standing is absent from the preview, leaving the knights alone.
    expect(preview).toHaveLength(row.chilled === row.thieves ? 1 : 2);
    for (const { faction, after } of preview) expect(workshop.getFactionStanding(faction)).toBe(after);
  });

  it('makes news when it reaches another tier', () => {
    workshop.addFactionStanding('教会', 60);
    workshop.addFactionStanding('教会', 5);
    // From 65 down to -1935 skips several tiers but makes a single event, naming the tier where it
    // ends. The step from 60 to 65 made none, hence two messages in all.
    workshop.addFactionStanding('教会', -2000);
    expect(workshop.getFactionEvents().map((event) => event.Message)).toEqual([
      '教会 との関係が「盟友」へ深まった。',
      '教会 との関係が「敵対」へ冷え込んだ。',
    ]);
    expect(workshop.canFactionOrder('教会')).toBe(false);
    expect(workshop.getNextFactionTier(25)?.name).toBe('盟友');
  });
});

describe('an order for a sword', () => {
  // Names no reputation reward, so an order made from it as it stands gives none.
  const spec = { customerName: '騎士団 第一隊', minQuality: 60, rewardGold: 500, faction: '騎士団' };

  it('is met by a fitting sword, which then leaves its place in the shop', () => {
    workshop.initializeDisplaySlots();
    // One point below the required 60; the next sword meets it exactly, which shows that the limit
    // itself is enough.
    const poor = stockTestSword(workshop, { Quality: 59 });
    const good = stockTestSword(workshop, { Quality: 60 });
    // Puts the good sword on show, so that the sale has a place to clear.
    workshop.displaySword(1, good.SwordID);
    const order = workshop.createOrder({ ...spec, rewardReputation: 3 });
    expect(workshop.fulfillOrder(order, poor.SwordID)).toBe(false);
    expect(workshop.getLastError()).toBe('魔剣が注文の条件を満たしていません');
    expect(workshop.fulfillOrder(order, good.SwordID)).toBe(true);
    expect(workshop.craftingSystem.getSword(good.SwordID)?.Chronicle).toMatchObject([{ Type: 'Sold' }]);
    expect(workshop.getDisplayedSwords()).toEqual([]);
    // 10500 is the reward of 500 on top of 10000. Both 3s come from the one `rewardReputation`,
    // which counts for the shop and the faction alike.
    expect([workshop.playerGold, workshop.getReputation(), workshop.getFactionStanding('騎士団')]).toEqual([
      10500, 3, 3,
    ]);
    // The closed order is reported before the sword is looked at, so the unfit sword now brings
    // the other message.
    expect(workshop.fulfillOrder(order, poor.SwordID)).toBe(false);
    expect(workshop.getLastError()).toBe('有効な注文がありません');
  });

  it('leaves the private gallery alone', () => {
    workshop.initializePrivateGallery();
    const { SwordID: id } = stockTestSword(workshop, { Quality: 90 });
    const order = workshop.createOrder(spec);
    // With quality 90 against 60 the sword would fit; only its place in the gallery rules it out.
    workshop.displaySwordInRoom(1, id);
    expect(workshop.swordMeetsOrder(order, id)).toBe(false);
    workshop.removeFromRoom(1);
    expect(workshop.swordMeetsOrder(order, id)).toBe(true);
  });

  it('is open through the turn of its deadline', () => {
    workshop.createOrder({ ...spec, deadlineDay: 3 });
    // Two turns lead to day 3, the deadline itself; the next turn passes it.
    workshop.advanceDay(2);
    expect(workshop.getOpenOrders()).toHaveLength(1);
    workshop.advanceDay();
    expect(workshop.getOpenOrders()).toHaveLength(0);
  });
});

describe('the fate of a sold sword', () => {
  // Ambition and ethics always add up to 100, so one number sets the owner's character. The caller
  // still has to advance the day to learn the outcome.
  function sellTo(ambition: number, quality: number): number {
    const { SwordID: id } = stockTestSword(workshop, { Quality: quality });
    const owner = { name: 'ガロ', affiliation: '傭兵団', ambition, ethics: 100 - ambition, lifespanDays: 99 };
    workshop.sellSwordToBuyer(id, owner, { paid: 0 });
    workshop.observationSystem.setConfig({ corruptionThreshold: 1 });
    // Set after the sale, so that each outcome starts from a reputation of exactly 4 whatever the
    // sale did to it.
    workshop.setReputation(4);
    return id;
  }

  it('can cost lives, gold and a name, and sends the blade back stronger', () => {
    // Replaced before `sellTo` runs, because that helper works on whatever `workshop` holds at the
    // time.
    workshop = openTestWorkshop(new ScriptedRng(4));
    // The rampage is expected to take all 300, and likewise the whole reputation of 4.
    workshop.playerGold = 300;
    const id = sellTo(100, 100);
    workshop.advanceDay();
    expect(workshop.drainObservationEvents().map((event) => event.Type)).toEqual([
      'Berserk',
      'SwordReturned',
    ]);
    expect(workshop.drainOutcomeEffects()).toEqual([
      {
        recordId: 1,
        type: 'Berserk',
        ownerName: 'ガロ',
        fame: -4,
        infamy: 10,
        gold: -300,
        victims: 5,
        faction: '傭兵団',
        factionDelta: -12,
      },
    ]);
    expect(workshop.getMemorial()).toMatchObject([{ SwordTitle: '呪剣', Victims: 5 }]);
    expect(workshop.getWorldFigures()).toMatchObject([{ Name: 'ガロ', Type: 'Fallen' }]);
    const sword = workshop.craftingSystem.getSword(id);
    // Back in stock with its quality kept, but no longer appraised.
    expect(sword).toMatchObject({ Status: 'InStock', Quality: 100, Appraised: false, Title: '呪剣' });
    expect(sword?.Chronicle.map((entry) => entry.Type)).toEqual(['Sold', 'Berserk', 'Returned']);
  });

  it('counts the victims of all rampages, also those long past, and nobody else', () => {
    // These deaths have nothing to do with a rampage, so the two counts must differ by exactly 7
    // at the end.
    workshop.addCasualties(7);
    sellTo(100, 60);
    workshop.advanceDay();
    const [rampage] = workshop.drainObservationEvents();
    // Applies the same event 600 more times, so the victim count has to hold over a long history.
    for (let more = 0; more < 600; more++) workshop.applyWorldFeedback([rampage!]);
    expect(workshop.getRampageVictims()).toBe(workshop.getCasualtyCount() - 7);
  });

  it('can make a hero, who keeps it', () => {
    const id = sellTo(0, 60);
    workshop.advanceDay();
    // 4 from `sellTo` and 8 for the hero; the owner's faction gains the same 8 from zero.
    expect(workshop.getReputation()).toBe(12);
    expect(workshop.getFactionStanding('傭兵団')).toBe(8);
    expect(workshop.craftingSystem.getSword(id)).toMatchObject({
      Status: 'Sold',
      Title: '英雄の佩剣',
      Chronicle: [{ Type: 'Sold' }, { Type: 'Hero' }],
    });
  });

  it('can be a loss, which its history tells and the smith’s name pays for', () => {
    workshop = openTestWorkshop(new ScriptedRng(0));
    const id = sellTo(50, 60);
    // `sellTo` sets this threshold to 1, so raising it only works after that call and before the
    // day advances.
    workshop.observationSystem.setConfig({ corruptionThreshold: 100 });
    workshop.advanceDay();
    expect(workshop.drainOutcomeEffects()).toMatchObject([{ type: 'Lost', fame: 0, infamy: 2 }]);
    const sword = workshop.craftingSystem.getSword(id);
    expect(sword?.Chronicle.map((entry) => entry.Type)).toEqual(['Sold', 'Lost']);
  });

  it('leaves with its owner’s line a sword that was buried', () => {
    const id = sellTo(100, 60);
    // The owner is as ambitious as in the rampage that returned its sword; here the filter refuses
    // the return, so the sword stays sold.
    workshop.setSwordReturnFilter(() => false);
    workshop.advanceDay();
    expect(workshop.craftingSystem.getSword(id)?.Status).toBe('Sold');
  });
});
