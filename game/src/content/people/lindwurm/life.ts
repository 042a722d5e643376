/*
 * Lays out Lindwurm's life from first meeting to three possible endings, with the conditions that
 * belong to its milestones. Arc texts give the short version, and `chapter` builds the full scenes
 * and stamps them with her id. The chronicle points at those scenes through repeated ids: `bridge`
 * binds a greatsword to her under the key `main`, `valley` follows that same sword, and
 * `two_shores` looks at factions instead. One optional row joins her story to Kaiser's by asking
 * for a scene from each life, which is why `KAISER` is imported for his spoken pages.
 */
import { say } from '../../story/pages.ts';
import {
  allCondition,
  bindingMilestone,
  factionStandingCondition,
  swordCondition,
} from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { KAISER } from '../kaiser/kaiser.ts';
import { characterChapters } from '../life-scenes.ts';
import { LINDWURM } from './lindwurm.ts';

/**
 * The builder spreads a scene's own fields over this subtitle, so `two_gazes` can replace it with
 * both names, while the chapter number is set afterwards and stays 3. That scene's trigger still
 * carries Lindwurm's id. Its plain strings show her portrait, and the pages made with `say(KAISER,
 * ...)` pass through whole and keep his. Strings take the `normal` expression in meetings and
 * milestones, but `smile`, `serious` or `pained` in the Hero, Berserk and Dead fates. The Hero
 * fate has seven pages: index 1 moves to the valley and index 6 returns to `story/letter_light`.
 * Without a `place`, as in Dead, no page changes the background.
 */
const chapter = characterChapters(LINDWURM, { subtitleKey: '竜の巫女リンドヴルム', chapter: 3 });

/**
 * In `valley`, 30 owned turns stand for the year and three months of the hint: fifteen months at
 * two turns each. A new turn count needs new wording, as does the erosion limit of 45, which is
 * taken at the sale, unlike the current erosion in Kaiser's `heat` row. `notLost` adds that the
 * sword must not have been lost meanwhile. `two_shores` needs a standing of 25 with both factions,
 * so one friendship is not enough. `two_gazes` waits until `char_kaiser_heat` and
 * `char_lindwurm_valley` have both been seen; it sits under `optional`, apart from the three
 * required rows.
 */
