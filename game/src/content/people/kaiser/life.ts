/*
 * Tells Kaiser's story as data: short arc texts for the turns his life can take, full scenes for
 * the same life, and the conditions that belong to those scenes. `KAISER` ties the scenes to their
 * customer, and the prepared `chapter` builder turns plain strings into pages with portrait,
 * speaker and mood. The chronicle refers to scenes by scene id and milestone id, so the two halves
 * meet through matching strings. Its first row binds a greatsword under the key `main`, and the
 * `heat` row watches the erosion of the sword under that same key, so it depends on the binding.
 */
import { beside, say } from '../../story/pages.ts';
import { bindingMilestone, factionStandingCondition, swordCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters, meeting, milestone } from '../life-scenes.ts';
import { KAISER } from './kaiser.ts';

/**
 * Fixes the customer, subtitle and chapter number for scenes built through `chapter`. A string
 * page that begins with 「 becomes Kaiser's speech and any other string is narration beside him, so
 * narration must not open with that bracket. Where a scene has a `place`, its second page switches
 * to it and its last page returns to the scene's own background. In `bone`, with six pages, index
 * 1 gets `place/dragonvale` and index 5 gets `story/letter_turn`. Appending a page moves the
 * return along with it, but a page inserted at index 1 takes over the switch to the valley.
 */
const chapter = characterChapters(KAISER, {
  subtitleKey: '竜騎士カイゼル',
  chapter: 2,
});

/**
 * The name given to `chapter.milestone`, such as `heat`, becomes the trigger's milestone id, and
 * the chronicle row must repeat it along with the scene's `id`. Fates work alike: `Hero` yields
 * `ending_hero`. Hints spell out the thresholds in prose, so quality 75, two mastered materials,
 * erosion 60 and the standing of 25, worded as 「友好」, have to change together with their text.
 * `char_kaiser_heat` is also a condition in Lindwurm's chronicle, so renaming it reaches beyond
 * here. The forty-one villagers recur from the dragon scene to the Berserk and Dead endings and
 * need one number throughout.
 */
