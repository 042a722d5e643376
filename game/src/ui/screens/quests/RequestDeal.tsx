/*
 * Shows what a draft would cost and risk, lets the player adjust quantity and reward, and posts
 * the result. All figures come from one readTerms call, whose result is passed down to the panels
 * and the foot, while edits go back up as draft changes and lead to new terms. Whether the terms
 * hold an expedition decides between ExpeditionFoot and RequestFoot, and the latter posts to the
 * guild's board or to a named adventurer. A successful post ends with a toast and a refresh; a
 * failed one only with a toast.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { goOnToMainAct } from '../../input/focus.ts';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { StatMeter } from '../../kit/StatMeter.tsx';
import { Stepper } from '../../kit/Stepper.tsx';
import { normalizeRarity } from '../../swords/rarity.ts';
import { chanceClass } from '../parts/tones.ts';
import { meterKindOf } from './AdventurerCard.tsx';
import {
  type Preparation,
  type RequestDraft,
  type RequestTerms,
  readTerms,
  requestRefusal,
} from './request-terms.ts';

/**
 * Compared inclusively, in percent: a death chance of 24 keeps the warning tone and 25 turns to
 * the bad one.
 */
const DEADLY_FROM = 25;

export interface RequestDealProps {
  draft: RequestDraft;
  onChange: (changes: Partial<RequestDraft>) => void;
}

/** The terms of a request, or of an expedition for what no request can bring. */
export function RequestDeal({ draft, onChange }: RequestDealProps): ReactElement {
  // Read again for each new draft, since the callback closes over it. The quantity shown may be
  // lower than the drafted one: a draft of 20 becomes 5 for an expedition material, yet the draft
  // keeps its 20 and shows it again for an ordinary material.
  const terms = useGameView((game) => readTerms(game, draft), [draft]);
  // The reward follows fairReward until it is set by hand; after that a new quantity moves only
  // the fair amount beside it. The reason in permission is printed below the foot unless the
  // message of the expedition preview already contains it, which keeps the same sentence from
  // appearing twice.
  const { expedition, quantity, mostUnits, reward, rewardStep, fairReward, permission } = terms;
  const resetReward = () => {
    // The reset button disappears as soon as the draft's reward is null, and the focus would go
    // with it. Its parent is therefore remembered before the change, as a place from which the
    // focus can move on.
    const part = document.activeElement?.parentElement;
    onChange({ reward: null });
    // The reward may have been what stood in its way.
    queueMicrotask(() => part && goOnToMainAct(part));
  };
  return (
    <div className="matreq-deal">
      <Panel variant="parch" title={expedition ? '遠征の条件' : '依頼の条件'} className="matreq-read scrolls">
        <Danger terms={terms} />
        <TermFacts terms={terms} />
        <p className="soft">{paymentNote(terms)}</p>
        {expedition && (
          <PreparationChoice
            preparation={expedition.preparation}
            onChange={(wantsPreparation) => onChange({ wantsPreparation })}
          />
        )}
      </Panel>
      <Panel className="matreq-terms">
        <div className="matreq-term">
          <span>数量</span>
          <Stepper
            label="数量"
            value={quantity}
            min={1}
            max={mostUnits}
            onChange={(units) => onChange({ quantity: units })}
          />
        </div>
        <div className="matreq-term">
          <span>{`報酬（妥当 ${formatGold(fairReward)}）`}</span>
          <Stepper
            label="報酬"
            value={reward}
            step={rewardStep}
            onChange={(amount) => onChange({ reward: amount })}
          >
            {formatGold(reward)}
          </Stepper>
        </div>
        {draft.reward !== null && (
          <PixelButton variant="ghost" size="sm" onClick={resetReward}>
            妥当額に戻す
          </PixelButton>
        )}
        {expedition ? <ExpeditionFoot terms={terms} /> : <RequestFoot terms={terms} />}
        {permission.reason && !expedition?.preview?.message.includes(permission.reason) && (
          <p className="bad">{permission.reason}</p>
        )}
      </Panel>
    </div>
  );
}

/**
 * The expedition is checked first because its outfit money is paid in advance, unlike in both
 * kinds of request. Terms with an expedition never carry guild terms.
 */
function paymentNote({ expedition, guild }: RequestTerms): string {
  if (expedition) return '支度金は先に出て行き、討たれても戻らない。報酬は生きて持ち帰ったときに払う。';
  // The guild takes a fee at once.
  return guild ? '報酬は持ち込み時に支払う。' : '報酬は持ち込み時に支払う。貼り出しでは金は減らない。';
}

