import { allCondition, swordCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { DWARKIN } from './dwarkin.ts';

const chapter = characterChapters(DWARKIN, { subtitleKey: '老鍛冶ドワルキン', chapter: 1 });

export const DWARKIN_LIFE: Life = {
  arc: {
    stage1: {
      title: '同じ炉を知る者',
      text: '白い髭の老人は、炉に向かって頷いた。「ドワルキンじゃ。剣の前に、火を見せてもらうぞ」',
    },
    stage2: {
      title: '職人の目',
      text: '{name}がまた来た。「前の一振り、あの鍛えは悪くなかった。……だが、まだ甘い」。辛口の賛辞だ。',
    },
    stage3Ambition: {
      title: '最後の一振り',
      text: '{name}は、死ぬまでに一度、自分を超える刃を握りたいという。腕は昔のままだと、誰よりも自分に言い聞かせている。',
    },
    stage3Ethics: {
      title: '受け継ぐ火',
      text: '{name}は、若い職人を二人連れてきた。棚の前で三人の意見が割れ、老人だけが嬉しそうにしている。',
    },
    hero: {
      title: '炉端の名匠',
      text: '{name}は百人に鎚を教え、誰にも「よし」とは言わなかった。弟子たちの手本として、あなたの剣が壁に掛かっている。',
    },
    berserk: {
      title: '老いの過信',
      text: '{name}は震える手で、手に余る刃を振るった。止めに入った弟子の鎚が、二つに割れている。',
    },
    dead: {
      title: '炉の火、消ゆ',
      text: '{name}は炉の前の椅子で、剣を膝に置いたまま冷たくなっていた。火は、その朝まで残っていたという。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_dwarkin',
    titleKey: '人物章　炉端の古老',
    background: 'story/reopen',
    bgm: 'forge',
    pages: [
      '老人は挨拶より先に、炉の前へ行って屈んだ。白い髭の先が、火の色に染まる。',
      '「火は悪くない。だが、鞴が半拍早い。鉄が急かされとる」',
      '節くれた手に、古い火傷が幾筋も走っている。その指が、棚の剣を端から一本ずつ弾いていった。',
      '「ひとつ、音の濁っとらんのがある。わしが剣を買うのは、使うためじゃない。よその仕事を覚えるためじゃ」',
      'あなたは、その剣を打った日の火加減を紙に書いて渡した。',
      '「ふん、字は下手じゃの。……わしには、これを見せる弟子がおらん」',
    ],
  }),
  milestones: [
    chapter.milestone('reforge', {
      id: 'char_dwarkin_reforge',
      titleKey: '人物章　鉄の二度目の声',
      bgm: 'turn',
      pages: [
        '打ち直した刃を、ドワルキンは耳の横で弾いた。高い音が消える前に、低い音がもうひとつ続く。',
        '「二度目の声じゃな。古い傷を、よう継いだ。新しい鋼で埋める阿呆が多いんじゃ」',
        '節くれた指の爪が、継ぎ目の上を行き来する。どこにも掛からない。それでも光にかざせば、傷の筋は見える。',
        '「だが、棟の焼きが甘い。次に打ち直す者のために、残したか。ふん」',
        '老人は帰り際、自分の鎚で金床を一度だけ叩いた。職人の礼は、それで足りる。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('last_appraisal', {
      id: 'char_dwarkin_last_appraisal',
      titleKey: '人物章　最後の見立て',
      bgm: 'turn',
      pages: [
        '三度打ち直した剣を、あなたは布の上に置いた。ドワルキンは炉の色を見てから、ようやく腰を下ろす。',
        '「灯りを消せ。目で見るやつは、たいてい銘を見とる」',
        '暗がりの中で、彼は刃の背に親指をあてた。指は切っ先へ向かい、途中で二度止まった。',
        '二度とも、古い傷を継いだ場所だった。あなたの目でも、昼の光がなければ見つからない。',
        '「悪くはない。……が、三度目は急いどらん。それが気に食わん。わしの直すところがない」',
        '金槌で軽く叩くと、音は長く伸びた。ドワルキンは、消えるまで口をきかなかった。',
        '「もう高い音が聞こえんのじゃ。去年からな。……今のは、どこまで伸びた」',
        'あなたは、炉で崩れたばかりの薪を指さした。老人は見えない音を追うように、天井を見上げた。',
        '「なら、見立ては終いじゃ。次からは、お前の耳で決めい」',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_dwarkin_hero',
      titleKey: '人物章　火の道を知る者',
      place: 'place/smithrow',
      pages: [
        '鍛冶町の火事の翌朝、煤だらけの弟子が十一人、工房の前に並んだ。宿がないのだという。',
        '「走るな。火は、走るやつを追うんじゃ。壁に手をつけ。熱けりゃ、外はそっちじゃない」',
        'あの夜、通りは両端から燃えていた。ドワルキンは炎の色を見て、最も暗い路地を選んだ。',
        '落ちた梁は、剣で斬り払った。人には一度も向けなかった刃が、十一人分の道を開けた。',
        '「金床は置いていけ。鉄はまた打てる。……お前らの手は、打ち直せん」',
        '自分の工房は、どこよりも先に焼け落ちた。彼は振り返って、いい火だった、とだけ言ったそうだ。',
        '今、十一人はあなたの炉を囲んでいる。その後ろで老人が、炭の組み方が雑だと叱っている。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_dwarkin_berserk',
      titleKey: '人物章　若い鉄を折る音',
      place: 'place/smithrow',
      pages: [
        '鍛冶町から、折れた剣が籠で届いた。どれも若い鍛冶の作で、切り口は鏡のように平らだ。',
        '「どうじゃ、わしの方が斬れる。……まだ、わしの方が斬れるんじゃ」',
        'はじめは腕試しだった。負けた者の剣を折り、酒をおごって笑っていたという。',
        'そのうち酒がなくなり、笑い声がなくなった。夜の工房を回り、朝に渡すはずの剣まで斬った。',
        '「手が震えとる？　違うわい。……鉄が、わしを怖がっとるんじゃ」',
        '最後に、一番若い弟子が自分の剣を抱えて離さなかった。刃は、その腕ごと断とうと振り下ろされた。',
        '止めたのは、彼に叱られて腕を上げた鍛冶たちだった。金槌を握る手で老人を押さえ、終わらせた。',
        '弟子の腕は助かった。あなたの台に戻った剣を弾くと、高い音だけが鳴り、低い音は続かなかった。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_dwarkin_dead',
      titleKey: '人物章　散らばる道具',
      pages: [
        'ドワルキンの炉の煙が、二日続けて出なかった。隣の鍛冶が戸を開けると、火は灰の下でまだ赤かった。',
        '老人は炉端の椅子で、目を閉じていた。膝の剣は、油を塗ったばかりだった。',
        '「金槌は、手の小さいやつにやれ。わしにも、ずっと重すぎたんじゃ」',
        '壁には、そう書いた札が道具の数だけ下がっていた。名前はなく、癖だけが書いてある。',
        '『火を見ずに喋るやつ』には火箸が、『すぐ謝るやつ』には一番硬い鑿が行った。皆、自分の札をすぐに見つけた。',
        '道具は十四の工房へ散っていった。その朝、鍛冶町の鎚音は、いつもより少し遅く始まった。',
        'あなたの札は、古い砥石に結んであった。『急がんやつ』と書き、その下に『やっと』と足してある。',
      ],
    }),
  ],
  chronicle: {
    required: [
      {
        milestoneId: 'reforge',
        sceneId: 'char_dwarkin_reforge',
        objectiveTitle: '鉄の二度目の声',
        completedTitle: '継がれた傷',
        objectiveHint: '二つ以上の来歴を持つ剣を、一度打ち直す（期限なし）',
        conditions: swordCondition({ kind: 'any' }, { minReforgeCount: 1, minChronicleEntries: 2 }),
      },
      {
        milestoneId: 'last_appraisal',
        sceneId: 'char_dwarkin_last_appraisal',
        objectiveTitle: '最後の見立て',
        completedTitle: '三度目の音',
        objectiveHint: '同じ剣を三度打ち直し、五種類の素材に精通する（期限なし）',
        conditions: allCondition(swordCondition({ kind: 'any' }, { minReforgeCount: 3 }), {
          kind: 'masteredMaterials',
          min: 5,
        }),
      },
    ],
    endings: { Hero: 'char_dwarkin_hero', Berserk: 'char_dwarkin_berserk', Dead: 'char_dwarkin_dead' },
  },
};
