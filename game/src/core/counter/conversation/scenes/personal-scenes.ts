/*
 * Turns the written words of each unique customer into conversation scenes. Each event function
 * takes one customer's words and returns scenes keyed by kind, holding conditions, pages and
 * answers; personalScenes then adds the id, the customer condition, the weight and the single
 * turn. Every answer ends the talk, so what happens next rests on the effects, above all on flags
 * that open or close other scenes. The order of the event functions, and of the keys within each,
 * carries through to the exported list.
 */
import { personalSceneId } from '../../../../content/conversation/line-sheets.ts';
import type {
  ChoiceEffects,
  ConversationScene,
  SceneChoice,
  ScenePage,
} from '../../../../content/conversation/scene.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import {
  AT_THE_RESERVED_SWORD,
  STILL_SEARCHING,
} from '../../../../content/conversation/scenes/visits/short-business.ts';
import { TROPHY_CHOICE_LINES } from '../../../../content/deeds/deed-texts.ts';
import { CUSTOMER_WORDS } from '../../../../content/people/cast.ts';
import type { CustomerWords } from '../../../../content/people/customer-words.ts';

/**
 * Leaves out what personalScenes fills in the same way for all. The pages and answers become the
 * one turn of the scene.
 */
type PersonalScene = Omit<ConversationScene, 'id' | 'weight' | 'turns'> & {
  pages: readonly ScenePage[];
  answers: readonly SceneChoice[];
};

/**
 * Told after the customer's plea in the refund scene. Like the other narration here it is a plain
 * string, so {name} remains a placeholder.
 */
const NO_CURSE = '呪いではない。浸食だ。そう言ったところで、{name}の手の痺れは引くまい。';
/**
 * Comes before the customer speaks in the buyback scene, so that the player knows the blade as the
 * smith's own work when choosing whether to say so.
 */
const OLD_WORK = '柄の革は三度巻き直され、鍔も打ち替えてある。それでも刃紋は、この炉で見たものだ。';
/**
 * Needs a value for {trophy} as well as {name}, which fits because its scene requires hasTrophy.
 */
const BUNDLE = '{name}は油紙の包みを台に置き、両手でほどいた。中は{trophy}。市に出ることのない品だ。';
/**
 * Shared by both reprisal scenes, so it must not hint at which deed is meant.
 */
const QUIET_STEPS = '棚には一度も目をくれない。まっすぐ台の前まで来て、静かに足を止めた。';
/**
 * Shared by the retirement scenes with and without an heir, so it must mention neither case.
 */
const IN_BOTH_ARMS = '{name}は剣を鞘ごと両腕に抱えて入ってきた。腰に何も下げていない姿は、初めて見る。';
const STRAIGHT_LOOK = '{name}は戸口で足を止め、まっすぐこちらを見た。いつもなら、先に棚を見る人だ。';

/** An answer that ends the talk. */
function answer(
  id: string,
  attitude: SceneChoice['attitude'],
  label: string,
  reply: string,
  effects: ChoiceEffects,
  require?: SceneChoice['require'],
): SceneChoice {
  // The end flag is spread last, so no effects passed in can keep the talk open. Without a
  // requirement the last argument is undefined.
  return choice(id, attitude, label, reply, { ...effects, end: true }, require && { require });
}

/** Each return visit opens in other words, and leads to the same answers. */
export function visitScene({ sheet }: CustomerWords, opening: string): PersonalScene {
  // Both answers get this reply, so its words have to suit listening as well as showing the shelf.
  // The second answer is offered only under the wares requirement.
  const reply = sheet.visit[1];
  return {
    titleKey: '工房への再訪',
    when: { visit: 'return' },
    pages: [say(opening)],
    answers: [
      answer('listen', 'honest', '近況と剣のことを聞く', reply, {
        impression: 5,
        disclosure: 1,
        acquaint: true,
      }),
      answer('show', 'business', '棚の剣を見せる', reply, { impression: 3, acquaint: true }, { wares: true }),
    ],
  };
}

function visits(words: CustomerWords): Record<string, PersonalScene> {
  // Revisits count from visit_2, and each asks for one more talk than the one before: index 0
  // gives visit_2 with minTalks 1, index 5 gives visit_7 with minTalks 6.
  const later = words.revisits.map((opening, index) => {
    const scene = visitScene(words, opening);
    // The condition is rebuilt from the one in visitScene, since replacing it outright would lose
    // the limit to return visits.
    return [`visit_${index + 2}`, { ...scene, when: { ...scene.when, minTalks: index + 1 } }];
  });
  // The plain visit has no minTalks and is put first, which keeps it ahead of the numbered ones in
  // the scene list.
  return { visit: visitScene(words, words.sheet.visit[0]), ...Object.fromEntries(later) };
}

