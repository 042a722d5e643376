/*
 * Builds the list of learning tasks from marks and the current game, and picks the one to name.
 * Tasks are not stored: each call of buildLearningTasks derives them again, with `done` read from
 * a mark. The display, price and interest tasks unlock one another, while supply, follow and
 * return depend on events in the game. Postponing writes a mark of its own, which
 * currentLearningTask takes into account but the list does not.
 */
import type { CustomerId, MaterialId } from '../core/rules/ids.ts';
import type { GameSession } from '../core/session/game-session.ts';
import { findFollowUpReport } from './follow-up.ts';
import {
  hasLearningMark,
  isLearningEnabled,
  LEARNING_MARK_PREFIX,
  learningReturnSword,
  learningShortageMaterial,
} from './marks.ts';
import type { ScreenId } from './screen-catalogue.ts';

/** A text for `translate`, with the values of its slots. */
export interface GuideText {
  text: string;
  values?: Readonly<Record<string, string>>;
}

export interface LearningTask {
  id: 'display' | 'price' | 'interest' | 'supply' | 'follow' | 'return';
  title: string;
  why: GuideText;
  instruction: GuideText;
  /** Told once the task is done. */
  result: string;
  /**
   * A done task stays listed so that its result can be told.
   */
  done: boolean;
  destination: ScreenId;
  /**
   * What the destination should point at: a material to supply, or an owner together with the
   * record of the sale.
   */
  focus?: { materialId: MaterialId } | { customerId: CustomerId; recordId: number };
}

export type LearningTaskId = LearningTask['id'];

/**
 * Followed by the task id, so each task is put off on its own.
 */
const POSTPONED_PREFIX = `${LEARNING_MARK_PREFIX}later.`;

/** The jobs of a shop that a new smith learns, in the order in which they come up; none without the guide. */
export function buildLearningTasks(game: GameSession): LearningTask[] {
  if (!isLearningEnabled(game)) return [];
  const isDisplayed = hasLearningMark(game, 'displayed');
  const isPriced = hasLearningMark(game, 'priced');
  // A task whose condition fails leaves false or null in its place, which the filter at the end
  // removes. The order here is also the fallback order for the current task.
  const tasks: (LearningTask | false | null)[] = [
    (isDisplayed || hasSwordToDisplay(game)) && {
      id: 'display',
      title: '一振りを店の顔にする',
      why: { text: '打った剣を客の目に届く場所へ飾る。並べ方で店の見栄えが変わる。' },
      instruction: {
        text: '「{display}」で空き場所と剣を選び、「{apply}」で確定する。配置では半月もお金も消費しない。',
        values: { display: '魔剣の展示', apply: 'この配置にする' },
      },
      result: '剣が店頭に並んだ。次は値札を決められる。',
      done: isDisplayed,
      destination: 'showcase',
    },
    isDisplayed && {
      id: 'price',
      title: '展示の剣に値札を付ける',
      why: { text: '売りたい額を決め、客を迎える準備をする。非売品の看板として残すこともできる。' },
      instruction: {
        text: '展示した剣の「{tag}」から額を入力し、「{confirm}」で確定する。入金は販売成立時。',
        values: { tag: '値札を付ける', confirm: '値札を決める' },
      },
      result: '値札を準備した。展示の剣を客が気に入れば、カウンターで購入を相談される。',
      done: isPriced,
      destination: 'showcase',
    },
    isPriced && {
      id: 'interest',
      title: '展示の剣への購入相談に答える',
      why: { text: '展示した剣が客の目に留まると、カウンターで購入を相談されることがある。' },
      instruction: {
        text: '店を開けて客の話を聞く。購入相談が届いたら売るか断るかを選ぶ。相談は毎回届くとは限らず、ほかの仕事を続けてよい。',
      },
      result: '購入相談に返答した。誰に剣を託すかは、自分で決められる。',
      done: hasLearningMark(game, 'answered'),
      destination: 'counter',
    },
    supplyTask(game),
    followTask(game),
    returnTask(game),
  ];
  return tasks.filter((task) => task !== false && task !== null);
}

/**
 * Needs a completed transaction as well, so the task does not appear while the player is still
 * working towards a first sale. Unappraised swords do not count.
 */
function hasSwordToDisplay({ statistics, craft }: GameSession): boolean {
  return (
    statistics.getTotalTransactions() > 0 &&
    craft.craftingSystem.getSwordsInStock().some(({ Appraised }) => Appraised)
  );
}

function supplyTask(game: GameSession): LearningTask | null {
  // Null until a shortage has been recorded; after that the task keeps to this one material.
  const materialId = learningShortageMaterial(game);
  if (materialId === null) return null;
  return {
    id: 'supply',
    title: '足りない素材を、人に頼む',
    why: {
      text: '選んだ仕事には「{material}」が足りない。素材は、縁を結んだ人から届く。',
      values: { material: game.craft.materialManager.getMaterialName(materialId) },
    },
    ...waysToSupply(game, materialId),
    result: '頼んだ素材を受け取った。次の鍛造に使える。',
    done: hasLearningMark(game, 'supplied'),
    focus: { materialId },
  };
}

/**
 * The first matching case wins, from the nearest to the farthest: a delivery to collect, an
 * expedition material, an order under way, somebody to ask, and at last meeting people. A delivery
 * that has arrived must come first, or the player would be told to wait for it.
 */