export const LINDWURM_LIFE: Life = {
  arc: {
    stage1: {
      title: '竜の言葉',
      text: '鱗を胸に下げた巫女が、棚の前で目を閉じた。「竜の巫女リンドヴルムです。……よくお休みですね、この剣は」',
    },
    stage2: {
      title: '調停の使命',
      text: '{name}が再び訪れた。前の剣を谷に置き、三日待ったという。竜は来なかった。火も、来なかった。',
    },
    stage3Ambition: {
      title: '竜を統べる力',
      text: '{name}は、頼む言葉を忘れはじめている。次の剣に求めたのは、竜が断れない声だった。',
    },
    stage3Ethics: {
      title: '共生の願い',
      text: '{name}は、竜の返事と村の返事を一枚の紙に書いてきた。真ん中が空いている。そこに剣を一振り、寝かせて置くのだという。',
    },
    hero: {
      title: '竜と人の架け橋',
      text: '{name}の守る谷を、春は羊が、秋は竜が渡る。あなたの剣は橋の真ん中に立ち、誰も抜こうとしない。',
    },
    berserk: {
      title: '竜に魅入られ',
      text: '{name}は竜の声だけを聞くようになり、人の悲鳴を返事と取り違えた。胸の鱗は、もう外れない。',
    },
    dead: {
      title: '竜とともに眠る',
      text: '{name}は雪崩のあと、老いた竜の腹にもたれて見つかった。どちらも、眠っているようだった。剣は、そのあいだに置かれていた。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_lindwurm',
    titleKey: '人物章　竜睨みの巫女',
    background: 'story/letter_turn',
    bgm: 'arcane',
    pages: [
      '胸に鱗を一枚下げた巫女は、棚の前で目を閉じた。見るより先に、聞くのだ。',
      '「みな、怒っています。……右の端の方だけ、眠っておられますね」',
      '「竜も同じです。怒りの下に、別の声があります。斬ってしまえば、もう聞けません」',
      '「ですから、鎮める剣をください。命じるためではなく、頼むための剣を」',
      'そんな注文を受けたのは初めてだ。眠っているという一振りを、あなたは音を立てずに棚から下ろした。',
      '彼女は柄に触れる前に、剣へ頭を下げた。それから小さな声で、自分の名を告げた。',
    ],
  }),
  milestones: [
    chapter.milestone('bridge', {
      id: 'char_lindwurm_bridge',
      titleKey: '人物章　鎖ではなく橋',
      bgm: 'arcane',
      pages: [
        '竜を宿した大剣に、リンドヴルムは胸の鱗を触れさせた。壁の剣が、いっせいに鳴りやむ。',
        '「お返事がありました。吠えずに答えてくださったのは、この方が初めてです」',
        '刃の底で、低い音がひとつ続いている。唸り声より、猫が喉を鳴らす音に近い。',
        '「鎖は、引けば来ます。橋は、渡ってくるのを待つものです。……私は、待てます」',
        '彼女は大剣を背負わず、両腕に抱いて帰った。帳面の用途の欄に、あなたは『橋』と書いた。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('valley', {
      id: 'char_lindwurm_valley',
      titleKey: '人物章　谷の二つの返事',
      bgm: 'arcane',
      place: 'place/dragonvale',
      pages: [
        '竜の谷から、鱗が一枚届いた。乾いた泥で、裏に短い線が引いてある。リンドヴルムの字で、『断られました』とある。',
        '「谷の水を分けてほしいと、村の方々がお頼みになりました。竜は、聞いて、首を横に振りました」',
        '村人は、大剣で命じてくれと言った。剣は彼女の腕の中で、低く鳴っている。命じれば、通ったかもしれない。',
        '「お返事は、もういただきました。お願いに『はい』しかないのなら、それは、お願いではありません」',
        '彼女は村人と井戸を掘った。十一日目に、水が出た。その晩、竜は谷の水場を、半分だけ空けて眠ったという。',
        '鱗の裏の線は、谷の境だった。あなたは帳面に二つの返事を並べて書いた。『欲しい』と『嫌だ』。字の大きさは同じにした。',
      ],
    }),
    chapter.milestone('two_shores', {
      id: 'char_lindwurm_two_shores',
      titleKey: '人物章　両岸の卓',
      bgm: 'turn',
      place: 'place/dragonvale',
      pages: [
        '竜騎士団と辺境自警団から、同じ日の同じ刻に剣を受け取りに行く、と手紙が来た。どちらにも、巫女の鱗の印がある。',
        '「卓は、川のまんなかに置きました。どちらの岸からも、足が濡れます。それで、公平です」',
        '浅瀬の卓に、十二人が裸足で着いた。騎士は武勲を、自警団は被害を読み上げた。同じ夜の、同じ竜の話だった。',
        '大剣は鞘のまま、卓の上に横たえてあった。誰かが声を荒らげると低く鳴り、皆が黙るまで、鳴りやまなかった。',
        '「この方も、同じ意見だそうです。……お腹が空いた、と」',
        '十二人分の靴が、炉の前に並んで乾いている。騎士と自警団のが混じって、どれが誰のか、もう分からなかった。',
      ],
    }),
    chapter.milestone('two_gazes', {
      id: 'char_dragon_two_gazes',
      titleKey: '人物章　竜を見る二つの目',
      subtitleKey: 'カイゼルとリンドヴルム',
      bgm: 'turn',
      pages: [
        '剣を研ぎに来たあの二人が、炉の前で鉢合わせた日がある。カイゼルは立ったまま壁を背にし、リンドヴルムは先に座っていた。',
        say(KAISER, '「翼を見る。付け根が下がれば、来る。二拍で火だ」'),
        say(LINDWURM, '「喉を聞きます。息が浅ければ、怖がっておいでです。……同じ二拍のことかもしれません」'),
        'カイゼルは答えず、指で台を二度叩いた。リンドヴルムが、その間に息をひとつ入れる。二本の大剣が、同じ高さで鳴った。',
        say(KAISER, '「……怖がっていたのか。あれは」'),
        say(
          LINDWURM,
          '「翼は、見ておりませんでした。お声に気を取られて。……それで、村の方を一人、火傷させました」',
        ),
        '次の月、二人は見張りの場所を取り替えた。騎士は谷の底で耳を澄まし、巫女は尾根で翼を数えた。どちらも、じきに風邪を引いた。',
        '見張りの日誌が、一冊になって届いた。『下がった』の横に『怖い』と書いてある。二つの筆跡が、同じ行に収まっていた。',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_lindwurm_hero',
      titleKey: '人物章　断れる約束',
      place: 'place/dragonvale',
      pages: [
        '川の両岸に、同じ文を刻んだ石が立った。拓本が届いた。文は三行で、三行目が一番長い。',
        '「一つ、お願いをすること。二つ、お返事を待つこと。三つ目は、竜のほうから言い出されたのです」',
        '三行目は、断り方だった。竜は尾で砂に線を引き、人は戸口に布を掛ける。線と布の前では、誰も理由を聞かない。',
        '最初の年、断りは四十七回あった。約束は破れた、と都の役人は書いた。村では、それを四十七回守られたと数えた。',
        '「橋は、渡らない日も橋です。……今日は私も、布を掛けて、昼寝をいたしました」',
        '竜の子が一頭、川のまんなかで子どもと鉢合わせた。両方とも驚いて帰り、両方とも、次の日にまた来たという。',
        '大剣は、もう低く鳴ることもなかった。あなたは工房の戸に布を一枚掛けてみた。その日は本当に、誰も来なかった。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_lindwurm_berserk',
      titleKey: '人物章　両岸の鎖',
      place: 'place/dragonvale',
      pages: [
        '竜の谷が静かになった、と旅人が言った。鳥もいない、と後から付け足した。荷には、切れた鎖の輪が混じっていた。',
        '「争いは、終わりました。どなたも、もう動けませんから」',
        '川には鎖が渡されていた。片方の端は竜の首に、もう片方は村の門に巻いてある。引けば、両方が締まった。',
        '大剣は橋だったころより、ずっとよく喋るという。聞こえるのは、リンドヴルムひとりだった。',
        '「ほら、皆さま『はい』とおっしゃっています。……ほかのお返事は、もう、聞こえません」',
        '鎖を切ったのは、竜と村の子どもだった。子どもが歯の届く所まで鎖を引き寄せ、竜が噛んだ。どちらも、血を流した。',
        '川へ落ちた巫女に、両岸から手と尾が伸びた。彼女は大剣を離さなかった。離せば届くと、皆が叫んでいたのに。',
        '引き揚げられた剣は、何も言わなくなっていた。あなたは胸の鱗の欠片を谷へ返し、剣のほうは、川の見えない壁に掛けた。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_lindwurm_dead',
      titleKey: '人物章　食い違う二つの報告',
      pages: [
        '竜騎士と自警団の使者が、一本の大剣を両側から持って入ってきた。敷居のところで、どちらが先かを譲り合っている。',
        '二人は別々の報告書を読んだ。騎士のほうでは、彼女は村を守って死んだ。自警団のほうでは、竜を庇って死んでいる。',
        '「どちらも本当です。お二人で、同じ側から見ようとなさらないでくださいね」',
        '使者たちが口を揃えたのは、その最後の言葉だけだった。雪崩の前の、短いあいだのことだという。',
        '墓は両岸が欲しがり、春まで決まらなかった。その春、川が流れを変え、彼女の眠る場所は中州になった。',
        '雪解けの朝、中州に竜の足跡と、小さな裸足の跡があった。並んではいない。行きと帰りで、道が違うのだ。',
        'あなたは二通の報告書を綴じ合わせず、剣の両側に一枚ずつ置いた。寝かせた剣は、両方に届く長さだった。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: LINDWURM.id },
        { category: '大剣', element: '竜', maxErosionAtSale: 45 },
        {
          milestoneId: 'bridge',
          sceneId: 'char_lindwurm_bridge',
          objectiveTitle: '鎖ではなく橋',
          completedTitle: '吠えない返事',
          objectiveHint: '竜属性で浸食45以下の大剣を、リンドヴルムに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'valley',
        sceneId: 'char_lindwurm_valley',
        objectiveTitle: '谷の二つの返事',
        completedTitle: '断るという答え',
        objectiveHint: '託した大剣を、リンドヴルムが一年と三ヶ月持ちつづけるのを見届ける（期限なし）',
        conditions: swordCondition({ kind: 'bound', key: 'main' }, { minOwnedTurns: 30, notLost: true }),
      },
      {
        milestoneId: 'two_shores',
        sceneId: 'char_lindwurm_two_shores',
        objectiveTitle: '両岸の卓',
        completedTitle: '橋のまんなか',
        objectiveHint: '竜騎士団と辺境自警団、どちらとの縁も「友好」まで深める（期限なし）',
        conditions: allCondition(
          factionStandingCondition('竜騎士団', 25),
          factionStandingCondition('辺境自警団', 25),
        ),
      },
    ],
    optional: [
      {
        milestoneId: 'two_gazes',
        sceneId: 'char_dragon_two_gazes',
        objectiveTitle: '竜を見る二つの目',
        completedTitle: '取り替えた見張り',
        objectiveHint:
          'カイゼルの「熱を喜んだ手」と、リンドヴルムの「谷の二つの返事」を読む（傍章・期限なし）',
        conditions: allCondition(
          { kind: 'sceneSeen', sceneId: 'char_kaiser_heat' },
          { kind: 'sceneSeen', sceneId: 'char_lindwurm_valley' },
        ),
      },
    ],
    endings: { Hero: 'char_lindwurm_hero', Berserk: 'char_lindwurm_berserk', Dead: 'char_lindwurm_dead' },
  },
};
