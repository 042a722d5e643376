/*
 * Chooses the background track of the workshop from its state and plays a stinger when a faction
 * rises. The track is worked out on each render, but handed on only when it or the overlay
 * changes. Faction events are polled on each tick, and a rise found there waits a moment before it
 * sounds. On unmount the track, the season, the motif layer and a waiting stinger are all given
 * up.
 */
import { useEffect, useRef } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { backgroundMusic } from '../../../audio/background-music.ts';
import { audio } from '../../../audio/bus.ts';
import type { CueName } from '../../../audio/manifest.ts';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { type OverlayId, screenOf } from '../../screens/overlay-ids.ts';
import { FactionRisePoller, factionRiseStinger } from './faction-rise.ts';

function workshopTrack(overlay: OverlayId | null, isAtWar: boolean, isShopOpen: boolean): CueName {
  // The music of the screen on top goes first, then war, then whether the shop is open.
  const track = overlay && SCREEN_CATALOGUE[screenOf(overlay)].music;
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
  // The empty dependency list makes this cleanup run on unmount and not at each change of track.
  useEffect(
    () => () => {
      backgroundMusic.leave('workshop');
      backgroundMusic.setSeason(null);
      audio.stopLayer('motif');
    },
    [],
  );

  // Later renders build a poller too, but the ref keeps the first, and with it the mark of what
  // was seen.
  const risePoller = useRef(new FactionRisePoller());
  const waitingRise = useRef<ReturnType<typeof setTimeout>>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each refresh may bring events
  useEffect(() => {
    const faction = risePoller.current.poll(game.craft.getFactionEvents(EVENTS_READ));
    if (!faction) return;
    // A newer rise replaces one that still waits: rises at 0 and 1000 ms give a single stinger at
    // 2600 ms.
    clearTimeout(waitingRise.current);
    waitingRise.current = setTimeout(
      () => audio.stinger(factionRiseStinger(faction), { duckTo: RISE_DUCK }),
      RISE_DELAY_MS,
    );
  }, [game, tick]);
  // Kept apart from the polling effect: a cleanup there would run at the next tick and silence a
  // rise that is still waiting.
  useEffect(() => () => clearTimeout(waitingRise.current), []);
}
