import { type ReactElement, useContext, useEffect, useRef, useState } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { CustomerId, SwordId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { findFirst, takeFocus } from '../../input/focus.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { Panel } from '../../kit/Panel.tsx';
import { type ButtonVariant, PixelButton } from '../../kit/PixelButton.tsx';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { WindowGuideContext } from '../../window/window-guide.ts';
import { PersonProgressView } from '../people/PersonProgressView.tsx';
import { CustomerCard } from './card/CustomerCard.tsx';
import { counterTourMode, isRisky, leadsToRequest } from './counter-view.ts';
import { DealPanel } from './deal/DealPanel.tsx';
import { type DealView, readDeal } from './deal/deal-view.ts';
import { CounterMaterialAsk } from './errand/CounterMaterialAsk.tsx';
import { ExhibitionRequestPanel } from './request/ExhibitionRequestPanel.tsx';
import { ExhibitionSaleConfirm } from './request/ExhibitionSaleConfirm.tsx';
import { SwordList } from './stock/SwordList.tsx';
import { isAllSaid, TalkPanel } from './talk/TalkPanel.tsx';
import { useCounterMusic } from './use-counter-music.ts';
import { type CounterScreenProps, useVisit, type Visit } from './use-visit.ts';
import './CounterScreen.css';

/** The smith and one customer: who is this, and should they have this sword? */
export function CounterScreen(props: CounterScreenProps): ReactElement {
  const { customerId, onSuspend } = props;
  const visit = useVisit(props);
  const { view, selected, talk, settlement } = visit;
  const deal = useGameView(
    (game) => (selected === null ? null : readDeal(game, customerId, selected)),
    [customerId, selected],
  );
  const agreed = useGameView(
    (game) => (selected === null || settlement ? null : readAgreedPrice(game, customerId, selected)),
    [customerId, selected, settlement],
  );
  const [isProgressOpen, setProgressOpen] = useState(false);
  const guide = useContext(WindowGuideContext);
  const tour = counterTourMode({
    isTalking: talk !== null,
    isRequest: view.request !== null || agreed !== null,
    isSettled: settlement !== null,
    isAsking: visit.hasAskTab && visit.dealTab === 'ask',
    hasSword: selected !== null,
  });
  useCounterMusic(customerId, isRisky(view.nature, deal?.risk?.tendency));

  return (
    <>
      <OverlayWindow
        title="カウンター — 接客"
        subtitle="「この人に売るべきか」を読む"
        help="counter"
        wide
        fill
        noScrimClose
        closeLabel={onSuspend ? '✕ 中断（客は待つ）' : '✕ 閉じる'}
        onClose={onSuspend ?? visit.seeOffCustomer}
      >
        <div className="counter">
          <CustomerCard
            customerId={customerId}
            view={view}
            isTrading={!talk}
            terms={deal?.terms}
            impact={settlement?.impact ?? null}
            onOpenProgress={() => setProgressOpen(true)}
          />
          <WorkArea customerId={customerId} visit={visit} deal={deal} agreed={agreed} />
        </div>
        {guide && tour && <guide.Tour id={`counter.${tour}`} />}
      </OverlayWindow>
      {isProgressOpen && (
        <PersonProgressView customerId={customerId} onClose={() => setProgressOpen(false)} />
      )}
    </>
  );
}

interface AgreedPrice {
  price: number;
  /** It was the customer's own offer. */
  isBid: boolean;
}

function readAgreedPrice(game: GameSession, customerId: CustomerId, swordId: SwordId): AgreedPrice | null {
  const price = game.getAcceptedExhibitionPrice(customerId, swordId);
  const isBid = game.getAcceptedExhibitionCounteroffer(customerId, swordId) !== null;
  return price === null ? null : { price, isBid };
}

interface WorkAreaProps {
  customerId: CustomerId;
  visit: Visit;
  deal: DealView | null;
  agreed: AgreedPrice | null;
}

/** First the talk, then what the customer asks for, then the trade. */
function WorkArea({ customerId, visit, deal, agreed }: WorkAreaProps): ReactElement {
  const { view, talk, settlement } = visit;
  if (talk) return <Talk visit={visit} />;
  if (view.request && !settlement) {
    return (
      <ExhibitionRequestPanel
        request={view.request}
        onSelect={() => visit.answer(true)}
        onDecline={() => visit.answer(false)}
      />
    );
  }
  if (deal && agreed) {
    return (
      <ExhibitionSaleConfirm
        swordId={deal.sword.SwordID}
        swordName={deal.sword.SwordName}
        price={agreed.price}
        levy={deal.terms.paidLevy}
        bid={agreed.isBid}
        blocked={deal.readout?.blockedReason}
        onSell={visit.sell}
        onDecline={visit.withdraw}
      />
    );
  }
  return <Trade customerId={customerId} visit={visit} deal={deal} />;
}

function Talk({ visit }: { visit: Visit }): ReactElement {
  const { view, talk, setTalk, finishTalk, seeOffCustomer } = visit;
  // Known from the start, so that whoever comes back to a visit finds the focus on how it stands.
  const [canFinish, setCanFinish] = useState(() => isAllSaid(talk!));
  const hasContinuation = leadsToRequest(view);
  const hasStock = view.stock.length > 0;
  return (
    <TalkPanel
      view={talk!}
      appearanceKey={view.presentation.appearanceKey}
      onUpdate={setTalk}
      onFinish={finishTalk}
      onCanFinishChange={setCanFinish}
      hasContinuation={hasContinuation}
      hasStock={hasStock}
      leave={
        <PixelButton once act="leave" title="この来店の応対を終える" onClick={seeOffCustomer}>
          客を見送る
        </PixelButton>
      }
      proceed={
        (canFinish || !hasContinuation) && (
          <PixelButton
            first
            variant="gold"
            coach="counter-proceed"
            disabled={!canFinish}
            onClick={finishTalk}
          >
            {hasContinuation ? '話を続ける' : hasStock ? '剣を見せる' : '商談に移る'}
          </PixelButton>
        )
      }
    />
  );
}

function Trade({ customerId, visit, deal }: Omit<WorkAreaProps, 'agreed'>): ReactElement {
  const { game } = useGame();
  const { view, hasAskTab, dealTab, settlement, answers } = visit;
  const area = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (answers === 0) return;
    const summary = area.current!.querySelector<HTMLElement>('.trade-sword-summary');
    takeFocus(summary ?? findFirst(area.current!) ?? area.current!);
  }, [answers]);

  const isAsking = hasAskTab && dealTab === 'ask';
  return (
    <div ref={area} tabIndex={-1} className="counter__trade">
      {hasAskTab && (
        <Tabs
          active={dealTab}
          onChange={(tab) => {
            audio.se('se_ui_tab');
            visit.setDealTab(tab);
          }}
          tabs={[
            {
              id: 'sell',
              label: (
                <>
                  <span>剣を売る</span>
                  {view.stock.length > 0 && <span className="tab__count">{view.stock.length}</span>}
                </>
              ),
            },
            { id: 'ask', label: '素材を頼む' },
          ]}
        />
      )}
      {isAsking ? (
        <>
          <CounterMaterialAsk game={game} customerId={customerId} onDone={visit.tellErrand} />
          <SeeOff
            variant={view.canAsk ? 'ghost' : view.stock.length > 0 ? 'wood' : 'gold'}
            onSeeOff={visit.seeOffCustomer}
          />
        </>
      ) : (
        <div className={deal ? 'counter__work' : 'counter__work is-single'}>
          {settlement ? (
            <Settled message={settlement.message} hasAskTab={hasAskTab} />
          ) : (
            <SwordList
              stock={view.stock}
              filter={visit.filter}
              onFilter={visit.setFilter}
              selected={visit.selected}
              onSelect={visit.select}
              reservedSwordId={view.reservedSwordId}
            />
          )}
          {deal && (
            <DealPanel
              deal={deal}
              onSeeOff={visit.seeOffCustomer}
              onDonate={visit.donate}
              onSell={visit.sell}
            />
          )}
        </div>
      )}
      {!isAsking && !deal && <SeeOff variant="gold" onSeeOff={visit.seeOffCustomer} />}
    </div>
  );
}

/** Without a sword to sell it is all that is left to do. */
function SeeOff({ variant, onSeeOff }: { variant: ButtonVariant; onSeeOff: () => void }): ReactElement {
  return (
    <div className="counter__actions">
      <PixelButton once act={variant === 'gold' ? 'main' : 'leave'} variant={variant} onClick={onSeeOff}>
        客を見送る
      </PixelButton>
    </div>
  );
}

function Settled({ message, hasAskTab }: { message: string; hasAskTab: boolean }): ReactElement {
  return (
    <Panel title="売る魔剣を選ぶ" className="counter-stock counter__settled">
      <EmptyHint first>{message}</EmptyHint>
      <p className="soft">
        {hasAskTab
          ? 'この人はまだカウンターの前にいる。素材を頼むこともできるし、話が済んだら「客を見送る」。'
          : 'この人はまだカウンターの前にいる。話が済んだら「客を見送る」。'}
      </p>
    </Panel>
  );
}
