import { beside, say } from '../../story/pages.ts';
import { allCondition, bindingMilestone, swordCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters, meeting, milestone } from '../life-scenes.ts';
import { TIM } from './tim.ts';

const chapter = characterChapters(TIM, {
  subtitleKey: '若き勇者ティム',
  chapter: 1,
});

export const TIM_LIFE: Life = {
  arc: {
    stage1: {
      title: '勇者の門出',
      text: '新品の鎧を鳴らして、少年が頭を下げた。「若き勇者ティム……に、なる予定です！　今日は、盾役のティムです」',
    },
    stage2: {
      title: '一歩ずつ英雄へ',
      text: '{name}がまた来た。「前の剣で、一回も転びませんでした。……あ、二回です。でも、二回とも起きました」',
    },
    stage3Ambition: {
      title: '英雄への焦り',
      text: '{name}は、同じ歳で称号を得た誰かの話ばかりする。指さした剣は、今の腕より三年先のものだ。',
    },
    stage3Ethics: {
      title: '守れる強さを',
      text: '{name}は、剣を選ぶのに仲間を三人連れてきた。誰の前に立つかで、ちょうどいい長さが変わるのだという。',
    },
    hero: {
      title: '黎明の勇者',
      text: '{name}は夜明けまで門を守り、称号より先に朝飯を頼んだ。握っていたのは、背伸びせずに選んだ、あなたの剣だ。',
    },
    berserk: {
      title: '急ぎすぎた勇者',
      text: '{name}は仲間より先に走り、剣はもっと先へ走った。三人が追いついて呼んだとき、振り向く少年はいなかった。',
    },
    dead: {
      title: '受け継がれる勇気',
      text: '{name}は、逃げ遅れた子どもの前で倒れた。剣の柄は、小さな手で何度も巻き直されている。',
    },
  },
  meeting: meeting(TIM, {
    id: 'char_tim',
    chapter: 1,
    titleKey: '人物章　黎明の盾',
    subtitleKey: '若き勇者ティム',
    background: 'story/reopen',
    bgm: 'prologue',
    pages: [
      beside(
        TIM,
        '新品の革鎧が、動くたびに鳴った。少年は鳴らない立ち方を探し、最後には気をつけの姿勢になった。',
      ),
      say(TIM, '「あの、ぼく、勇者に……いえ、いまは盾役です。ティムといいます」'),
      beside(TIM, 'ティムは店で一番強い剣の前を通り過ぎ、戻ってきた。聞いたのは値段ではなく、重さだった。'),
      say(TIM, '「一番強いのは、いいです。ぼくが振れないと、後ろの三人が困るので」'),
      beside(TIM, '財布は平たかった。中身を全部使うと決めて、それから来たらしい。'),
      say(
        TIM,
        '「ぼくが大きくなったら、剣も……えっと、剣は大きくなりませんよね。でも、そういうのがいいです」',
      ),
    ],
  }),
  milestones: [
    milestone(TIM, 'measure', {
      id: 'char_tim_measure',
      chapter: 1,
      titleKey: '人物章　器に合う光',
      subtitleKey: '若き勇者ティム',
      bgm: 'turn',
      pages: [
        beside(TIM, 'ティムは剣をまっすぐ前に構え、息を数えた。二十を過ぎても、切っ先が下がらない。'),
        say(TIM, '「引っぱられない……あ、前に借りた剣は、勝手に先へ行こうとしたんです」'),
        beside(TIM, '刃の光は、強くはなかった。朝、炉に最初の火が回るときの色に似ている。'),
        say(TIM, '「これなら敵じゃなくて、仲間のほうを見ていられます」'),
        beside(TIM, '礼を言って出ていった少年は、すぐに戻ってきた。金床の上に、鞘を忘れていたのだ。'),
      ],
    }),
  ],
  chapters: [
    chapter.milestone('before_name', {
      id: 'char_tim_before_name',
      titleKey: '人物章　名より先に',
      bgm: 'prologue',
      place: 'place/road',
      pages: [
        'ティムから手紙が来た。三枚のうち二枚は、線で消してある。魔物の大きさが、消すたびに縮んでいた。',
        '「えっと、大きな魔物を……いえ、犬くらいのを追い払いました。でも、後ろに女の子が一人いたんです」',
        '街道の脇の溝で、ティムは夜明けまで盾を構えていた。魔物はとうに逃げていたが、女の子が眠ってしまったのだ。',
        '「ギルドでは、数に入らないそうです。犬くらいだから。……ぼくは、入れていいと思うんですけど」',
        '手紙の端に、木の実の汁で花が描いてあった。消してある二枚にも、同じ花が描き足されている。',
        'あなたは来歴の最初の行に、『一人』と書いた。称号の欄は、まだ空いている。急いで埋める欄ではない。',
      ],
    }),
    chapter.milestone('catches_up', {
      id: 'char_tim_catches_up',
      titleKey: '人物章　追いついた日',
      bgm: 'turn',
      pages: [
        '鳴らない革鎧の男が、戸口で足を止めた。ティムだと気づくまで、少しかかった。鴨居が、もう額の高さにある。',
        '「あの、剣が縮んだみたいで……いえ、縮みませんよね。ぼくの手が、追いついたんです」',
        '柄の革には、古い指の跡がついていた。今の指は、その跡をすっかり隠してしまう。',
        '「もっと強い剣に替えろって、三回言われました。……三回とも、後ろの三人に相談しました。それで、やめました」',
        '構えて、息を数える。二十を過ぎ、百を過ぎても、切っ先は下がらなかった。先に、薪が一本崩れた。',
        '研ぎ直しの代金を、彼はきちんと払った。財布は相変わらず平たいが、今度は釣りを数える余裕がある。',
        '「これからも、この剣でお願いします。……あ、鞘は持ちました。今日は、ちゃんと」',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_tim_hero',
      titleKey: '人物章　先に読む名前',
      place: 'place/square',
      pages: [
        '町の広場に、花で飾った壇が組まれた。工房にも招きの札が届き、『黎明の勇者』の字が金で刷ってある。',
        '「あの、先に読みたいものがあるんです。短いです。……いえ、短くは、ないです」',
        'ティムは胸から、折り目の切れた紙を出した。読みはじめたのは、間に合わなかった人たちの名前だった。',
        '楽隊はラッパを下ろし、花を持った子どもたちが座りこんだ。十九人目で、広場のどこかから返事があった。',
        '「……以上です。覚えててください。ぼくが忘れたら、誰か、言ってください」',
        '拍手はなかなか起きなかった。最初に手を叩いたのは、昔、街道の溝で彼の後ろにいた女の子だった。もう大人だ。',
        '式のあと、花は十九に分けて配られた。壇に残った一輪を、ティムは自分の盾ではなく、後ろの三人に渡した。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_tim_berserk',
      titleKey: '人物章　称号の足音',
      pages: [
        'ギルドから、号外が三日続けて届いた。黎明の勇者、また一人で。見出しは日ごとに短くなる。',
        '「待ってたら、間に合わないんです。みんな足が遅くて……いえ、ぼくが、速いんです」',
        '盾は、ふた月前に宿へ置いたままだった。両手で振れば、そのぶん先に着く。剣もそれを望んでいた。',
        '仲間の三人は、彼の通った跡を追った。倒れた魔物の横に、倒れた羊飼いがいた。どちらも、同じ切り口だった。',
        '「次は？　次はどこですか。まだ呼ばれてない。……誰も、ぼくを呼ばない」',
        '三人は、声を揃えて名を呼んだ。勇者ではなく、ティム、と。振り返った顔は笑い、剣だけが止まらなかった。',
        '盾を持ってきていたのは、一番後ろにいた魔法使いだった。重くて構えられず、ただ倒れこんだ。それで、終わった。',
        '三人は剣と盾を並べて、あなたの前に置いた。号外の四枚目は、まだ来ない。来ても、受け取らないつもりだ。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_tim_dead',
      titleKey: '人物章　まだ持てない剣',
      pages: [
        '雨の日に、若い娘が長い包みを抱えてきた。解くとティムの剣が出てきて、彼女はすぐに手を引っ込めた。',
        beside(
          TIM,
          '「みんな、わたしが継げばいいって言うんです。助けられた子だから、って。……でも、まだ持てません」',
          'pained',
        ),
        '橋が流された夜、ティムは川の中に立っていたという。二十六人が、その肩を踏んで渡った。最後が彼女だった。',
        '向こう岸で振り返ると、水の上に剣が見えた。鞘ごと、高く差し上げてある。次の人の、手すりのつもりだったのだろう。',
        beside(
          TIM,
          '「重さは平気なんです。村で水を運んでますから。……ただ、まだ誰も、わたしの後ろにいないので」',
          'pained',
        ),
        'あなたは剣を拭き、壁の低い釘に掛けた。背伸びをしなくても、届く高さだ。娘はそれを見て、少し笑った。',
        '帰りぎわ、彼女は外の子どもに傘を半分貸した。並んで歩く二人の後ろ姿を、あなたは角を曲がるまで見ていた。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: TIM.id },
        { category: '片手剣', minQuality: 70, maxErosionAtSale: 35 },
        {
          milestoneId: 'measure',
          sceneId: 'char_tim_measure',
          objectiveTitle: '器に合う光',
          completedTitle: '引っぱらない剣',
          objectiveHint: '品質70以上、浸食35以下の片手剣をティムに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'before_name',
        sceneId: 'char_tim_before_name',
        objectiveTitle: '名より先に',
        completedTitle: '称号のない一人',
        objectiveHint: '名声を150以上にし、売った剣を通算25振りにする（期限なし）',
        conditions: allCondition({ kind: 'reputation', min: 150 }, { kind: 'totalSales', min: 25 }),
      },
      {
        milestoneId: 'catches_up',
        sceneId: 'char_tim_catches_up',
        objectiveTitle: '追いついた日',
        completedTitle: '大きくなった手',
        objectiveHint: '託した片手剣を、ティムが十ヶ月持ちつづけるのを見届ける（期限なし）',
        conditions: swordCondition({ kind: 'bound', key: 'main' }, { minOwnedTurns: 20, notLost: true }),
      },
    ],
    endings: { Hero: 'char_tim_hero', Berserk: 'char_tim_berserk', Dead: 'char_tim_dead' },
  },
};
