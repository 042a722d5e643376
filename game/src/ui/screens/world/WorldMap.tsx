/*
 * Shows the world map window: the shop's fame and infamy, a strip about a running war, the list of
 * factions and their latest events. On the way to the screen, readWorld gathers everything from
 * the game session in one object, arrangeFactions narrows and orders the factions by the local
 * view state, and each remaining entry becomes a FactionRow. The controls change only that view
 * state and never the game.
 */
import { type ReactElement, useState } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import { formatSpan, formatTurnDate } from '../../../core/rules/date-text.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { ChoiceList } from '../../kit/ChoiceList.tsx';
import { classNames } from '../../kit/class-names.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { FactionRow } from './FactionRow.tsx';
import { arrangeFactions, type FactionView, readFactions } from './faction-list.ts';
import './WorldMap.css';

export interface WorldMapProps {
  onClose: () => void;
  /**
   * Faction to narrow the list to at first; left out, the list shows all of them.
   */
  initialFaction?: string | undefined;
}

/**
 * Upper limit asked of the game for the events at the foot of the window.
 */
const EVENTS_SHOWN = 8;
/**
 * The ids are the values of FactionSort. Without "as const" they would widen to string and no
 * longer fit the sort field of the view.
 */
const SORTS = [
  { id: 'standing', label: '関係の深い順' },
  { id: 'name', label: '名前順' },
] as const;

/**
 * Collects in one pass what the window shows of the game, so that the component itself makes no
 * calls on the session. The events are turned round here and therefore appear in the reverse of
 * the order in which the game hands them over.
 */
const readWorld = (game: GameSession) => {
  const { craft } = game;
  return {
    factions: readFactions(game),
    fame: craft.getReputation(),
    fameTitle: craft.getReputationTitle(),
    infamy: craft.getInfamy(),
    infamyTitle: craft.getInfamyTitle(),
    war: game.getWarInfo(),
    events: craft.getFactionEvents(EVENTS_SHOWN).reverse(),
  };
};

/** How the factions of the land stand with the shop, and how strong they are. */
export function WorldMap({ onClose, initialFaction = '' }: WorldMapProps): ReactElement {
  // The initial faction counts only when the window mounts; a later change of the prop does not
  // move the filter. From then on the button for all factions clears it by setting the empty
  // string.
  const [view, setView] = useState<FactionView>({
    faction: initialFaction,
    sort: 'standing',
    contactedOnly: false,
  });
  const world = useGameView(readWorld);
  // Without a war this value is falsy and the strip is left out.
  const { war, events } = world;
  // Worked out anew on each render, from the current game and the current view, so there is no
  // second list to keep in step.
  const shown = arrangeFactions(world.factions, view);
  // Merges a few fields into the view of this render and plays the click. The chips go through
  // here, while the sort choice sets the view directly, so this function adds no sound to it.
  const change = (changes: Partial<FactionView>) => {
    audio.se('se_ui_click');
    setView({ ...view, ...changes });
  };
  return (
    <OverlayWindow
      wide
      fill
      title="世界図 / 各勢力"
      subtitle="この地の勢力と、あなたとの関係"
      help="world"
      onClose={onClose}
    >
      <div className="world">
        <div className="world__head">
          <p>縁は工房との関係、軍事力は勢力の強さ。売る相手によって、それぞれ別に動く。</p>
          <p>
            {'名声：'}
            {world.fameTitle}
            {'（'}
            {world.fame}
            {'） / 悪名：'}
            {world.infamyTitle}
            {'（'}
            {world.infamy}
            {'）'}
          </p>
        </div>
        {war && (
          <div role="status" className="world__war">
            <b>{`⚔ 戦争 — ${war.factionA} vs ${war.factionB}`}</b>
            <span>
              {`力 ${war.powerA} 対 ${war.powerB} ／ 終戦まで ${formatSpan(war.daysLeft)} ／ 戦時需要で相場が上がり、国から大量の受注が来ている`}
            </span>
          </div>
        )}
        <div className="world__controls">
          {view.faction && (
            <button type="button" className="chip" onClick={() => change({ faction: '' })}>
              すべての勢力を見る
            </button>
          )}
          <ChoiceList
            label="並び"
            options={SORTS}
            value={view.sort}
            onChange={(sort) => setView({ ...view, sort })}
          />
          <button
            type="button"
            aria-pressed={view.contactedOnly}
            className={classNames('chip', view.contactedOnly && 'is-active')}
            onClick={() => change({ contactedOnly: !view.contactedOnly })}
          >
            縁のある勢力のみ
          </button>
        </div>
        {shown.length === 0 && (
          <EmptyHint>
            まだどの勢力とも縁がない。魔剣を売り、その持ち主が名を上げれば、勢力の側からこちらを見るようになる。
          </EmptyHint>
        )}
        <ul>
          {shown.map((entry) => (
            <FactionRow key={entry.faction} entry={entry} />
          ))}
        </ul>
        {events.length > 0 && (
          <section>
            <h3 className="world__title">最近の動き</h3>
            {events.map(({ Day, Faction, ToTier, Direction, Message }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: one turn may bring the same change twice
              <p key={`${Day} ${Faction} ${ToTier} ${index}`} className="world__event">
                <span className="soft">
                  <RawText text={formatTurnDate(Day)} />
                </span>
                <span className={Direction === 'up' ? 'good' : 'bad'}>{Message}</span>
              </p>
            ))}
          </section>
        )}
      </div>
    </OverlayWindow>
  );
}
