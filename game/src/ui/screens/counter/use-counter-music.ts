import { useEffect } from 'react';
import { backgroundMusic } from '../../../audio/background-music.ts';
import { audio } from '../../../audio/bus.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import { customerMotif } from '../parts/customer-motifs.ts';

/** The counter's own track while it is open, and the figure of music that belongs to the customer. */
export function useCounterMusic(customerId: CustomerId, isRisky: boolean): void {
  useEffect(() => {
    backgroundMusic.choose('counter', isRisky ? 'bgm_counter_risk' : 'bgm_counter_calm');
  }, [isRisky]);
  useEffect(() => () => backgroundMusic.leave('counter'), []);
  useEffect(() => {
    const motif = customerMotif(customerId);
    if (motif) audio.layer('motif', motif);
    else audio.stopLayer('motif');
    return () => audio.stopLayer('motif');
  }, [customerId]);
}
