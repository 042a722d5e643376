import { describe, expect, test } from 'vitest';
import { ADVENTURERS_GUILD } from '../../../rules/balance/factions.ts';
import { INVITED_CUSTOMER_BASE } from '../../../rules/people/person-ids.ts';
import { befriend, openErrandShop, passTurns } from '../test-errand-shop.ts';

const RIA = 30;
const IRON = 1;

describe('the guild’s board', () => {
  function withStanding(standing: number, rolls: number[] = []) {
    const shop = openErrandShop({ errands: rolls });
    for (const adventurer of shop.session.craft.questSystem.getAllAdventurers()) {
      adventurer.Affiliation = [RIA, 31].includes(adventurer.AdventurerID) ? ADVENTURERS_GUILD : '教会';
    }
    befriend(shop.session, RIA, 60, 12);
    befriend(shop.session, 31, 60, 15);
    shop.session.craft.addFactionStanding(ADVENTURERS_GUILD, standing);
    return shop;
  }

  test('is locked without standing and fills up with it', () => {
    expect(withStanding(0).session.previewGuildCommission(IRON, 1, 500).reason).toBe(
      '冒険者ギルドとまだ縁がない',
    );
    const { session } = withStanding(10);
    expect([session.getGuildBrokerage(1000), session.getGuildBrokerage(10000)]).toEqual([200, 1500]);
    expect(session.postGuildCommission(IRON, 1, 500)).toBe(1);
    expect(session.postGuildCommission(IRON, 1, 500)).toBe(2);
    expect(session.previewGuildCommission(IRON, 1, 500).reason).toBe('板の枠がもう空いていない');
  });

  test('pays off generosity up to a point', () => {
    const { session } = withStanding(10);
    const tier = session.getGuildBoardTier()!;
    const fair = session.getCommissionFairReward(IRON, 10);
    const chances = [0.49, 0.5, 1, 1.5, 3].map((ratio) =>
      session.guildClaimChance(tier, IRON, 10, Math.floor(fair * ratio)),
    );
    expect(chances).toEqual([0, 8, 14, 20, 39]);
  });

  test('gives a posting to the most experienced member, and puts a standing one back', () => {
    const { session, errands } = withStanding(60, [0, 0, 99]);
    const id = session.postGuildCommission(IRON, 1, 2000);
    passTurns(session, 1);
    session.tickGuildBoard();
    expect(errands.left).toBe(3);
    passTurns(session, 1);
    session.tickGuildBoard();
    expect(session.materialCommissions.getCommission(id)?.AdventurerID).toBe(31);
    expect(session.drainGuildBoardClaims()).toHaveLength(1);
    expect(session.activeCommissionForCustomer(INVITED_CUSTOMER_BASE + 31)?.CommissionID).toBe(id);
    passTurns(session, session.getCommissionLeadDays(31, IRON));
    expect(session.tickMaterialCommissions()).toHaveLength(1);
    expect(session.materialCommissions.getCommission(id)).toMatchObject({
      AdventurerID: 0,
      DeliveredCount: 1,
    });
  });
});
