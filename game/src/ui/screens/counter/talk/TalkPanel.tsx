/*
 * Runs one conversation at the counter on the view it is given. Its own state is only the page,
 * the latest reply and whether a buy-back is open; new views are handed to onUpdate. Rendering
 * picks the first that applies: the reply, an offer of materials, the buy-back, and last the
 * visitor's pages, with the choices under the final one. A choice goes to the game, whose answer
 * becomes the reply, and closing the reply uncovers what the current view holds.
 */
import { type ReactElement, type ReactNode, useLayoutEffect, useState } from 'react';
import { logMoment } from '../../../../app/moment.ts';
import { useGame } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { EffectPreview } from '../../../../core/counter/conversation/answers/effect-preview.ts';
import type { ConversationView } from '../../../../core/counter/conversation/talk-view.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { BuybackPanel } from '../offers/BuybackPanel.tsx';
import { MaterialOfferPanel } from '../offers/MaterialOfferPanel.tsx';
import { RetirementNote } from '../offers/RetirementNote.tsx';
import { EffectChips, TalkChoices } from './TalkChoices.tsx';
import { TalkHeader } from './TalkHeader.tsx';
import { OBSERVER, type TalkLine, TalkStage, VISITOR } from './TalkStage.tsx';
import './talk.css';

/**
 * The talk's contract with the counter around it: the view comes in, and each change goes out
 * through the callbacks.
 */
export interface TalkPanelProps {
  view: ConversationView;
  appearanceKey: string;
  onUpdate: (view: ConversationView | null) => void;
  /** Leaves the talk. */
  onFinish: () => void;
  /**
   * Called after the first render and again whenever the value or the callback itself changes, so
   * a callback with a stable identity avoids needless calls.
   */
  onCanFinishChange: (canFinish: boolean) => void;
  /** Something follows the talk: the visitor asks for a sword on display. */
  hasContinuation: boolean;
  /** There is a sword to show. */
  hasStock: boolean;
  /** The counter's own buttons, before and behind those of the talk. */
  leave: ReactNode;
  proceed: ReactNode;
}

/** Nothing is left to read or to answer from this page on. */
export const isAllSaid = ({ pages, choices, offer }: ConversationView, pageIndex = 0): boolean =>
  !offer && pageIndex >= pages.length - 1 && choices.length === 0;

/**
 * The words that follow an answer, held apart from the view so that they can be read before the
 * next pages.
 */
interface Reply {
  line: string;
  effects: readonly EffectPreview[];
}

