/*
 * Settings for how much guidance the player gets, together with the ways to bring some of it back.
 * Two kinds of state meet here: interface preferences, kept outside React, and guide marks, kept
 * on the game. A preference is redrawn through a subscription or a local copy, while a mark needs
 * refresh after it is set. The player's choices in the sections are mostly written to the play log
 * as well.
 */
import { type ReactElement, useState, useSyncExternalStore } from 'react';
import { logAction } from '../../../app/play-log.ts';
import {
  getGuideLevel,
  isHotspotLabelsOn,
  resetSeenNotes,
  setGuideLevel,
  setHotspotLabels,
  subscribeUiPrefs,
} from '../../../app/preferences/interface-preferences.ts';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import { GUIDE_LEVELS } from '../../../guide/guide-levels.ts';
import { ALL_MENUS_OPEN_MARK, INTRO_MENUS_MARK, isLearningEnabled } from '../../../guide/marks.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { ActionRow, SwitchRow } from '../../kit/SettingRow.tsx';
import { GuideBookFirstWorkSection } from './GuideBookFirstWorkSection.tsx';

export interface GuidanceTabProps {
  onClose: () => void;
  onTour: () => void;
}

/** How much the guide says by itself, and what it may say once more. */
export function GuidanceTab({ onClose, onTour }: GuidanceTabProps): ReactElement {
  const { pushToast } = useGame();
  // The switch keeps no copy of its own: setHotspotLabels writes the preference, and the
  // subscription brings the new value back into this render.
  const hasLabels = useSyncExternalStore(subscribeUiPrefs, isHotspotLabelsOn);
  return (
    <div className="guide-words">
      <div className="guide-words__column">
        <GuideBookFirstWorkSection onClose={onClose} />
        <OpenMenusSection />
        <Panel title="店内の表示">
          <SwitchRow
            label="設備名を常に表示"
            note="オンのときは、名前だけを設備の真ん中に小さく出す（役割はマウスを載せたときに出る）。オフにすると、主人公が近づいた設備と、マウスを載せた設備の名前だけになる。"
            isOn={hasLabels}
            onToggle={setHotspotLabels}
          />
          <ActionRow label="店内の設備を一覧で見る">
            <PixelButton variant="wood" size="sm" onClick={onTour}>
              工房を見回す
            </PixelButton>
          </ActionRow>
        </Panel>
      </div>
      <div className="guide-words__column">
        <GuideLevelSection />
        <Panel title="導入の覚え書き">
          <p className="soft">
            一度閉じた覚え書きを、次の節目でもう一度出す。見たことと分かったことは同じではない。
          </p>
          <ActionRow label="覚え書きをもう一度見る">
            <PixelButton
              variant="wood"
              size="sm"
              onClick={() => {
                // The notes are reset before the message says so. Nothing on this tab depends on
                // which notes were seen, so no refresh follows.
                resetSeenNotes();
                logAction('guide:milestones:reset');
                pushToast('覚え書きを戻した。次の節目で、また出る');
              }}
            >
              戻す
            </PixelButton>
          </ActionRow>
        </Panel>
      </div>
    </div>
  );
}

/** Nothing in a game whose menus were open from the start. */
function OpenMenusSection(): ReactElement | null {
  // Without the intro mark the section is left out altogether. With it, the text depends on
  // whether learning is enabled, and the button gives way to a plain line once the mark for open
  // menus is set.
  const { game, refresh } = useGame();
  if (!game.hasGuideMark(INTRO_MENUS_MARK)) return null;
  return (
    <Panel title="入口の段階解禁">
      <p>
        {isLearningEnabled(game)
          ? '仕事に必要な入口と操作が、出来事に合わせて開く。「やること」で次の仕事と覚えた仕事を確かめられる。'
          : '客との出会い、剣の完成、最初の販売に合わせて入口が開く。素材・炉・接客・保存は最初から使える。'}
      </p>
      {game.hasGuideMark(ALL_MENUS_OPEN_MARK) ? (
        <p className="soft">入口はすべて開いている。施設の修復や面識など、本来の利用条件は必要。</p>
      ) : (
        <PixelButton
          variant="wood"
          size="sm"
          onClick={() => {
            // Setting a mark changes the game object in place, which React does not notice. The
            // refresh has to come after it, or the button would stay on screen.
            game.setGuideMark(ALL_MENUS_OPEN_MARK);
            logAction('guide:menus:all');
            refresh();
          }}
        >
          すべての入口を開く
        </PixelButton>
      )}
    </Panel>
  );
}

function GuideLevelSection(): ReactElement {
  // The getter is passed, not called, so React reads the stored level once, on mount. After that
  // this copy decides which radio is checked, and a change made elsewhere would not show until the
  // section is mounted again.
  const [level, setLevel] = useState(getGuideLevel);
  return (
    <Panel title="案内の量">
      <div role="radiogroup" aria-label="案内の量" className="guide-levels">
        {GUIDE_LEVELS.map(({ id, label, note }) => (
          <label key={id} className={id === level ? 'row is-clickable is-selected' : 'row is-clickable'}>
            <input
              type="radio"
              name="guide-level"
              checked={id === level}
              onChange={() => {
                audio.se('se_ui_click');
                // Both calls are needed: the first stores the preference, the second moves the
                // mark in this list. With the first alone, the controlled radio would jump back to
                // the old level.
                setGuideLevel(id);
                setLevel(id);
                logAction(`guide:level:${id}`);
              }}
            />
            <span>
              <b>{label}</b>
              <span className="soft">{note}</span>
            </span>
          </label>
        ))}
      </div>
    </Panel>
  );
}
