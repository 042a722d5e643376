/*
 * Tells one customer's story in three layers: short arc texts, full scenes, and a chronicle that
 * says what must happen before a scene is due. The scenes are built by one helper from MORGANA,
 * and the chronicle refers to them by id strings. The path runs from the first meeting to a sword
 * entrusted to her, then to a condition on that same sword, and ends in one of three fates. Each
 * id is written out both at its scene and in the chronicle, so renaming one means renaming the
 * other.
 */
import {
  allCondition,
  bindingMilestone,
  factionStandingCondition,
  swordCondition,
} from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { MORGANA } from './morgana.ts';

/**
 * The person, subtitle and chapter number are given once here, which is why the scene objects
 * below carry neither subtitleKey nor chapter. The subtitle has the same wording as visitor.name
 * in morgana.ts but is typed separately, so a new title for her has to be changed in both places.
 */
const chapter = characterChapters(MORGANA, { subtitleKey: '辺境伯モルガナ', chapter: 2 });

/**
 * The boundary row depends on the abyss row: bindingMilestone labels the dark one-handed sword
 * 'main', and boundary looks that sword up by the same key. It reads current erosion, not erosion
 * at sale, so a blade sold at 30 can still grow to the 70 asked for, while 69 falls short. The 70
 * in objectiveHint is typed by hand and must follow minCurrentErosion, as 友好 must follow the
 * standing of 25. Scenes also quote each other: the sleeve button of abyss returns in boundary and
 * Berserk, and boundary's nineteen villagers return in Hero.
 */