/** The visitor's lines page by page, the smith's answers, and what they bring. */
export function TalkPanel(props: TalkPanelProps): ReactElement {
  const { view, appearanceKey, onUpdate, onFinish, onCanFinishChange, hasContinuation, hasStock } = props;
  const { leave, proceed } = props;
  const { game, pushToast, refresh } = useGame();
  // Set back to 0 when a choice or a buy-back brings a new view. Updates from the material offer
  // go straight to onUpdate and leave it as it is, so the page lookup below has to clamp it.
  const [pageIndex, setPageIndex] = useState(0);
  const [reply, setReply] = useState<Reply | null>(null);
  const [isBuyingBack, setBuyingBack] = useState(false);

  // A view without pages counts as being on its last page, since 0 >= -1.
  const isLastPage = pageIndex >= view.pages.length - 1;
  // An open reply or buy-back holds the finish back even when the view itself has nothing more to
  // say.
  const canFinish = !reply && !isBuyingBack && isAllSaid(view, pageIndex);
  // Before the focus comes to the last words: what goes on from them must be awake by then.
  useLayoutEffect(() => onCanFinishChange(canFinish), [canFinish, onCanFinishChange]);

  // An empty line clears the reply, and its effects are then not shown either.
  const show = (line: string, effects: readonly EffectPreview[] = []) =>
    setReply(line ? { line, effects } : null);

  function choose(choiceId: string): void {
    audio.se('se_ui_click');
    // This id opens a panel of its own and does not reach chooseConversation; the talk moves on
    // only when that panel resolves.
    if (choiceId === 'buy_back') {
      setBuyingBack(true);
      return;
    }
    // The game takes the choice first, so the moment is logged, and the notes are shown, after it
    // has had its effect.
    const answer = game.chooseConversation(choiceId);
    logMoment(game, 'talk:choice');
    for (const note of answer.notes) pushToast(note, 'good');
    show(answer.reply, answer.resolvedEffects);
    // The next view is to be read from its first page, once the reply that covers it is closed.
    setPageIndex(0);
    onUpdate(answer.view);
    refresh();
  }

  // Closing the reply leaves the view alone and merely lets the cases below render again.
  const endReply = () => setReply(null);
  // Uses the index of this render, so two calls before the next render turn one page, not two.
  const turnPage = () => setPageIndex(pageIndex + 1);
  // A reply covers everything else. When it leads on to the request for a displayed sword, the
  // foot drops its 次へ button and puts 話を続ける, which calls onFinish, in the place of the counter's
  // own proceed button.
  if (reply) {
    // What lies on the counter is answered before anything else.
    const leadsOn = view.done && hasContinuation && !view.offer;
    // A line that opens with 「 after any leading spaces is spoken by the visitor; any other is
    // told as an observation.
    const isSpeech = reply.line.trimStart().startsWith('「');
    return (
      <Panel className="talk-panel" title={<RawText text={translate(view.title, view.vars)} />}>
        <TalkHeader view={view} />
        <TalkStage
          key="stage"
          appearanceKey={appearanceKey}
          name={view.customerName}
          onTurn={endReply}
          line={{ speaker: isSpeech ? VISITOR : OBSERVER, text: reply.line }}
          vars={view.vars}
        >
          {reply.effects.length > 0 && (
            <p className="talk__outcome">
              <EffectChips effects={reply.effects} />
            </p>
          )}
        </TalkStage>
        <TalkFoot
          key="foot"
          leave={leave}
          onTurn={leadsOn ? undefined : endReply}
          proceed={
            leadsOn ? (
              <PixelButton first variant="gold" onClick={onFinish}>
                話を続ける
              </PixelButton>
            ) : (
              proceed
            )
          }
        />
      </Panel>
    );
  }
  // The offer takes the whole panel, so pages and choices wait until the view no longer carries
  // one. Until then isAllSaid stays false.
  if (view.offer) {
    return <MaterialOfferPanel view={view} offer={view.offer} leave={leave} onUpdate={onUpdate} />;
  }
  // Cancelling returns to the page the player left, as pageIndex is not touched.
  if (isBuyingBack) {
    return (
      <BuybackPanel
        view={view}
        leave={leave}
        onCancel={() => setBuyingBack(false)}
        onResolved={(result) => {
          // Closed together with setting the reply, so that the visitor's pages, not the buy-back,
          // come up behind it.
          setBuyingBack(false);
          show(result.reply);
          setPageIndex(0);
          onUpdate(result.view);
          refresh();
        }}
      />
    );
  }

  // The clamp covers a view that became shorter under the same index. With no pages the index is
  // -1 and page is undefined, hence the optional access to its expression.
  const page = view.pages[Math.min(pageIndex, view.pages.length - 1)];
  // The stage and the foot carry the same keys as in the reply above. React can therefore match
  // them although their positions among the siblings differ, and need not build them anew when a
  // reply opens or closes.
  return (
    <Panel className="talk-panel" title={<RawText text={translate(view.title, view.vars)} />}>
      <TalkHeader view={view} />
      {pageIndex === 0 && <RetirementNote customerId={view.customerId} />}
      <TalkStage
        key="stage"
        appearanceKey={appearanceKey}
        name={view.customerName}
        expression={page?.expression}
        isLast={isLastPage && !canFinish}
        onTurn={isLastPage ? undefined : turnPage}
        line={page}
        vars={view.vars}
        opening={pageIndex === 0 ? openingLines(view) : undefined}
      >
        {!isLastPage && (
          <span className="talk__page num soft">
            {pageIndex + 1}
            {' / '}
            {view.pages.length}
          </span>
        )}
      </TalkStage>
      {isLastPage && view.choices.length > 0 && <TalkChoices view={view} onChoose={choose} />}
      {view.done && view.choices.length === 0 && !hasContinuation && hasStock && (
        <p className="soft">話は終わった。剣を見せるか、見送るかだ。</p>
      )}
      <TalkFoot key="foot" leave={leave} onTurn={isLastPage ? undefined : turnPage} proceed={proceed} />
    </Panel>
  );
}

/**
 * Gathers what is said before the first page. The news has no speaker, so the stage puts it under
 * OBSERVER; remarks with empty text drop out.
 */
function openingLines({ news, recall, attitudeRemark }: ConversationView): TalkLine[] {
  const lines = [
    { text: news },
    { speaker: VISITOR, text: recall },
    { speaker: VISITOR, text: attitudeRemark },
  ];
  return lines.filter(({ text }) => text);
}

/**
 * An undefined onTurn leaves out the 次へ button, as on the last page.
 */
interface TalkFootProps extends Pick<TalkPanelProps, 'leave' | 'proceed'> {
  onTurn: (() => void) | undefined;
}

/** Stays from page to page, so that its button answers however fast it is pressed. */
function TalkFoot({ leave, onTurn, proceed }: TalkFootProps): ReactElement {
  return (
    <div className="talk__foot">
      {leave}
      {onTurn && (
        <PixelButton first variant="wood" onClick={onTurn}>
          次へ
        </PixelButton>
      )}
      {proceed}
    </div>
  );
}
