/*
 * Draws one faction as a list item, from an entry whose figures were all worked out beforehand.
 * FactionRow lays out the emblem, the name and the favour texts, and hands the same entry on to
 * Standing, Power and Links for the rest. Nothing here reads the game or keeps state, so a row
 * changes only when its parent passes another entry. The sole way out is Links, which asks the
 * surrounding window navigation to open another screen narrowed to this faction.
 */
import type { ReactElement } from 'react';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { getLocale } from '../../../i18n/locale.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { factionEmblem, WAR_STRIP_ART } from '../../assets/index.ts';
import { classNames } from '../../kit/class-names.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { useNavigation } from '../../window/navigation-context.ts';
import { bracketed, withPlusSign } from '../parts/texts.ts';
import { type FactionEntry, powerFill, powerMark } from './faction-list.ts';
import { FACTION_RELATION_TONES } from './faction-tones.ts';

/**
 * Parts without content are left out one by one: no emblem picture gives an empty frame, and the
 * favour block may hold nothing at all. A faction not yet contacted keeps its row but gets a
 * dimmed emblem and the mark for a rumour.
 */
export function FactionRow({ entry }: { entry: FactionEntry }): ReactElement {
  const { faction, contacted, isAtWar, gains, promise } = entry;
  const emblem = factionEmblem(faction);
  return (
    <li className="world-row">
      <span className={classNames('world-row__emblem', !contacted && 'is-dim')}>
        {emblem && <PixelImage src={emblem} size={48} />}
      </span>
      <div>
        <p className="world-row__name">
          <b>{faction}</b>
          {!contacted && <span className="soft">（噂）</span>}
          {isAtWar && (
            <span className="world-row__war">
              <PixelImage src={WAR_STRIP_ART.badge} size={16} alt="交戦中" />
              {' 交戦中'}
            </span>
          )}
        </p>
        <Standing entry={entry} />
      </div>
      <Power entry={entry} />
      <div className="world-row__favour">
        {promise.now && <b>{promise.now}</b>}
        {promise.next && <span className="soft">{promise.next}</span>}
        {gains.map(({ day, swordName, delta }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two blades of one name may do the same in one turn
          <span key={index} className="good">
            {`${formatTurnDate(day)}・あなたの「${swordName}」が力を +${delta}`}
          </span>
        ))}
      </div>
      <Links entry={entry} />
    </li>
  );
}

/**
 * The price factor is shown with one decimal, so a factor of 1 reads ×1.0. The second line needs a
 * next tier: with { tier: '友好', missing: 8 } it fills the template to 友好まであと8, and with null it is
 * dropped.
 */
function Standing({ entry }: { entry: FactionEntry }): ReactElement {
  const { tier, standing, next } = entry;
  return (
    <>
      <p>
        <b className={FACTION_RELATION_TONES[tier.name]}>{tier.name}</b>
        <RawText text={bracketed(withPlusSign(standing))} />{' '}
        <span className="soft">
          {`×${tier.priceFactor.toFixed(1)}`}
          {!tier.ordersAvailable && '・受注不可'}
        </span>
      </p>
      {next && (
        <p className="soft">
          <RawText text={translate('{tier}まであと{n}', { tier: next.tier, n: next.missing })} />
        </p>
      )}
    </>
  );
}

/**
 * Fill and base mark share one scale, so their distance shows how far the power has moved. With
 * power 120 and base 100 the fill is 30% wide, the mark stands at 25%, and the change of 20 is
 * shown as good; a change of 0 shows no text.
 */
function Power({ entry }: { entry: FactionEntry }): ReactElement {
  const { power, basePower, isAtWar } = entry;
  const change = power - basePower;
  // The picture is renamed to fill because its own name would shadow the imported powerFill
  // function, which the width below calls.
  const { powerFrame, powerFrameGold, powerFill: fill, powerFillWar } = WAR_STRIP_ART;
  return (
    <div>
      <div
        className="power-gauge"
        title={`軍事力 ${power}（元の力 ${basePower}）`}
        style={{ backgroundImage: `url(${isAtWar ? powerFrameGold : powerFrame})` }}
      >
        <i
          className="power-gauge__fill"
          style={{
            width: `${powerFill(power)}%`,
            backgroundImage: `url(${isAtWar ? powerFillWar : fill})`,
          }}
        />
        <i className="power-gauge__base" style={{ left: `${powerMark(basePower)}%` }} />
      </div>
      <p>
        {getLocale() === 'ru' ? <RawText text={`${translate('力')} `} /> : '力'}
        <b className="num">{power}</b>{' '}
        {change !== 0 && (
          <span className={change > 0 ? 'good' : 'bad'}>{`元の力から${withPlusSign(change)}`}</span>
        )}
      </p>
    </div>
  );
}

/**
 * Renders nothing where no navigation is provided, so the row also works outside the window
 * system. The hook has to stay above that early return.
 */
function Links({ entry }: { entry: FactionEntry }): ReactElement | null {
  const navigate = useNavigation();
  if (!navigate) return null;
  // The count of people comes from the customers met, the count of orders from the open orders
  // that name this faction.
  const { faction, people, orders } = entry;
  return (
    <div className="world-links">
      <button type="button" className="link" onClick={() => navigate('roster', { tab: 'people', faction })}>
        所属する人と剣を見る{` (${people}) →`}
      </button>
      <button type="button" className="link" onClick={() => navigate('board', { faction })}>
        この勢力の注文を見る{` (${orders}) →`}
      </button>
    </div>
  );
}
