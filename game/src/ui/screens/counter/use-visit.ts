/*
 * Holds the state of one visit to the counter and hands the screen the actions that work on it.
 * What the game knows is read through readCounter, while the tab, filter, selected sword and
 * settlement are React state kept here. Trades and answers go to the game through hands, then move
 * the tab or selection to fit the outcome and call refresh. A customer who leaves ends the visit
 * through onClose instead.
 */
import { useState } from 'react';
import { logMoment } from '../../../app/moment.ts';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { ConversationView } from '../../../core/counter/conversation/talk-view.ts';
import type { CustomerId, SwordId } from '../../../core/rules/ids.ts';
import type { TimedEvent } from '../parts/timeline.ts';
import { type CounterView, firstSword, readCounter } from './counter-view.ts';
import { ALL_STOCK, type StockFilter, selectInTab } from './stock/sword-order.ts';
import { answerExhibitionRequest, withdrawAnswer } from './trade/request-answers.ts';
import { donateAtCounter, type Settlement, sellAtCounter, type TradeResult } from './trade/trade.ts';
import { closeTalk, type VisitHands } from './trade/visit-hands.ts';

export interface CounterScreenProps {
  customerId: CustomerId;
  /** The visit is over: the customer leaves. */
  onClose: () => void;
  /** The smith steps away while the customer waits. */
  onSuspend?: () => void;
  /** Plays sounds and notices that may come after the window has closed. */
  play: (events: readonly TimedEvent[]) => void;
}

export type DealTab = 'sell' | 'ask';

/** One opening of the counter: what it shows, and what the smith can do there. */
export interface Visit {
  view: CounterView;
  talk: ConversationView | null;
  setTalk: (talk: ConversationView | null) => void;
  finishTalk: () => void;
  /** Materials can be asked for, or could be earlier in this visit. */
  hasAskTab: boolean;
  dealTab: DealTab;
  setDealTab: (tab: DealTab) => void;
  filter: StockFilter;
  setFilter: (filter: StockFilter) => void;
  selected: SwordId | null;
  select: (swordId: SwordId) => void;
  settlement: Settlement | null;
  /** Counts the answers to requests and the refusals: each takes the focus to what follows. */
  answers: number;
  sell: () => void;
  donate: () => void;
  answer: (isAccepted: boolean) => void;
  withdraw: () => void;
  seeOffCustomer: () => void;
  tellErrand: (answer: string, isAccepted: boolean) => void;
}

export function useVisit(props: CounterScreenProps): Visit {
  const { customerId, onClose, play } = props;
  const { game, pushToast, refresh } = useGame();
  const view = useGameView((current) => readCounter(current, customerId), [customerId]);
  const [talk, setTalk] = useState(() => game.getConversationView());
  // Only ever goes from false to true, so the tab outlasts view.canAsk. The update during render
  // further down is guarded by !canAsk, which keeps it from looping.
  const [canAsk, setCanAsk] = useState(view.canAsk);
  // Opens on 'ask' only when there is something to ask and no stock at all; one sword in stock is
  // enough to open on 'sell'.
  const [dealTab, setDealTab] = useState<DealTab>(view.canAsk && view.stock.length === 0 ? 'ask' : 'sell');
  const [filter, setFilter] = useState(ALL_STOCK);
  const [settlement, setSettlement] = useState<Settlement | null>(null);
  const [selected, setSelected] = useState(() => firstSword(view));
  const [answers, setAnswers] = useState(0);
  // One errand a visit: the tab then stays, to say so.
  if (view.canAsk && !canAsk) setCanAsk(true);

  const hands: VisitHands = { game, pushToast, play, customerId };
  // Takes the first sword in stock order that is not the refused one, or null if that was the only
  // one.
  const selectOther = (refused: SwordId) =>
    setSelected(view.stock.find(({ sword }) => sword.SwordID !== refused)?.sword.SwordID ?? null);

  function settle(result: TradeResult): void {
    if (result === 'customer left') {
      onClose();
      return;
    }
    if (result === 'refused') {
      // Nobody names the same price twice by pressing once too often.
      noteAnswer();
    } else {
      setSettlement(result);
      // sell() and donate() do nothing on null, so neither can act again until another sword is
      // selected.
      setSelected(null);
      if (result.kind === 'sale' && canAsk) setDealTab('ask');
    }
    refresh();
  }

  // The count is taken from the current render, so two calls within one handler would add only
  // one.
  function noteAnswer(): void {
    setDealTab('sell');
    setAnswers(answers + 1);
  }

  return {
    view,
    talk,
    setTalk,
    finishTalk() {
      // Asks the game for the talk's present state, as the talk held here may be older. An open
      // offer, or choices in a talk that is not done, keep the talk from being finished.
      const current = game.getConversationView();
      if (current?.offer || (current && current.choices.length > 0 && !current.done)) return;
      closeTalk(hands);
      setTalk(null);
      if (game.getTradeProposal(customerId)?.action === 'material') setDealTab('ask');
      // The proposal's sword goes before a reserved one, and || also skips an id of 0. With
      // neither, the selection stays.
      const promised =
        game.getTradeProposal(customerId)?.swordId || game.getReservedSwordForCustomer(customerId);
      if (promised) setSelected(promised);
      refresh();
    },
    hasAskTab: canAsk,
    dealTab,
    setDealTab,
    filter,
    setFilter(next) {
      setFilter(next);
      // Only a change of tab picks the selection anew; other filter changes leave it alone.
      if (next.tab !== filter.tab) setSelected(selectInTab(view.stock, next, selected));
    },
    selected,
    select: setSelected,
    settlement,
    answers,
    sell() {
      if (selected !== null) settle(sellAtCounter(hands, selected));
    },
    donate() {
      if (selected !== null) settle(donateAtCounter(hands, selected));
    },
    answer(isAccepted) {
      const swordId = view.request?.swordId;
      if (swordId === undefined) return;
      if (answerExhibitionRequest(hands, swordId, isAccepted)) {
        // After a refusal the selection moves on, unless the game still has a conversation about
        // the request, which keeps the sword in focus.
        if (isAccepted) setSelected(swordId);
        else if (!game.getExhibitionRequestConversation(customerId)) selectOther(swordId);
        noteAnswer();
      }
      refresh();
    },
    withdraw() {
      // A withdrawal that does not go through ends here, without a refresh; answer() refreshes in
      // both cases.
      if (selected === null || !withdrawAnswer(hands, selected)) return;
      if (!game.getExhibitionRequestConversation(customerId)) selectOther(selected);
      noteAnswer();
      refresh();
    },
    seeOffCustomer() {
      // After a settlement nothing is logged here, since the visit did not end empty-handed.
      if (!settlement) {
        const hadStock = selected !== null;
        logMoment(game, hadStock ? 'sell:passed-with-stock' : 'customer:dismissed-without-stock');
      }
      onClose();
    },
    tellErrand(answer, isAccepted) {
      pushToast(answer, isAccepted ? 'good' : 'bad');
      refresh();
    },
  };
}