/**
 * A negative bladeEffect lowers the danger and a positive one raises it; zero shows neither line.
 * The plus sign is written by hand, since a number brings only its minus: -5 reads as -5% and 5 as
 * +5%.
 */
function Danger({ terms }: { terms: RequestTerms }): ReactElement {
  const { adventurer, risk, expedition, bladeEffect } = terms;
  // Stays undefined when there is no risk to tell, as for a board request that names nobody. The
  // panel then shows a dash, so that an unknown danger is not mistaken for 0%.
  const death = risk?.deathChance;
  return (
    <div className="matreq-odds">
      <div>
        <p>
          <b>{adventurer ? `${adventurer.Name} が命を落とす確率` : '命を落とす確率'}</b>
        </p>
        <p className="soft">
          {expedition
            ? 'この等級は市井の依頼では届かない。命を賭す遠征になる。'
            : '数を求めるほど深くまで踏み込む。'}
        </p>
        {bladeEffect < 0 && <p className="good">{`託した魔剣が守っている（${bladeEffect}%）`}</p>}
        {bladeEffect > 0 && <p className="bad">{`託した魔剣が無茶をさせる（+${bladeEffect}%）`}</p>}
      </div>
      <b className={`big num ${death !== undefined && death >= DEADLY_FROM ? 'bad' : 'warn'}`}>
        {death === undefined ? '—' : `${death}%`}
      </b>
    </div>
  );
}

/**
 * Each fact appears only when its data exist. For an expedition, risk is the preview itself, so
 * without a preview the combat power is missing along with the outfit cost and the travel time.
 */
function TermFacts({ terms }: { terms: RequestTerms }): ReactElement {
  const { material, risk, expedition } = terms;
  const preview = expedition?.preview;
  return (
    <dl className="facts">
      {material && (
        <>
          <dt>素材</dt>
          <dd>
            {material.MaterialName}{' '}
            <RarityBadge size="sm" pips={false} rarity={normalizeRarity(material.Rarity)} />
          </dd>
        </>
      )}
      {preview && (
        <>
          <dt>支度金</dt>
          <dd>
            <span className="num">{formatGold(preview.outfitCost)}</span> <span>前払い</span>
          </dd>
          <dt>往復</dt>
          <dd>
            <RawText text={formatSpan(preview.days)} />
          </dd>
        </>
      )}
      {risk && (
        <>
          <dt>実戦総合力</dt>
          <dd className="num">{risk.combatPower}</dd>
        </>
      )}
    </dl>
  );
}

/**
 * The value sent by onChange is only a wish. It is stored as wantsPreparation, and readExpedition
 * turns it into isChosen when the rank is above zero.
 */
interface PreparationChoiceProps {
  preparation: Preparation;
  onChange: (isChosen: boolean) => void;
}

function PreparationChoice({ preparation, onChange }: PreparationChoiceProps): ReactElement {
  // The gains are already multiplied by the rank, and the cost comes from a preview with
  // preparation switched on, so the price is visible before the box is ticked. At rank 0 the box
  // is disabled and unticked, even if the draft holds the wish.
  const { rank, isChosen, success, deathRelief, cost } = preparation;
  return (
    <div>
      <label className="check">
        <input
          type="checkbox"
          checked={isChosen}
          disabled={rank === 0}
          onChange={(event) => onChange(event.target.checked)}
        />
        遠征の追加支度
      </label>
      <p className="soft">
        {rank > 0
          ? `成功率 +${success}・死亡率 -${deathRelief}ポイント。追加前払い ${formatGold(cost)}`
          : '追加支度には研鑽の「遠征の備え」が必要。'}
      </p>
    </div>
  );
}

function Odds({ percent, children }: { percent: number; children: ReactNode }): ReactElement {
  return (
    <div className="matreq-odds">
      <b>{children}</b>
      <b className={`big num ${chanceClass(percent)}`}>{percent}%</b>
    </div>
  );
}

