import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { MilestoneCondition, SwordCriteria } from '../../../../content/people/chronicle-rows.ts';
import { meetCustomer, offerSword, openTestShop } from '../../../counter/test-counter.ts';
import type { CustomerId, SwordId } from '../../../rules/ids.ts';
import { SeededRng } from '../../../rules/random.ts';
import { GameSession } from '../../../session/game-session.ts';
import type { Sword } from '../../../workshop/swords/sword.ts';

vi.mock('../story-scene-list.ts', () => import('../test-story.ts'));
vi.mock('../../../../content/story/chronicle.ts', () => import('../test-story.ts'));

const KAISER: CustomerId = 1005;
let session: GameSession;

beforeEach(() => {
  session = openTestShop();
  session.beginDay();
});

function visit(): void {
  session.registerCustomerArrival(session.customer.generateUniqueCustomer(KAISER));
  session.conversation.memory(KAISER).talks += 1;
}

function entrust(fields: Partial<Sword> = {}): SwordId {
  const swordId = offerSword(session, { Category: '大剣', ...fields }, 10);
  expect(session.sellSwordToCustomerEx(swordId, KAISER, { force: true }).sold).toBe(true);
  return swordId;
}

/** Closes the shop, reads what is due of his story, and opens for the next turn. */
function endTurn(): string[] {
  session.endDay();
  const told = session.getPendingStoryScenes().filter(({ id }) => id.startsWith('kaiser'));
  for (const { id } of told) session.markStorySceneSeen(id);
  session.beginDay();
  return told.map(({ id }) => id);
}

function ownerOf(swordId: SwordId) {
  return session.craft.observationSystem.getActiveOwnerBySword(swordId)!;
}

/** What the roster says of him: how far, what is told now, and what the smith can do. */
function readRoster(): [number, string, string] {
  const thread = session.getPeopleThreads().find(({ customerId }) => customerId === KAISER)!;
  return [thread.chronicle!.step, thread.chronicle!.title, thread.next];
}

