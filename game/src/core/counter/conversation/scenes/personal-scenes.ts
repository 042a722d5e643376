import { personalSceneId } from '../../../../content/conversation/line-sheets.ts';
import type {
  ChoiceEffects,
  ConversationScene,
  SceneChoice,
  ScenePage,
} from '../../../../content/conversation/scene.ts';
import { NAMING } from '../../../../content/conversation/scenes/blades/naming.ts';
import {
  firstLook,
  HAS_COLLECTED,
  HAS_REPORTED,
  quietAnswers,
  VISIT_TITLE,
  visitAnswers,
} from '../../../../content/conversation/scenes/people/quiet-visits.ts';
import { choice, say, tell, turn } from '../../../../content/conversation/scenes/rows.ts';
import { AT_THE_RESERVED_SWORD } from '../../../../content/conversation/scenes/visits/pick-ups.ts';
import { STILL_SEARCHING } from '../../../../content/conversation/scenes/visits/searches.ts';
import { TROPHY_CHOICE_LINES } from '../../../../content/deeds/deed-texts.ts';
import { CUSTOMER_WORDS } from '../../../../content/people/cast.ts';
import type { CustomerWords } from '../../../../content/people/customer-words.ts';
import { CHARACTER_ARC_TEXTS, TOLD_AT_COUNTER } from '../../../../content/story/arc-texts.ts';

type PersonalScene = Omit<ConversationScene, 'id' | 'weight' | 'turns'> & {
  pages: readonly ScenePage[];
  answers: readonly SceneChoice[];
};

const NO_CURSE = '呪いではない。浸食だ。そう言ったところで、{name}の手の痺れは引くまい。';
/** Until the grip has taken the shape of the hand. */
const TURNS_TO_WEAR = 6;
const OLD_WORK = '柄の革が、持ち主の手の形にくぼんでいる。刃紋は、この炉から出たときのままだ。';
const QUIET_PICK_UPS = [
  '{name}は入ってくるなり、棚の「{reservedSword}」に目をとめた。待たせた相手に会う顔だ。',
  '{name}は短く挨拶し、「{reservedSword}」の前で足を止めた。ここへ剣を受け取りに来るのは、初めてではない。',
  '{name}は「{reservedSword}」の包みが見えるところに、黙って立った。急かすつもりはないらしい。',
];
const BUNDLE = '{name}は油紙の包みを台に置き、両手でほどいた。中は{trophy}。市に出ることのない品だ。';
const QUIET_STEPS = '棚には一度も目をくれない。まっすぐ台の前まで来て、静かに足を止めた。';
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
  return choice(id, attitude, label, reply, { ...effects, end: true }, require && { require });
}

/** The customer's own answer, which would wear thin if it came each time. */
function firstVisitAnswers({ sheet }: CustomerWords): SceneChoice[] {
  return visitAnswers(sheet.visit[1]);
}

/** Everybody asks for the swords, and none of that is said in front of an empty shelf. */
function visits(words: CustomerWords): Record<string, PersonalScene> {
  const openings = [words.sheet.visit[0], ...words.revisits];
  return Object.fromEntries(
    openings.map((opening, talks) => [
      talks === 0 ? 'visit' : `visit_${talks + 1}`,
      {
        titleKey: VISIT_TITLE,
        when: { visit: 'return', hasWares: true, ...(talks > 0 && { minTalks: talks }) },
        ...(talks > 0 && { isToldOnce: true as const }),
        pages: [say(opening)],
        answers: talks === 0 ? firstVisitAnswers(words) : quietAnswers(talks),
      },
    ]),
  );
}

