/*
 * Draws one case of the museum hall at its spot and makes it a button. The spot gives the place
 * and the tier, and the tier picks the set of pictures and with it the size. The layers follow one
 * another in the markup: the case, the blade, the glass, then the light of an enshrined sword, so
 * the glass comes after the blade it covers.
 */
import type { ReactElement } from 'react';
import type { Sword } from '../../../core/workshop/swords/sword.ts';
import { translate } from '../../../i18n/translate.ts';
import { MUSEUM_ART } from '../../assets/museum.ts';
import { classNames } from '../../kit/class-names.ts';
import { KeyName } from '../../kit/KeyName.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { units } from '../../stage/stage.ts';
import type { MuseumCaseSpot } from './case-layout.ts';
import { isKiwami } from './gallery-view.ts';
import { KiwamiBadge } from './KiwamiBadge.tsx';
import { TurningBlade } from './TurningBlade.tsx';

export interface MuseumCaseProps {
  spot: MuseumCaseSpot;
  /** The name of the place. */
  position: string;
  /**
   * Null for an empty case, which keeps its button and gets an unlit picture.
   */
  sword: Sword | null;
  isNear: boolean;
  isEnshrined: boolean;
  onUse: () => void;
}

/** A glass case of the hall. Light falls on the sword in it. */
export function MuseumCase(props: MuseumCaseProps): ReactElement {
  const { spot, position, sword, isNear, isEnshrined, onUse } = props;
  // The spot marks the middle of the case's foot, while the style needs its top left corner. With
  // a width of 40 and a height of 60, a foot at 100, 200 puts the corner at 80, 140. The depth
  // grows with the foot, so a case further down lies over one behind it.
  const { side, tier, caseX, footY } = spot;
  const { width, height, empty, glass, lit } = MUSEUM_ART.case[tier];
  // Cases of the far tier have no plaque, so this label is what gives their button a name.
  const label = sword ? `${translate(sword.SwordName)} のケース` : `${translate(position)}（空）`;
  return (
    <div
      className={classNames(
        'museum-case',
        `is-${tier}`,
        side === 'R' && 'is-mirrored',
        isNear && 'is-in-reach',
      )}
      style={{
        left: units(caseX - width / 2),
        top: units(footY - height),
        width: units(width),
        height: units(height),
        zIndex: footY * 2,
      }}
    >
      {sword ? (
        <PixelLoop animation={lit} className="museum-case__art" />
      ) : (
        <PixelImage src={empty} className="museum-case__art" />
      )}
      {sword && <TurningBlade sword={sword} className="museum-case__blade" />}
      <PixelImage src={glass} className="museum-case__art" />
      {isEnshrined && <PixelLoop animation={MUSEUM_ART.enshrineFx} className="museum-case__light" />}
      {sword && isKiwami(sword) && <KiwamiBadge className="museum-case__kiwami" title="極域" />}
      <button type="button" aria-label={label} className="museum-case__hit" onClick={onUse}>
        {tier !== 'far' && (
          <span className="museum-case__plaque">
            {sword ? (sword.Title ? `《${translate(sword.Title)}》` : sword.SwordName) : '―― 空席 ――'}
          </span>
        )}
      </button>
      {isNear && (
        <KeyName className="museum-case__key" pad="A">
          Enter / Z
        </KeyName>
      )}
    </div>
  );
}
