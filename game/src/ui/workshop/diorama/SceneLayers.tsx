import type { CSSProperties, ReactElement } from 'react';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { units } from '../../stage/stage.ts';
import { layerDepth, type SceneLayer, type SceneState, sceneLayers } from './layers.ts';

function placeOf({ at, baseY }: SceneLayer): CSSProperties {
  const zIndex = layerDepth(baseY);
  if (!at) return { inset: 0, width: '100%', height: '100%', zIndex };
  return { left: units(at.x), top: units(at.y), width: units(at.width), zIndex };
}

export function SceneLayers(state: SceneState): ReactElement {
  return (
    <>
      {sceneLayers(state).map((layer) =>
        typeof layer.art === 'string' ? (
          <img
            key={layer.key}
            src={layer.art}
            alt=""
            draggable={false}
            className="pix scene-layer"
            style={placeOf(layer)}
          />
        ) : (
          <PixelLoop key={layer.key} animation={layer.art} className="scene-layer" style={placeOf(layer)} />
        ),
      )}
    </>
  );
}