/**
 * Two linked scenes. Only giving a name sets named_blade, which closes the first scene and is
 * needed for the second. Leaving the name to the owner sets no flag, so the request can come up
 * again. Both answers of the second scene set named_blade_spread, so it closes whatever the player
 * says.
 */
function bladeNames({ naming }: CustomerWords): Record<string, PersonalScene> {
  return {
    name_blade: {
      titleKey: '名をつけてほしい',
      when: {
        hasYourSword: true,
        minTrust: 65,
        minTalks: 3,
        notFlags: ['named_blade'],
      },
      priority: 1,
      pages: [say(naming.ask, 'smile')],
      answers: [
        answer('name_it', 'honest', '名を与える', naming.named, {
          impression: 7,
          trust: 7,
          fame: 2,
          setFlag: 'named_blade',
        }),
        answer(
          'let_them',
          'insight',
          '「名は、持つ者がつけるものだ」',
          naming.defer,
          { impression: 5, trust: 5, disclosure: 1 },
          { appraisalEye: 3 },
        ),
      ],
    },
    named_blade_spread: {
      titleKey: 'その名で呼ばれている',
      when: {
        flags: ['named_blade'],
        notFlags: ['named_blade_spread'],
        minTalks: 2,
      },
      priority: 2,
      pages: [say(naming.spread, 'smile')],
      answers: [
        answer('good', 'honest', '「剣の名が独り歩きするのは、良い剣の証だ」', naming.proud, {
          impression: 5,
          trust: 5,
          fame: 3,
          aftermath: 'rumor',
          setFlag: 'named_blade_spread',
        }),
        answer(
          'warn',
          'insight',
          '「名が大きくなると、狙われる」',
          naming.danger,
          { impression: 6, disclosure: 2, trust: 4, setFlag: 'named_blade_spread' },
          { appraisalEye: 3 },
        ),
      ],
    },
  };
}

/**
 * Both scenes close themselves through flags. Each answer to the confrontation sets either atoned
 * or grudge, and both of these rule the scene out; each answer to the thanks sets
 * trusted_supplier. An answer added without its flag would leave the scene open to be repeated.
 */
function worthOfFinds({ confrontation, thanks }: CustomerWords): Record<string, PersonalScene> {
  return {
    confront_deceit: {
      titleKey: '噂は巡る',
      when: { flags: ['deceived'], notFlags: ['atoned', 'grudge'], visit: 'return' },
      priority: 3,
      pages: [tell(STRAIGHT_LOOK), say(confrontation.challenge, 'serious')],
      answers: [
        answer('apologize', 'honest', '素直に詫びる', confrontation.apology, {
          impression: 3,
          trust: 6,
          setFlag: 'atoned',
        }),
        answer('deny', 'business', '「相場は動くものだ」ととぼける', confrontation.deny, {
          impression: -6,
          trust: -10,
          infamy: 2,
          setFlag: 'grudge',
        }),
        answer('own', 'business', '「知っていて買い叩いた。それが商いだ」', confrontation.own, {
          impression: -3,
          trust: -4,
          setFlag: 'grudge',
        }),
      ],
    },
    thanks_for_truth: {
      titleKey: '恩に着る',
      when: { flags: ['taught'], notFlags: ['trusted_supplier'], visit: 'return' },
      priority: 3,
      pages: [say(thanks.thanks, 'smile')],
      answers: [
        answer('craft', 'honest', '「知らずに手放したものは、いい剣にならない」', thanks.craft, {
          impression: 6,
          trust: 5,
          fame: 1,
          setFlag: 'trusted_supplier',
          acquaint: true,
          aftermath: 'referral',
        }),
        answer('invest', 'business', '「次も持ってきてくれると思ってな」', thanks.invest, {
          impression: 3,
          trust: 3,
          setFlag: 'trusted_supplier',
          acquaint: true,
        }),
      ],
    },
  };
}

/**
 * These depend on the state of the business, such as a reservation or an active commission, and
 * set no flags. In each pair of the sheet, entry 0 is the opening and entry 1 the reply.
 */
