/*
 * Tells the main story in four chapters, as scenes that fall due by chapter and phase. `scene`
 * builds each of them from its text and derives backdrop, trigger and title card from the chapter
 * and phase. The first three chapters have a start, a middle and an end; the fourth stops at its
 * middle, and scenes with an 'ending' trigger are defined apart from these. The end of chapter
 * three alone offers choices, which set a story flag.
 */
import { YURI } from '../people/yuri/yuri.ts';
import { say, tell } from './pages.ts';
import { MASTER } from './people.ts';
import type { StoryChoice, StoryPage, StoryScene } from './scene.ts';

/**
 * The same four numbers that a chapter trigger and the `chapter/…` backdrops allow; a fifth
 * chapter has to be added to those types as well.
 */
type Chapter = 1 | 2 | 3 | 4;

/**
 * Chapter and phase are passed apart from the id, and nothing compares them: 'ch2_mid' must be
 * given 2 and 'mid' by hand, or the scene falls due at the wrong moment under a correct-looking
 * id.
 */
function scene(
  id: string,
  chapter: Chapter,
  phase: 'start' | 'mid' | 'end',
  titleKey: string,
  subtitleKey: string,
  pages: readonly StoryPage[],
): StoryScene {
  // For the start phase the spread adds `titleCard: true`. For the others it spreads `false`,
  // which adds nothing, so the key is absent rather than false.
  return {
    id,
    chapter,
    titleKey,
    subtitleKey,
    background: `chapter/${chapter}`,
    bgm: 'chapter',
    ...(phase === 'start' && { titleCard: true }),
    trigger: { kind: 'chapter', chapter, phase },
    tags: ['chapter'],
    pages,
  };
}

/** A vow colours the story. No rule of the game reads it. */
const VOWS: readonly StoryChoice[] = [
  { id: 'vow_guardian', labelKey: '弱き者を守る剣を打つ', flag: 'vow_guardian' },
  { id: 'vow_power', labelKey: '最強の魔剣を極める', flag: 'vow_power' },
  { id: 'vow_chronicle', labelKey: 'すべての運命を見届ける', flag: 'vow_chronicle' },
];

/**
 * The opening page of each start scene repeats the title in 【】, so a change of title has to be
 * made in both places. Pages marked 'somebodyDied' and 'nobodyDied' stand next to each other as
 * two wordings of one moment; edit them as a pair, or one course of the game loses its page. Names
 * in braces such as {sales} are story variables and must survive any rewording.
 */
