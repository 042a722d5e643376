import { allCondition, factionStandingCondition, swordCondition } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters } from '../life-scenes.ts';
import { CARDINAL } from './cardinal.ts';

const chapter = characterChapters(CARDINAL, { subtitleKey: '影の枢機卿', chapter: 3 });

export const CARDINAL_LIFE: Life = {
  arc: {
    stage1: {
      title: '聖衣の下',
      text: '顔を伏せた客の指で、黒鉄の指輪が鈍く光った。「枢機卿、とだけ。……本日、ここへ参った者はおりません」',
    },
    stage2: {
      title: '見えぬ意図',
      text: '{name}が再び訪れた。前の剣の話は、ひと言も出ない。ただ、魔剣を禁じる触れから、この工房の名が消えていた。',
    },
    stage3Ambition: {
      title: '聖なる簒奪',
      text: '{name}は、祈りに来る者の名を控えさせている。次の剣は、祭壇の下に納められるらしい。',
    },
    stage3Ethics: {
      title: '揺れる信仰',
      text: '{name}は、消された名の上に指を置いて黙っていた。次の剣は、その名を戻す者を守るために要るという。',
    },
    hero: {
      title: '悔悛の枢機卿',
      text: '{name}は、被告の名簿の一行目に自分の名を書いた。証拠として出されたあなたの剣に、教会の封はない。',
    },
    berserk: {
      title: '堕ちた聖職',
      text: '{name}は夜ごとに法廷を開き、よく祈る者から順に裁いた。判決文には、最後まで誰の名もない。',
    },
    dead: {
      title: '聖衣の残り香',
      text: '{name}の葬儀に、棺はなかった。香の匂う布に包まれた剣だけが、差出人のないまま工房に届いた。',
    },
  },
  meeting: chapter.meeting({
    id: 'char_cardinal',
    titleKey: '人物章　黒鉄の枢機卿',
    background: 'story/letter_turn',
    bgm: 'tension',
    pages: [
      '顔を伏せた客の指に、黒鉄の指輪があった。印章の面は、内側へ回してある。',
      '「名は、お尋ねにならぬほうがよろしい。聞かなければ、問われても答えずに済みます」',
      '魔剣を禁じたのは、この指輪をはめる者たちだ。その手が、いま棚の魔剣を選んでいる。',
      '「教会を守る刃が要るのです。教会には、知られぬままに」',
      '祈りと同じ調子の声だった。頼んでいるのが誰なのか、最後まで言葉に出てこない。',
      '帳面には『客、一名』とだけ書いた。嘘ではない。ただ、その下を三行空けておいた。',
    ],
  }),
  milestones: [
    chapter.milestone('balance', {
      id: 'char_cardinal_balance',
      titleKey: '人物章　白昼と夜の秤',
      bgm: 'turn',
      pages: [
        '教会の礼状と、町の悪い噂が、同じ朝に届いた。どちらも、この工房の話だ。',
        '「昼に感謝され、夜に恐れられる。珍しいことでは、ありません」',
        '枢機卿は白い封蝋と黒い封蝋を、金床に並べて置いた。大きさも重さも、変わらないように見える。',
        '「どちらの印で出された命も、同じ手で書かれております。どなたの手かは、申せませんが」',
        '帰り際に懐へ戻されたのは、白いほうだけだった。黒い封蝋は、朝まで金床の上にあった。',
      ],
    }),
  ],
  chapters: [
    chapter.milestone('unredacted', {
      id: 'char_cardinal_unredacted',
      titleKey: '人物章　墨の下の名',
      bgm: 'turn',
      place: 'place/court',
      pages: [
        '教会の慰霊録が、写字台ごと運び出されたという。戻ってきた頁は、墨を削られて紙が薄くなっていた。',
        '「墨は、下の字より新しいものです。水と小刀で落ちます。……時間は、かかりますが」',
        '夜ごと、書庫の奥に灯りがついた。黒鉄の指輪は机の端に外され、指には墨がこびりついている。',
        '魔剣に斬られた者のうち、三十一人の名が塗り潰されていた。剣を祝福したのが誰か、知れてしまうからだ。',
        '「命令の写しが、残っておりました。どなたの手か……いえ。見慣れた手でした」',
        '三十一の名は、日曜の礼拝で読み上げられた。読む声は途中で一度だけ止まり、同じ名から読み直した。',
        '三列目で、老いた女が立ち上がった。息子の名だった。教会で聞くのは、葬儀を断られて以来だという。',
        '「あの黒い封蝋は、もうお捨てください。……私が、使ったものです」',
      ],
    }),
    chapter.fate('Hero', {
      id: 'char_cardinal_hero',
      titleKey: '人物章　最初の被告',
      pages: [
        '教会の裁きが、広場で開かれることになった。被告の名は十六人。一番上の名だけ、筆跡が違っている。',
        '「一番目は、私です。書き忘れがありましたので、足しておきました」',
        '書記は筆を止め、人の波が静まった。証人の誰も、彼の名までは知らなかったのだ。',
        '彼は四日のあいだ、命じたことを日付の順に話した。『なされた』とは、一度も言わなかった。',
        '「私が書き、私が封をし、私が忘れました。忘れたことが、一番よく覚えられておりました」',
        '指輪は溶かされ、慰霊碑の釘になった。彼はその碑の掃除を命じられ、いつまでかは訊かなかった。',
        'ある昼、彼は工房の表の戸から入り、名を告げた。帳面の『客、一名』の下は、三行空けてある。一行で足りた。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_cardinal_berserk',
      titleKey: '人物章　名のない法廷',
      place: 'place/court',
      pages: [
        '黒い封蝋の手紙が、町の戸口に差し込まれるようになった。中は白紙で、受け取った者は翌朝いなくなる。',
        '「裁きは祈りのうちに済んでおります。お聞きになる必要は、ありません」',
        '法廷は礼拝堂の地下にあった。被告の席には背もたれがなく、裁く者の席には灯りがない。',
        '剣は祭壇の上に置かれ、影が動いた側を有罪とした。枢機卿は、その影に合わせて祈りの文句を選んだ。',
        '「私が決めたのではない。……決めた者など、初めからおりません」',
        '最後の夜、影は彼自身の上で止まった。彼は長いあいだ別の読み方を探し、見つけて、書記を斬った。',
        '地下へ降りてきたのは、消えた者の家族だった。灯りを持っていた。明るくなると、祭壇の前の男は、ただの老人だった。',
        '裁きは誰の名も残さずに終わった。戻った剣の札に、あなたは分かるだけの名を書いた。札は四枚になった。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_cardinal_dead',
      titleKey: '人物章　書きかけの告白',
      place: 'place/court',
      pages: [
        '若い司祭が、白い封蝋の手紙を届けに来た。封は半分しか押されていない。途中で、手が止まったのだろう。',
        '枢機卿は机に伏して亡くなっていた。傍らの剣は鞘に入ったまま、紙が飛ばないよう重しに使われていた。',
        '「名を一つ、消しました。次の頁に、その名を書きます。書き終えるまで、どうか明かりを」',
        '次の頁には、名の半分だけがあった。教会の者は皆、読めないと言った。読みたくない、という顔だった。',
        '若い司祭は、それを持って町を歩いた。七日目に、洗濯場の女が続きを言った。彼女の妹の名だった。',
        '妹は異端として焼かれ、家の墓からも外されていた。石工は代金を取らず、名を深めに彫った。',
        '告白の残りは、誰にも分からないままだ。白い封蝋を、あなたは火に近づけず、引き出しの奥にしまった。',
      ],
    }),
  ],
  chronicle: {
    required: [
      {
        milestoneId: 'balance',
        sceneId: 'char_cardinal_balance',
        objectiveTitle: '白昼と夜の秤',
        completedTitle: '白と黒の封蝋',
        objectiveHint: '教会との縁を10以上、悪名を20以上にする（期限なし）',
        conditions: allCondition(factionStandingCondition('教会', 10), { kind: 'infamy', min: 20 }),
      },
      {
        milestoneId: 'unredacted',
        sceneId: 'char_cardinal_unredacted',
        objectiveTitle: '墨の下の名',
        completedTitle: '戻された名',
        objectiveHint:
          '教会との縁を「友好」、悪名を30以上にし、慰霊録に三件が載り、異名を持つ剣が戻るのを見届ける（期限なし）',
        conditions: allCondition(
          factionStandingCondition('教会', 25),
          { kind: 'infamy', min: 30 },
          { kind: 'memorial', min: 3 },
          swordCondition({ kind: 'any' }, { titled: true, chronicleTypes: ['Returned'] }),
        ),
      },
    ],
    endings: { Hero: 'char_cardinal_hero', Berserk: 'char_cardinal_berserk', Dead: 'char_cardinal_dead' },
  },
};