function errands({ sheet }: CustomerWords): Record<string, PersonalScene> {
  return {
    material: {
      titleKey: '持ち込まれた素材',
      when: { needsMaterialOffer: true },
      pages: [say(sheet.material[0])],
      answers: [
        answer('examine', 'honest', '持ち込まれた素材を確かめる', sheet.material[1], {
          impression: 3,
          offerMaterial: true,
        }),
      ],
    },
    reserved: {
      titleKey: '取り置きの剣',
      when: { hasReservation: true },
      priority: 5,
      pages: [tell(AT_THE_RESERVED_SWORD), say(sheet.reserved[0])],
      answers: [answer('show', 'honest', '約束の剣を見せる', sheet.reserved[1], { impression: 5 })],
    },
    commission: {
      titleKey: '引き受けた素材の件',
      when: { hasActiveCommission: true },
      priority: 5,
      pages: [tell(STILL_SEARCHING), say(sheet.commission[0])],
      answers: [
        answer('wait', 'honest', '「ありがとう。無理はしないでくれ」', sheet.commission[1], {
          impression: 4,
        }),
      ],
    },
  };
}

/**
 * The replies are picked by index. In refund, 0 opens and 1 to 3 answer in the order of the
 * choices. In buyback, 0 opens, 1 answers the offer, 2 the confession, and 3 serves both choices
 * that let the sword go, so its words have to fit either.
 */
function returnedSwords({ sheet: { refund }, buyback }: CustomerWords): Record<string, PersonalScene> {
  return {
    refund: {
      titleKey: '剣を返す相談',
      when: { hasRefundableSword: true, arrival: ['Aftermath', 'Regular', 'Returning'], maxEthics: 55 },
      priority: 2,
      pages: [say(refund[0], 'pained'), tell(NO_CURSE)],
      answers: [
        answer('refund', 'honest', '売った額 {refund}G を返し、剣を引き取る', refund[1], {
          impression: 6,
          trust: 7,
          refundSword: true,
        }),
        answer(
          'explain',
          'insight',
          '浸食とは何かを、最初から説明する',
          refund[2],
          { impression: 5, disclosure: 2, trust: 3, hearOfMaterial: true },
          { appraisalEye: 2 },
        ),
        answer('reject', 'business', '「売った剣は売った剣だ」', refund[3], {
          impression: 3,
          infamy: 2,
          aftermath: 'slander',
        }),
      ],
    },
    buyback: {
      titleKey: '名を変えて戻った剣',
      when: { minDay: 60, minFame: 150, hasRefundableSword: true },
      priority: 1,
      pages: [tell(OLD_WORK), say(buyback[0])],
      answers: [
        answer('buy_back', 'business', '自分の作だと言わず、買い戻し額を提示する', buyback[1], {
          impression: 4,
        }),
        answer('pass', 'business', '今回は買い戻さない', buyback[3], { impression: -3 }),
        answer('tell', 'honest', '「それは、私が打った」と伝える', buyback[2], {
          impression: 6,
          disclosure: 2,
          fame: 3,
          trust: 5,
        }),
        answer(
          'let_go',
          'insight',
          '買わず、行く末を見送る',
          buyback[3],
          { impression: 5, trust: 3, hearOfMaterial: true },
          { appraisalEye: 3 },
        ),
      ],
    },
  };
}

/**
 * The four lines are taken by position: the opening, then the replies to forging, buying and
 * declining. A sheet with another order would put replies under the wrong choice without a type
 * error if all are strings.
 */
function spoils({ trophy: [bring, forge, buy, decline] }: CustomerWords): Record<string, PersonalScene> {
  // The trophy effect tells the three outcomes apart. Declining gives no trust and does not
  // acquaint.
  return {
    trophy: {
      titleKey: '討ち取ってきたもの',
      when: { arrival: ['Trophy'], hasTrophy: true },
      priority: 5,
      pages: [say(bring, 'serious'), tell(BUNDLE)],
      answers: [
        answer('forge', 'honest', TROPHY_CHOICE_LINES.forge, forge, {
          impression: 14,
          trust: 6,
          trophy: 'commission',
          acquaint: true,
        }),
        answer('buy', 'business', TROPHY_CHOICE_LINES.buy, buy, {
          impression: 6,
          trust: 2,
          trophy: 'buy',
          acquaint: true,
        }),
        answer('decline', 'honest', TROPHY_CHOICE_LINES.decline, decline, {
          impression: -6,
          trophy: 'decline',
        }),
      ],
    },
  };
}

/**
 * A companion speaks up for someone wronged, whom the texts call {about}. The two scenes differ by
 * the known deed. In both, the first two answers settle the deed and set atoned, while refusing
 * hastens it and sets grudge.
 */
