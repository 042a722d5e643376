import { beside, say, tell } from './pages.ts';
import { MASTER } from './people.ts';
import type { StoryScene } from './scene.ts';

/** Never due: they wait in the list of scenes. */
export const INTERLUDE_SCENES: readonly StoryScene[] = [
  {
    id: 'char_master',
    chapter: 0,
    titleKey: '人物章　在りし日の師',
    subtitleKey: '師トマスの教え',
    background: 'story/reopen',
    bgm: 'prologue',
    trigger: { kind: 'manual' },
    tags: ['character'],
    pages: [
      beside(
        MASTER,
        'この工房に、鎚の音が二つ重なっていた頃がある。師の音は低く、あなたの音はいつも少し遅れた。',
      ),
      say(MASTER, '「剣はな、手を掛けた分だけ返事をする。人と同じだ」'),
      say(MASTER, '「甘やかせって話じゃない。叱って、待って、朝まで付き合え」'),
      beside(MASTER, '冬が来るたび、師の髪は白くなった。あなたの髪は、弟子入りした日のままだった。'),
      say(
        MASTER,
        '「お前は長く生きる。打った剣がどこまで行くか、いつか見られるんだな。……羨ましいよ」',
        'smile',
      ),
      beside(
        MASTER,
        '返事を待たずに、師は次の鉄を火に入れた。その背中の分だけ、炉が暗くなったのを覚えている。',
      ),
    ],
  },
  {
    id: 'gen_succession',
    chapter: 1,
    titleKey: '幕間　世代を継ぐ者',
    subtitleKey: '孫の代の来客',
    background: 'story/first_visitor',
    bgm: 'prologue',
    trigger: { kind: 'manual' },
    tags: ['character'],
    pages: [
      tell('鈴が鳴り、見知らぬ若い客が入ってきた。初めての店なのに、まっすぐ炉のほうを向く。', {
        se: 'doorbell',
      }),
      tell(
        '「祖母が、ここで剣を買いました。村を二つ救って、橋の上で一人、斬ってはいけない人を斬ったそうです」',
      ),
      tell('家に伝わっていたのは、良い話だけではなかった。誰かが両方を数え、両方を語り継いだのだ。'),
      tell('「だから、家の剣じゃなく、自分の一振りが欲しいんです。数えるのも、自分でやりたいので」'),
      tell('あなたは棚の奥から、古い帳面を出した。祖母の名はまだそこにある。その下に、一行空けた。'),
    ],
  },
];
