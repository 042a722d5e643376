import { beside, say, tell } from '../../story/pages.ts';
import { MASTER } from '../../story/people.ts';
import type { Life } from '../customer-life.ts';
import { YURI } from './yuri.ts';

/** He can die before all that he lived through has been told. */
const REMEMBERED = tell('帳面を繰る手が止まった。ユーリがまだ、この戸を押して入ってきた頃の頁だ。', {
  onlyIf: 'yuriIsGone',
});

export const YURI_LIFE: Life = {
  arc: {
    stage1: {
      title: '祖父の約束',
      text: '「あの……祖父が昔、通っていたと聞いて。祖父の形見の剣を、超える一振りが欲しいんです」',
    },
    stage2: {
      title: '継がれる縁',
      text: '{name}が再び訪れた。前の剣を、祖父の剣の隣に置く。鞘の傷は、まだ祖父のほうが多いんです、と言う。',
    },
    stage3Ambition: {
      title: '祖父を越えたくて',
      text: '{name}は、祖父が断ったという仕事を引き受けてきた。越えるための一振りを、と言いながら、もう柄を探している。',
    },
    stage3Ethics: {
      title: '恥じない生き方',
      text: '{name}は、祖父の手帳の続きを自分の字で書いている。次の剣を頼む前に、前の剣でしたことを全部読み上げた。',
    },
    hero: {
      title: '祖父を継ぐ者',
      text: '{name}の名は、祖父の名の隣に彫られた。同じ工房の二振りが、同じ壁に掛かっている。',
    },
    berserk: {
      title: '継げなかった約束',
      text: '{name}は、約束より強い刃に引かれていった。祖父の手帳は、「恥じない」と書いた頁で終わっている。',
    },
    dead: {
      title: '三代の剣',
      text: '{name}は天寿を全うした。祖父・{name}・そしてその孫へ。あなたの工房は、三代の物語を見届ける。',
    },
  },
  meeting: {
    id: 'char_heir_promise',
    chapter: 1,
    titleKey: '人物章　最初の依頼人',
    subtitleKey: 'ユーリとの約束',
    background: 'story/reopen',
    bgm: 'prologue',
    trigger: { kind: 'day', day: 2 },
    tags: ['character'],
    pages: [
      say(YURI, '「祖父の剣は、ふだんは家の壁に掛けてあります。あなたに見てほしくて、背負ってきました」'),
      say(YURI, '「子どもの頃、触ると叱られました。だから、超えるなら自分の剣で、と思って」', 'smile'),
      beside(
        YURI,
        'ユーリは祖父の手帳を開いた。剣を研ぎに出した日が並んでいる。最後の一行は、師の葬いの日だ。',
      ),
      say(YURI, '「打ってもらえるなら、その剣に恥じない生き方をします。……約束です」', 'serious'),
    ],
  },
  milestones: [],
  chapters: [
    {
      id: 'char_yuri_depart',
      chapter: 1,
      titleKey: '人物章　旅立ち',
      subtitleKey: 'ユーリ、初めての帰還',
      background: 'story/first_visitor',
      bgm: 'forge',
      trigger: { kind: 'arc', customerId: YURI.id, step: 2 },
      tags: ['character'],
      pages: [
        REMEMBERED,
        beside(YURI, '閉店の札を下げたところで、鈴が鳴った。土と血——その匂いが、先に入ってきた。'),
        say(YURI, '「……帰りました。生きて」', 'serious'),
        beside(
          YURI,
          '差し出された刃に、斜めの傷が一本走っている。稽古ではつかない。向こうの牙が残したものだ。',
        ),
        say(YURI, '「受けた瞬間、柄が手のほうへ寄ってきたんです。……あれがなければ、たぶん」'),
        say(YURI, '「次は、もう一つ先の峠まで行かせてください。帰ってきますから」', 'smile'),
        beside(YURI, 'あなたは刃先だけを起こし、傷は研ぎ落とさずに返した。最初の傷は、持ち主のものだ。'),
      ],
    },
    {
      id: 'char_yuri_fledged',
      chapter: 2,
      titleKey: '人物章　駆け出しを抜ける',
      subtitleKey: '腕を上げたユーリ',
      background: 'story/reopen',
      bgm: 'forge',
      trigger: { kind: 'arc', customerId: YURI.id, step: 3 },
      tags: ['character'],
      pages: [
        REMEMBERED,
        beside(YURI, 'ユーリは剣を鞘ごと金床に置いた。柄の革が、握りの形に黒く締まっている。'),
        say(YURI, '「この前の谷、覚えてますか。前は膝が笑って動けなかった場所です」'),
        say(YURI, '「今度は先頭を歩きました。後ろの二人に、足場を教えながら」', 'smile'),
        beside(YURI, '刃には新しい傷が増えていた。どれも浅い。受け方を覚えた者の傷だ。'),
        say(YURI, '「いつか、次の一振りもお願いできますか。……よその鍛冶屋は、考えられなくて」', 'serious'),
        beside(
          YURI,
          '祖父の名を継ぐと言った若者が、いま自分の名で立とうとしている。工房の仕事は、ここから先も続く。',
        ),
      ],
    },
    {
      id: 'char_yuri_named',
      chapter: 3,
      titleKey: '人物章　名が知られる',
      subtitleKey: '街が呼ぶ名',
      background: 'chapter/3',
      bgm: 'chapter',
      trigger: { kind: 'arc', customerId: YURI.id, step: 4 },
      tags: ['character'],
      pages: [
        REMEMBERED,
        beside(YURI, '市場の干し肉屋の前で、知らない声が、知っている名を口にした。あなたは足を止めた。'),
        beside(YURI, '「峠の橋が落ちたとき、最後まで残ってたのがユーリって若いのさ」'),
        say(YURI, '「聞いたんですか、あの話。橋の長さが、毎回伸びるんです」'),
        say(
          YURI,
          '「祖父も、こんなふうに呼ばれていたんでしょうか。僕は、少しは追いつけましたか」',
          'serious',
        ),
        beside(YURI, '答えの代わりに、あなたは剣を受け取って刃を見た。約束の日から、錆ひとつ浮いていない。'),
        say(YURI, '「恥じない生き方をする、って約束でしたね。まだ途中なので、答えは後で聞きます」', 'smile'),
      ],
    },
    {
      id: 'char_yuri_hero',
      chapter: 4,
      titleKey: '人物章　英雄',
      subtitleKey: 'ユーリの物語は結ばれた',
      background: 'story/letter_light',
      bgm: 'light',
      trigger: { kind: 'arc', customerId: YURI.id, step: 5 },
      tags: ['character'],
      pages: [
        REMEMBERED,
        beside(
          YURI,
          '英雄の列伝に、新しい名が一行加わった。あなたは届いた写しを開き、その綴りを二度確かめた。',
        ),
        beside(YURI, '鈴が鳴り、ユーリが入ってきた。足を止めたのは、最初の朝と同じ板の上だ。'),
        say(
          YURI,
          '「一度だけ、剣に連れていかれそうになりました。斬りたいのが僕なのか刃なのか、分からなくなって」',
          'serious',
        ),
        say(YURI, '「そのとき、鎚の音が聞こえたんです。ここの音でした。それで、手が止まった」'),
        beside(YURI, '炉の薪が崩れ、火の粉が上がった。ユーリは、その音が収まるまで黙っていた。'),
        say(
          YURI,
          '「ありがとうございました。この剣も、いつか誰かに継がせます。祖父がそうしてくれたように」',
          'smile',
        ),
        beside(YURI, '帳面の最初の頁に、『約束』とだけ書いた行がある。あなたはその横に、小さく印をつけた。'),
        beside(YURI, '最初の依頼人の物語は、ここで結ばれた。鍛冶師Ulvenmarkの炉には、明日も火が入る。'),
      ],
    },
    {
      id: 'char_yuri_fallen',
      chapter: 4,
      titleKey: '人物章　呑まれた者',
      subtitleKey: 'ユーリの物語は、そこで途切れた',
      background: 'story/letter_fall',
      bgm: 'fall',
      trigger: { kind: 'fate', customerId: YURI.id, fate: 'Berserk' },
      tags: ['character'],
      pages: [
        beside(
          YURI,
          '行商人は荷も下ろさず、戸口で用件を告げた。街道で暴れていた男が、斬られたという。',
          'serious',
        ),
        beside(YURI, '男は、誰の声にも振り向かなかった。握っていた剣には、この工房の銘があった。', 'serious'),
        beside(YURI, '荷の底から、見覚えのある布が出てきた。祖父の形見を、いつも包んでいた布だ。', 'serious'),
        say(MASTER, '「剣を打って終わりと思うな。その先の生を見届けろ」', 'pained'),
        beside(
          YURI,
          '剣も帰ってきた。刃こぼれひとつない。打ち上げた朝と同じ顔で、鉄は黙っている。',
          'serious',
        ),
        beside(
          YURI,
          'あなたは帳面を開き、『約束』の行の下に日付を書いた。インクが乾くまで、頁を閉じられなかった。',
          'serious',
        ),
        beside(
          YURI,
          '器を超える刃は、持つ者を喰う。次の一振りを誰に渡すかは、また、あなたが決める。',
          'serious',
        ),
      ],
    },
    {
      id: 'char_yuri_lost',
      chapter: 4,
      titleKey: '人物章　描きかけの帰り道',
      subtitleKey: 'ユーリ、還らず',
      background: 'story/letter_loss',
      bgm: 'loss',
      trigger: { kind: 'fate', customerId: YURI.id, fate: 'Dead', isEarly: true },
      tags: ['character'],
      pages: [
        beside(YURI, '鈴が鳴った。入ってきたのはユーリではなく、手帳を一冊抱えた羊飼いだった。', 'pained'),
        beside(
          YURI,
          '「峠の手前の、平たい石の上にありました。濡れないように、布で二重にくるんであって」',
          'pained',
        ),
        beside(
          YURI,
          'ユーリは、あなたの頼んだ用に出たきり還らなかった。頁の端に、探していた素材の名が書いてある。',
          'pained',
        ),
        beside(
          YURI,
          '行きの道は、細かく描いてあった。崩れやすい崖、水の出る岩、雨をしのげる洞。帰りの道は、最初の曲がり角までしかない。',
          'pained',
        ),
        beside(YURI, '最後の行に、小さな字が足してある。『約束は、まだ途中です』', 'pained'),
        beside(
          YURI,
          'あなたは帳面を開いたが、『約束』の行の下に日付は書かなかった。その晩、戸に閂は下ろさなかった。',
          'pained',
        ),
      ],
    },
    {
      id: 'char_yuri_rest',
      chapter: 4,
      titleKey: '人物章　剣を置く日',
      subtitleKey: 'ユーリ、天寿を全うする',
      background: 'story/letter_loss',
      bgm: 'loss',
      trigger: { kind: 'fate', customerId: YURI.id, fate: 'Dead' },
      tags: ['character'],
      pages: [
        beside(
          YURI,
          '見知らぬ若者が、長い布包みを両手で抱えて入ってきた。足を止めたのは、昔、ユーリが立っていた床板の上だ。',
          'pained',
        ),
        beside(
          YURI,
          '布の中の剣には薄く油が引かれ、柄の革は巻き直してあった。手入れを欠かした日は、なかったようだ。',
          'pained',
        ),
        beside(YURI, '「祖父の、最後の頼みなんです。剣は、生まれた家に帰してやってくれって」', 'pained'),
        beside(
          YURI,
          'ユーリは自分の寝床で、家の者に囲まれて逝ったという。剣は枕元の壁に、抜かれないまま掛かっていた。',
          'pained',
        ),
        beside(
          YURI,
          '包みには、手帳も二冊あった。ユーリのものと、その祖父のもの。どちらにも、研ぎに来た日が並んでいる。',
          'pained',
        ),
        beside(
          YURI,
          '鍛冶師Ulvenmarkは剣を受け取り、壁の一番低い釘に掛けた。次の誰かの手が、届く高さだ。',
          'pained',
        ),
      ],
    },
  ],
  chronicle: null,
};