function reprisals({ reprisal }: CustomerWords): Record<string, PersonalScene> {
  // Each reply is used in both scenes under different choices. Redress answers the payment in the
  // first and the promise to forge in the second; apology answers the spoken apology in the first
  // and the payment in the second. Wording that mentions money or a sword would therefore fit only
  // one of them.
  const { redress, apology, refusal } = reprisal;
  // In both payments the gold required equals costGold, 3000 here and 2000 in the second scene.
  // The two numbers have to change together, or the answer could be offered to a smith who cannot
  // cover it.
  return {
    reprisal_deceived: {
      titleKey: '仲間の顔をして',
      when: { arrival: ['Reprisal'], knownDeed: ['deceived'], deedTie: ['companion'] },
      priority: 5,
      pages: [tell(QUIET_STEPS), say(reprisal.deceived, 'serious')],
      answers: [
        answer(
          'pay',
          'honest',
          '差額を払い、{about}へ届けてもらう',
          redress,
          { impression: 12, trust: 8, costGold: 3000, settleDeed: true, setFlag: 'atoned', acquaint: true },
          { gold: 3000 },
        ),
        answer('apologise', 'honest', '「{about}には、私から詫びに行く」', apology, {
          impression: 9,
          trust: 5,
          settleDeed: true,
          setFlag: 'atoned',
        }),
        answer('refuse', 'business', '「商いだ。詫びるつもりはない」', refusal, {
          impression: -10,
          trust: -8,
          infamy: 2,
          hastenDeed: true,
          setFlag: 'grudge',
        }),
      ],
    },
    reprisal_broke: {
      titleKey: '待っていた者の連れ',
      when: { arrival: ['Reprisal'], knownDeed: ['broke'], deedTie: ['companion'] },
      priority: 5,
      pages: [tell(QUIET_STEPS), say(reprisal.broke, 'serious')],
      answers: [
        answer('make', 'honest', '「今度は必ず打つ。{about}の分も含めて」', redress, {
          impression: 10,
          trust: 6,
          settleDeed: true,
          createWish: true,
          setFlag: 'atoned',
          acquaint: true,
        }),
        answer(
          'pay',
          'honest',
          '詫び金を渡し、{about}の療養に充ててもらう',
          apology,
          { impression: 9, trust: 5, costGold: 2000, settleDeed: true, setFlag: 'atoned' },
          { gold: 2000 },
        ),
        answer('refuse', 'business', '「約束は約束だが、順番は変えられない」', refusal, {
          impression: -9,
          trust: -6,
          hastenDeed: true,
          setFlag: 'grudge',
        }),
      ],
    },
  };
}

function retirement({ sheet: { retire } }: CustomerWords): Record<string, PersonalScene> {
  // All three answers share the one reply, so it must not name the outcome.
  const [ask, agree] = retire;
  // What the two retirement scenes have in common; each adds its own conditions and answers.
  const scene = {
    titleKey: '剣の行く末',
    priority: 4,
    pages: [tell(IN_BOTH_ARMS), say(ask, 'pained')],
  } as const;
  const buyback = answer('buyback', 'business', '「引き取ろう。相応の額を払う」', agree, {
    impression: 6,
    trust: 3,
    retirement: 'buyback',
  });
  // Offered only when there is an heir, since its label speaks of a child who will carry the sword
  // on.
  const bequeath = answer('bequeath', 'honest', '「その子に継がせろ。剣も、そのつもりだろう」', agree, {
    impression: 10,
    trust: 6,
    retirement: 'bequeath',
    aftermath: 'referral',
  });
  const keep = answer('keep', 'honest', '「持っていろ。それはもう、あなたの剣だ」', agree, {
    impression: 9,
    trust: 6,
    retirement: 'keep',
    aftermath: 'rumor',
  });
  // The two conditions differ only in retirementHasHeir, so at most one of the scenes fits a given
  // retirement. Buying back and keeping are the same answers in both.
  return {
    retire_heir: {
      ...scene,
      when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: true },
      answers: [buyback, bequeath, keep],
    },
    retire_alone: {
      ...scene,
      when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
      answers: [buyback, keep],
    },
  };
}

/** The order is that of the draw. */
const EVENTS = [visits, bladeNames, worthOfFinds, errands, returnedSwords, spoils, reprisals, retirement];

function personalScenes(words: CustomerWords): ConversationScene[] {
  // Object.entries keeps the order in which the string keys were written, so moving a key inside
  // an event function moves its scene in the list. The kind becomes part of the id: visit_2 of a
  // customer ends up as personal, the customer's id and visit_2, joined by underscores. The
  // customer condition is added here, which is why the event functions do not name it.
  return EVENTS.flatMap((event) => Object.entries(event(words))).map(
    ([kind, { when, pages, answers, ...scene }]) => ({
      ...scene,
      id: personalSceneId(words.id, kind),
      when: { customerId: words.id, ...when },
      weight: 12,
      turns: [turn('open', pages, answers)],
    }),
  );
}

/** What each unique customer may talk about in their own words. */
export const PERSONAL_SCENES: readonly ConversationScene[] = CUSTOMER_WORDS.flatMap(personalScenes);
