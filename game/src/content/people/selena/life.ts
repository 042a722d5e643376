/*
 * Tells a night trader's story as arc texts, scenes and a chronicle with a single required row.
 * Entrusting her with a deeply eroded dagger leads to the price scene, and after that only the
 * three fates remain. The meeting and the price scene mark their pages with beside and say, while
 * the fates are plain strings of narration and speech. The chronicle finds every scene by its id
 * string, so the ids must be kept equal on both sides.
 */
import { beside, say } from '../../story/pages.ts';
import { bindingMilestone } from '../chronicle-rows.ts';
import type { Life } from '../customer-life.ts';
import { characterChapters, meeting, milestone } from '../life-scenes.ts';
import { SELENA } from './selena.ts';

/**
 * Only the three fates are built with this helper. The meeting and the price scene use the unbound
 * functions and state the subtitle and chapter 3 on their own, so either value has to be changed
 * here and in both of those calls to keep her scenes alike.
 */
const chapter = characterChapters(SELENA, {
  subtitleKey: '闇商会のセレナ',
  chapter: 3,
});

/**
 * The price row tests erosion at the moment of sale, not later: a dagger sold at 39 does not
 * qualify even if it erodes further in her hands, while one sold at 40 does. No element is asked
 * for, so the dagger's element does not matter. The 40 in objectiveHint repeats minErosionAtSale
 * by hand. Later scenes depend on earlier wording: Hero quotes her line from price that the night
 * has no price tags, and fills with names the black book that held only numbers in the meeting.
 */
