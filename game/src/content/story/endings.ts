/*
 * Holds the closing scenes of the game: four endings, of which each waits for its own `EndingId`,
 * and an epilogue that is never due and is opened by hand. `scene` gives the endings their common
 * frame. The epilogue is written out in full because its trigger and music differ and it has no
 * title card.
 */
import { tell } from './pages.ts';
import type { EndingId, StoryBackground, StoryPage, StoryScene } from './scene.ts';

/**
 * Takes the ending apart from the id and the backdrop, since the names do not always agree:
 * 'Ulvenmark' goes with 'ending_eternal' and 'ending/eternal'.
 */
function scene(
  id: string,
  ending: EndingId,
  titleKey: string,
  background: StoryBackground,
  pages: readonly StoryPage[],
): StoryScene {
  // Chapter 5 sorts an ending behind any scene of chapters 0 to 4 that is due with it.
  return {
    id,
    chapter: 5,
    titleKey,
    subtitleKey: '結末',
    background,
    bgm: 'ending',
    titleCard: true,
    trigger: { kind: 'ending', ending },
    tags: ['ending'],
    pages,
  };
}

/**
 * The endings share one build of six pages: a title page with sound and card, the outcome, a page
 * that names story variables, and three closing pages, the last signed with the game's name. The
 * title page repeats `titleKey` after 結末, so both change together.
 */
export const ENDING_SCENES: readonly StoryScene[] = [
  scene('ending_guardian', 'Guardian', '守護剣の時代', 'ending/guardian', [
    tell('【結末　守護剣の時代】', { se: 'ending', fx: 'chapterCard' }),
    tell('あなたの剣は弱き者の盾となり、辺境には守護剣の時代が訪れた。'),
    tell(
      '名声{fame}。犠牲{casualties}人。{topOwner}たちの守った平和は長く、「{topSword}」は守りの証として、親から子へ渡っていく。',
    ),
    tell('永い生の先でも、炉の火は人を守るために灯り続ける。'),
    tell('師よ、見ているか。私の剣は、抜かれないまま人を守っている。'),
    tell('鞘の中で、鉄は静かに老いていく。—— Ulvenmark ——'),
  ]),
  scene('ending_tyrant', 'Tyrant', '魔剣王の工房', 'ending/tyrant', [
    tell('【結末　魔剣王の工房】', { se: 'ending', fx: 'chapterCard' }),
    tell('誰もがあなたの剣を恐れ、同時に求めた。工房はやがて王より強い権力となった。'),
    tell(
      '「{topSword}」が先頭に立ち、力の釣り合いを書き換えた。悪名{infamy}。犠牲{casualties}人。客は黙って列に並ぶ。',
    ),
    tell('炉火は消えない。だが、その赤は救いではなく支配の色だった。'),
    tell('……扉の鈴が鳴らない。私の許しなしに、あの扉を押す者がいないからだ。'),
    tell('王たちの名が忘れられても、この銘だけは残る。—— Ulvenmark ——'),
  ]),
  scene('ending_chronicler', 'Chronicler', '世界を記す刃', 'ending/chronicler', [
    tell('【結末　世界を記す刃】', { se: 'ending', fx: 'chapterCard' }),
    tell('英雄も災いも、あなたは等しく見届け、一本ずつ世界の記憶へ鍛え直した。'),
    tell(
      '世界に名を残した者、{figures}人。帰ってきた剣には、持ち主の歳月が畳み込まれている。「{topSword}」も、棚に並ぶ一冊だ。',
    ),
    tell('工房は武器屋ではなく、時代そのものを収める書庫となった。'),
    tell('私は忘れない。長く生きる者に、これほど向いた仕事もない。'),
    tell('頁を閉じても、余白はまだ残っている。—— Ulvenmark ——'),
  ]),
  scene('ending_eternal', 'Ulvenmark', '悠久の炉火', 'ending/eternal', [
    tell('【結末　悠久の炉火】', { se: 'ending', fx: 'chapterCard' }),
    tell('名声にも支配にも背を向け、あなたは今日も一振りへ向き合う。'),
    tell(
      '託した剣、{sales}振り。大きな手柄の話はない。それでもどの一振りも、名もない誰かの暮らしを支えていた。',
    ),
    tell('世界が幾度姿を変えても、鉄の産声に応える炉火だけは絶えなかった。'),
    tell('今日の鉄は、昨日より少し素直だ。……それで十分だ。'),
    tell('鎚の音が、また一日を始める。—— Ulvenmark ——'),
  ]),
];

/** Read from the list of scenes, whenever the player likes. */
export const EPILOGUE_SCENES: readonly StoryScene[] = [
  {
    id: 'epilogue_staffroll',
    chapter: 5,
    titleKey: 'エピローグ　悠久の炉火',
    subtitleKey: 'そして、次の一振りへ',
    background: 'ending/eternal',
    bgm: 'epilogue',
    trigger: { kind: 'manual' },
    tags: ['ending'],
    pages: [
      tell('ひとつの時代が閉じた。この炉から世に出た剣は、{sales}振りを数える。'),
      tell('中でも「{topSword}」の名は、打った者の名より遠くまで届いた。'),
      tell('人は逝き、剣は残る。そしてあなたは、まだ見届けている。'),
      tell('—— Ulvenmark ——', { se: 'ending' }),
      tell('企画・物語・ゲームデザイン　Ulvenmark制作工房'),
      tell('ドット絵・音楽・効果音　Ulvenmark制作工房'),
      tell('プログラム・翻訳・検証　Ulvenmark制作工房'),
      tell('この工房の扉を押した、すべての人へ。剣を買った人にも、火にあたっていっただけの人にも。'),
      tell('次の鉄が産声をあげるまで、炉の火は燃えている。'),
    ],
  },
];
