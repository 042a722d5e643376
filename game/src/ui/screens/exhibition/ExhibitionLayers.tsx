/*
 * Picks the pictures that make up a display place, plus the scenery behind a view. An unlocked
 * place is drawn as two layers, the fixture's back and its front, with the sword between them.
 */
import type { ReactElement } from 'react';
import {
  EXHIBITION_COVERS,
  EXHIBITION_FIXTURES,
  EXHIBITION_SCENERY,
  type MountKind,
} from '../../assets/exhibition.ts';
import type { ExhibitionView } from './places.ts';

type LayerKind =
  'exhibition-scenery' | 'exhibition-layer--cover' | 'exhibition-layer--front' | 'exhibition-layer--fixture';

/**
 * Without a source it renders nothing, so a missing picture leaves no broken image.
 */
function layerImage(src: string | undefined, kind: LayerKind): ReactElement | null {
  return src ? <img src={src} alt="" aria-hidden="true" draggable={false} className={`pix ${kind}`} /> : null;
}

export const ExhibitionScenery = ({ view }: { view: ExhibitionView }): ReactElement | null =>
  layerImage(EXHIBITION_SCENERY[view], 'exhibition-scenery');

export interface ExhibitionLayerProps {
  place: number;
  kind: MountKind;
  locked: boolean;
  /** The part of the fixture that lies over the sword. */
  front?: boolean;
}

export function ExhibitionLayer({
  place,
  kind,
  locked,
  front = false,
}: ExhibitionLayerProps): ReactElement | null {
  // The cover belongs to the back layer alone; the front layer stays empty, or the cover would be
  // drawn twice.
  if (locked) return front ? null : layerImage(EXHIBITION_COVERS[place], 'exhibition-layer--cover');
  const fixture = EXHIBITION_FIXTURES[place]?.[kind];
  return front
    ? layerImage(fixture?.front, 'exhibition-layer--front')
    : layerImage(fixture?.back, 'exhibition-layer--fixture');
}
