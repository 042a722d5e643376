/*
 * Tells a thief's story as arc texts, scenes and a chronicle that ties scenes to conditions. He is
 * first entrusted with a wind dagger, which leads to the wind scene; that scene then serves as the
 * starting mark for the condition of red_thread. Three fate scenes close the story, one for each
 * outcome named in endings. Scenes are made in two ways here, by calling meeting and milestone
 * directly or through the bound chapter helper, and the chronicle refers to both kinds by id
 * alone.
 */
import { beside, say } from '../../story/pages.ts';
import { allCondition, bindingMilestone } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters, meeting, milestone } from '../life-scenes.ts';
import { RICO } from './rico.ts';

/**
 * Used for red_thread and the three fates, which therefore leave out subtitleKey and chapter. The
 * meeting and the wind scene call the unbound functions and write out the same subtitle and
 * chapter 1 themselves. A change to either value must be made here and in both of those calls, or
 * his scenes will disagree. The subtitle also repeats visitor.name in rico.ts.
 */
const chapter = characterChapters(RICO, {
  subtitleKey: '盗賊頭リコ',
  chapter: 1,
});

/**
 * The red_thread row measures exchanges from char_rico_wind, so a sword swap made before that
 * scene does not count towards the one required. It also asks for infamy 15: a shop that has just
 * met the arrival bound of 5 in rico.ts still needs 10 more, and 14 is not enough. The 15 in
 * objectiveHint is a separate copy of that number. The red thread must keep its thread through the
 * scenes: wind wraps it three times round the hilt, red_thread cuts it in two, and Hero and
 * Berserk both refer back to it.
 */
