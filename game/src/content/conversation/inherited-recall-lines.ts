/*
 * Holds the lines with which an heir recalls the predecessor, each with the conditions under which
 * it makes sense. A line may ask for trust, a flag, a sword left behind, the way the predecessor's
 * life in the trade ended, or the kinship, and what it leaves out is not asked. Lines that fit
 * compete in a weighted draw. General lines carry the default weight and suit any kinship, while
 * those written for a father, a master or other kin carry a higher one. The id, not the text, is
 * what a save remembers.
 */
import type { LineageEnd } from '../../core/lives/lineage/lineage-system.ts';
import type { HeirKin } from '../../core/rules/people/heir-kin.ts';

/** What an heir says about the predecessor. Trust and flags are those that the predecessor left. */
export interface InheritedRecallLine {
  /** Unique, and kept in saves: nobody says a line twice. */
  id: string;
  /** May name {predecessor} and {subject}. */
  textKey: string;
  /**
   * Lower bound for the trust that was left. The table uses it in steps, so warmer words need
   * more: at 62 the line about kept promises, which asks for 60, is open, while inh_good_1 with 65
   * is not.
   */
  minTrust?: number;
  /**
   * Upper bound, used for the cold lines, in which the heir has heard next to nothing about the
   * smith. They stop at 35 and the warm ones start at 55 or above, so trust between the two opens
   * neither sort.
   */
  maxTrust?: number;
  /**
   * A single flag that must be there. It is a plain string, so the compiler does not notice a
   * misspelt name: such a line would simply not come up. The table asks for taught, deceived,
   * deceit_revealed and grudge.
   */
  requireFlag?: string;
  /**
   * Holds the line back when the flag is there, however well the trust fits. With trust 75 and the
   * flag deceived, inh_good_1 and inh_good_2 drop out and inh_bad_1 fits instead. The cold lines
   * forbid taught in the same way, since an heir who was told nothing would contradict the story
   * of the honest lesson.
   */
  forbidFlag?: string;
  /** The predecessor left the heir a sword. */
  requireBequest?: true;
  /**
   * One way of ending, not a list. The texts state it as a fact, for instance that the predecessor
   * is still well, so a line that speaks of life or death needs this condition or it may
   * contradict what happened.
   */
  requireEnd?: LineageEnd;
  /**
   * The kinships that may say the line; one of them is enough. Absent, the heir can be of any
   * kinship, so such a text should say {predecessor} and not a word like 親父, which would be wrong
   * in the mouth of a pupil or a sister.
   */
  requireKin?: readonly HeirKin[];
  /** Share in the draw. Absent: 1. */
  weight?: number;
}

/**
 * Makes an heir speak mostly as kin without silencing the general lines. Take a father's heir with
 * trust 75, no flags, no sword and the end retired: four general lines fit with 1 each, three kin
 * lines with 4 each, so kin words get 12 shares of 16.
 */
const KIN_RECALL_WEIGHT = 4;

/**
 * A text may be reworded under its id, but a renamed id is a new line to an old save and could be
 * heard again. The table does not cover every heir: for a brother's heir with trust 45, no flags,
 * no sword and the end died, no line here fits, so whoever draws must cope with an empty choice. A
 * new kin line needs its weight written out, or it counts as 1 like the general ones.
 */