function waysToSupply(
  game: GameSession,
  materialId: MaterialId,
): Pick<LearningTask, 'instruction' | 'destination'> {
  // Asks only for MaterialID, so deliveries, commissions and expeditions can all be tested with
  // it.
  const isOfMaterial = ({ MaterialID }: { MaterialID: MaterialId }) => MaterialID === materialId;
  // A positive CommissionID marks a delivery that was ordered; others of the same material do not
  // lead to the delivery screen.
  const hasArrived = game
    .getPendingCommissionDeliveries()
    .some((delivery) => isOfMaterial(delivery) && delivery.CommissionID > 0);
  if (hasArrived) {
    return {
      instruction: { text: '頼んだ素材が届いた。「素材の持ち込み」で品と謝礼を確かめて受け取る。' },
      destination: 'delivery',
    };
  }

  // With no candidates the quests screen has nobody to offer, so the player goes to the counter to
  // meet people.
  const canAskSomebody = game.getCommissionCandidates().length > 0;
  const destination = canAskSomebody ? 'quests' : 'counter';
  if (game.isExpeditionMaterial(materialId)) {
    return {
      instruction: {
        text: '遠征では支度金を先に払い、帰還時に生死と成果が決まる。費用と危険を確かめ、営業を続けながら帰りを待つ。',
      },
      destination,
    };
  }
  if (game.getMaterialCommissions().some(isOfMaterial) || game.getActiveExpeditions().some(isOfMaterial)) {
    return {
      instruction: {
        text: '依頼は進行中。営業を続け、持ち込みを待つ。謝礼は素材を受け取るときに払う。',
      },
      destination,
    };
  }
  if (canAskSomebody) {
    return {
      instruction: {
        text: '「{requests}」で面識のある相手に不足素材を頼む。数量・謝礼・見込みを見て決める。',
        values: { requests: '素材依頼・遠征' },
      },
      destination,
    };
  }
  // Nobody can be asked at this point, so the destination is the counter.
  return {
    instruction: {
      text: '店を開けて客と話す。素材を頼める相手と縁ができたら、不足素材を相談する。',
    },
    destination,
  };
}

function followTask(game: GameSession): LearningTask | null {
  // Without a report this is null, which `&&` passes on as the missing task.
  const report = findFollowUpReport(game);
  return (
    report && {
      id: 'follow',
      title: '託した剣の働きを確かめる',
      why: {
        text: '「{name}」と「{sword}」の働きが工房へ届いた。売った後にも、その人との仕事は続く。',
        values: { name: report.ownerName, sword: report.swordName },
      },
      instruction: {
        text: '名鑑で本人の「{history}」を開く。観察の水晶は、普請で修復すると持ち主のその後を映す。',
        values: { history: '剣と手柄を見る' },
      },
      result: '同じ持ち主と剣の働きを確かめた。世界図から勢力との縁も追える。',
      done: hasLearningMark(game, 'followed'),
      destination: 'roster',
      focus: { customerId: report.customerId, recordId: report.recordId },
    }
  );
}

function returnTask(game: GameSession): LearningTask | null {
  // The task waits for a sword recorded as returned; it is done once the appraisal mark is set,
  // not when the sword is merely selected.
  const sword = learningReturnSword(game);
  return (
    sword && {
      id: 'return',
      title: '戻った剣を読み解く',
      why: {
        text: '世界を巡った「{sword}」が工房へ戻った。同じ剣の変化を読み直そう。',
        values: { sword: sword.SwordName },
      },
      instruction: {
        text: '「{appraise}」で戻った剣を選び、鑑定する。読み解いた後は、炉の「{reforge}」で費用と見込みを比較できる。',
        values: { appraise: '鑑定台', reforge: '打ち直す' },
      },
      result: '戻った剣を鑑定した。打ち直す、また託す、飾って残す。その先は自分で選べる。',
      done: hasLearningMark(game, 'appraised'),
      destination: 'appraise',
    }
  );
}

function isTaskPostponed(game: GameSession, id: LearningTaskId): boolean {
  return game.hasGuideMark(POSTPONED_PREFIX + id);
}

/** The task that the workshop names. What the world sends in comes before what the player may do at any time. */
export function currentLearningTask(
  game: GameSession,
  tasks: readonly LearningTask[] = buildLearningTasks(game),
): LearningTask | null {
  // Done and postponed tasks drop out here, so the result is null when none remains.
  const open = tasks.filter(({ id, done }) => !done && !isTaskPostponed(game, id));
  // The order of these ids is the priority. With display, supply and follow open, supply is
  // chosen; once that is put off, follow; and only then display.
  const urgent = (['return', 'supply', 'follow'] as const).map((id) => open.find((task) => task.id === id));
  return urgent.find((task) => task !== undefined) ?? open[0] ?? null;
}

/** Puts an open task off; with `later` false it puts off all others instead. */
export function postponeLearningTask(game: GameSession, id: LearningTaskId, later = true): void {
  // An id that is done or not listed changes nothing, so no mark is written for a task that the
  // player cannot see.
  const open = buildLearningTasks(game).filter(({ done }) => !done);
  if (!open.some((task) => task.id === id)) return;
  // The second argument switches a mark on or off. With display, supply and follow open and
  // `later` false for display, supply and follow are put off and display is freed.
  if (later) game.setGuideMark(POSTPONED_PREFIX + id);
  else for (const task of open) game.setGuideMark(POSTPONED_PREFIX + task.id, task.id !== id);
}
