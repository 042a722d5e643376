import { describe, expect, it } from 'vitest';
import { DEFAULT_WAR_BALANCE, WAR_FACTIONS } from '../../rules/balance/factions.ts';
import { SeededRng } from '../../rules/random.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { pickWarPair, powerGainOfSale, warChance } from './war-rules.ts';
import { WarSystem } from './war-system.ts';

function world(...rolls: number[]): WarSystem {
  const war = new WarSystem(new ScriptedRng(...rolls));
  war.initialize();
  return war;
}

describe('the rules of power', () => {
  it.each([
    { power: 100, value: 100000, quality: 80, gain: 20 },
    { power: 100, value: 100000, quality: 5, gain: 7 },
    { power: 100, value: 9000000, quality: 200, gain: 60 },
    { power: 990, value: 9000000, quality: 200, gain: 10 },
    { power: 100, value: 0, quality: 100, gain: 0 },
  ])('a sword worth $value of quality $quality adds $gain to $power', ({ power, value, quality, gain }) => {
    expect(powerGainOfSale(power, value, quality, DEFAULT_WAR_BALANCE)).toBe(gain);
  });

  it('makes war likelier between strong rivals', () => {
    expect([200, 320, 341, 2000].map((sum) => warChance(sum, DEFAULT_WAR_BALANCE))).toEqual([6, 6, 7, 48]);
  });

  it('sets the strongest rivals against each other, or those who covet a sword', () => {
    const powers = WAR_FACTIONS.map((faction) => ({ faction, power: faction === '教会' ? 500 : 100 }));
    expect(pickWarPair(powers, undefined)).toEqual(['教会', '闇商会']);
    expect(pickWarPair(powers, '魔導院')).toEqual(['王国軍', '魔導院']);
    expect(pickWarPair(powers, '商人ギルド')).toEqual(['教会', '闇商会']);
    const equal = powers.map(({ faction }) => ({ faction, power: 100 }));
    expect(pickWarPair(equal, undefined)).toEqual(['騎士団', '盗賊団']);
    expect(pickWarPair([powers[0]!, powers[1]!], undefined)).toEqual(['騎士団', '王国軍']);
    expect(pickWarPair([powers[0]!], undefined)).toBeNull();
  });
});

describe('a war', () => {
  it('comes at the earliest on turn 8, ends after its duration, and leaves 8 turns of peace', () => {
    const war = world(5, 5, 0, 0, 6);
    expect(war.tickDay(7)).toEqual([]);
    expect(war.tickDay(8)).toMatchObject([{ kind: 'Declared', factionA: '騎士団', factionB: '盗賊団' }]);
    expect(war.getDemandMultiplier()).toBe(1.4);
    expect(war.tickDay(12)).toEqual([]);
    // Equal strengths: the first of the pair wins.
    expect(war.tickDay(13)).toMatchObject([{ kind: 'Resolved', winner: '騎士団', loser: '盗賊団' }]);
    expect([war.getPower('騎士団'), war.getPower('盗賊団')]).toEqual([110, 65]);
    expect(war.tickDay(20)).toEqual([]);
    expect(war.tickDay(21)).toEqual([]);
    expect(war.getHistory()).toMatchObject([{ startDay: 8, endDay: 13 }]);
  });

  it('over a coveted sword ends the coveting, whoever wins', () => {
    const war = world(0, 8, -100, 99);
    expect(war.registerCovetedArtifact('商人ギルド', 260, '覇剣', 3)).toBeNull();
    expect(war.registerCovetedArtifact('魔導院', 260, '覇剣', 3)?.message).toContain('魔導院 がこれを帯び');
    expect(war.getPower('魔導院')).toBe(360);
    war.setPower('王国軍', 12);
    expect(war.tickDay(9)[0]?.message).toContain('「覇剣」を巡り、王国軍 と 魔導院');
    expect(war.tickDay(17)[0]?.message).toContain('「覇剣」を手中に収めた');
    expect(war.getCovetedArtifact()).toBeNull();
    expect(war.getPower('王国軍')).toBe(10);
  });
});

it('does not end the coveting of a sword that surfaced during the war', () => {
  const war = world(0, 5, 0, 0);
  war.registerCovetedArtifact('魔導院', 260, '覇剣', 3);
  war.tickDay(9);
  war.registerCovetedArtifact('教会', 260, '聖剣', 10);
  expect(war.tickDay(14)[0]?.covetedSword).toBe('覇剣');
  expect(war.getCovetedArtifact()).toEqual({ faction: '教会', swordName: '聖剣' });
});

it('remembers the last 12 gains, newest first', () => {
  const war = world();
  for (let day = 1; day <= 13; day++) war.amplifyPower('教会', 4000, 100, '剣', day);
  war.amplifyPower('騎士団', 4000, 100, '剣', 14);
  expect(war.getPowerGains(undefined, 99)).toHaveLength(12);
  expect(war.getPowerGains('教会', 2).map((gain) => gain.day)).toEqual([13, 12]);
  expect(war.amplifyPower('商人ギルド', 400000, 100)).toBe(0);
});

it('rolls on after a load as if the game had never been saved', () => {
  const play = (war: WarSystem, from: number, to: number) => {
    const events = [];
    for (let day = from; day <= to; day++) events.push(...war.tickDay(day));
    return events;
  };
  const dice = new SeededRng(7);
  const war = new WarSystem(dice);
  war.initialize();
  play(war, 1, 100);
  const text = JSON.stringify(war.toState());

  const loadedDice = new SeededRng(1);
  const loaded = new WarSystem(loadedDice);
  loaded.reseed(7);
  loaded.loadState(JSON.parse(text));
  expect(JSON.stringify(loaded.toState())).toBe(text);
  const later = play(war, 101, 400);
  expect(later.length).toBeGreaterThan(4);
  expect(play(loaded, 101, 400)).toEqual(later);
  // The session's own war rolls come from the same dice.
  expect(loadedDice.getState()).toBe(dice.getState());
});

it('starts the dice from the seed for a save that has none', () => {
  const dice = new SeededRng(1);
  const war = new WarSystem(dice);
  war.reseed(7);
  war.loadState({ powers: [['教会', 100]], activeWar: null });
  expect(dice.getState()).toBe(7);
  expect(war.isInitialized()).toBe(false);
  expect(war.tickDay(50)).toEqual([]);
});
