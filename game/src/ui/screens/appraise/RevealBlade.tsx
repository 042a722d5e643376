import { type ReactElement, useState } from 'react';
import { prefersReducedMotion } from '../../../app/preferences/story-preferences.ts';
import type { Sword } from '../../../core/workshop/swords/sword.ts';
import { SPRITES } from '../../assets/index.ts';
import { classNames } from '../../kit/class-names.ts';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { normalizeRarity } from '../../swords/rarity.ts';
import { SwordPicture } from '../../swords/SwordPicture.tsx';
import { swordArt } from '../../swords/sword-art.ts';
import { swordTurnAnimation } from '../../swords/sword-placement.ts';
import type { RevealStage } from './reveal-timeline.ts';

export interface RevealBladeProps {
  sword: Sword;
  stage: RevealStage;
  /** The light of a legend passes over the blade and is gone. */
  nearMiss: boolean;
}

const isVeiled = (stage: RevealStage): boolean => stage === 'hidden' || stage === 'dark';

export function RevealBlade({ sword, stage, nearMiss }: RevealBladeProps): ReactElement {
  const [hasBurst, setBurst] = useState(false);
  const turning = isVeiled(stage) || prefersReducedMotion() ? undefined : swordTurnAnimation(sword);
  return (
    <div
      className={classNames(
        'reveal-blade',
        `rarity-${normalizeRarity(sword.Rarity)}`,
        `is-${stage}`,
        !isVeiled(stage) && stage !== 'silhouette' && 'is-lit',
        nearMiss && 'is-near-miss',
      )}
    >
      <PixelLoop animation={SPRITES.fx.runes} className="reveal-blade__runes" />
      <PixelLoop animation={SPRITES.fx.motes} className="reveal-blade__motes" />
      <span className="reveal-blade__art">
        {turning ? (
          <PixelLoop animation={turning} alt={sword.SwordName} title={sword.SwordName} />
        ) : (
          <SwordPicture art={swordArt(sword)} />
        )}
      </span>
      {stage === 'full' && !hasBurst && (
        <PixelLoop
          animation={SPRITES.fx.revealBurst}
          className="reveal-blade__burst"
          onAnimationEnd={() => setBurst(true)}
        />
      )}
    </div>
  );
}