export const KAISER_LIFE: Life = {
  arc: {
    stage1: {
      title: '竜を睨む者',
      text: '焼けた鎧の男は、剣より先に天井の高さを測った。「カイゼル。竜騎士だ。振り下ろす分の余裕がある大剣を見たい」',
    },
    stage2: {
      title: '再びの空へ',
      text: '{name}が戻ってきた。「出撃二回、欠員なし。前の剣は曲がっていない。……次の分を頼む」',
    },
    stage3Ambition: {
      title: '竜への執念',
      text: '{name}は、もう村の名を口にしない。地図の印は竜の巣だけになり、次は鱗ごと断てる刃を欲しがっている。',
    },
    stage3Ethics: {
      title: '空を守る誓い',
      text: '{name}は、逃げ遅れた者の数を書いた紙を持ってきた。竜を追う剣ではなく、その列の最後に立つ剣が要るという。',
    },
    hero: {
      title: '竜殺しの英雄',
      text: '{name}は古い竜を落とし、祝宴の前に村々を見て回った。あなたの剣には、竜の血より煤が多くついていた。',
    },
    berserk: {
      title: '竜に堕ちて',
      text: '{name}は竜を追って山に火を放ち、炎の中から戻らなかった。最後の報告には、数も理由もない。',
    },
    dead: {
      title: '空に散る',
      text: '{name}は空で竜と相討ちになった。大剣は麦畑に突き立ち、村の者はその周りだけ刈らずに残している。',
    },
  },
  meeting: meeting(KAISER, {
    id: 'char_kaiser',
    chapter: 2,
    titleKey: '人物章　竜睨みの槍兵',
    subtitleKey: '竜騎士カイゼル',
    background: 'story/letter_turn',
    bgm: 'tension',
    pages: [
      beside(
        KAISER,
        '長身の男の鎧は、火に炙られて色が変わっていた。曲がった留め金を、自分で叩いて直した跡がある。',
      ),
      say(KAISER, '「三度挑んで、三度戻った。古い竜に、槍は通らん。大剣が要る」'),
      beside(KAISER, '首から下げた札に、村の名が焼け残っている。男はそれを、鎧の内側へ戻した。'),
      say(KAISER, '「仇討ちか、と聞くやつがいる。半分はそうだ。もう半分は、まだ燃えていない村だ」'),
      beside(KAISER, '復讐と守りが、同じ刃の表と裏にある。どちらの側で斬っても、傷の深さは変わらない。'),
      beside(KAISER, 'あなたは帳面に『大剣』と書き、その横に、札で読んだ村の名を写した。'),
    ],
  }),
  milestones: [
    milestone(KAISER, 'dragon', {
      id: 'char_kaiser_dragon',
      chapter: 2,
      titleKey: '人物章　竜火を映す刃',
      subtitleKey: '竜騎士カイゼル',
      bgm: 'turn',
      pages: [
        beside(
          KAISER,
          '竜を宿した大剣を、カイゼルは両手で受け取った。抜くより先に、鞘の口を親指で測っている。',
        ),
        say(KAISER, '「札が一枚、入る隙間がある。ここでいい」'),
        beside(KAISER, '首の札が外され、鞘の内側に結ばれた。焦げた村の名は、刃を抜くたびに光を見る。'),
        say(KAISER, '「四十一人、住んでいた。抜くたびに、数え直す」'),
        beside(KAISER, '刃に映った炉の火が、竜の息のように揺れた。あなたは剣の名の横に、四十一と書いた。'),
      ],
    }),
  ],
  chapters: [
    chapter.milestone('bone', {
      id: 'char_kaiser_bone',
      titleKey: '人物章　骨が語る違い',
      bgm: 'arcane',
      place: 'place/dragonvale',
      pages: [
        '骨が二本、台の上に並んだ。どちらも竜のものだが、一方は水を弾き、一方は吸った。',
        '「右は谷の竜だ。魚を食う。左が、村を焼いたやつの同類になる。……二十年、一緒に数えていた」',
        '竜の谷で、彼は巣を見て回った。焦げた巣が三つ、苔の生えた巣が十一。苔のほうには、人の骨がなかった。',
        '「討伐の記録を読み直した。俺が斬った九頭のうち、四頭は苔のほうだ」',
        'カイゼルは水を吸う骨を鞍袋に戻し、弾くほうを台に残した。打つ者にも、違いを知っておいてほしいという。',
        '「四だ。訂正の報告は、今朝出した。……返事は、まだ無い」',
      ],
    }),
    chapter.milestone('heat', {
      id: 'char_kaiser_heat',
      titleKey: '人物章　熱を喜んだ手',
      bgm: 'turn',
      pages: [
        '夜半に、戸が三度鳴った。カイゼルは手袋をしていなかった。手のひらに、柄の模様がそのまま焼きついている。',
        '大剣は鞘の外まで熱を持っていた。台に置くと、木が細く煙を上げた。浸食は、もう深い。',
        '「報告する。昨日、巣を一つ焼いた。空の巣だ。……焼く必要は、無かった」',
        'あなたは水を汲み、桶を彼の前に置いた。彼は手を入れず、水に映る火を見ていた。',
        '「熱かった。腕から、肩まで来た。……俺は、うれしかったんだ。村が燃えた夜と、同じ熱なのに」',
        '鞘の内側で、木の札が焦げていた。四十一人の村の名は、端の一文字がもう読めない。',
        '彼は焼けた手で札を外し、水に浸した。一文字を、あなたが帳面から書き写して返す。',
        '「次に俺が、熱いのを黙っていたら、あんたが取り上げろ。……これで、報告は終わりだ」',
      ],
    }),
    chapter.milestone('sky', {
      id: 'char_kaiser_sky',
      titleKey: '人物章　空の下の逃げ道',
      bgm: 'turn',
      place: 'place/dragonvale',
      pages: [
        '竜騎士団の出撃表が、書き直されて届いた。討伐の欄が半分になり、『道』という欄が増えている。',
        '「竜が降りてから村が空になるまで、前は一刻かかった。今は、鐘から四百数えるうちだ」',
        '谷の尾根を、騎影がひとつ、ゆっくり進んでいた。追ってはいない。竜と村のあいだに、自分を置いているだけだ。',
        '「斬れば一頭減る。道があれば、四十一人残る。……もっと早く、数え方を変えるべきだった」',
        '鐘が鳴り、老婆が鶏を抱いて坂を上った。カイゼルは馬を降り、鶏のほうを持った。',
        '出撃表の裏には、逃げ道が十二本引いてあった。一本は工房の前を通る。その夜から、あなたは戸に閂を下ろしていない。',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_kaiser_hero',
      titleKey: '人物章　最後の出撃',
      place: 'place/dragonvale',
      pages: [
        '古い竜が落ちた、と早馬が叫んで通った。工房の水桶が、そのあと長いこと揺れていた。',
        '竜の谷では、翼が斜面をひとつ覆っていた。騎士たちが歓声を上げるなか、カイゼルは鞘の札に触れ、兜を脱いだ。',
        '「四度目だ。勝った。……死者、無し。村、無事。以上だ」',
        'その晩、次の討伐の依頼が五通来た。どの竜も、まだ何も焼いていない。報酬は、古い竜の三倍だった。',
        '彼は五通を裏返し、五つの村の逃げ道を描いて送り返した。団長は二度呼び出し、三度目には自分で道を見に来た。',
        '「竜を斬れる者は、まだいる。竜を斬らずに帰れる者が、足りん。そっちを教える」',
        '大剣は、触れてももう熱くなかった。来歴には竜の名が一つ、村の名が十二。カイゼルは、村のほうから先に書かせた。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_kaiser_berserk',
      titleKey: '人物章　尽きない竜',
      place: 'place/dragonvale',
      pages: [
        '竜騎士団の伝令が、片方の鐙だけで駆け込んできた。竜が出たという。どこに、と聞くと、黙って自分の団旗を指した。',
        '「十七。十八。……まだ匂う。この谷は、竜だらけだ」',
        '苔の巣も、空の巣も、すべて焼かれていた。竜がいなくなると、カイゼルは竜を見た者を問い詰めた。',
        '剣の熱で、鞘はとうに燃え落ちていた。四十一人の村の札も、一緒に灰になった。彼は、気づかなかった。',
        '「鱗がある。お前にも、お前にもだ。……なぜ、俺を囲む。竜は、群れんはずだ」',
        '銀の鎧が、夕日で赤く光っていただけだった。彼は九人の部下を斬り、その数を、竜の数に足した。',
        '十人目は、彼が鐘の鳴らし方を教えた若者だった。若者は鐘を鳴らした。逃げろという合図に、カイゼルは一瞬、空を見た。',
        '槍は、その一瞬に届いた。冷めるまで五日かかった剣を、あなたは壁に掛け、下に村の名と四十一の数を彫った。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_kaiser_dead',
      titleKey: '人物章　先に帰った名簿',
      pages: [
        '紙筒がひとつ、竜騎士団の馬だけで帰ってきた。乗り手はいない。筒の蓋には、煤の指で『先にこれを』とある。',
        '中は、避難した村の名簿だった。六つの村の、四百十二人。全員の横に印があり、赤ん坊の一人は、まだ名がない。',
        '「数が合うまで、俺の報告は開けるな。一人でも足りなければ、そっちが先だ」',
        '若い騎士が六つの村を回り、二日かけて数え直した。一人多かった。赤ん坊が、もう一人生まれていたのだ。',
        'それから皆は谷へ登った。竜と大剣が、互いに深く入ったまま、雪をかぶっていた。どちらも村のほうを向いていない。',
        'カイゼルの報告は短かった。『四度目。相打ちの見込み。四百十二、無事』。見込みの字だけ、線で消してある。',
        '鞘には、四十一人の村の札が残っていた。あなたは名簿の写しを、その隣に納めた。狭かったが、きちんと入った。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: KAISER.id },
        { category: '大剣', element: '竜', minQuality: 75 },
        {
          milestoneId: 'dragon',
          sceneId: 'char_kaiser_dragon',
          objectiveTitle: '竜火を映す刃',
          completedTitle: '鞘の内の村',
          objectiveHint: '竜属性で品質75以上の大剣を、カイゼルに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'bone',
        sceneId: 'char_kaiser_bone',
        objectiveTitle: '骨が語る違い',
        completedTitle: '竜は一つではない',
        objectiveHint: '竜素材を二種類、精通するまで使い込む（期限なし）',
        conditions: { kind: 'masteredMaterials', min: 2, category: '竜素材' },
      },
      {
        milestoneId: 'heat',
        sceneId: 'char_kaiser_heat',
        objectiveTitle: '熱を喜んだ手',
        completedTitle: '打ち明けた熱',
        objectiveHint: 'カイゼルの大剣の浸食が60に達するのを見届ける（期限なし）',
        conditions: swordCondition({ kind: 'bound', key: 'main' }, { minCurrentErosion: 60 }),
      },
      {
        milestoneId: 'sky',
        sceneId: 'char_kaiser_sky',
        objectiveTitle: '空の下の逃げ道',
        completedTitle: '追わない竜騎士',
        objectiveHint: '竜騎士団との縁を「友好」まで深める（期限なし）',
        conditions: factionStandingCondition('竜騎士団', 25),
      },
    ],
    endings: { Hero: 'char_kaiser_hero', Berserk: 'char_kaiser_berserk', Dead: 'char_kaiser_dead' },
  },
};
