/*
 * Draws the reference page of the guide: the screens with their roles, the actions that move time
 * and money, the badge marks and the glossary. It holds no state and reads nothing from the
 * running game. Names and explanations come from the shared catalogue and glossary, while the
 * badge meanings, headings and closing remarks are written here.
 */
import { Fragment, type ReactElement } from 'react';
import { GLOSSARY_ORDER, GLOSSARY_TERMS } from '../../../guide/glossary.ts';
import { MENU_GROUPS, SCREEN_CATALOGUE, TIME_ACTIONS } from '../../../guide/screen-catalogue.ts';
import type { MenuBadge } from '../../../guide/screens/screen.ts';
import { Panel } from '../../kit/Panel.tsx';

/**
 * Listed in the order in which the page shows them; name is also the React key, so the names must
 * differ.
 */
const TIME_MOVERS = [TIME_ACTIONS.openShop, TIME_ACTIONS.closeShop, TIME_ACTIONS.skip];

/**
 * kind ends up in the class name, as in is-ready. sample is a fixed number for show, not a count
 * from the game. The type rejects an unknown kind but does not demand a row for a newly added one.
 */
const BADGES: readonly { kind: MenuBadge['kind']; sample: number; meaning: string }[] = [
  { kind: 'ready', sample: 2, meaning: 'いま応えられる（押せば片づく）' },
  { kind: 'unread', sample: 1, meaning: 'まだ読んでいない' },
  { kind: 'info', sample: 3, meaning: '見ておくとよいもの（急ぎではない）' },
  { kind: 'wait', sample: 2, meaning: '進んでいる途中（待てば届く）' },
];

/**
 * Groups and screens keep the order of MENU_GROUPS; the keyed Fragment lets each dt and dd stay
 * direct children of the dl.
 */
export function WordsTab(): ReactElement {
  return (
    <div className="guide-words">
      <Panel variant="parch" title="入口の名前と役割">
        {MENU_GROUPS.map(({ id, name, screens }) => (
          <section key={id} className="guide-words__group">
            <h4>{name}</h4>
            <dl className="guide-words__list">
              {screens.map((screen) => (
                <Fragment key={screen}>
                  <dt>{SCREEN_CATALOGUE[screen].name}</dt>
                  <dd>{SCREEN_CATALOGUE[screen].role}</dd>
                </Fragment>
              ))}
            </dl>
          </section>
        ))}
        <section className="guide-words__group">
          <h4>時間とお金が動く操作</h4>
          <dl className="guide-words__list">
            {TIME_MOVERS.map(({ name, detail }) => (
              <Fragment key={name}>
                <dt>{name}</dt>
                <dd>{detail}</dd>
              </Fragment>
            ))}
          </dl>
        </section>
      </Panel>
      <div className="guide-words__column">
        <Panel title="入口の肩の印">
          <ul className="guide-words__badges">
            {BADGES.map(({ kind, sample, meaning }) => (
              <li key={kind}>
                <i className={`badge-pip is-${kind}`}>{sample}</i>
                <span>{meaning}</span>
              </li>
            ))}
          </ul>
          <p className="soft">印は片づけるべき通知ではない。熟練点のように、貯めておいてよいものもある。</p>
        </Panel>
        <Panel variant="parch" title="数値と言葉の読み方">
          <dl className="guide-words__list">
            {GLOSSARY_ORDER.map((term) => (
              <Fragment key={term}>
                <dt>{term}</dt>
                <dd>{GLOSSARY_TERMS[term]}</dd>
              </Fragment>
            ))}
          </dl>
          <p className="soft">数値の名前に点線が付いているところでは、押すとその場でこの説明が出る。</p>
        </Panel>
      </div>
    </div>
  );
}
