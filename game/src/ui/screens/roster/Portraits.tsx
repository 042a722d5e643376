import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { PeopleThread } from '../../../core/lives/people/threads.ts';
import type { AdventurerRecord } from '../../../core/rules/database/records.ts';
import { adventurerLook } from '../../../core/rules/people/appearances.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import {
  adventurerPortrait,
  characterBlinkFrame,
  customerFace,
  genericPortraitFilter,
  SMALL_FACTION_EMBLEMS,
} from '../../assets/index.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { BlinkingPortrait, type BlinkingPortraitProps } from '../../sprites/BlinkingPortrait.tsx';
import './Portraits.css';

const FACE_PX = 64;

type Face = Pick<BlinkingPortraitProps, 'src' | 'blink' | 'style'>;

/** The same at the counter and in the register. Those who share a face differ in their colours. */
export function threadPortrait(game: GameSession, { customerId }: Pick<PeopleThread, 'customerId'>): Face {
  const {
    appearanceKey,
    adventurerId,
    isUniqueAdventurer = false,
  } = game.getCustomerPresentation(customerId);
  return {
    src:
      adventurerId === undefined
        ? customerFace(appearanceKey, customerId)
        : adventurerPortrait(appearanceKey, adventurerId, isUniqueAdventurer),
    blink: characterBlinkFrame(appearanceKey),
    style: { filter: genericPortraitFilter(adventurerId ?? customerId, isUniqueAdventurer, appearanceKey) },
  };
}

export function ThreadFace({ thread }: { thread: PeopleThread }): ReactElement {
  const { game } = useGame();
  return (
    <div className="roster-face">
      <BlinkingPortrait {...threadPortrait(game, thread)} size={FACE_PX} alt={thread.name} />
      <FactionEmblem faction={thread.affiliation} />
    </div>
  );
}

export interface AdventurerFaceProps {
  adventurer: AdventurerRecord;
  size?: number;
}

export function AdventurerFace({ adventurer, size = FACE_PX }: AdventurerFaceProps): ReactElement {
  const { AdventurerID, IsUnique = false, Name, Affiliation } = adventurer;
  const look = adventurerLook(adventurer);
  return (
    <div className="roster-face">
      <PixelImage
        src={adventurerPortrait(look, AdventurerID, IsUnique)}
        size={size}
        alt={Name}
        style={{ filter: genericPortraitFilter(AdventurerID, IsUnique, look) }}
      />
      <FactionEmblem faction={Affiliation} />
    </div>
  );
}

function FactionEmblem({ faction = '' }: { faction: string | undefined }): ReactElement | null {
  const emblem = SMALL_FACTION_EMBLEMS[faction];
  return emblem ? <PixelImage src={emblem} size={16} title={faction} className="roster-face__crest" /> : null;
}
