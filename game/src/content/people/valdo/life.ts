import { bindingMilestone, swordCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { VALDO } from './valdo.ts';

const chapter = characterChapters(VALDO, { subtitleKey: '蒐集卿ヴァルド', chapter: 1 });

export const VALDO_LIFE: Life = {
  arc: {
    stage1: {
      title: '蒐集家の目利き',
      text: '片眼鏡の紳士は、手袋を替えてから棚に近づいた。「蒐集卿ヴァルドという。値段より先に、生まれた日を聞かせてくれたまえ」',
    },
    stage2: {
      title: '飽くなき蒐集',
      text: '{name}がまた来た。「前の剣も見事だった。だが蒐集家の欲というのは、際限がなくてね」',
    },
    stage3Ambition: {
      title: '独占の欲',
      text: '{name}は、対になる二振りを両方とも望んだ。並べて見せるためではない。ほかの誰にも、並べさせないためだ。',
    },
    stage3Ethics: {
      title: '美を遺す者',
      text: '{name}は、蔵の鍵をもう一本作らせたという。次の一振りは、客に見せる部屋へ掛けるつもりらしい。',
    },
    hero: {
      title: '文化の守り手',
      text: '{name}は燃える城から、敵の国の剣まで運び出した。蔵は開かれ、目録は誰でも読める。',
    },
    berserk: {
      title: '死蔵の呪い',
      text: '{name}は、自分ごと蔵に錠を下ろした。目録の最後に加わったのは、扉を叩いた使用人の名だった。',
    },
    dead: {
      title: '遺されたコレクション',
      text: '{name}が逝き、蔵の錠が外された。あなたの剣の札に値段はなく、打ち上がった日だけが書いてある。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_valdo',
    titleKey: '人物章　黄金の蒐集家',
    background: 'story/letter_turn',
    bgm: 'prologue',
    pages: [
      '恰幅のいい男は、剣より先に棚の造りを褒めた。片眼鏡の奥の目が、値札を素通りしていく。',
      '「値は後でよい。いつ、誰の炉で生まれたか。物の素性とは、そこに尽きるのだがね」',
      '彼は手袋を替えてから、ようやく一振りに触れた。撫でたのは刃ではなく、鍔の裏の、誰も見ない仕上げだ。',
      '「持ち主は、百年もすれば死ぬ。美しい物まで付き合うことはない。私の蔵は、そのためにあるのだよ」',
      '蔵の鍵は、鎖で手首に留めてあった。遺すことと閉じ込めることは、よく似た音で錠が下りる。',
      '帳面を開き、剣の生まれた日を一行足した。彼が次に来たとき、最初に尋ねることだ。',
    ],
  }),
  milestones: [
    chapter.milestone('legacy', {
      id: 'char_valdo_legacy',
      titleKey: '人物章　黄金の檻の扉',
      bgm: 'turn',
      pages: [
        '私室に掛けた一振りの前で、ヴァルドは目録を開いた。羽根ペンが、値段の欄の上で止まっている。',
        '「数字を書けば、後の者は数字を読む。日付にしよう。それと、鍛冶師殿の炉の名をね」',
        '書き終えた行に、彼は砂を二度振った。袖口で、蔵の鍵の鎖が小さく鳴る。',
        '「いつか、蔵を開けるよ。誰も読まない目録など、ただの荷札の束だからね」',
        '『いつか』に日付はなかった。それでも彼は帰る前に、目録の最後へ来客の欄を引いていった。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('scars', {
      id: 'char_valdo_scars',
      titleKey: '人物章　消さない傷',
      bgm: 'prologue',
      place: 'place/vault',
      pages: [
        '飾ってある一振りの傷を消すため、都から研ぎ師が呼ばれた。ヴァルドは椅子を引き、作業がよく見える所に座った。',
        '「待ちたまえ。その欠けは、橋の上で盾になった夜のものだがね。消したら、誰が橋にいたことになる？」',
        '研ぎ師は砥石を置き、傷を一つずつ指した。ヴァルドは来歴の頁をめくり、そのたびに日付を答えた。',
        '「これは峠、これは冬の門。……困ったね。この細い一本だけ、どこにも書かれていない」',
        '記録のない傷の前で、片眼鏡が外された。研ぎ師は半日分の代金を受け取り、砥石を濡らさずに帰った。',
        '「空欄にしておくよ、鍛冶師殿。知らないと書ける者が、目録を信用してもらえるのだよ」',
      ],
    }),
    chapter.milestone('release', {
      id: 'char_valdo_release',
      titleKey: '人物章　檻を出る剣',
      bgm: 'turn',
      place: 'place/vault',
      pages: [
        '私室の壁から外した剣を、あなたは布で包まずに渡した。ヴァルドの手袋は、両方とも外套のポケットにある。',
        '「素手で持つのは、初めてなのだよ。……存外、重いものだね。目録には、目方も書いてあるのだが」',
        '蔵に用意された台座は、名札まで彫り終えてあった。彼はその前を通り過ぎ、扉の外で立ち止まった。',
        '「剣帯の穴が足りない。四十年、美味いものを食べすぎた。職人を……いや、自分で開けよう。錐はどこかね」',
        '曲がった穴がひとつ開き、剣は彼の腰に収まった。歩くたびに鞘が階段に当たり、蔵の番人が振り返る。',
        '「また傷がついたね。日付を頼むよ、鍛冶師殿。場所は……私の家の、七段目だ」',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_valdo_hero',
      titleKey: '人物章　最初の案内人',
      place: 'place/vault',
      pages: [
        '百年が過ぎた。蔵の名で呼ばれていた建物から、入場の控えが一枚、工房に届いた。番号は、七桁になっている。',
        '扉には錠がなく、蝶番だけが磨り減っていた。子どもたちが、台座のない剣の前に座って絵を描いている。',
        '「触ってもよろしい。ただし、触る前に名前を読むこと。剣のではない。持ち主のだがね」',
        'ヴァルドの言葉は、入口の板に彫られていた。晩年の彼は毎朝そこに立ち、自分で客を案内したという。',
        '剣が人を守るために要るときは、貸し出しもした。戻らなかった三振りの場所は、空のまま残してある。',
        '「空いた壁を恥じることはない。あれは今、どこかで仕事中なのだよ」',
        '目録の最後の来客欄には、まだ一行空きがあった。あなたは名を書かず、炉の火を入れた日付を書いた。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_valdo_berserk',
      titleKey: '人物章　人の目録',
      pages: [
        'ヴァルドから、新しい目録の写しが届いた。表紙には釦がついている。誰かの上着を、着ていたまま張ったらしい。',
        '最初の頁は庭師だった。次が料理番、その次が隣の領地の歌い手。生まれた日と、蔵に入った日が並んでいる。',
        '「美しい声だがね、五十年もすれば消える。だから、今日のうちに止めておくのだよ」',
        '蔵の鍵は、鎖ごと手首に食い込んでいた。剣は壁ではなく彼の手にあり、札を付ける相手を自分で選んだ。',
        '台座に立たされた人々は、息をする音まで叱られた。動けば傷がつく、と彼は本気で案じていた。',
        '歌い手の父が、客を装って蔵に入った。娘の札を見つけ、そこに書かれた日付を読み、槍を抜いた。',
        '「血が……床に……。鍛冶師殿、早く、日付を……」',
        '生き残った者たちは、自分の札を炉で燃やしてほしいと言った。あなたは一枚ずつ、名を読んでから火に入れた。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_valdo_dead',
      titleKey: '人物章　二通の遺言',
      place: 'place/vault',
      pages: [
        'ヴァルドの執事が、困りきった顔で訪ねてきた。主の遺言が二通あり、どちらも本物だという。',
        '一通は若い字で、すべてを蔵に納めて封じよと命じていた。もう一通は震える字で、すべてを返せと頼んでいる。',
        '「私は二人いたのだよ。困ったことに、目利きとしては、どちらも確かでね」',
        '余白の走り書きを、役人は無効だと言い、甥たちは読まなかった。蔵の前には、馬車が九台並んだ。',
        '返せたのは、持ち主の名が書いてある品だけだった。空欄の品は競りに出され、その日のうちに散った。',
        '百二十年ぶりに家へ戻った櫛があった。受け取った娘は、まず髪に挿し、それから泣いた。',
        '執事は二通とも置いていった。あなたは同じ引き出しに入れた。重ねず、並べて。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'display',
        { kind: 'gallery' },
        { minQuality: 80, inGallery: true },
        {
          milestoneId: 'legacy',
          sceneId: 'char_valdo_legacy',
          objectiveTitle: '黄金の檻の扉',
          completedTitle: '値の代わりの日付',
          objectiveHint: '私室に品質80以上の魔剣を一振り展示する（期限なし）',
        },
      ),
      bindingMilestone(
        'main',
        { kind: 'gallery' },
        { titled: true, minChronicleEntries: 4, inGallery: true },
        {
          milestoneId: 'scars',
          sceneId: 'char_valdo_scars',
          objectiveTitle: '消さない傷',
          completedTitle: '傷という来歴',
          objectiveHint: '異名と四つ以上の来歴を持つ剣を、私室に展示する（期限なし）',
        },
      ),
      {
        milestoneId: 'release',
        sceneId: 'char_valdo_release',
        objectiveTitle: '檻を出る剣',
        completedTitle: '剣を帯びた蒐集家',
        objectiveHint: '展示していたその剣を私室から外し、ヴァルドに託す（期限なし）',
        conditions: swordCondition(
          { kind: 'bound', key: 'main' },
          { inGallery: false, heldByCustomerId: VALDO.id },
        ),
      },
    ],
    endings: { Hero: 'char_valdo_hero', Berserk: 'char_valdo_berserk', Dead: 'char_valdo_dead' },
  },
};
