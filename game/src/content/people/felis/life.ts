import { allCondition, bindingMilestone } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { FELIS } from './felis.ts';

const chapter = characterChapters(FELIS, { subtitleKey: '魔導院長フェリス', chapter: 2 });

export const FELIS_LIFE: Life = {
  arc: {
    stage1: {
      title: '知の探究',
      text: '灰色の外套の老人は、棚に背を向けて炉を観察していた。「魔導院長フェリスだ。君、鉄は何と言って生まれるのかね」',
    },
    stage2: {
      title: '尽きぬ問い',
      text: '{name}がまた来た。前の剣から問いが十七、答えが二つ出たという。二つ目は間違いかもしれない、と嬉しそうに言う。',
    },
    stage3Ambition: {
      title: '禁忌の探究',
      text: '{name}は、持ち主がどこまで耐えるかを表に書きはじめた。空いた欄を埋めるために、もっと深く浸食する刃を求めている。',
    },
    stage3Ethics: {
      title: '理を人へ',
      text: '{name}は、難しい言葉をすべて消した写本を見せた。次の剣は、学のない者にも扱えるものがいいという。',
    },
    hero: {
      title: '叡智の賢者',
      text: '{name}は、剣の声を聞く術を、誰にでも読める言葉で書き残した。最初の頁にあるのは、あなたの炉で聞いた音だ。',
    },
    berserk: {
      title: '禁忌の代償',
      text: '{name}は答えを急ぎ、刃に問い、刃の答えに従った。研究室の灰に、人の名を書いた札が混じっている。',
    },
    dead: {
      title: '遺された書',
      text: '{name}の遺した書は、最後の一冊だけ頁が白い。挟んであった紙に、続きは鉄に聞くこと、とある。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_felis',
    titleKey: '人物章　灰被りの賢者',
    background: 'story/letter_turn',
    bgm: 'arcane',
    pages: [
      '灰色の外套の老人は、剣ではなく炉を見ていた。袖の焦げ跡は、自分の実験でつけたものらしい。',
      '「仮説から始めよう。剣に宿る魔力は、入れた量と出る量が合わない」',
      '「差を埋めているのは、鉄の意志だ。院の連中には、三度笑われたがね」',
      'あなたは笑わなかった。あの夜の産声が、まだ耳に残っている。',
      '「笑わないのか。君、聞いたことがあるな？　何と言っていた」',
      '答えを待たず、老人は手帳に今日の日付だけを書いた。その下は、頁の終わりまで空けてある。',
    ],
  }),
  milestones: [
    chapter.milestone('law', {
      id: 'char_felis_law',
      titleKey: '人物章　三つの灰',
      bgm: 'arcane',
      pages: [
        '三枚の小皿に、三つの灰が盛ってある。あなたが知り尽くした素材の、燃え残りだ。',
        '「色も重さも違う。だが見たまえ、揃って同じ向きに流れたがる。私の第四の法則は、これで死んだ」',
        'フェリスは理論の頁を破らず、一本の線で消した。消された字は、まだ読める。',
        '「誤りも残しておく。次の者が、同じ石で転ばずに済む。いや、一度は転ぶべきかな」',
        '風もないのに、灰のひとつが皿の縁へ寄った。老人は新しい頁に、その向きだけを書き留めた。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('unbroken', {
      id: 'char_felis_unbroken',
      titleKey: '人物章　破らない研究簿',
      bgm: 'arcane',
      place: 'place/scriptorium',
      pages: [
        'フェリスの研究簿が一冊、工房に貸し出された。二十の配合の記録の横に、解体用の小刀が添えてある。刃は鈍ったままだ。',
        '「仮説を一つ。割れば中が見える。だが見えるのは、割られた鉄の中だけだ」',
        '院の机には、剣が一振り寝かせてあった。その前に椅子が置かれ、座る所だけ布が擦り切れている。',
        '「二百時間、見ていた。動かなかった。二百一時間目に、切っ先が北を向いたよ。居眠りをしなくてよかった」',
        '院の者たちは、証明に必要なら割るべきだと書面で求めた。老人は裏に二百一時間分の記録を書いて返した。',
        '研究簿の最後には、『観察者も少し北を向く』とある。あなたは椅子の位置を確かめた。確かに、ずれている。',
      ],
    }),
    chapter.milestone('boundary', {
      id: 'char_felis_boundary',
      titleKey: '人物章　越えない三行',
      bgm: 'arcane',
      place: 'place/scriptorium',
      pages: [
        '剣を受け取って十日後、フェリスから紙が一枚届いた。大きな紙に、短い行が三つだけ書いてある。',
        '「一つ、返事のできない者で試さない。二つ、戻せないことは、しない。三つ目に、九日かかった」',
        '書斎の床は、丸めた紙で足の踏み場がなかった。剣は机の端で、時おり低く鳴り、先を急がせる。',
        '「三つ、この三行を、私に書き直させない。……賢い者ほど、うまい例外を思いつくのでね」',
        '彼は署名をせず、若い助手たちに名を書かせた。彼が破ろうとしたら、剣を取り上げる役だ。一番若い者は十四だった。',
        '紙の下半分は、白いまま空いている。あなたは一番下に、剣を打った者として名を足した。',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_felis_hero',
      titleKey: '人物章　反論つきの体系',
      place: 'place/scriptorium',
      pages: [
        '分厚い本が二冊、縄で結ばれて届いた。薄いほうがフェリスの理論で、厚いほうは、それへの反論だった。',
        '「別々に売るなと言ったら、書店が泣いたよ。だが片方だけでは、ただの信仰になる」',
        '講堂の壇には、剣と椅子が一つずつ置かれた。誰でも座り、見て、違うと思えば言ってよかった。',
        '最初に手を挙げたのは、掃除係の少年だった。剣が向くのは北ではない。炉のある方だ、と言った。',
        '「……四十年だ。四十年、私は炉を背にして座っていた。君、名前は。第二版に入れる」',
        '第二版は、第一版の半分の厚さになった。間違いの分だけ軽くなった、と老人は上機嫌で触れ回ったという。',
        'あなたの本には、献辞の代わりに灰が少し挟んであった。閉じて置いても、灰は炉の側へ寄っていく。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_felis_berserk',
      titleKey: '人物章　返事をしない材料',
      pages: [
        '院の若い助手が、裸足で工房に駆け込んだ。手首に札があり、『第三試料』と書かれている。',
        '「順序の問題です。鉄に意志があるなら、人を鉄に混ぜれば、話が早いでしょう」',
        'フェリスは声を荒らげなかった。丁寧に椅子をすすめ、座った者の名を聞き、記録では番号に直した。',
        '灰の皿は七つに増えていた。どの灰も、剣のある方へ流れたがらなかった。',
        '「なぜ黙るのです。……そうか。私の聞き方が、まだ、やさしすぎるのですね」',
        '夜明けに、助手たちが実験室の扉を外した。剣を握った師は、黒板の前で、自分を第八試料と書いていた。',
        '終わらせたのは助手たちだった。白墨は最期まで動いていた。式は解けており、答えは、ただの零だった。',
        '剣は灰と一緒に戻された。あなたは七つの皿に、助手から聞いた名を一つずつ書き、日の当たる所に埋めた。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_felis_dead',
      titleKey: '人物章　白い頁の最終巻',
      place: 'place/scriptorium',
      pages: [
        '灰色の外套が、たたまれて届いた。上に、蝋で封じた本が一冊。背に『最終巻』とだけある。',
        'フェリスは観察の椅子で亡くなっていた。手帳には、その朝の日付と、『晴れ。鉄は機嫌がよい』の一行がある。',
        '「封は、私より賢い者が切ってください。急がなくて結構です。私も、急いで損をしました」',
        '院では、誰が切るべきかで三月も揉めた。賢いと名乗り出た者は十一人いて、その全員が、まず外された。',
        '結局、封を切ったのは製本屋の娘だった。糊の乾き具合を見るためで、ほかに理由はなかった。',
        '中は白い頁ばかりだった。一頁目の隅に小さく、『ここまで読んだ者は、次を書くこと』とある。',
        '娘は糊の配合を書いた。本は今も院の机に開いてあり、あなたの頁には、火の色が七通り書いてある。',
      ],
    }),
  ],
  chronicle: {
    required: [
      {
        milestoneId: 'law',
        sceneId: 'char_felis_law',
        objectiveTitle: '三つの灰',
        completedTitle: '消された第四の法則',
        objectiveHint: '三種類の素材に精通する（期限なし）',
        conditions: { kind: 'masteredMaterials', min: 3 },
      },
      {
        milestoneId: 'unbroken',
        sceneId: 'char_felis_unbroken',
        objectiveTitle: '破らない研究簿',
        completedTitle: '刃を入れない証明',
        objectiveHint: '八種類の素材を精通し、自由配合を含むレシピを20種発見する（期限なし）',
        conditions: allCondition(
          { kind: 'masteredMaterials', min: 8 },
          { kind: 'discoveredRecipes', min: 20, includeVariations: true },
        ),
      },
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: FELIS.id },
        { hasUniqueSkill: true, minErosionAtSale: 45, maxErosionAtSale: 60 },
        {
          milestoneId: 'boundary',
          sceneId: 'char_felis_boundary',
          objectiveTitle: '越えない三行',
          completedTitle: '賢者が引いた線',
          objectiveHint: '固有スキルを宿し、浸食が45から60の剣をフェリスに託す（期限なし）',
        },
      ),
    ],
    endings: { Hero: 'char_felis_hero', Berserk: 'char_felis_berserk', Dead: 'char_felis_dead' },
  },
};