function ExpeditionFoot({ terms }: { terms: RequestTerms }): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const { adventurer, material, quantity, reward, isAnyoneKnown, permission, expedition } = terms;
  const preview = expedition?.preview;
  const sendExpedition = () => {
    // A preview exists only together with an expedition, so once this check is passed the
    // preparation can be read without another null test.
    if (!adventurer || !material || !preview) return;
    const { AdventurerID, Name } = adventurer;
    // Taken from the terms and not from the draft's wish, so the expedition leaves with the same
    // preparation that its preview was calculated with.
    const isPrepared = expedition.preparation.isChosen;
    const id = game.postMaterialExpedition(AdventurerID, material.MaterialID, quantity, reward, isPrepared);
    // An id of zero or less means that nobody was sent out; the function stops before the sound,
    // the success toast and the refresh.
    if (id <= 0) {
      pushToast(preview.message || '遠征に送り出せなかった', 'bad');
      return;
    }
    // These are the figures of the preview the player saw when pressing the button, not values
    // read again after the departure.
    const { days, deathChance } = preview;
    audio.se('se_quest_send');
    pushToast(
      `${Name} を「${material.MaterialName}」の遠征へ送り出した（${formatSpan(days)}・死亡率 ${deathChance}%）`,
      'magic',
    );
    refresh();
  };
  return (
    <>
      <Odds percent={preview?.returnChance ?? 0}>生きて持ち帰る見込み</Odds>
      <PixelButton
        once
        variant="danger"
        block
        quiet
        disabled={!isAnyoneKnown || !preview?.ok || !permission.ok}
        onClick={sendExpedition}
      >
        {isAnyoneKnown ? '遠征へ送り出す' : '名がまだ届かない'}
      </PixelButton>
      {preview && !preview.ok && <p className="bad">{preview.message}</p>}
    </>
  );
}

function RequestFoot({ terms }: { terms: RequestTerms }): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const { adventurer, guild, chance } = terms;
  // One string serves as both switch and label: while it is empty the button is enabled and names
  // the action, otherwise it is disabled and shows the reason. A chance of 0, for instance,
  // disables it with the words that nobody accepts this reward.
  const refusal = requestRefusal(terms);
  // The two chances answer different questions: claimChance is about any taker from the guild
  // within half a month, chance about the one adventurer who is asked.
  const percent = guild ? guild.claimChance : chance;
  const submitCommission = () => {
    // The presence of guild terms picks the route, the same test that chose the percentage and the
    // labels, so what is posted matches what is shown.
    const { isPosted, message } = guild ? postOnBoard(game, terms) : askByName(game, terms);
    pushToast(message, isPosted ? 'good' : 'bad');
    if (isPosted) refresh();
  };
  let heading = '相手を選ぶ';
  if (guild) heading = '半月ごとの受諾見込み';
  else if (adventurer) heading = `${adventurer.Name} が受けてくれる見込み`;
  return (
    <>
      <Odds percent={percent}>{heading}</Odds>
      <StatMeter
        kind={meterKindOf(percent)}
        label={guild ? '取られる見込み' : '受諾見込み'}
        value={percent}
        showValue={false}
      />
      <PixelButton once variant="gold" block disabled={refusal !== ''} onClick={submitCommission}>
        {refusal || (guild ? 'ギルドの板に貼る' : '名指しで頼む')}
      </PixelButton>
    </>
  );
}

/**
 * Common result of both ways of posting, which lets submitCommission handle the toast and the
 * refresh in one place.
 */
interface Posted {
  isPosted: boolean;
  message: string;
}

function postOnBoard(game: GameSession, { guild, material, quantity, reward }: RequestTerms): Posted {
  // The condition itself does the posting. Its order matters: the game is called only when guild
  // terms and material are both there, and an id of zero or less counts as a failure.
  if (!guild || !material || game.postGuildCommission(material.MaterialID, quantity, reward) <= 0) {
    return { isPosted: false, message: guild?.reason || '板に貼れなかった' };
  }
  const fee = formatGold(guild.brokerage);
  return {
    isPosted: true,
    message: `冒険者ギルドの板に「${material.MaterialName}」×${quantity} を貼り出した（取次料 ${fee}）`,
  };
}

function askByName(
  game: GameSession,
  { adventurer, material, quantity, reward, chance }: RequestTerms,
): Posted {
  // Checked before the call below, so nothing is posted without a person and a material.
  if (!adventurer || !material) return { isPosted: false, message: '依頼する相手を選ぼう' };
  const { AdventurerID, Name } = adventurer;
  // This call posts the commission as well as testing it; it must run just once for each press.
  if (game.postMaterialCommission(AdventurerID, material.MaterialID, quantity, reward) <= 0) {
    return { isPosted: false, message: 'その相手には今は頼めない（不在か、既に依頼中）' };
  }
  return {
    isPosted: true,
    message: `${Name} に「${material.MaterialName}」×${quantity} の調達を頼んだ（受諾見込み ${chance}%）`,
  };
}