export const MORGANA_LIFE: Life = {
  arc: {
    stage1: {
      title: '深淵の招き',
      text: '喪服のような黒をまとった女が入ると、炉の火が沈んだ。「辺境伯モルガナ。……ここに、眠りの浅い剣がありますね」',
    },
    stage2: {
      title: '覗き返す深淵',
      text: '{name}が再び訪れた。前の剣で、門は保った。ただ、刃に映る自分が、瞬きを一度多くするのだという。',
    },
    stage3Ambition: {
      title: '禁忌への渇望',
      text: '{name}は、失った村の数を言わなくなった。棚の剣を、値段ではなく深さの順に並べ替えている。',
    },
    stage3Ethics: {
      title: '守る辺境',
      text: '{name}は、門番が自分を止める合図を決めてきた。その上で、冬を越せる強さの剣を求めている。',
    },
    hero: {
      title: '深淵の守り手',
      text: '{name}は深淵の力で冬の門を守り、春には剣を法の下に預けた。鍵は、七つの村が一本ずつ持っている。',
    },
    berserk: {
      title: '深淵に堕つ',
      text: '{name}は門を閉ざした。外で叩いているのが自分の領民だと、刃は最後まで教えなかった。',
    },
    dead: {
      title: '深淵の縁で',
      text: '{name}は、深淵の一歩手前で見つかった。鞘に戻した剣の上に、失った村の名を書いた紙が載せてあった。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_morgana',
    titleKey: '人物章　深淵を覗く者',
    background: 'story/letter_turn',
    bgm: 'arcane',
    pages: [
      '喪服のような黒をまとった女が敷居をまたぐと、炉の火が低くなった。薪は、足したばかりだ。',
      '「この冬、村を三つ失いました。都から届いたのは、お悔やみの手紙が三通です」',
      '「禁じられた力でも、門が保つなら使います。ここには、そういう匂いの剣がありますね」',
      '彼女は手袋を外し、一番暗い刃の前に指をかざした。触れはしない。火にあたるときの手つきだ。',
      '領民を数える指と、深淵へ伸ばす指が、同じ手にある。どちらが先に動くのか、まだ分からない。',
      '女が出ていくと、火は元の高さに戻った。三つの村の名を、あなたは聞きそびれていた。',
    ],
  }),
  milestones: [
    chapter.milestone('abyss', {
      id: 'char_morgana_abyss',
      titleKey: '人物章　深淵の輪郭',
      bgm: 'arcane',
      pages: [
        '闇を宿した片手剣は、抜いても縁が見えなかった。モルガナは、見えない所を指で辿っている。',
        '「輪郭がありますね。形のないものは、量れませんでした。これなら、握れます」',
        '影が指先から這い上がり、手首で止まった。彼女は止まった場所を、袖の釦で覚えた。',
        '「ここを越えたら、門の者に取り上げさせます。七つの村を守って、八つ目を私が潰しては困りますから」',
        '女が去っても、金床の影はすぐには戻らなかった。あなたは釦の位置を、帳面に描き写した。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('boundary', {
      id: 'char_morgana_boundary',
      titleKey: '人物章　開く門と止める鍵',
      bgm: 'arcane',
      place: 'place/marchgate',
      pages: [
        '辺境から届いた手紙は、封の上から袖の釦が縫いつけてあった。影が、その位置を越えたのだ。',
        '「三日、門を閉めました。敵は来ませんでした。来たのは、薪を取りに出た領民が十九人です」',
        '門の外の雪には、足踏みの跡が輪になって残っていた。凍えないように、夜どおし回っていたのだろう。',
        '十九人は皆、生きて戻った。門番のひとりが命令に背き、通用口から入れていた。',
        '「その者を罰する書面に、私は署名しかけました。……筆が重くて、助かりました」',
        'モルガナは門をすべて開けさせ、剣の留め具に錠をつけた。鍵は二本あり、どちらも彼女は持たない。',
        '一本は、あの門番の首に掛かっている。もう一本は紙に包まれ、手紙と一緒にあなたの台の上にあった。',
        '「私が返せと命じても、渡さないでください。そのときの私は、とても筋の通ったことを言うはずです」',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_morgana_hero',
      titleKey: '人物章　第九条',
      place: 'place/marchgate',
      pages: [
        '辺境の新しい法が、写しで届いた。九条しかない薄い冊子で、八条までは門と薪と井戸の話だ。',
        '決議の日、広間には七つの村の者が並んだ。モルガナは領主の席ではなく、証人の椅子に座っていた。',
        '「この剣は、村を七つ守りました。同じ力で、十九人を門の外に立たせました。両方、書いてください」',
        '第九条は、禁じられた力の使い方を定めていた。抜くには三人の同意が要り、止めるには門番ひとりの反対で足りる。',
        'その冬、彼女は二度抜き、一度断られた。断った門番は、翌朝も同じ持ち場に立っていた。',
        '「断られた夜は、よく眠れました。……深淵を覗く役は、交代できるのですね」',
        '冊子の裏表紙に、村の数が書いてあった。去年と同じ数だ。辺境で、それを勝利と呼ぶ者は少なくない。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_morgana_berserk',
      titleKey: '人物章　内へ向く門',
      place: 'place/marchgate',
      pages: [
        '辺境の門の閂が、付け替えられたという。新しい閂は外側にあり、内からは開かない。',
        '「外へ出た者から、死にました。ですから、出さなければよいのです。一人も減りません」',
        '冬のなかばに、薪が尽きた。門へ来た者は名を書かれ、二度来た者は地下へ移された。',
        '彼女の影は、袖の釦をとうに越えていた。喉まで黒く、話すたびに灯りがひとつ消える。',
        '「静かな村ですね。……ええ、数は合っています。ここに、みな居ますもの」',
        '止めたのは、剣を取り上げる役の門番だった。下がれと命じられ、はいと答えて、槍を向けた。',
        '門は内側から壊され、凍えた人々が雪の上へ出た。誰も走らなかった。空を見ている者が多かった。',
        '剣は鎖を巻かれて届いた。あなたは炉のそばに置いたが、その夜は火が低いまま、朝まで戻らなかった。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_morgana_dead',
      titleKey: '人物章　五つの椅子',
      pages: [
        '黒い喪服の列が、門から工房まで続いていた。先頭の門番が、封を切った手紙を二通持っている。',
        'モルガナは、三つ目の村の井戸のそばで見つかった。夜の見回りの途中で、剣は抜かれていなかった。',
        '「冬に失った三つの村のうち、一つは私が見捨てました。地図の上では、正しい判断でした」',
        '一通目は、その村の名で始まっていた。都へ送った報告書では、雪崩で消えたことになっている。',
        '二通目は椅子の図面だった。同じ高さの椅子が五つ。農夫、門番、薬師、商人、それに『私に反対した者』。',
        '最後の椅子は、すぐに埋まった。名乗り出た者が四十人いて、初めての会議は、そのくじ引きから始まった。',
        '聞きそびれていた三つの村の名を、あなたは帳面に書いた。門番が、綴りをひとつ直してくれた。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: MORGANA.id },
        { category: '片手剣', element: '闇' },
        {
          milestoneId: 'abyss',
          sceneId: 'char_morgana_abyss',
          objectiveTitle: '深淵の輪郭',
          completedTitle: '釦で止まる影',
          objectiveHint: '闇属性の片手剣をモルガナに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'boundary',
        sceneId: 'char_morgana_boundary',
        objectiveTitle: '開く門と止める鍵',
        completedTitle: '門番に渡した鍵',
        objectiveHint:
          'モルガナの剣の浸食が70に達するのを見届け、辺境自警団との縁を「友好」まで深める（期限なし）',
        conditions: allCondition(
          swordCondition({ kind: 'bound', key: 'main' }, { minCurrentErosion: 70 }),
          factionStandingCondition('辺境自警団', 25),
        ),
      },
    ],
    endings: { Hero: 'char_morgana_hero', Berserk: 'char_morgana_berserk', Dead: 'char_morgana_dead' },
  },
};
