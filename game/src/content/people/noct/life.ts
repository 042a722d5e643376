/*
 * Tells a bard's story as arc texts, scenes and a chronicle with both required and optional rows.
 * The required path goes from verse to truth, and both ask for a titled sword with a growing
 * history. Two side chapters, hero_verse and ruin_verse, open after verse when a bearer of the
 * player's swords has become a hero or been lost. Either side chapter helps to satisfy truth, but
 * truth also accepts the underlying events without the scene. Scenes and rows meet only through
 * matching milestone names and scene ids, so both sides must be edited together.
 */
import { allCondition, anyCondition, swordCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { NOCT } from './noct.ts';

/**
 * Binds the person, subtitle and chapter 1 for the scenes below, so none of them repeats these
 * fields. For a milestone, the first argument must equal the row's milestoneId and the id must
 * equal its sceneId: 'verse' goes with 'char_noct_verse' in both places. For a fate, the first
 * argument is the outcome, and its id must stand under the same outcome in endings. The subtitle
 * also matches visitor.name in noct.ts, where it is typed separately.
 */
const chapter = characterChapters(NOCT, { subtitleKey: '吟遊詩人ノクト', chapter: 1 });

/**
 * The truth row joins two demands: one of four proofs that a hero or a ruin was witnessed, and a
 * titled sword with at least five entries. A titled sword with four entries is enough for verse,
 * which asks for three, but not for truth. The last two proofs repeat the side chapters' own
 * conditions without the sceneSeen part, so skipping those chapters does not block the ending; a
 * change to one copy belongs in the other. NOCT.id is excluded from the figure count because the
 * hint asks for a hero other than him. Counts in the hints are typed by hand.
 */
export const NOCT_LIFE: Life = {
  arc: {
    stage1: {
      title: '詩になる剣',
      text: '竪琴を背負った男が、鎚の拍に爪先を合わせていた。「吟遊詩人ノクトです。嘘をつかずに唄える剣、ありますか」',
    },
    stage2: {
      title: '続きの唄',
      text: '{name}がまた来た。「前の剣の唄、二番ができました。一番より地味です。……本当のことが増えたので」',
    },
    stage3Ambition: {
      title: '伝説を求めて',
      text: '{name}は、まだ起きていない悲劇の節を書きはじめた。足りないのは、それに見合う刃だけだという。',
    },
    stage3Ethics: {
      title: '誓いの唄',
      text: '{name}は、唄に出てくる死者の家を一軒ずつ訪ねている。道が物騒で、唄い終えるための剣が要るという。',
    },
    hero: {
      title: '英雄を唄う者',
      text: '{name}はあなたの剣で橋を守り、その夜の唄に自分の名を入れなかった。街の子どもたちが、勝手に足して唄っている。',
    },
    berserk: {
      title: '呪われた叙事詩',
      text: '{name}は良い結末を欲しがり、自分の手で結末を作った。あの唄を、二度頼む者はいない。',
    },
    dead: {
      title: '未完の詩',
      text: '{name}の竪琴は、弦が一本足りないまま帰ってきた。唄の終わりは空いていて、町ごとに違う節が書き足されている。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_noct',
    titleKey: '人物章　誓いの薔薇',
    background: 'story/reopen',
    bgm: 'prologue',
    pages: [
      '竪琴を背負った男が、鎚の音に合わせて指を動かしていた。一打遅れて、同じ拍を爪先が踏む。',
      '「いい剣は、たくさん唄ってきたよ。ただ、唄のほうが剣より立派になってしまってね」',
      '男は売り物の間を歩き、傷のある剣の前でだけ足を止めた。新品には、まだ聞くことがないらしい。',
      '「嘘を足さずに唄える一振りを探してる。短い唄でいい。長いのは、たいてい嘘だから」',
      '弦が一本、低く狂っていた。男は直さず、その音のまま終わりまで弾いた。',
      '「最後の節は空けておくよ。あそこを唄えるのは、見届けた人だけだ」',
    ],
  }),
  milestones: [
    chapter.milestone('verse', {
      id: 'char_noct_verse',
      titleKey: '人物章　剣が得た第一節',
      bgm: 'turn',
      pages: [
        '異名を得た剣の来歴を、ノクトは声に出して読んだ。持ち主の名が、古い順に並んでいる。',
        '「英雄、騎士……おや、ここは名前がない。『名も知らぬ客』とだけある」',
        '竪琴の弦が、一本だけ鳴った。指は華やかな名の上ではなく、空いた行の上で止まっている。',
        '「第一節は、この人にしよう。英雄から始めると、みんな途中で帰ってしまうから」',
        '唄い出しは、誰かが扉を押す音だった。あなたは鎚を置き、終わりまで聞いた。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('hero_verse', {
      id: 'char_noct_hero_verse',
      titleKey: '人物章　英雄譚の余白',
      bgm: 'prologue',
      place: 'place/square',
      pages: [
        '新しい英雄の唄を、ノクトは途中でやめた。酒場なら、ここで杯が上がる所だ。弦の上に、古い頭巾が一枚掛けてある。',
        '「英雄が着いた日の、前の日の話を聞いたんだ。井戸端の人に。……その日、あの人の村には、誰も着かなかった」',
        '広場で、彼はその人の言葉を唄に入れた。韻は踏んでいない。直そうとして、五晩かけて、直すのをやめたのだ。',
        '「『遅かったね、でも来たんだね』。英雄に、そう言ったそうだよ。私には、これ以上の節は書けない」',
        '杯は上がらなかった。代わりに、後ろの席の男が立ち、自分の村の名を言った。それから、もう一人。',
        '頭巾は、返しに行くのだという。あなたは英雄の剣の来歴を開き、その前の日の日付だけを、一行書き足した。',
      ],
    }),
    chapter.milestone('ruin_verse', {
      id: 'char_noct_ruin_verse',
      titleKey: '人物章　飾らない悲劇',
      bgm: 'prologue',
      pages: [
        '持ち主を呑んだ剣が戻った翌日、ノクトが来た。竪琴の袋の口は、紐で二重に縛ってある。',
        '「もう三人が唄にしているよ。月夜で、花が散って、持ち主は微笑んで死ぬんだ。……昼だったよね。雨の」',
        'あなたは、戻った日に聞いたことを話した。ノクトは書き留めず、相槌も打たず、終わりまで聞いた。',
        '「きれいな節が一つ浮かんだよ。浮かんだことを、覚えておく。……唄わないけれど」',
        '彼は戸口で、慰霊の札に書かれた名を一つずつ読んだ。節はつけなかった。読み違えた名を、一度言い直した。',
        'その夜、町の酒場で月夜の唄が終わると、隅から声がしたそうだ。昼だった、雨だった、と。それだけだった。',
      ],
    }),
    chapter.milestone('truth', {
      id: 'char_noct_truth',
      titleKey: '人物章　最後に唄う名',
      bgm: 'turn',
      pages: [
        '異名を持つ剣の唄が、できあがった。ノクトは楽譜を金床に広げたが、清書ではない。線で消した節が、そのまま残っている。',
        '「名前は最後に唄うよ。先に言うと、みんな、剣の話を聞く顔になるから」',
        '唄は、鉄を買い叩かれた鉱夫から始まった。値切った客、研いだ見習い、逃げた者。剣は、まだ出てこない。',
        '「ここ、三度書き直した。一度目は彼を悪人にして、二度目は泣かせた。三度目で、やっと、ただ座らせたんだ」',
        '消した節も、彼は声を落として唄った。間違いの分だけ唄は長くなり、炉の火が一度、小さくなった。',
        '剣の名が唄われたのは、本当に最後だった。低く狂った弦が、その一音にだけ、ぴたりと合った。',
        '「この先の節は、空けてあるよ。見届けた人の分だ。……字が下手でも、私は笑わない」',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_noct_hero',
      titleKey: '人物章　誰のものでもない唄',
      place: 'place/square',
      pages: [
        '行商人が、鼻歌を唄いながら入ってきた。誰の唄かと聞くと、うちの村の古い唄だと胸を張る。',
        '隣町の広場では、同じ節に別の名が入っていた。港では舟唄になり、三番目の英雄が、網元の婆さんに替わっている。',
        '「聞いたかい。私の一番いい節を、子どもが縄跳びに使っていたよ。しかも、そっちのほうが拍がいい」',
        '王宮が、正しい歌詞を定めようと彼を呼んだ。ノクトは十七通りを全部唄い、日が暮れて、話は流れた。',
        'ノクトは広場の隅に座り、自分の唄を知らない客として聞いた。間違いを見つけるたびに、硬貨を一枚投げたという。',
        '「作者は誰か、だって？　さあ。いい唄だね。もう一度、最初から頼むよ」',
        '行商人が帰ったあと、あなたは鎚を打ちながら、その節を口にしていた。一か所、言葉が違う。直さずにおいた。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_noct_berserk',
      titleKey: '人物章　火をつける詩人',
      place: 'place/square',
      pages: [
        'ノクトの新しい唄が届いた。橋が落ち、四十人が沈む唄だ。美しかった。日付は、明日になっている。',
        '「間に合わない伝令より、先に着く唄のほうがいいだろう？　結末は、私が用意しておくから」',
        '橋の綱は、剣で半分だけ切られていた。広場で待つ詩人は、竪琴の弦を残らず正しく張り替えていた。',
        '次の週は穀倉が焼け、次の月は祭りの舞台が崩れた。唄はいつも、泣き声より先に始まった。',
        '「静かに。いま、いいところなんだ。……泣くなら、次の小節で」',
        'ある晩、客が一人も泣かなかった。誰も拍手をせず、誰も帰らず、黙って彼を囲んだ。彼は初めて、唄の先を忘れた。',
        '燃えだした舞台から、ノクトは出てこなかった。結末を見たかったのだと言う者も、弦が足に絡んだのだと言う者もいる。',
        '剣と一緒に、誰も唄わない楽譜が戻った。あなたは四十人の名を調べ、譜の裏に、節をつけずに書いた。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_noct_dead',
      titleKey: '人物章　続きを待つ譜面',
      pages: [
        '竪琴の袋が、荷馬車の隅に載って戻ってきた。弦が一本、低く狂ったままだ。御者は、手を触れられなかったという。',
        '「途中でごめん。次の人、ここから頼むよ。調は変えていい。嘘は、足さないで」',
        '譜面の端の走り書きは、そこで滲んでいた。峠の宿で熱を出し、二晩唄って、次の朝は静かだったそうだ。',
        '宿の主人が、続きを二小節だけ書いた。朝飯を下げた話だ。次の町の粉屋が、四小節足した。',
        '譜面は町から町へ渡り、紙が継ぎ足された。字を知らない羊飼いは、笛で吹き、隣の者に書かせている。',
        '工房に着いたとき、譜面は炉から戸口まで届く長さになっていた。あなたは床に膝をつき、終わりまで読んだ。',
        '最後の節は空いていた。見届けた人の分だと、彼は言っていた。あなたは一行だけ書き、次の町へ行く荷馬車に載せた。',
      ],
    }),
  ],
  chronicle: {
    required: [
      {
        milestoneId: 'verse',
        sceneId: 'char_noct_verse',
        objectiveTitle: '剣が得た第一節',
        completedTitle: '名もない人の節',
        objectiveHint: '異名と三つ以上の来歴を持つ剣を世に出す（期限なし）',
        conditions: swordCondition({ kind: 'any' }, { titled: true, minChronicleEntries: 3 }),
      },
      {
        milestoneId: 'truth',
        sceneId: 'char_noct_truth',
        objectiveTitle: '最後に唄う名',
        completedTitle: '書き直しの残る唄',
        objectiveHint: '英雄か災いの顛末を見届け、異名と五つ以上の来歴を持つ剣を世に出す（期限なし）',
        conditions: allCondition(
          anyCondition(
            { kind: 'sceneSeen', sceneId: 'char_noct_hero_verse' },
            { kind: 'sceneSeen', sceneId: 'char_noct_ruin_verse' },
            allCondition(
              { kind: 'worldFigures', min: 1, excludeCustomerId: NOCT.id },
              swordCondition({ kind: 'any' }, { chronicleTypes: ['Hero'] }),
            ),
            allCondition(
              { kind: 'memorial', min: 1 },
              swordCondition({ kind: 'any' }, { chronicleTypes: ['Berserk', 'Returned'] }),
            ),
          ),
          swordCondition({ kind: 'any' }, { titled: true, minChronicleEntries: 5 }),
        ),
      },
    ],
    optional: [
      {
        milestoneId: 'hero_verse',
        sceneId: 'char_noct_hero_verse',
        objectiveTitle: '英雄譚の余白',
        completedTitle: '救えなかった人の証言',
        objectiveHint: 'ノクトのほかの誰かが、あなたの剣で英雄になるのを見届ける（傍章・期限なし）',
        conditions: allCondition(
          { kind: 'sceneSeen', sceneId: 'char_noct_verse' },
          { kind: 'worldFigures', min: 1, excludeCustomerId: NOCT.id },
          swordCondition({ kind: 'any' }, { chronicleTypes: ['Hero'] }),
        ),
      },
      {
        milestoneId: 'ruin_verse',
        sceneId: 'char_noct_ruin_verse',
        objectiveTitle: '飾らない悲劇',
        completedTitle: '唄わなかった一節',
        objectiveHint: '持ち主を呑んだ剣の顛末を見届ける（傍章・期限なし）',
        conditions: allCondition(
          { kind: 'sceneSeen', sceneId: 'char_noct_verse' },
          { kind: 'memorial', min: 1 },
          swordCondition({ kind: 'any' }, { chronicleTypes: ['Berserk', 'Returned'] }),
        ),
      },
    ],
    endings: { Hero: 'char_noct_hero', Berserk: 'char_noct_berserk', Dead: 'char_noct_dead' },
  },
};