export const CHAPTER_SCENES: readonly StoryScene[] = [
  scene('ch1_start', 1, 'start', '第一章　火を継ぐ者', '最初の一振り', [
    tell('【第一章　火を継ぐ者】', { se: 'chapter', fx: 'chapterCard' }),
    say(YURI, '「祖父がよく言っていました。『あの工房の剣は、持ち主の生き方を映す』と」', 'smile'),
    tell('剣は、生まれたその時に本性を現す。打ち上がる瞬間から、目を離してはいけない。'),
    tell('だが、打ち上げただけでは仕事は半分だ。誰かの手に託して、鍛冶師はようやく鎚を置ける。'),
  ]),
  scene('ch1_mid', 1, 'mid', '第一幕　鉄の産声', '生まれたての刃', [
    tell('炉から上がった刃が、水の中で長く鳴いた。生まれたての鉄は、名も、持ち主も、まだ知らない。', {
      se: 'appraise',
    }),
    tell(
      '鑑定の光が、希少さと浸食を読み取る。まれに、その刃だけの技も宿る。打ち手にも選べない、第二の運命だ。',
    ),
    say(MASTER, '「刃の面を見ろ。お前の選んだ素材が、ちゃんと顔に出ている」', 'smile'),
    tell('師の声は、今も水音の中にいる。剣の歴史の最初の一頁は、帳面ではなく、鎚が書いた。'),
  ]),
  scene('ch1_end', 1, 'end', '第一章　結　託す責任', '剣を渡すということ', [
    tell('最初の一振りが、客の腰に下がって出ていった。扉の鈴が鳴り、棚にひとつ、隙間が残った。'),
    tell('あの剣はどんな生を送るのか。誰かを守るのか、誰かを傷つけるのか。もう、手は届かない。'),
    tell('それでも、渡したのはあなただ。剣を託すとは、持つ者の行く末まで引き受けることだった。'),
  ]),
  scene('ch2_start', 2, 'start', '第二章　剣が選ぶ運命', '剣は工房の外へ', [
    tell('【第二章　剣が選ぶ運命】', { se: 'chapter', fx: 'chapterCard' }),
    tell('最初の魔剣は、今日も誰かの腰にある。これまでに{sales}振りが、この工房から世界へ出ていった。'),
    tell('器に合う剣は人を救う。器を超えた剣は野心を喰って育ち、いつか災いになる。'),
    tell('値札の向こうにある生き方を読む。師は鎚と同じだけ、その目をあなたに鍛えさせた。'),
  ]),
  scene('ch2_mid', 2, 'mid', '第二幕　再び鳴る鈴', '宿命の客', [
    tell('扉の鈴が、聞き覚えのある鳴り方をした。前にも同じ手に押された扉だ。'),
    tell('戻ってきた客の鞘には、渡した日にはなかった傷がある。噂も増えた。人も剣も、あの日のままではない。'),
    tell('次の一振りは、もう通りすがりには渡せない。その人の物語と工房が、そこで深く結ばれる。'),
  ]),
  scene('ch2_end', 2, 'end', '第二章　結　最初の報せ', '英雄か、災いか', [
    tell('行商人は、荷を下ろすより先に口を開いた。世に出たあなたの剣が、最初の実を結んだという。'),
    tell('英雄と呼ばれ、杯を掲げられた者がいる。手に余る刃に呑まれ、帰らなかった者もいる。', {
      onlyIf: 'somebodyDied',
    }),
    tell('あなたの剣を持つ者のために、杯が掲げられたのだ。剣に呑まれた者は、まだいない。', {
      onlyIf: 'nobodyDied',
    }),
    tell('帳面に数字が並ぶ。託した剣、{sales}振り。名声{fame}。悪名{infamy}。'),
    tell('数字の裏で、本当の生が動いている。朝に起き、剣を帯び、扉を出ていく生が。'),
  ]),
  scene('ch3_start', 3, 'start', '第三章　世界に刻まれた刃', '英雄と災い', [
    tell('【第三章　世界に刻まれた刃】', { se: 'chapter', fx: 'chapterCard' }),
    tell('酒場で唄われる英雄譚に、あなたの銘が出てくる。街道の慰霊碑にも、同じ銘が彫られていた。', {
      onlyIf: 'somebodyDied',
    }),
    tell('酒場で唄われる英雄譚に、あなたの銘が出てくる。街道の慰霊碑には、まだ石工の空けた余白がある。', {
      onlyIf: 'nobodyDied',
    }),
    tell('名声{fame}。悪名{infamy}。どちらも、あなたの剣が世界を動かした証だ。'),
    tell('だが、証は正しさとは違う。石は銘を刻むだけで、良し悪しまでは語らない。'),
  ]),
  scene('ch3_mid', 3, 'mid', '第四幕　遠くの視線', '勢力の注目', [
    tell('見慣れない紋章の封書が、朝のうちに三通届いた。辺境の小さな店を、いくつもの勢力が見ている。'),
    tell('手紙はどれも、英雄たちの名を正しく綴っていた。犠牲の数も正しい。{casualties}人。'),
    tell('炉の火がどちらへ傾くのか、皆が待っている。工房の行く末は、その傾きで決まる。'),
  ]),
  {
    ...scene('ch3_end', 3, 'end', '第三章　結　炉の前の問い', 'あなたの選ぶ道', [
      tell(
        '英雄譚と災禍の噂が、同じ銘の下に積もっていく。世界に名を残した者、{figures}人。犠牲、{casualties}人。',
      ),
      say(MASTER, '「鎚の振り方は教えた。……で、お前はどんな鍛冶師になりたい」'),
      tell('師の声は、炉の音に紛れて消えた。人は逝き、剣は残る。あなたは、何を残すのか。'),
    ]),
    choices: VOWS,
  },
  scene('ch4_start', 4, 'start', '終章　Ulvenmark', '師を越える一振り', [
    tell('【終章　Ulvenmark】', { se: 'chapter', fx: 'chapterCard' }),
    tell(
      '「{topSword}」——棒切れを振る子どもたちが、路地でその名を叫んでいた。あなたの剣の名は、もう工房の外でひとり歩きしている。',
    ),
    tell('師から継いだ火は、もう師の時代を照らしてはいない。照らしているのは、あなたの時代だ。'),
    tell('壁の師の鎚と、手の中の鎚を見比べる。いつの間にか、柄は同じ形に磨り減っていた。'),
    tell('工房の歩んできた道は、結びの見えるところまで来ている。'),
  ]),
  scene('ch4_mid', 4, 'mid', '第五幕　炉の前の総決算', '結末の予感', [
    tell('炉の前に帳面を広げ、一行ずつ読み上げる。託した剣、{sales}振り。伝説となった剣、{legends}振り。'),
    tell(
      '名声{fame}。悪名{infamy}。犠牲{casualties}人。世界に名を残した者{figures}人。秤に載せるものは、これで全部だ。',
    ),
    tell('足すものも、消すものもない。あとは、物語がどう結ばれるのかを見届けるだけだ。'),
  ]),
];
