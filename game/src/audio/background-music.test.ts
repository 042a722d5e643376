import { expect, it } from 'vitest';
import { BackgroundMusic } from './background-music.ts';

function makeMusic() {
  const played: string[] = [];
  const music = new BackgroundMusic({
    bgm: (cue) => void played.push(cue),
    layer: (_slot, cue) => void played.push(cue),
    stopLayer: () => void played.push('no season'),
  });
  return {
    music,
    async outcome() {
      await Promise.resolve();
      return played.splice(0).join(', ');
    },
  };
}

it('lets the counter decide while it is open, whatever the workshop asks for', async () => {
  const { music, outcome } = makeMusic();
  music.setSeason(3);
  music.choose('workshop', 'bgm_workshop_day');
  music.choose('counter', 'bgm_counter_risk');
  music.choose('workshop', 'bgm_counter_calm');
  expect(await outcome()).toBe('bgm_counter_risk, bgm_season_stem_winter');
  music.choose('workshop', 'bgm_workshop_eve');
  expect(await outcome()).toBe('bgm_counter_risk, bgm_season_stem_winter');
  music.leave('counter');
  expect(await outcome()).toBe('bgm_workshop_eve, bgm_season_stem_winter');
});

it('lays a season only over the tracks that share its bars', async () => {
  const { music, outcome } = makeMusic();
  music.setSeason(0);
  music.choose('workshop', 'bgm_workshop_day');
  music.choose('story', 'bgm_chronicle_loss');
  expect(await outcome()).toBe('bgm_chronicle_loss, no season');
  music.leave('story');
  expect(await outcome()).toBe('bgm_workshop_day, bgm_season_stem_spring');
});