export const SELENA_LIFE: Life = {
  arc: {
    stage1: {
      title: '夜陰の取引',
      text: '黒衣の女が、灯りの届かない所に立っていた。「闇商会のセレナと申します。客を断る鍛冶師の剣を、一振りくださいな」',
    },
    stage2: {
      title: '深まる闇',
      text: '{name}がまた来た。「前の子、あれから三度売れましたの。……いま誰の手にあるか、お知りになりたい？」',
    },
    stage3Ambition: {
      title: '禁制の流通',
      text: '{name}は、持ち主を喰う刃ほど高い値をつける。次は浸食の深さで、目方のように買うつもりだ。',
    },
    stage3Ethics: {
      title: '足を洗う夜',
      text: '{name}は黒い手帳の一頁を破り、炉にくべた。次の剣は売らずに持つ、と小さく言う。',
    },
    hero: {
      title: '闇を照らす商才',
      text: '{name}は、売られた人々を値切らずに買い戻した。夜の市で、あなたの剣は灯りの代わりに抜かれたという。',
    },
    berserk: {
      title: '闇に呑まれ',
      text: '{name}は仲間に値をつけ、客に値をつけ、最後に自分の手へ値をつけた。売れ残ったのは、剣だけだ。',
    },
    dead: {
      title: '闇市の残り火',
      text: '{name}が死んだという報せは、三日のあいだ誰にも売られなかった。四日目の夜、宛名のない帳簿が工房に届いた。',
    },
  },
  meeting: meeting(SELENA, {
    id: 'char_selena',
    chapter: 3,
    titleKey: '人物章　夜陰の女商人',
    subtitleKey: '闇商会のセレナ',
    background: 'story/letter_turn',
    bgm: 'tension',
    pages: [
      beside(SELENA, '店を閉め、閂を下ろした後だった。黒衣の女が、棚の前で短剣を眺めている。'),
      say(SELENA, '「昼のお客は値札を見るでしょう。夜のお客はね、あなたを見るの」'),
      say(SELENA, '「私は誰にでも売るわ。王様にも、王様を刺す人にも。お金に顔はないもの」'),
      beside(SELENA, '黒い手帳に、名前はひとつもなかった。数字だけが、人の数だけ並んでいる。'),
      say(SELENA, '「あなた、客を断るんですってね。ねえ、それはいくらで売ってくれるの？」'),
      beside(SELENA, '答える前に、灯りがひとつ消えた。閂は下りたままで、女はもういなかった。'),
    ],
  }),
  milestones: [
    milestone(SELENA, 'price', {
      id: 'char_selena_price',
      chapter: 3,
      titleKey: '人物章　夜に値札はない',
      subtitleKey: '闇商会のセレナ',
      bgm: 'turn',
      pages: [
        beside(SELENA, '浸食の深い短剣が、夜市へ渡っていく。布で包む前に、セレナは刃へ灯りを近づけた。'),
        say(SELENA, '「怖い子ね。でも、夜に値札はないの。何に化けるかは、買った人が決めるわ」'),
        beside(
          SELENA,
          'あなたは剣の名と浸食の深さを読み上げ、帳面に書いた。セレナの笑みが、頁の上で止まる。',
        ),
        say(SELENA, '「消えない記録ね。……高くつくのよ、そういうの。買う人にも、売った私にも」'),
        beside(SELENA, '灯りは路地の角を曲がり、見えなくなった。帳面の一行は、朝になっても残っている。'),
      ],
    }),
  ],
  chapters: [
    chapter.fate('Hero', {
      id: 'char_selena_hero',
      titleKey: '人物章　買い戻す女',
      place: 'place/nightmarket',
      pages: [
        '夜明け前の戸口に、黒い帳面が一冊置かれていた。売った短剣の行き先が、七人先の手まで書いてある。',
        '「売るのは一晩。たどるのは三年。……割に合わない商いね」',
        '夜市の灯りの下で、セレナは一振りずつ買い戻していた。売値の三倍でも、彼女は値切らない。',
        '「その子も一緒に。ええ、檻の中の子よ。荷札を外してちょうだい」',
        '荷札を外された子は、手首をさすって立っていた。行くところがないのだと、誰もがすぐに分かった。',
        'セレナは帳面を開き、その子に名前を尋ねた。数字しかなかった頁に、初めて人の名が入る。',
        '「夜に値札はない、と言ったでしょう。……やっと、本当になったわ」',
        '帳面の最後の頁に、あなたの店から買った短剣がある。行き先の欄には『手元。売らない』とあった。',
      ],
    }),
    chapter.fate('Berserk', {
      id: 'char_selena_berserk',
      titleKey: '人物章　最後の値踏み',
      place: 'place/nightmarket',
      pages: [
        '夜市から来た男が、震える手で値札を一枚見せた。書かれているのは、彼自身の名と値だった。',
        '「動かないで。あなたの値を、まだ半分しか見ていないの」',
        'セレナは短剣の切っ先で、人の肩を測るようになっていた。怯えた分だけ、値は下がる。',
        '使用人も、取引相手も、幼なじみも札を下げた。夜市から、値を尋ねる声が消えた。',
        '「あとは私の目だけね。……いくらなら、手放せるかしら」',
        'その晩、彼女は敵と味方の見分けを売った。買い手は、手の中の短剣だった。',
        '刃を向けられた護衛のひとりが、泣きながら彼女を斬った。倒れた女の襟に、白い札がついていた。',
        '短剣は布に包まれ、あなたの台に戻ってきた。札には何も書かれていない。最後まで、値は決まらなかったらしい。',
      ],
    }),
    chapter.fate('Dead', {
      id: 'char_selena_dead',
      titleKey: '人物章　夜便の帳面',
      pages: [
        '鈴を鳴らさずに、使いの者が入ってきた。黒い帳面を台に置き、受け取りの印も求めない。',
        'セレナは新月の晩、夜市の裏で死んだという。追われていたのか、待っていたのかは、誰も知らない。',
        '「読めなかったら、それでいいの。読めたら、あなたが困るだけよ」',
        '使いは彼女の言葉を、声色まで真似て伝えた。何度も練習させられたのだろう。',
        '帳面は、絹と香料の仕入れで埋まっていた。どの品も、重さだけが合わない。絹は、あれほど重くない。',
        '重さを刃渡りに読み替えると、道が現れた。危うい魔剣が、どの町のどの手を渡ったかの道だ。',
        '三つ目の町の横に、小さく『まだ間に合う』とある。その日のうちに、あなたは自警団へ手紙を出した。',
        '最後の行は、工房で買った短剣だった。品名は『借り』、重さは空欄のままだ。',
      ],
    }),
  ],
  chronicle: {
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: SELENA.id },
        { category: '短剣', minErosionAtSale: 40 },
        {
          milestoneId: 'price',
          sceneId: 'char_selena_price',
          objectiveTitle: '夜に値札はない',
          completedTitle: '消えない帳面',
          objectiveHint: '浸食40以上の短剣をセレナに託す（期限なし）',
        },
      ),
    ],
    endings: { Hero: 'char_selena_hero', Berserk: 'char_selena_berserk', Dead: 'char_selena_dead' },
  },
};