function bladeNames({ naming }: CustomerWords): Record<string, PersonalScene> {
  return {
    name_blade: {
      titleKey: '名をつけてほしい',
      topic: NAMING.asked,
      when: {
        hasYourSword: true,
        minHeldTurns: TURNS_TO_WEAR,
        minTrust: 65,
        minTalks: 3,
        notFlags: ['named_blade'],
      },
      priority: 1,
      pages: [say(naming.ask, 'smile'), tell(NAMING.custom)],
      answers: [
        answer('name_it', 'honest', '名をひとつ、小声で贈る', naming.named, {
          impression: 7,
          trust: 7,
          fame: 2,
          setFlag: 'named_blade',
          nameSword: true,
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
      topic: NAMING.spread,
      when: {
        flags: ['named_blade'],
        notFlags: ['named_blade_spread'],
        minTalks: 2,
        minNamedTurns: NAMING.turnsToSpread,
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

function worthOfStones({ confrontation, thanks }: CustomerWords): Record<string, PersonalScene> {
  return {
    confront_deceit: {
      titleKey: '噂は巡る',
      when: { flags: ['deceit_revealed'], notFlags: ['atoned', 'grudge'], visit: 'return' },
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
    commission: {
      titleKey: '引き受けた素材の件',
      when: { hasActiveCommission: true },
      priority: 5,
      isToldOnce: true,
      pages: [tell(STILL_SEARCHING), say(sheet.commission[0])],
      answers: [
        answer('wait', 'honest', '「ありがとう。無理はしないでくれ」', sheet.commission[1], {
          impression: 4,
          setFlag: HAS_REPORTED,
        }),
      ],
    },
  };
}

/** Regulars come for a sword that was held many times, and soon need no words of their own for it. */
function pickUps({ id, sheet, laterPickUps = [] }: CustomerWords): Record<string, PersonalScene> {
  const pickUp = (pages: readonly ScenePage[], reply: string): PersonalScene => ({
    titleKey: '取り置きの剣',
    when: { hasReservation: true, flags: [HAS_COLLECTED] },
    priority: 5,
    pages,
    answers: [answer('show', 'honest', '約束の剣を見せる', reply, { impression: 5, setFlag: HAS_COLLECTED })],
  });
  const spoken = ([opening, reply]: readonly [string, string]): PersonalScene => ({
    ...pickUp([tell(AT_THE_RESERVED_SWORD[id % 3]!), say(opening)], reply),
    isToldOnce: true,
  });
  const later = [
    ...QUIET_PICK_UPS.map((narration, index) => pickUp([tell(narration)], firstLook(index))),
    ...laterPickUps.map(spoken),
  ];
  return {
    reserved: { ...spoken(sheet.reserved), when: { hasReservation: true } },
    ...Object.fromEntries(later.map((scene, index) => [`reserved_${index + 2}`, scene])),
  };
}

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
          { impression: 5, disclosure: 2, trust: 3 },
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
      titleKey: '手放したい一振り',
      when: { minDay: 60, minFame: 150, hasRefundableSword: true, minHeldTurns: TURNS_TO_WEAR },
      priority: 1,
      pages: [tell(OLD_WORK), say(buyback[0])],
      answers: [
        answer('buy_back', 'business', '剣の買い戻し額を提示する', buyback[1], {
          impression: 4,
        }),
        answer('pass', 'business', '今回は買い戻さない', buyback[3], { impression: -3 }),
        answer('tell', 'honest', '「打った日のことは、今も覚えている」', buyback[2], {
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
          { impression: 5, trust: 3 },
          { appraisalEye: 3 },
        ),
      ],
    },
  };
}

function spoils({ trophy: [bring, forge, buy, decline] }: CustomerWords): Record<string, PersonalScene> {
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

function reprisals({ reprisal }: CustomerWords): Record<string, PersonalScene> {
  const { redress, apology, refusal } = reprisal;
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
  const [ask, agree] = retire;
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
  const bequeath = answer('bequeath', 'honest', '「跡を継ぐ者に渡せ。剣も、そのつもりだろう」', agree, {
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

/** Where the customer's story with the shop moves on. Nobody hears of it before it has happened here. */
function storySteps({ id }: CustomerWords): Record<string, PersonalScene> {
  const arc = CHARACTER_ARC_TEXTS.get(id)!;
  return Object.fromEntries(
    TOLD_AT_COUNTER.map((arcStage, index) => [
      arcStage,
      {
        titleKey: arc[arcStage].title,
        when: {
          visit: 'return',
          arcStage,
          hasYourSword: true,
          minHeldTurns: 1,
          ...(arc[arcStage].hasWares && { hasWares: true }),
        },
        priority: 2,
        isToldOnce: true,
        pages: [tell(arc[arcStage].text)],
        answers: quietAnswers(index),
      },
    ]),
  );
}

/** The order is that of the draw. */
const EVENTS = [
  visits,
  bladeNames,
  worthOfStones,
  errands,
  pickUps,
  returnedSwords,
  spoils,
  reprisals,
  retirement,
  storySteps,
];

function personalScenes(words: CustomerWords): ConversationScene[] {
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
