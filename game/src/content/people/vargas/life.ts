import { allCondition, bindingMilestone, factionStandingCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { VARGAS } from './vargas.ts';

const chapter = characterChapters(VARGAS, { subtitleKey: '傭兵王バルガス', chapter: 2 });

export const VARGAS_LIFE: Life = {
  arc: {
    stage1: {
      title: '無銘の実利',
      text: '床板を軋ませて、大男が入ってきた。「傭兵王バルガスだ！　折れん剣をくれ。名前は要らんぞ！」',
    },
    stage2: {
      title: '道具として',
      text: '{name}がまた来た。「前の剣か？　薪も割ったし、橋も支えた！　……人も、まあ、斬ったな」',
    },
    stage3Ambition: {
      title: '傭兵王の野心',
      text: '{name}は、雇い主のいない戦の地図を広げた。折れない剣がもう一本あれば、この陣は国になるぞ、と笑う。',
    },
    stage3Ethics: {
      title: '部下のために',
      text: '{name}は、自分の剣より先に、部下百人分の鞘を買いそろえた。残った金で買える、一番頑丈な剣を寄こせという。',
    },
    hero: {
      title: '戦場の守護者',
      text: '{name}は両軍のあいだに陣を張り、三日のあいだ誰も通さなかった。その三日で、四つの村が逃げきった。',
    },
    berserk: {
      title: '戦に生きて',
      text: '{name}は、戦の終わりを告げに来た使者を斬った。袋に縫った百枚の札を、もう誰も数えない。',
    },
    dead: {
      title: '無銘のまま',
      text: '{name}は名もなき戦場で倒れた。墓標に名は刻まれず、ただ一振りの剣だけが工房へ帰る。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_vargas',
    titleKey: '人物章　無銘の傭兵王',
    background: 'story/letter_turn',
    bgm: 'tension',
    pages: [
      '床板が軋み、大男が入ってきた。背負った剣は粗い造りで、どこにも銘がない。',
      '「折れん剣をくれ、鍛冶屋！　切れ味は二番でいい！」',
      '声は大きいが、剣を戻す手は静かだった。隣の刃に当てないよう、指を一本挟んでいる。',
      '「百人連れて出る。百人連れて帰る。俺の商売は、それだけだ！」',
      '腰の袋で、木の札が鳴った。足りない数まで、音で分かるような気がした。',
      '「……去年は、三人足りなかった。銘は要らん。名のあるものが減るのは、もう沢山だ」',
    ],
  }),
  milestones: [
    chapter.milestone('return', {
      id: 'char_vargas_return',
      titleKey: '人物章　百人の帰路',
      bgm: 'turn',
      pages: [
        'バルガスは新しい両手剣を担いだまま、床に座り込んだ。太い指が、針の穴に糸を通そうとしている。',
        '「笑うなよ、鍛冶屋！　百枚縫うんだ。一枚も、落とすわけにいかん」',
        '鞘袋の裏に、傭兵の札が並んでいく。書いてあるのは、酒場の呼び名ではない本当の名だ。',
        '「帰ったら、一枚ずつ本人の手に返す。……余りは、出さん」',
        '九十九枚目で、糸が尽きた。あなたは鞴を繕う革紐を切り、黙って渡した。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('pay', {
      id: 'char_vargas_pay',
      titleKey: '人物章　本名で払う給金',
      bgm: 'turn',
      place: 'place/warcamp',
      pages: [
        '傭兵団の給金帳が、工房に運び込まれた。数字の横に、酒場の呼び名が並んでいる。牙、二日酔い、左の双子。',
        '「手伝え、鍛冶屋！　死んだやつの取り分を届けたいんだが、『二日酔い』のお袋さんの家が分からん！」',
        '陣の焚き火を回り、彼は生き残りに尋ねて歩いた。本名を知る者は、たいてい賭けの貸し主だった。',
        '「イルマリ、だとよ。……あいつ、そんな柔らかい名前だったのか。一度も、呼ばなかったな」',
        '給金は二十三軒に届けられた。受け取らない家が一軒あり、バルガスは戸口で一晩待って、薪を割って帰った。',
        '給金帳の呼び名には、本名が書き足された。消された名は一つもない。二日酔いのイルマリは、銀貨六枚だった。',
      ],
    }),
    chapter.milestone('no_throne', {
      id: 'char_vargas_no_throne',
      titleKey: '人物章　玉座のない陣',
      bgm: 'prologue',
      place: 'place/warcamp',
      pages: [
        '傭兵王の椅子が、薪として工房に届いた。樽の板に毛皮を張っただけの品だが、五年、ほかの誰も座らなかった。',
        '「よく燃えるぞ！　俺の尻で、五年も乾かしたからな！」',
        '陣では、仕事が四つに割られていた。進む者、退く者、食わせる者、払う者。退く者の声が、一番強い。',
        '「俺が熱を出した晩にな、全員、朝まで突っ立って命令を待ってやがった。……雪の中でだ」',
        '次の戦で、退けと言ったのは十九の娘だった。バルガスは怒鳴り返し、それから一番先に荷物をまとめた。',
        '椅子の脚を一本だけ、あなたは燃やさずに残した。鎚の柄に、ちょうどいい太さだった。',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_vargas_hero',
      titleKey: '人物章　戦わない時間を売る',
      place: 'place/warcamp',
      pages: [
        '同じ戦の両軍から、一通ずつ契約書の写しが届いた。どちらにも、雇われた者としてバルガスの名がある。',
        '「両方から金を取った！　売り物は同じだ！　三日、誰も死なん時間だ！」',
        '二つの陣の間に、傭兵団は天幕を張った。百人が剣を地面に置き、その上に座って飯を食う。',
        '三日が過ぎると、両軍は延長を求めてきた。四度目の更新で、将軍たちは初めて互いの顔を見た。',
        '「値上げだ、と言ったら、割り勘にしやがった。……それで、終わったよ。戦が」',
        '百人が出て、百人が帰った。鞘袋の名札は一枚ずつ持ち主の手に返され、その晩、余りは出なかった。',
        '両手剣には、座ったときの傷しかついていない。あなたは来歴に『椅子、三十九日』と書き足した。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_vargas_berserk',
      titleKey: '人物章　終わらない戦の王',
      pages: [
        '休戦の知らせと同じ日に、戦が始まったという報せが来た。始めたのは、両軍のどちらでもなかった。',
        '「平和だと？　誰が飯を食わせる！　俺の国は、ここだ！　この泥の上だ！」',
        '傭兵団は村を焼き、焼け出された者を雇い、次の村へ行かせた。陣は大きくなり、名札は縫われなくなった。',
        '番号で呼ばれた男が、一人死んだ。バルガスは補充しろと言い、男の顔を見なかった。',
        '「銘だ！　俺の名を彫れ！　剣にも、旗にも、兵の額にもだ！」',
        '古参の二十三人が、夜明けに陣の真ん中へ歩み出た。退けと言う役の者が、王に、退けと言った。',
        '彼は笑って剣を振り、六人を斬り、七人目に止められた。倒れてから、七人目の本当の名を呼んだ。',
        '剣には、彫りかけの銘が残っていた。二十三人のうち十七人が、あなたの炉の前で、それが削られるのを見届けた。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_vargas_dead',
      titleKey: '人物章　百枚目の札',
      place: 'place/warcamp',
      pages: [
        '空の鞘袋が、工房の台に広げられた。裏地に、糸の跡が百ある。最後のひとつだけ、革紐で留めた跡だ。',
        '谷が塞がれた夜、バルガスは一人で道を開けた。九十九人を先に通し、通るたびに札を一枚ちぎって渡したという。',
        '「持ってけ！　自分の名前くらい、自分で運べ！　……よし。あと、一枚だ」',
        '九十九人は、九十九の家に帰り着いた。礼を言いに戻ろうとした者が三十人いて、全員、谷の手前で雪に止められた。',
        '春に、剣が見つかった。岩の間に横に渡してあり、その下をくぐれば、大人が一人ずつ通れた。',
        '百枚目の札は、柄に革紐で結んであった。表に『バルガス』。裏に、母親だけが呼んだらしい短い名がある。',
        '傭兵団は、その名を誰にも明かさないと決めた。あなたも帳面には書かず、札を柄に結び直した。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: VARGAS.id },
        { category: '両手剣', minQuality: 80 },
        {
          milestoneId: 'return',
          sceneId: 'char_vargas_return',
          objectiveTitle: '百人の帰路',
          completedTitle: '縫いつけた百の名',
          objectiveHint: '品質80以上の両手剣をバルガスに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'pay',
        sceneId: 'char_vargas_pay',
        objectiveTitle: '本名で払う給金',
        completedTitle: '死者の取り分',
        objectiveHint: '前の章のあとで傭兵団の客に五振り売り、傭兵団との縁を「友好」まで深める（期限なし）',
        conditions: allCondition(
          { kind: 'factionSalesSince', faction: '傭兵団', min: 5, afterSceneId: 'char_vargas_return' },
          factionStandingCondition('傭兵団', 25),
        ),
      },
      {
        milestoneId: 'no_throne',
        sceneId: 'char_vargas_no_throne',
        objectiveTitle: '玉座のない陣',
        completedTitle: '王の要らない傭兵団',
        objectiveHint: '傭兵団の者が二人、列伝に名を残すのを見届ける（期限なし）',
        conditions: { kind: 'worldFigures', min: 2, affiliation: '傭兵団' },
      },
    ],
    endings: { Hero: 'char_vargas_hero', Berserk: 'char_vargas_berserk', Dead: 'char_vargas_dead' },
  },
};