export const RICO_LIFE: Life = {
  arc: {
    stage1: {
      title: '砂塵の取引',
      text: '小柄な男の指の上で、金貨が回っている。「盗賊頭リコだよ。いやいや、今日は払うって。ほら、ここにあるだろ？」',
    },
    stage2: {
      title: '仁義の盗賊',
      text: '{name}がまた来た。「前のやつ、質に入れずに済んだよ。……三回、店の前までは行ったけど」',
    },
    stage3Ambition: {
      title: '一攫千金',
      text: '{name}は、城の宝物庫の間取りを知っている。次の短剣が速ければ、掟には一晩だけ休んでもらうつもりだ。',
    },
    stage3Ethics: {
      title: '仲間の飯のため',
      text: '{name}は、まず麦の値段を聞いた。剣の値を聞く頃には、十一人分の夕飯を頭の中で引いている。',
    },
    hero: {
      title: '義賊の頭目',
      text: '{name}が徴税人の蔵を開けた夜、誰も斬られなかった。赤い糸の剣が断ったのは、錠前だけだ。',
    },
    berserk: {
      title: '欲に溺れて',
      text: '{name}は赤い糸を切り、仲間の取り分に手をつけた。金貨はもう回らない。握りしめているからだ。',
    },
    dead: {
      title: '砂に還る',
      text: '{name}は砂の上に倒れ、金貨は仲間の手で村々に配られた。一枚だけ、工房の戸口に立てかけてあった。',
    },
  },
  meeting: meeting(RICO, {
    id: 'char_rico',
    chapter: 1,
    titleKey: '人物章　砂塵の頭目',
    subtitleKey: '盗賊頭リコ',
    background: 'story/letter_turn',
    bgm: 'forge',
    pages: [
      beside(
        RICO,
        '小柄な男が、指の上で金貨を回しながら棚を眺めている。目は、窓と裏口をもう数え終えていた。',
      ),
      say(RICO, '「外套の下に入るやつ、ある？　座っても見えないくらいのがいいな」'),
      beside(RICO, '男は本当に腰を下ろし、立ち上がり、また座った。外套の裾は、一度も膨らまない。'),
      say(RICO, '「安心しなよ。俺が盗るのは、盗られても三日は気づかない連中からだけだ」'),
      beside(RICO, '金貨が止まった。男の目は、安い短剣の列にある。何かの数を、口の中で数えていた。'),
      say(RICO, '「うちの若いのは、みんな手ぶらでさ。……いや、今日は俺の分だけでいいや」'),
    ],
  }),
  milestones: [
    milestone(RICO, 'wind', {
      id: 'char_rico_wind',
      chapter: 1,
      titleKey: '人物章　風は掟を越えるか',
      subtitleKey: '盗賊頭リコ',
      bgm: 'turn',
      pages: [
        beside(RICO, '風を宿した短剣を抜くと、リコの前髪が揺れた。窓は閉まっている。'),
        say(RICO, '「速いな、こいつ。止めようと思ったときには、もう着いてる」'),
        beside(RICO, '懐から出した赤い糸を、彼は柄に三度巻いた。握れば必ず、結び目が指に当たる。'),
        say(RICO, '「掟の印さ。飢えたやつからは盗らない。子どもの前では抜かない。風にも教えとかないとね」'),
        beside(RICO, '戸口で短剣がひとりでに鳴り、赤い糸がそれを押さえた。今日のところは、掟のほうが速い。'),
      ],
    }),
  ],
  chapters: [
    chapter.milestone('red_thread', {
      id: 'char_rico_red_thread',
      titleKey: '人物章　二つに切った赤い糸',
      bgm: 'turn',
      pages: [
        '剣を替えさせた客の古い短剣を、リコは指の上で回していた。買い戻したのではない。盗んだのでもない、と言う。',
        '「質屋で見かけてさ。前の持ち主、毎晩見に来てるんだと。……触りもしないで、見るだけ」',
        '強い剣と引き換えに、あの客はこれを手放した。帳面の上では、誰も損をしていない。',
        '「俺は金を盗る。金なら、また入る。……あんたのは、どっちだったんだろうな」',
        'いつもの金貨が、今日は彼の指の上にない。短剣を借り出すかたに、質屋へ置いてきたらしい。',
        'リコは自分の柄から赤い糸をほどき、歯で二つに切った。片方を古い短剣に巻き、もう片方を巻き直す。',
        '「夜のうちに枕元へ返しとくよ。……盗むより難しいんだぜ、これが」',
        '三度巻けた糸は、もう一度と半分しか回らなかった。それでも結び目は、握れば指に当たる。',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_rico_hero',
      titleKey: '人物章　残された一袋',
      place: 'place/nightmarket',
      pages: [
        '城下に、税の帳簿が一晩で貼り出された。領主の倉の前から市場の端まで、頁が順番に並んでいる。',
        '「読めないやつには、読めるやつが読んでやってくれ。俺は、三の段までしか習ってないんでね」',
        'その夜、一味は倉の麦を残らず運び出した。役人の屋敷を十二軒回り、最後に、粉屋の納屋の前で止まった。',
        '「待った。……ここのは一袋きりだ。床に、子どもの寝た跡がある。戸を閉めろ、音を立てるな」',
        '仲間のひとりが、領主と通じた家だと食い下がった。リコは柄の赤い糸を見せ、それで話は終わった。',
        '領主は冬の前に町を去り、倉の鍵は広場の釘に掛けられた。誰でも届く高さだという。',
        'あなたの工房には、粉の袋がひとつ届いた。粉屋の名と、赤い糸。中に金貨が一枚、隠すように入れてあった。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_rico_berserk',
      titleKey: '人物章　切られた赤い糸',
      place: 'place/nightmarket',
      pages: [
        '冬の村から、空の麦袋が一枚届いた。内側に血の指の跡があり、赤い糸くずが一本ついていた。',
        '「糸が邪魔でさ。握るたびに、指に当たるんだよ。……ほら、これで軽くなった」',
        '風の短剣は、止めるものを失くした。金持ちの屋敷が尽きると、リコは灯りのある家なら選ばなくなった。',
        '若い者たちは、三晩は笑ってついていった。四晩目の家には、粥の鍋と、子どもが二人いた。',
        '「目をつぶらせときゃいいだろ。……掟？　それ、いくらで売れる？」',
        '戸口をふさいだのは、彼が最初に拾った孤児だった。刃は速すぎて、振った本人にも見えなかった。',
        '倒れた仲間を見て、残りの者が一斉に飛びついた。誰も剣を抜かず、腕と足にしがみつき、朝まで離さなかった。',
        'リコの息は、そのあいだに止まっていた。戻った短剣の柄には、日に焼けていない筋が三本、残っている。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_rico_dead',
      titleKey: '人物章　腹の減った町へ',
      pages: [
        'リコの一味が、昼間に表の戸から入ってきた。初めてのことで、誰も帽子の置き場が分からない。',
        '追手を引きつけて砂丘へ走り、それきりだという。馬は戻った。鞍に、空の水袋が二つ掛かっていた。',
        '「金は腹の減ってるほうへ転がしな。墓？　いらないって。どうせ、風が持ってく」',
        '酔うたびに聞かされた冗談だった。今になって、あれが遺言だったのだと皆が言い合っている。',
        '隠し場所は七つあり、どれも半分しか残っていなかった。残りの半分の行き先を、パン屋が二人、黙っていた。',
        '一味は金貨を粉と豆に替え、町を順に回った。名乗るなと言われていたが、五つ目の町で子どもに見破られた。',
        '金床の端に、一枚だけ金貨が残されていた。指で弾くと、よく回った。縁が、すっかり丸くなっている。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: RICO.id },
        { category: '短剣', element: '風' },
        {
          milestoneId: 'wind',
          sceneId: 'char_rico_wind',
          objectiveTitle: '風は掟を越えるか',
          completedTitle: '柄に巻いた掟',
          objectiveHint: '風属性の短剣をリコに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'red_thread',
        sceneId: 'char_rico_red_thread',
        objectiveTitle: '二つに切った赤い糸',
        completedTitle: '奪ったものの重さ',
        objectiveHint: '前の章のあとで客の剣を一度持ち替えさせ、悪名を15以上にする（期限なし）',
        conditions: allCondition(
          { kind: 'exchangeSince', min: 1, afterSceneId: 'char_rico_wind' },
          { kind: 'infamy', min: 15 },
        ),
      },
    ],
    endings: { Hero: 'char_rico_hero', Berserk: 'char_rico_berserk', Dead: 'char_rico_dead' },
  },
};
