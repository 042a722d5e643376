import { useEffect, useRef } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { backgroundMusic } from '../../../audio/background-music.ts';
import { audio } from '../../../audio/bus.ts';
import type { CueName } from '../../../audio/manifest.ts';
import { FactionRisePoller, factionRiseStinger } from './faction-rise.ts';
import type { OverlayId } from './overlay-ids.ts';

const OVERLAY_TRACKS: Partial<Record<OverlayId, CueName>> = {
  counter: 'bgm_counter_calm',
  world: 'bgm_world_map',
  board: 'bgm_quest',
  quests: 'bgm_quest',
  skilltree: 'bgm_skilltree',
  records: 'bgm_records',
  archive: 'bgm_records',
  inventory: 'bgm_records',
  showcase: 'bgm_records',
  ledger: 'bgm_observation',
};

export function workshopTrack(overlay: OverlayId | null, isAtWar: boolean, isShopOpen: boolean): CueName {
  const track = overlay && OVERLAY_TRACKS[overlay];
  if (track) return track;
  if (isAtWar) return 'bgm_war';
  return isShopOpen ? 'bgm_workshop_day' : 'bgm_workshop_eve';
}

const RISE_DELAY_MS = 1600;
const RISE_DUCK = 0.34;
const EVENTS_READ = 200;

/** The counter, the appraisal and the story choose their own tracks, which win over this one. */
export function useWorkshopMusic(overlay: OverlayId | null, isInTalk: boolean): void {
  const { game, tick } = useGame();
  const track = workshopTrack(overlay, game.isAtWar(), game.isDayOpen());
  const season = game.time.getSeasonAsInt();

  useEffect(() => {
    // The settings are heard over whatever plays.
    if (overlay !== 'settings') backgroundMusic.choose('workshop', track);
  }, [overlay, track]);
  useEffect(() => {
    backgroundMusic.setSeason(season);
  }, [season]);
  useEffect(() => {
    if (!isInTalk) audio.stopLayer('motif');
  }, [isInTalk]);
  useEffect(
    () => () => {
      backgroundMusic.leave('workshop');
      backgroundMusic.setSeason(null);
      audio.stopLayer('motif');
    },
    [],
  );

  const risePoller = useRef(new FactionRisePoller());
  const waitingRise = useRef<ReturnType<typeof setTimeout>>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each refresh may bring events
  useEffect(() => {
    const faction = risePoller.current.poll(game.craft.getFactionEvents(EVENTS_READ));
    if (!faction) return;
    clearTimeout(waitingRise.current);
    waitingRise.current = setTimeout(
      () => audio.stinger(factionRiseStinger(faction), { duckTo: RISE_DUCK }),
      RISE_DELAY_MS,
    );
  }, [game, tick]);
  useEffect(() => () => clearTimeout(waitingRise.current), []);
}