export const INHERITED_RECALL_LINES: readonly InheritedRecallLine[] = [
  {
    id: 'inh_good_1',
    textKey: '「{predecessor}が言ってました。困ったときは、あの工房へ行けと」',
    minTrust: 65,
    forbidFlag: 'deceived',
  },
  {
    id: 'inh_good_2',
    textKey: '「あなたの名前は、うちでは何度も聞きました。……悪い話は、一度も」',
    minTrust: 70,
    forbidFlag: 'deceived',
  },
  {
    id: 'inh_taught',
    textKey: '「{predecessor}が、値打ちを正直に教えてもらったと。……それで、あなたを信じたんだと」',
    requireFlag: 'taught',
  },
  {
    id: 'inh_kept',
    textKey: '「約束を守る人だと聞いてます。……だから、待つのは苦じゃありません」',
    minTrust: 60,
  },
  {
    id: 'inh_bad_1',
    textKey: '「……{predecessor}から、気をつけろと言われて来ました。値のことで」',
    requireFlag: 'deceived',
  },
  {
    id: 'inh_bad_2',
    textKey: '「うちでは、あなたの話はあまりされませんでした。……理由は、聞いてます」',
    requireFlag: 'deceit_revealed',
  },
  {
    id: 'inh_grudge',
    textKey: '「{predecessor}は最後まで、あなたのことを許してませんでした。……俺は、知りませんけど」',
    requireFlag: 'grudge',
  },
  {
    id: 'inh_cold',
    textKey: '「特に何も聞いてません。……ただ、ここに工房があるとだけ」',
    maxTrust: 35,
    forbidFlag: 'taught',
  },
  {
    id: 'inh_blade_1',
    textKey: '「これは{predecessor}のものでした。……いまは、俺のだと言われてます」',
    requireBequest: true,
  },
  {
    id: 'inh_blade_2',
    textKey: '「渡すとき、{predecessor}が言いました。『打った奴に、一度顔を見せろ』と」',
    requireBequest: true,
    minTrust: 60,
  },
  {
    id: 'inh_retired',
    textKey: '「{predecessor}は、まだ元気です。……剣は振れませんが、口だけは達者で」',
    requireEnd: 'retired',
  },
  {
    id: 'inh_hero',
    textKey: '「{predecessor}のようになれと、周りが言うんです。……荷が重い」',
    requireEnd: 'hero',
  },
  {
    id: 'inh_fallen',
    textKey: '「……{predecessor}が最後にどうなったかは、聞いてます。それでも、来ました」',
    requireEnd: 'fallen',
  },
  {
    id: 'kin_father_good',
    textKey: '「親父が言ってました。困ったときは、あの工房へ行けって。……それだけは、何度も」',
    requireKin: ['father'],
    minTrust: 60,
    forbidFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_jealous',
    textKey: '「親父の話には、いつもあんたが出てきた。……正直、少し妬いてたくらいで」',
    requireKin: ['father'],
    minTrust: 70,
    forbidFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_taught',
    textKey: '「親父が、値打ちを正直に教えてもらったと。……人を褒める人じゃなかったんですが」',
    requireKin: ['father'],
    requireFlag: 'taught',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_bad',
    textKey: '「……親父から、値のことでは気をつけろと言われて来ました。そのまま言ってます」',
    requireKin: ['father'],
    requireFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_grudge',
    textKey: '「親父は最後まで、あんたを許さなかった。……俺は、まだ何も決めてません」',
    requireKin: ['father'],
    requireFlag: 'grudge',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_blade',
    textKey: '「これは親父のです。……いや、渡すときに、もうお前のだと」',
    requireKin: ['father'],
    requireBequest: true,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_words',
    textKey: '「親父が言いました。『打った奴に、たまには顔を見せてこい』と。……だから、来ます」',
    requireKin: ['father'],
    requireBequest: true,
    minTrust: 55,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_retired',
    textKey: '「親父はまだ元気です。剣は振れませんが、口だけは達者で。……代わりに来ました」',
    requireKin: ['father'],
    requireEnd: 'retired',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_died',
    textKey: '「親父は、もういません。……ここのことだけは、最後のほうまで話してました」',
    requireKin: ['father'],
    requireEnd: 'died',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_hero',
    textKey: '「親父みたいになれと、周りが言うんです。……息子には、荷が重い」',
    requireKin: ['father'],
    requireEnd: 'hero',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_father_cold',
    textKey: '「親父からは、特に何も。……ここに工房がある、とだけ聞きました」',
    requireKin: ['father'],
    maxTrust: 35,
    forbidFlag: 'taught',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_good',
    textKey: '「母さんが、あんたの話をよくしてました。信用できる鍛冶屋は一人だけだって」',
    requireKin: ['mother'],
    minTrust: 60,
    forbidFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_only',
    textKey: '「母さんの口から出る職人の名前は、あんただけでした。……どんな人かと思ってて」',
    requireKin: ['mother'],
    minTrust: 70,
    forbidFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_taught',
    textKey: '「母さんが、石の値打ちを正直に教わったと。……それで、ここに決めたんだそうです」',
    requireKin: ['mother'],
    requireFlag: 'taught',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_bad',
    textKey: '「……母さんから、値のことだけは気をつけろと。すみません、言われたとおりに」',
    requireKin: ['mother'],
    requireFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_grudge',
    textKey: '「母さんは、あんたの話になると黙る人でした。……理由は、聞いてます」',
    requireKin: ['mother'],
    requireFlag: 'grudge',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_blade',
    textKey: '「母さんの剣です。……重いから置いていけと言われたのに、持ってきました」',
    requireKin: ['mother'],
    requireBequest: true,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_words',
    textKey: '「母さんが、渡すときに。『打った人に、顔だけは見せておきなさい』と」',
    requireKin: ['mother'],
    requireBequest: true,
    minTrust: 55,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_retired',
    textKey: '「母さんは畑に出てます。剣より鍬のほうが軽いんだそうで。……娘は、こっちに」',
    requireKin: ['mother'],
    requireEnd: 'retired',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_died',
    textKey: '「母さんを見送りました。……あんたの名前は、最後まで覚えてました」',
    requireKin: ['mother'],
    requireEnd: 'died',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_fallen',
    textKey: '「母さんが最後にどうなったかは、聞いてます。……それでも、来ました」',
    requireKin: ['mother'],
    requireEnd: 'fallen',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_mother_cold',
    textKey: '「母さんからは、何も。……ここに鍛冶屋がある、それだけです」',
    requireKin: ['mother'],
    maxTrust: 35,
    forbidFlag: 'taught',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_gfather_good',
    textKey: '「じいさんが、この工房の話を昔話みたいにしてくれました。……半分は盛ってるかと」',
    requireKin: ['grandfather'],
    minTrust: 55,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_gfather_blade',
    textKey: '「じいさんの剣です。親父は継ぎませんでした。……俺のところに、回ってきて」',
    requireKin: ['grandfather'],
    requireBequest: true,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_gfather_old',
    textKey: '「じいさんの名を出して、まだ通じますか。……もう、二代も前の話ですが」',
    requireKin: ['grandfather'],
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_gfather_bad',
    textKey: '「じいさんは、ここのことを良くは言いませんでした。……昔のことでしょうけど」',
    requireKin: ['grandfather'],
    requireFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_gmother_good',
    textKey: '「ばあさんは、あんたの話をするときだけ機嫌が良くて。……見ておきたかった」',
    requireKin: ['grandmother'],
    minTrust: 55,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_gmother_blade',
    textKey: '「ばあさんの剣を預かってきました。……錆びさせるな、とそればかりで」',
    requireKin: ['grandmother'],
    requireBequest: true,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_gmother_bad',
    textKey: '「ばあさんに、値のことでは絶対に頷くなと。……すみません、そういう教育で」',
    requireKin: ['grandmother'],
    requireFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_brother_good',
    textKey: '「兄貴が世話になったと。……俺は、その背中しか見てませんでしたけど」',
    requireKin: ['brother'],
    minTrust: 55,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_brother_blade',
    textKey: '「兄貴の剣です。……あいつが持ってるところしか、見たことがない」',
    requireKin: ['brother'],
    requireBequest: true,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_brother_gone',
    textKey: '「兄貴のことは、聞いてますよね。……代わりにはなれませんが、来ました」',
    requireKin: ['brother'],
    requireEnd: 'fallen',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_brother_bad',
    textKey: '「兄貴から、ここは値を見ろと言われてます。……悪く思わないでください」',
    requireKin: ['brother'],
    requireFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_sister_good',
    textKey: '「姉さんが、ここの話ばかりしてたので。……来るたび、話のとおりだと思います」',
    requireKin: ['sister'],
    minTrust: 55,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_sister_blade',
    textKey: '「姉さんの剣を継ぎました。……まだ、手が届かないんですけどね」',
    requireKin: ['sister'],
    requireBequest: true,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_sister_bad',
    textKey: '「姉さんは、あんたには気をつけろと。……本当かどうかは、自分で決めます」',
    requireKin: ['sister'],
    requireFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_master_good',
    textKey: '「師匠が、腕のいい鍛冶屋を一人だけ挙げるとしたら、と。……あんたの名でした」',
    requireKin: ['master'],
    minTrust: 55,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_master_blade',
    textKey: '「師匠の剣です。血は繋がってませんが、これだけは俺に、と」',
    requireKin: ['master'],
    requireBequest: true,
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_master_bad',
    textKey: '「値の話は鵜呑みにするな、と習いました。……師匠の教えです。他意はありません」',
    requireKin: ['master'],
    requireFlag: 'deceived',
    weight: KIN_RECALL_WEIGHT,
  },
  {
    id: 'kin_master_hero',
    textKey: '「師匠と比べられます。……弟子が越えられる人じゃ、なかった」',
    requireKin: ['master'],
    requireEnd: 'hero',
    weight: KIN_RECALL_WEIGHT,
  },
];
