import { YURI } from '../people/yuri/yuri.ts';
import { say, tell } from './pages.ts';
import { IRON_VOICE_NAME, MASTER } from './people.ts';
import type { StoryScene } from './scene.ts';

/** Opens every new game. */
export const PROLOGUE_SCENE: StoryScene = {
  id: 'prologue',
  chapter: 0,
  titleKey: '序章　鉄の産声',
  subtitleKey: '師の炉を継いだ日',
  background: 'story/masters_end',
  bgm: 'prologue',
  trigger: { kind: 'intro' },
  tags: ['prologue'],
  pages: [
    tell('炉の熾火が、老いた師の顔を下から照らしていた。鎚を握りつづけた手は、もう毛布の上から動かない。', {
      background: 'story/masters_end',
      bgm: 'prologue',
    }),
    say(MASTER, '「剣を打って終わりと思うな。その先の生を見届けろ」', 'pained'),
    tell(
      '師は炉の前で息を引き取った。人間の一生は、エルフの弟子がようやく鎚に慣れるほどの長さしかなかった。',
    ),
    tell(
      '遺されたのは、この工房と、剣の真の姿を読む鑑定の魔法だけだ。時間なら、あなたには使いきれないほどあった。',
      { se: 'emberOut', fx: 'emberOut' },
    ),
    tell('葬いを終えても、あなたは鎚を取れなかった。炉の灰は、掻き出されないまま冷えていた。', {
      background: 'story/empty_workshop',
      fx: 'fade',
    }),
    tell('空いた椅子がひとつ。冷えた金床の上には、師が最後に置いた向きのまま、鎚がある。'),
    tell('……師のいない炉で、私は何を打てばいい。'),
    tell('人間なら生まれて老いるほどの年月が、閉じた扉の外を過ぎていった。', {
      background: 'story/decades',
      bgm: 'prologue',
      fx: 'fade',
    }),
    tell('季節が巡り、王が替わり、騎士団は名と旗を改めた。扉の鈴は、一度も鳴らなかった。'),
    tell('いつからか、あなたはまた鎚を握っていた。打っては溶かし、師の言葉の意味を探して、また打った。'),
    tell('ある夜のことだ。火を落とした工房に、まだ赤いものがひとつあった。', {
      background: 'story/iron_cry',
      bgm: 'arcane',
      se: 'ironPulse',
      fx: 'ironPulse',
    }),
    tell('金床の鉄が、脈を打っている。ひとつ、ふたつ。そして鉄は、産声をあげた。'),
    { speakerKey: IRON_VOICE_NAME, textKey: '『――打ってくれ。そして、私を持つ者を選んでくれ』' },
    tell('鉄が意志を持っていた。ひとりで打ちつづけた歳月を、鉄のほうが覚えていたのだ。'),
    tell('翌朝、錆びた扉の鈴が鳴った。数十年ぶりの客が、長い布包みを背負って立っている。', {
      background: 'story/first_visitor',
      bgm: 'prologue',
      se: 'doorbell',
      fx: 'fade',
    }),
    say(YURI, '「朝早くに、すみません。祖父が昔、この鍛冶場に通っていたと聞いて来ました」'),
    say(YURI, '「これは、祖父の形見の剣です。僕は……これを超える一振りが欲しいんです」', 'serious'),
    tell('布を解いた柄に、師の銘があった。馴染みの客の、孫だ。鉄はまた、人に求められている。'),
    tell('あなたは鎚を取った。炉に火が戻り、煤けた梁がまた赤く染まる。', {
      background: 'story/reopen',
      bgm: 'forge',
      se: 'hammer',
      fx: 'fade',
    }),
    tell('師よ。今度は、打って終わりにはしない。誰の手に渡り、どこまで行くのか、私が見届ける。'),
    tell('Ulvenmark——物語はここから始まる。素材を集め、炉に火を入れ、最初の一振りを打とう。'),
  ],
};
