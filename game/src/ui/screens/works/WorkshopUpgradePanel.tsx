/*
 * Puts the whole works screen together in one window: upkeep and loan on top, a card for each
 * facility below, then the trade network and the master forge. Figures come from the craft at
 * render time, and the purse in the footer shows the gold and fame that the cards' prices are
 * measured against. Each facility's status decides by itself whether its card offers a repair, an
 * upgrade or nothing more.
 */
import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { FacilityId } from '../../../core/rules/balance/workshop.ts';
import type { FacilityStatus } from '../../../core/workshop/facilities/facility-system.ts';
import { getLocale } from '../../../i18n/locale.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { FACILITY_ICONS, HUD_ICONS } from '../../assets/index.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { FacilityCard, FacilityPips, NextStep } from './FacilityCard.tsx';
import { ForgeTending } from './ForgeTending.tsx';
import { MasterForgeCard, TradeNetworkCard } from './FurtherWorks.tsx';
import { GuildLoan } from './GuildLoan.tsx';
import { Investment } from './Investment.tsx';
import { useWorks } from './use-works.ts';
import './WorkshopUpgradePanel.css';

/** Nothing to tell about a facility that is as it always was. */
const PLAIN_STATUS = '基本設備';

/** Where the shop's earnings go: repairs, better facilities, and what lies beyond them. */
export function WorkshopUpgradePanel({ onClose }: { onClose: () => void }): ReactElement {
  const { craft } = useGame().game;
  const facilities = craft.getFacilities();
  // The master forge opens once the forge is at its highest level: 4 of 5 keeps it closed, 5 of 5
  // opens it. Should the list hold no forge, the card counts as open.
  const forge = facilities.find(({ facilityId }) => facilityId === 'forge');
  return (
    <OverlayWindow
      wide
      title="普請〈設備改修〉"
      subtitle="工房は最初から万全ではない。資金を投じて修復・拡張し、できることを広げていく。"
      help="workshop"
      footer={
        <>
          <span className="soft">稼いだ金の使い道＝工房を育てること。名声が要る普請もある。</span>
          <span className="works-purse">
            <PixelImage src={HUD_ICONS.coinstack} size={16} />
            <b>{formatGold(craft.getPlayerGold())}</b>
            <span>{`名声 ${craft.getReputation()}`}</span>
          </span>
        </>
      }
      onClose={onClose}
    >
      <div className="works">
        <Panel corners={false} className="works-strip">
          <ForgeTending />
          <GuildLoan />
          <p className="soft">
            炉の状態が45以上なら品質は下がらない。0でも鍛造は続けられる。全快を急がず、素材と維持費の資金も残そう。
          </p>
        </Panel>
        <h3 data-first className="works__heading">
          施設の普請
        </h3>
        {facilities.length === 0 && <EmptyHint>普請できる施設がない。</EmptyHint>}
        <div className="works-cards">
          {facilities.map((facility) => (
            <FacilityWork key={facility.facilityId} facility={facility} />
          ))}
        </div>
        <h3 className="works__heading">その先の普請</h3>
        <div className="works-cards works-cards--wide">
          <TradeNetworkCard />
          <MasterForgeCard isOpen={!forge || forge.level >= forge.maxLevel} />
        </div>
      </div>
    </OverlayWindow>
  );
}

/**
 * One card for one facility. A missing next step means it is fully built, and a tag takes the
 * button's place. While broken, the card shows a damage tag instead of pips and its button speaks
 * of repair, yet the click still goes through upgradeFacility, so mending is simply the next step.
 */
function FacilityWork({ facility }: { facility: FacilityStatus }): ReactElement {
  const { craft } = useGame().game;
  const finish = useWorks();
  const { name, level, maxLevel, broken, statusText, next } = facility;
  // The status types the id more loosely than the icon table and upgradeFacility do. The cast is
  // unchecked, so an id without an entry in FACILITY_ICONS would throw while the card is drawn.
  const id = facility.facilityId as FacilityId;
  // The plain status becomes false, which makes the card drop the paragraph. The next step is
  // spread into Investment to supply its costs, and onInvest comes after the spread so that
  // nothing in the step can replace it.
  return (
    <FacilityCard
      icon={FACILITY_ICONS[id][broken ? 'broken' : 'icon']}
      title={name}
      badge={
        broken ? <span className="tag tag--bad">破損</span> : <FacilityPips level={level} max={maxLevel} />
      }
      broken={broken}
      status={statusText !== PLAIN_STATUS && statusText}
      statusTitle={statusText}
      next={next && <NextStep actionLabel={next.actionLabel} effect={next.effect} />}
    >
      {next ? (
        <Investment {...next} onInvest={() => finish(craft.upgradeFacility(id), 'se_forge_upgrade')}>
          {broken ? '修復' : <BuildLabel />}
        </Investment>
      ) : (
        <span className="tag tag--good">極致</span>
      )}
    </FacilityCard>
  );
}

/** The Russian word for the whole of the works does not fit a single one. */
const BuildLabel = () => (getLocale() === 'ru' ? <RawText text="Улучшить" /> : <>普請</>);
