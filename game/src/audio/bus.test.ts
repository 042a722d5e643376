import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { makeBus } from './test-player.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each(['pointerdown', 'keydown', 'click'])('starts what was last asked for at the first %s', (input) => {
  const { bus, heard, prepared, press } = makeBus();
  bus.bgm('bgm_title');
  bus.bgm('bgm_workshop_day');
  bus.layer('season', 'bgm_season_stem_spring');
  bus.layer('motif', 'motif_yuri');
  bus.stopLayer('motif');
  bus.se('se_ui_hover');
  expect(heard).toEqual([]);
  expect(prepared).toContain('bgm_workshop_day');
  press(input);
  press(input);
  expect(heard).toMatchObject([
    { cue: 'bgm_workshop_day', volume: 0.7, fadeMs: 600 },
    { cue: 'bgm_season_stem_spring', volume: 0.7, fadeMs: 2400 },
  ]);
});

it('cross-fades between tracks and leaves the playing one alone', () => {
  const { bus, heard, press, load } = makeBus();
  press();
  bus.bgm('bgm_title');
  load();
  bus.bgm('bgm_title');
  bus.bgm('bgm_quest', { volume: 0.5, fadeMs: 900 });
  load();
  expect(heard).toMatchObject([
    { cue: 'bgm_title', volume: 0, fadeMs: 900, ended: true },
    { cue: 'bgm_quest', volume: 0.35, fadeMs: 900, ended: false },
  ]);
});

it('lowers the track under each layer by that layer alone', () => {
  const { bus, press, level } = makeBus();
  press();
  bus.bgm('bgm_counter_calm');
  bus.layer('season', 'bgm_season_stem_winter', { bed: 0.8 });
  bus.layer('motif', 'motif_yuri');
  expect(level('bgm_counter_calm')).toBeCloseTo(0.7 * 0.8 * 0.55);
  expect(level('motif_yuri')).toBeCloseTo(0.7 * 0.26);
  bus.bgm('bgm_counter_risk');
  expect(level('bgm_counter_risk')).toBeCloseTo(0.7 * 0.8 * 0.55);
  bus.stopLayer('motif');
  expect(level('bgm_counter_risk')).toBeCloseTo(0.7 * 0.8);
});

it('makes room for a stinger and lets the track come back', () => {
  const { bus, press, level } = makeBus();
  press();
  bus.bgm('bgm_workshop_day');
  bus.stinger('stinger_berserk');
  expect(level('bgm_workshop_day')).toBeCloseTo(0.21);
  bus.stinger('stinger_recipe_discovered');
  vi.advanceTimersByTime(1100);
  expect(level('bgm_workshop_day')).toBeCloseTo(0.21);
  vi.advanceTimersByTime(31);
  expect(level('bgm_workshop_day')).toBeCloseTo(0.7);

  bus.stinger('stinger_hero', { restoreAfterMs: null });
  vi.advanceTimersByTime(60_000);
  expect(level('bgm_workshop_day')).toBeCloseTo(0.21);
  bus.restoreBgm();
  expect(level('bgm_workshop_day')).toBeCloseTo(0.7);
});

it('starts a new track at full level, whatever held the last one down', () => {
  const { bus, press, level } = makeBus();
  press();
  bus.bgm('bgm_workshop_day');
  bus.stinger('stinger_hero');
  bus.bgm('bgm_war');
  expect(level('bgm_war')).toBeCloseTo(0.7);
  bus.duckBgm(0.06);
  bus.bgm('bgm_appraisal_bed');
  expect(level('bgm_appraisal_bed')).toBeCloseTo(0.7);
});

it('brings back what played before sound was off, and what started meanwhile', () => {
  const { bus, heard, press, level } = makeBus();
  const playing = () => heard.filter((sound) => !sound.ended).map((sound) => sound.cue);
  press();
  bus.bgm('bgm_workshop_day');
  bus.layer('season', 'bgm_season_stem_autumn');
  bus.layer('motif', 'motif_yuri', { volume: 0.22, bed: 0.62 });
  bus.setEnabled(false);
  expect(playing()).toEqual([]);
  bus.se('se_ui_click');
  bus.stinger('stinger_hero');
  bus.stopLayer('season');
  bus.setEnabled(true);
  expect(playing()).toEqual(['bgm_workshop_day', 'motif_yuri']);
  expect(level('bgm_workshop_day')).toBeCloseTo(0.7 * 0.62);
  expect(level('motif_yuri')).toBeCloseTo(0.7 * 0.22);

  bus.setEnabled(false);
  bus.bgm('bgm_counter_calm');
  bus.layer('season', 'bgm_season_stem_winter');
  expect([level('bgm_counter_calm'), level('bgm_season_stem_winter')]).toEqual([0, 0]);
  bus.setEnabled(true);
  expect(level('bgm_counter_calm')).toBeCloseTo(0.7 * 0.62);
  expect(level('bgm_season_stem_winter')).toBeCloseTo(0.7);
});

it('applies volumes at once and keeps them between 0 and 1', () => {
  const { bus, press, level } = makeBus();
  press();
  bus.bgm('bgm_title');
  bus.layer('motif', 'motif_mia');
  bus.configure({ master: 0.5, bgm: 1.5, se: -1 });
  expect(level('bgm_title')).toBeCloseTo(0.5 * 0.55);
  expect(level('motif_mia')).toBeCloseTo(0.5 * 0.26);
  bus.se('se_ui_click');
  expect(level('se_ui_click')).toBe(0);
  bus.configure({ enabled: false });
  expect(level('bgm_title')).toBe(0);
});

it('plays an effect as loud as it means, and no two clicks quite alike', () => {
  const { bus, heard, press, level } = makeBus();
  press();
  bus.se('se_forge_hammer');
  bus.se('se_toast_good');
  const [hammer, toast] = [level('se_forge_hammer')!, level('se_toast_good')!];
  expect(hammer).toBeGreaterThan(toast);
  heard.length = 0;
  for (let i = 0; i < 50; i++) bus.se('se_ui_click');
  for (let i = 0; i < 5; i++) bus.se('se_toast_good');
  const rates = heard.map(({ rate }) => rate);
  expect(new Set(rates.slice(0, 50)).size).toBeGreaterThan(40);
  expect(Math.min(...rates)).toBeGreaterThanOrEqual(0.97);
  expect(Math.max(...rates)).toBeLessThanOrEqual(1.03);
  expect(new Set(rates.slice(50))).toEqual(new Set([1]));
});

it('has everything at hand that answers a press, and no long music', () => {
  const { bus, prepared, heard, press, load } = makeBus();
  bus.prepareEffects();
  press();
  for (const cue of ['se_ui_click', 'se_rune_hum', 'stinger_hero'] as const) bus.se(cue);
  bus.musicLayer('bgm_appraisal_swell');
  expect(prepared).toEqual(expect.arrayContaining(heard.map(({ cue }) => cue)));
  heard.length = 0;
  bus.bgm('bgm_title');
  bus.layer('motif', 'motif_yuri');
  load();
  expect(prepared.filter((cue) => heard.some((loop) => loop.cue === cue))).toEqual([]);
});

it('reports a cue that does not exist and plays on', () => {
  const { bus, press, level } = makeBus();
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  press();
  bus.bgm('bgm_title');
  bus.bgm('bgm_polka' as 'bgm_title');
  expect(warn).toHaveBeenCalledWith('[audio] unknown cue', 'bgm_polka');
  expect(level('bgm_title')).toBeCloseTo(0.7);
  warn.mockRestore();
});