describe('a character’s chronicle', () => {
  it('goes from the meeting to the fate of the sword, also across a save', () => {
    visit();
    expect(readRoster()).toEqual([1, '出会い', 'その日の店じまいに人物章を読み、望みを確かめる']);
    expect(endTurn()).toEqual(['kaiser_met']);
    expect(readRoster()).toEqual([1, '大剣を待つ', '品質50以上の大剣を託す（期限なし）']);

    visit();
    entrust({ Category: '短剣' });
    expect(endTurn()).toEqual([]);
    visit();
    const swordId = entrust();
    expect(readRoster()).toEqual([2, '大剣を手に', '条件を果たした。次の店じまいに続章が語られる']);
    expect(endTurn()).toEqual(['kaiser_blade']);
    expect(session.getCharacterSwordBinding(KAISER)).toBe(swordId);

    const saved = JSON.parse(JSON.stringify(session.save()));
    session = new GameSession({ rng: new SeededRng(4) });
    session.load(saved);
    expect(readRoster()).toEqual([2, '空を見張る', '託した大剣を三度の半月、見守る（期限なし）']);
    Object.assign(ownerOf(swordId), { LifespanDays: 99, Trust: 100 });
    expect([endTurn(), endTurn(), endTurn()]).toEqual([[], [], ['kaiser_years']]);
    expect(readRoster().slice(1)).toEqual([
      '運命を見届ける',
      '託した剣の行く末を見届ける — 「観察の水晶」で運命が分かる',
    ]);

    Object.assign(ownerOf(swordId), { CurrentErosion: 100, Ambition: 0, Ethics: 100 });
    session.beginDay();
    expect(readRoster()).toEqual([4, '英雄となった', '運命は定まった。次の店じまいに結末が語られる']);
    expect(endTurn()).toEqual(['kaiser_hero']);
    expect(readRoster()).toEqual([4, '英雄となった', '']);
    expect(endTurn()).toEqual([]);
  });

  it('moves on by itself when the shop closes', () => {
    session.markStorySceneSeen('kaiser_met');
    session.beginDay();
    visit();
    const swordId = entrust();
    session.endDay();
    expect(session.getCharacterSwordBinding(KAISER)).toBe(swordId);
  });

  it('tells no two chapters in one turn', () => {
    visit();
    entrust();
    session.markStorySceneSeen('kaiser_met');
    expect(session.isCharacterMilestoneSatisfied(KAISER, 'blade')).toBe(false);
    session.beginDay();
    expect(session.isCharacterMilestoneSatisfied(KAISER, 'blade')).toBe(true);
  });

  it('reaches a side chapter whenever its goal is met, and keeps it', () => {
    const swordId = offerSword(session, { Category: '大剣' });
    expect(session.isCharacterMilestoneSatisfied(KAISER, 'wall')).toBe(false);
    const [slot] = session.craft.getEmptyRoomSlots();
    expect(session.craft.displaySwordInRoom(slot!, swordId)).toBe(true);
    expect(session.isCharacterMilestoneSatisfied(KAISER, 'wall')).toBe(true);
    session.craft.removeFromRoom(slot!);
    expect(session.isCharacterMilestoneSatisfied(KAISER, 'wall')).toBe(true);
  });

  it('goes on with any other sword once the first is lost or given back', () => {
    session.markStorySceneSeen('kaiser_met');
    session.beginDay();
    visit();
    const first = entrust();
    endTurn();
    visit();
    const second = entrust({ Quality: 90 });
    expect(session.getCharacterSwordBinding(KAISER)).toBe(first);
    session.craft.observationSystem.markRetired(first, session.getDay());
    expect(readRoster()[2]).toBe('剣を置いた。もう一振り託せば、縁を結び直せる（期限なし）');
    const third = entrust({ Category: '短剣', Quality: 10 });
    expect(session.getCharacterSwordBinding(KAISER)).toBe(third);
    expect(second).not.toBe(third);
  });

  it('tells the chapters that its bearer earned before his death, then his end, and asks for nothing more', () => {
    visit();
    endTurn();
    visit();
    const swordId = entrust();
    expect(endTurn()).toEqual(['kaiser_blade']);
    session.craft.currentDay += 3;
    session.craft.observationSystem.endOwner(ownerOf(swordId).RecordID, session.getDay());
    expect(readRoster()[2]).toBe('条件を果たした。次の店じまいに続章が語られる');
    expect([endTurn(), endTurn(), endTurn()]).toEqual([['kaiser_years'], ['kaiser_dead'], []]);
    expect(readRoster()).toEqual([4, '剣を置いた', '']);
  });

  it('has no end when its sword was never entrusted', () => {
    visit();
    endTurn();
    visit();
    const swordId = entrust({ Category: '短剣' });
    session.craft.observationSystem.endOwner(ownerOf(swordId).RecordID, session.getDay());
    expect(readRoster()).toEqual([1, '大剣を待つ', '']);
    expect([endTurn(), endTurn()]).toEqual([[], []]);
  });

  it('keeps the first fate', () => {
    visit();
    const swordId = entrust();
    Object.assign(ownerOf(swordId), { CurrentErosion: 100, Ambition: 0, Ethics: 100, LifespanDays: 99 });
    session.beginDay();
    expect(session.getChronicleFate(KAISER)).toEqual({ fate: 'Hero', swordId });
    session.craft.observationSystem.endOwner(ownerOf(swordId).RecordID, session.getDay());
    expect(session.getChronicleFate(KAISER)?.fate).toBe('Hero');
  });

  it('ends with a hero, whichever of his swords made him one', () => {
    visit();
    const main = entrust();
    const second = entrust({ Category: '短剣' });
    expect([ownerOf(main).Stored, session.getChronicleFate(KAISER)]).toEqual([true, undefined]);
    Object.assign(ownerOf(second), { Status: 'Hero' });
    expect(session.getChronicleFate(KAISER)).toEqual({ fate: 'Hero', swordId: second });
  });

  it('ends with the sword that it follows, whatever comes of another one', () => {
    session.markStorySceneSeen('kaiser_met');
    session.beginDay();
    visit();
    const old = entrust({ Category: '短剣' });
    const main = entrust();
    endTurn();
    Object.assign(ownerOf(old), { Status: 'Hero' });
    expect(session.getChronicleFate(KAISER)).toBeUndefined();
    session.craft.observationSystem.endOwner(ownerOf(main).RecordID, session.getDay());
    expect(session.getChronicleFate(KAISER)).toEqual({ fate: 'Dead', swordId: main });
  });
});

describe('a sword', () => {
  /** Sold on turn 10 with 40 erosion, now turn 20 and 60 erosion. */
  function entrustLongAgo(): SwordId {
    visit();
    const swordId = entrust({ Quality: 70, Title: '空裂き', ReforgeCount: 1 });
    Object.assign(ownerOf(swordId), { SoldDay: 10, SwordErosion: 40, CurrentErosion: 60, SwordQuality: 60 });
    session.craft.craftingSystem.addChronicle(swordId, { Day: 12, Type: 'Deed', Text: '' });
    session.craft.currentDay = 20;
    return swordId;
  }

  it.each<[SwordCriteria, SwordCriteria]>([
    [{ category: '大剣' }, { category: '短剣' }],
    [{ minQuality: 60 }, { minQuality: 61 }],
    [{ minErosionAtSale: 40, maxErosionAtSale: 40 }, { maxErosionAtSale: 39 }],
    [{ minCurrentErosion: 60 }, { minCurrentErosion: 61 }],
    [{ minOwnedTurns: 10 }, { minOwnedTurns: 11 }],
    [{ minChronicleEntries: 1 }, { minChronicleEntries: 2 }],
    [{ chronicleTypes: ['Hero', 'Deed'] }, { chronicleTypes: ['Hero'] }],
    [{ titled: true, minReforgeCount: 1 }, { minReforgeCount: 2 }],
    [{ inGallery: false }, { inGallery: true }],
    [{ heldByCustomerId: KAISER }, { heldByCustomerId: 1001 }],
    [{}, { element: '炎' }],
  ])('matches %j but not %j', (matching, other) => {
    const swordId = entrustLongAgo();
    expect(session.characterSwordMatches(swordId, matching, KAISER)).toBe(true);
    expect(session.characterSwordMatches(swordId, other, KAISER)).toBe(false);
  });

  it('counts the time with its holder until it was laid down, unless it must still be there', () => {
    const swordId = entrustLongAgo();
    session.craft.observationSystem.markRetired(swordId, 20);
    session.craft.currentDay = 90;
    const isHeld = (criteria: SwordCriteria) => session.characterSwordMatches(swordId, criteria, KAISER);
    expect(isHeld({ minOwnedTurns: 10 })).toBe(true);
    expect(isHeld({ minOwnedTurns: 11 })).toBe(false);
    expect(isHeld({ minOwnedTurns: 10, notLost: true })).toBe(false);
    expect(session.findMatchingCharacterSword(KAISER, { kind: 'customer', customerId: KAISER }, {})).toBe(
      undefined,
    );
  });

  it('is looked for among the newest first', () => {
    const [, newest] = [offerSword(session), offerSword(session)];
    expect(session.findMatchingCharacterSword(KAISER, { kind: 'any' }, {})).toBe(newest);
  });
});

