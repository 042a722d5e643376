import { beside, say } from '../../story/pages.ts';
import { allCondition, factionStandingCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters, meeting, milestone } from '../life-scenes.ts';
import { HADIS } from './hadis.ts';

const chapter = characterChapters(HADIS, {
  subtitleKey: '商隊長ハディス',
  chapter: 1,
});

export const HADIS_LIFE: Life = {
  arc: {
    stage1: {
      title: '街道を守る剣',
      text: '外套から砂をこぼしながら、日に焼けた男が棚を見渡した。「商隊長ハディス。砂で抜けなくなる剣なら、もう持ってる」',
    },
    stage2: {
      title: '信頼の常連',
      text: '{name}がまた来た。「往復四十日、荷の欠けは無し。前の剣は、もう元を取った」。土産に、塩をひと袋置いていく。',
    },
    stage3Ambition: {
      title: '交易の覇者',
      text: '{name}は、井戸を買い占めはじめた。剣を抜く相手は賊から、水を汲みに来る商売敵へ変わりつつある。',
    },
    stage3Ethics: {
      title: '仲間の生活',
      text: '{name}は、隊員の子どもの数を数えてから護衛を決める。次の一振りは、自分の取り分から払うという。',
    },
    hero: {
      title: '街道の守り神',
      text: '{name}は砂嵐の中、商売敵の荷まで町へ通した。井戸の縁には、あなたの剣で刻んだ道しるべが残っている。',
    },
    berserk: {
      title: '強欲の隊商',
      text: '{name}は道を塞ぎ、水に値札をつけた。剣は隊商の先頭ではなく、井戸の前に立っていた。',
    },
    dead: {
      title: '砂に消えた隊商',
      text: '{name}の隊商は、砂に消えた。半年後、剣と荷札を背にした駱駝が一頭、七つ目の町に着いた。',
    },
  },
  meeting: meeting(HADIS, {
    id: 'char_hadis',
    chapter: 1,
    titleKey: '人物章　砂塵の隊商',
    subtitleKey: '商隊長ハディス',
    background: 'story/reopen',
    bgm: 'forge',
    pages: [
      beside(HADIS, '日に焼けた男が外套を払うと、床に砂がひとすじ落ちた。この辺りの砂の色ではない。'),
      say(HADIS, '「水が十二樽、駱駝が九頭、護衛が四人。削れるものは、もう無い」'),
      beside(HADIS, '男は金床を地図に見立て、指で道を引いた。井戸のところで、指が三度止まる。'),
      say(HADIS, '「賊より砂だ。鞘に入って、刃を食う。十日で抜けなくなる剣は、荷物と同じだ」'),
      beside(HADIS, '荷札の束には、同じ町の名が何度も出てきた。塩、薬、種。どれも、道が切れれば届かない。'),
      say(HADIS, '「俺の荷を待ってる町が、七つある。旦那、砂を噛んでも抜ける剣を頼む」'),
    ],
  }),
  milestones: [
    milestone(HADIS, 'routes', {
      id: 'char_hadis_routes',
      chapter: 1,
      titleKey: '人物章　十五本の道',
      subtitleKey: '商隊長ハディス',
      bgm: 'turn',
      pages: [
        beside(
          HADIS,
          '十五の素材が、人の手を伝ってこの炉へ届くようになった。ハディスは新しい地図を、金床いっぱいに広げた。',
        ),
        say(HADIS, '「線が十五本。うち六本は、去年は無かった道だ」'),
        beside(HADIS, 'どの線も、井戸と、誰かの家の戸口を通っていた。近道は一本もない。'),
        say(HADIS, '「砂は三日で足跡を消す。道を覚えてるのは地図じゃない。そこに住んでる連中だ」'),
        beside(HADIS, '地図の端に、小さな炉の印が描き足してあった。十五本の線は、どれもそこで終わっている。'),
      ],
    }),
  ],
  chapters: [
    chapter.milestone('many_hands', {
      id: 'char_hadis_many_hands',
      titleKey: '人物章　分け合う道',
      bgm: 'turn',
      place: 'place/road',
      pages: [
        '商売敵の荷札がついた箱が、ハディスの駱駝から下ろされた。同じ箱が、もう六つある。どれも札の色が違う。',
        '「俺の地図を、七つに切って配った。一枚につき、井戸が二つ。全部持ってるやつは、もういない」',
        '街道では、憎み合っていた隊商が井戸の前で札を見せ合った。値の話になる前に、駱駝が先に水を飲んだ。',
        '「儲けは三割減った。届かなかった荷は、去年が四十、今年は二つ。……計算は合ってる。腹は立つがな」',
        '井戸のひとつに、剣の傷がついた石があった。去年までは、そこで水を奪い合っていたのだ。',
        '七枚に切った地図の余りが、あなたの台に置いていかれた。道はひとつもない。端に描いた炉の印だけだ。',
      ],
    }),
    chapter.milestone('winter', {
      id: 'char_hadis_winter',
      titleKey: '人物章　冬を渡る荷',
      bgm: 'prologue',
      place: 'place/road',
      pages: [
        '雪の朝、工房に小さな木箱が届いた。荷札には受取の印が五つ並び、最後のひとつはまだ濡れている。',
        '「中身は薬だ。ここは六番目の戸口で、七番目が届け先になる。旦那、峠の下まで頼めるか」',
        '最初に運んだのは塩売りで、次が羊飼いだった。三人目は橋番。四人目は、荷の行き先を知らなかったという。',
        '五人目がハディスだった。凍った髭を炉の前で溶かしながら、彼は箱を一度も床に置かなかった。',
        '「昔の俺なら、一人で峠まで行った。で、二日目に死んでる。……五人だと、誰も手柄にならん。そこがいい」',
        'あなたは箱を抱え、峠の下まで歩いた。待っていた女は礼を言うより先に走り出し、雪の中で一度転んだ。',
        '箱は春に戻ってきた。中は空で、受取の印が七つになっている。七つ目は、とても小さな指の跡だった。',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_hadis_hero',
      titleKey: '人物章　主のいない街道',
      place: 'place/road',
      pages: [
        '南からの荷が、今年も初雪の前に届いた。運んできた若者は、ハディスという名を知らなかった。',
        '街道の宿では、どの隊商も同じ決まりを守っていた。井戸は先着順。病人の荷は、誰のものでも先に通す。',
        '「決まりに俺の名を付けるな。名が付くと、そいつが死んだ日に終わる」',
        '剣で賊を退けた話も、いつのまにか七人の別の男の手柄になっていた。本人が、そう言いふらしたらしい。',
        '日に焼けた老人がひとり、井戸端で駱駝に水をやっていた。次の隊商に場所を譲り、列の後ろに並び直す。',
        '「俺か？　ただの客だ。この道は、歩くと気分がいいんでな」',
        '若者の荷の底に、砂の入った小瓶があった。宛名はなく、『噛んでも抜けた』とだけ書いてある。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_hadis_berserk',
      titleKey: '人物章　空腹という命令',
      place: 'place/road',
      pages: [
        '南の街道から、荷が来なくなった。代わりに値段表が一枚届く。水の欄だけが、空けてある。',
        '「井戸は十四、俺の兵は二百。あとは待つだけだ。三日で、どんな町も話が分かるようになる」',
        'ハディスは自分の一枚を残して地図を焼き、井戸に蓋をして錠をかけた。逆らった町の名は、配給の表から消えた。',
        'かつて彼の荷を待っていた七つの町が、一番先に膝をついた。待つことに、慣れていたからだ。',
        '「減らせ。まだ歩けるなら、まだ減らせる。……俺か？　俺の分は、剣が飲む」',
        '十四番目の井戸に、水を求める子どもの列ができた。番をしていた男は錠を開け、そのことで斬られた。',
        'その夜、二百人の兵は持ち場を離れた。朝、ハディスは井戸の蓋の上で死んでいた。唇が、砂のように乾いていた。',
        '剣の鞘からは、払っても払っても砂が出た。戻してきた男は、水を一杯飲み、もう一杯を外の駱駝に運んだ。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_hadis_dead',
      titleKey: '人物章　五冊の地図',
      pages: [
        '五つの隊商が、同じ日に工房の前で鉢合わせた。五人の隊商長が、それぞれ薄い本を一冊ずつ持っている。',
        '「喧嘩になったら、鍛冶屋に行け。炉の前だと、長くは怒ってられん。暑いからな」',
        '砂嵐の晩、ハディスは遅れた荷を迎えに戻り、それきりだった。剣だけが、道標のように砂に立っていた。',
        '五冊の地図は、どれも途中で終わっていた。一冊目の最後の井戸が、三冊目の最初の井戸らしい。',
        '隊商長たちは黙って床に座り、頁を並べはじめた。売る気で来た者も、二人はいたはずだ。',
        '夜明けに、道がつながった。足りなかった一区間は、塩を運ぶ老人が、昔話の中から思い出した。',
        '五人は本を取り替えて帰った。自分の本は、もう覚えてしまったからだ。床の砂を、あなたはしばらく掃かずにおいた。',
      ],
    }),
  ],
  chronicle: {
    required: [
      {
        milestoneId: 'routes',
        sceneId: 'char_hadis_routes',
        objectiveTitle: '十五本の道',
        completedTitle: '戸口を通る地図',
        objectiveHint: '十五種類の素材に入手先を得る（期限なし）',
        conditions: { kind: 'sourcedMaterials', min: 15 },
      },
      {
        milestoneId: 'many_hands',
        sceneId: 'char_hadis_many_hands',
        objectiveTitle: '分け合う道',
        completedTitle: '商売敵の積み荷',
        objectiveHint: '二十五種類の素材に入手先を得て、商人ギルドとの縁を「友好」まで深める（期限なし）',
        conditions: allCondition(
          { kind: 'sourcedMaterials', min: 25 },
          factionStandingCondition('商人ギルド', 25),
        ),
      },
      {
        milestoneId: 'winter',
        sceneId: 'char_hadis_winter',
        objectiveTitle: '冬を渡る荷',
        completedTitle: '五人の運び手',
        objectiveHint: '前の章のあとで五人から素材を受け取り、五種類の素材に精通する（期限なし）',
        conditions: allCondition(
          { kind: 'materialContributorsSince', min: 5, afterSceneId: 'char_hadis_many_hands' },
          { kind: 'masteredMaterials', min: 5 },
        ),
      },
    ],
    endings: { Hero: 'char_hadis_hero', Berserk: 'char_hadis_berserk', Dead: 'char_hadis_dead' },
  },
};
