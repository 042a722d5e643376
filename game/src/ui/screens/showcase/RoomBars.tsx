import type { ReactElement } from 'react';
import { setExhibitionTags } from '../../../app/preferences/interface-preferences.ts';
import { audio } from '../../../audio/bus.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import type { ExhibitionView } from './room/places.ts';

export interface RoomHeaderProps {
  score: number;
  /** Something lies over the room. */
  isCovered: boolean;
  isEffectOpen: boolean;
  onEffect: () => void;
  onClose: () => void;
}

export function RoomHeader({
  score,
  isCovered,
  isEffectOpen,
  onEffect,
  onClose,
}: RoomHeaderProps): ReactElement {
  return (
    <header className="exhibition-bar is-top on-wood" inert={isCovered}>
      <h2 className="overlay__title">店内の展示</h2>
      <button
        type="button"
        className="exhibition-reading"
        disabled={isCovered}
        aria-expanded={isEffectOpen}
        onClick={() => {
          audio.se('se_ui_click');
          onEffect();
        }}
      >
        <span className="soft">店の見栄え</span>
        <span className="num">
          <b>{score}</b>
          <small> / 100</small>
        </span>
        <span className="exhibition-reading__more">効果を見る</span>
      </button>
      <PixelButton act="leave" size="sm" disabled={isCovered} onClick={onClose}>
        ✕ 閉じる
      </PixelButton>
    </header>
  );
}

export interface RoomFooterProps {
  view: ExhibitionView;
  onView: (view: ExhibitionView) => void;
  /** How many places can be used. */
  usable: number;
  onPlace: (placeId: number) => void;
  hasTags: boolean;
  isCovered: boolean;
}

/** From left to right as one would turn the head. */
const VIEWS = [
  { label: '左の壁', placeId: 4 },
  { label: '壁面の全景', view: 'wall' },
  { label: '右の壁', placeId: 5 },
  { label: '店内正面', view: 'shop' },
] as const;

export function RoomFooter(props: RoomFooterProps): ReactElement {
  const { view: shown, onView, usable, onPlace, hasTags, isCovered } = props;
  return (
    <footer className="exhibition-bar is-bottom on-wood" inert={isCovered}>
      {/* biome-ignore lint/a11y/useSemanticElements: a field set would bring a frame and a legend of its own */}
      <div role="group" aria-label="展示の視点" className="segments exhibition-view-switch">
        {VIEWS.map((choice) => {
          if ('view' in choice) {
            return (
              <button
                key={choice.label}
                type="button"
                className="chip"
                disabled={isCovered}
                aria-pressed={choice.view === shown}
                onClick={() => {
                  audio.se('se_ui_tab');
                  onView(choice.view);
                }}
              >
                {choice.label}
              </button>
            );
          }
          const isLocked = usable < choice.placeId;
          return (
            <button
              key={choice.label}
              type="button"
              className="chip"
              disabled={isCovered || isLocked}
              onClick={() => {
                audio.se('se_ui_click');
                onPlace(choice.placeId);
              }}
            >
              {choice.label}
              {isLocked && <small className="soft">未開放</small>}
            </button>
          );
        })}
      </div>
      <button
        type="button"
        className="chip"
        disabled={isCovered}
        aria-pressed={hasTags}
        onClick={() => {
          audio.se('se_ui_click');
          setExhibitionTags(!hasTags);
        }}
      >
        {hasTags ? '値札の札を隠す' : '値札の札を出す'}
      </button>
    </footer>
  );
}