describe('a goal', () => {
  const isMet = (condition: MilestoneCondition) => session.evaluateCharacterCondition(KAISER, condition);

  it('may ask for what the shop is known for', () => {
    session.craft.setReputation(50);
    session.craft.addFactionStanding('教会', 20);
    expect(isMet({ kind: 'reputation', min: 50 })).toBe(true);
    expect(isMet({ kind: 'reputation', min: 51 })).toBe(false);
    expect(isMet({ kind: 'infamy', min: 1 })).toBe(false);
    expect(isMet({ kind: 'factionStanding', faction: '教会', min: 20 })).toBe(true);
    expect(
      isMet({
        kind: 'any',
        conditions: [
          { kind: 'infamy', min: 1 },
          { kind: 'reputation', min: 1 },
        ],
      }),
    ).toBe(true);
    expect(
      isMet({
        kind: 'all',
        conditions: [
          { kind: 'reputation', min: 1 },
          { kind: 'infamy', min: 1 },
        ],
      }),
    ).toBe(false);
  });

  it('may count only the sales to a faction after a chapter', () => {
    const goal = { kind: 'factionSalesSince', faction: '教会', min: 1, afterSceneId: 'kaiser_met' } as const;
    const sellToChurch = () => {
      const customerId = session.registerCustomerArrival(meetCustomer(session, { affiliation: '教会' }));
      session.sellSwordToCustomerEx(offerSword(session, {}, 10), customerId, { force: true });
    };
    sellToChurch();
    expect(isMet(goal)).toBe(true);
    session.markStorySceneSeen('kaiser_met');
    expect(isMet(goal)).toBe(false);
    session.beginDay();
    sellToChurch();
    expect(isMet(goal)).toBe(true);
  });

  it('may count who has brought materials since', () => {
    const goal = { kind: 'materialContributorsSince', min: 2, afterSceneId: 'kaiser_met' } as const;
    for (const adventurer of session.craft.questSystem.getAllAdventurers())
      adventurer.TotalQuestsCompleted = 0;
    for (const contributor of [30, 30]) session.story.recordMaterialDelivery(1, contributor);
    expect(isMet(goal)).toBe(false);
    session.craft.questSystem.getAdventurer(31)!.TotalQuestsCompleted = 1;
    expect(isMet(goal)).toBe(true);
    session.markStorySceneSeen('kaiser_met');
    expect(isMet(goal)).toBe(false);
    for (const contributor of [30, 1000031]) session.story.recordMaterialDelivery(2, contributor);
    expect(isMet(goal)).toBe(true);
  });

  it('may ask for names in the world’s chronicle, his own aside', () => {
    visit();
    const swordId = entrust();
    Object.assign(ownerOf(swordId), { CurrentErosion: 100, Ambition: 0, Ethics: 100, LifespanDays: 99 });
    session.beginDay();
    expect(isMet({ kind: 'worldFigures', min: 1, affiliation: '竜騎士団' })).toBe(true);
    expect(isMet({ kind: 'worldFigures', min: 1, affiliation: '教会' })).toBe(false);
    expect(isMet({ kind: 'worldFigures', min: 1, excludeCustomerId: KAISER })).toBe(false);
    expect(isMet({ kind: 'fate', customerId: KAISER, fate: 'Hero' })).toBe(true);
    expect(isMet({ kind: 'memorial', min: 1 })).toBe(false);
  });

  it('may ask for mastery of materials', () => {
    const { materialKnowledge, materialManager } = session.craft;
    const metals = materialManager.getMaterialsByCategory('金属');
    materialKnowledge.learnFromUse(metals[0]!.MaterialID, 50);
    expect(isMet({ kind: 'masteredMaterials', min: 1, category: '金属' })).toBe(true);
    expect(isMet({ kind: 'masteredMaterials', min: 1, category: '木材' })).toBe(false);
    expect(isMet({ kind: 'sourcedMaterials', min: 99 })).toBe(false);
  });
});
