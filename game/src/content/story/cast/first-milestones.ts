/*
 * Gives one letter-like scene to each of fifteen customers, due when that customer reaches a named
 * milestone. The list holds what differs from scene to scene (chapter, titles, music, pages), and
 * `milestone` adds what they share: backdrop, trigger and tag. Each scene has five pages about a
 * single person, built by `beside` and `say` in turn, so that it opens and closes on silent
 * narration. No page sets a backdrop, music or an expression, so the scene's own setting holds to
 * the end and the faces stay 'normal'. The entries stand in ascending order of customer id.
 */
import type { CustomerId } from '../../../core/rules/ids.ts';
import { beside, say } from '../pages.ts';
import {
  ADELAIDE,
  CARDINAL,
  DWARKIN,
  FELIS,
  GUFA,
  HADIS,
  KAISER,
  LINDWURM,
  MORGANA,
  NOCT,
  RICO,
  SELENA,
  TIM,
  VALDO,
  VARGAS,
} from '../people.ts';
import type { StoryScene } from '../scene.ts';

/**
 * Turns a customer's text into a scene that waits for `milestoneId` of `customerId`. The `Omit`
 * keeps callers from writing a trigger, tags or backdrop of their own: such a key in the literal
 * does not compile. `chapter` stays with the caller because it decides which of several due scenes
 * plays first: with Valdo's (1) and Selena's (3) both due, Valdo's is told before hers. The
 * milestone id is a plain string, so a misspelt one still compiles, and the scene then waits for a
 * milestone of that misspelt name.
 */
function milestone(
  customerId: CustomerId,
  milestoneId: string,
  scene: Omit<StoryScene, 'trigger' | 'tags' | 'background'>,
): StoryScene {
  // The spread comes first, so the three shared fields win even if an object with extra keys slips
  // past the type. For `milestone(1003, 'legacy', …)` the trigger becomes kind 'character' with
  // customer 1003 and milestone 'legacy', while the scene's id stays 'char_valdo_legacy' as
  // written. Each id in the list ends in its milestone id, but that is a convention kept by hand:
  // nothing here derives one from the other. Since scene ids are kept in saves, rename a milestone
  // without touching the scene's id unless old saves are dealt with too.
  return {
    ...scene,
    background: 'story/letter_turn',
    trigger: { kind: 'character', customerId, milestoneId },
    tags: ['character'],
  };
}

/** Where the chronicles of the characters begin to move. */
export const FIRST_MILESTONE_SCENES: readonly StoryScene[] = [
  milestone(1003, 'legacy', {
    id: 'char_valdo_legacy',
    chapter: 1,
    titleKey: '人物章　黄金の檻の扉',
    subtitleKey: '蒐集卿ヴァルド',
    bgm: 'turn',
    pages: [
      beside(
        VALDO,
        '私室に掛けた一振りの前で、ヴァルドは目録を開いた。羽根ペンが、値段の欄の上で止まっている。',
      ),
      say(VALDO, '「数字を書けば、後の者は数字を読む。日付にしよう。それと、鍛冶師殿の炉の名をね」'),
      beside(VALDO, '書き終えた行に、彼は砂を二度振った。袖口で、蔵の鍵の鎖が小さく鳴る。'),
      say(VALDO, '「いつか、蔵を開けるよ。誰も読まない目録など、ただの荷札の束だからね」'),
      beside(VALDO, '『いつか』に日付はなかった。それでも彼は帰る前に、目録の最後へ来客の欄を引いていった。'),
    ],
  }),
  milestone(1004, 'price', {
    id: 'char_selena_price',
    chapter: 3,
    titleKey: '人物章　夜に値札はない',
    subtitleKey: '闇商会のセレナ',
    bgm: 'turn',
    pages: [
      beside(SELENA, '浸食の深い短剣が、夜市へ渡っていく。布で包む前に、セレナは刃へ灯りを近づけた。'),
      say(SELENA, '「怖い子ね。でも、夜に値札はないの。何に化けるかは、買った人が決めるわ」'),
      beside(SELENA, 'あなたは剣の名と浸食の深さを読み上げ、帳面に書いた。セレナの笑みが、頁の上で止まる。'),
      say(SELENA, '「消えない記録ね。……高くつくのよ、そういうの。買う人にも、売った私にも」'),
      beside(SELENA, '灯りは路地の角を曲がり、見えなくなった。帳面の一行は、朝になっても残っている。'),
    ],
  }),
  milestone(1005, 'dragon', {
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
  milestone(1006, 'trust', {
    id: 'char_adelaide_trust',
    chapter: 2,
    titleKey: '人物章　黎明へ集う声',
    subtitleKey: '王女アデライド',
    bgm: 'turn',
    pages: [
      beside(
        ADELAIDE,
        '王国軍の兵から、礼状が届くようになった。アデライドはそのうちの十通を、金床に並べた。',
      ),
      say(ADELAIDE, '「将軍の報告書に、この方たちの名はありません。綴りも、ずいぶん自由です」'),
      beside(
        ADELAIDE,
        '一通だけ、字が大きく傾いていた。右手を失くし、左手で書いたのだという。彼女はそれを一番上に置いた。',
      ),
      say(ADELAIDE, '「城へ届く声は、みな清書されています。わたくしは、清書される前の声が聞きたいのです」'),
      beside(ADELAIDE, '帰るとき、彼女が持っていったのは九通だった。残る一通は、あなた宛てだ。'),
    ],
  }),
  milestone(1008, 'reforge', {
    id: 'char_dwarkin_reforge',
    chapter: 1,
    titleKey: '人物章　鉄の二度目の声',
    subtitleKey: '老鍛冶ドワルキン',
    bgm: 'turn',
    pages: [
      beside(
        DWARKIN,
        '打ち直した刃を、ドワルキンは耳の横で弾いた。高い音が消える前に、低い音がもうひとつ続く。',
      ),
      say(DWARKIN, '「二度目の声じゃな。古い傷を、よう継いだ。新しい鋼で埋める阿呆が多いんじゃ」'),
      beside(
        DWARKIN,
        '節くれた爪が、継ぎ目の上を行き来する。どこにも掛からない。それでも光にかざせば、傷の筋は見える。',
      ),
      say(DWARKIN, '「だが、棟の焼きが甘い。次に打ち直す者のために、残したか。ふん」'),
      beside(DWARKIN, '老人は帰り際、自分の鎚で金床を一度だけ叩いた。職人の礼は、それで足りる。'),
    ],
  }),
  milestone(1009, 'law', {
    id: 'char_felis_law',
    chapter: 2,
    titleKey: '人物章　三つの灰',
    subtitleKey: '魔導院長フェリス',
    bgm: 'arcane',
    pages: [
      beside(FELIS, '三枚の小皿に、三つの灰が盛ってある。あなたが知り尽くした素材の、燃え残りだ。'),
      say(
        FELIS,
        '「色も重さも違う。だが見たまえ、揃って同じ向きに流れたがる。私の第四の法則は、これで死んだ」',
      ),
      beside(FELIS, 'フェリスは理論の頁を破らず、一本の線で消した。消された字は、まだ読める。'),
      say(FELIS, '「誤りも残しておく。次の者が、同じ石で転ばずに済む。いや、一度は転ぶべきかな」'),
      beside(FELIS, '風もないのに、灰のひとつが皿の縁へ寄った。老人は新しい頁に、その向きだけを書き留めた。'),
    ],
  }),
  milestone(1010, 'return', {
    id: 'char_vargas_return',
    chapter: 2,
    titleKey: '人物章　百人の帰路',
    subtitleKey: '傭兵王バルガス',
    bgm: 'turn',
    pages: [
      beside(
        VARGAS,
        'バルガスは新しい両手剣を担いだまま、床に座り込んだ。太い指が、針の穴に糸を通そうとしている。',
      ),
      say(VARGAS, '「笑うなよ、鍛冶屋！　百枚縫うんだ。一枚も、落とすわけにいかん」'),
      beside(VARGAS, '鞘袋の裏に、傭兵の札が並んでいく。書いてあるのは、酒場の呼び名ではない本当の名だ。'),
      say(VARGAS, '「帰ったら、一枚ずつ本人の手に返す。……余りは、出さん」'),
      beside(VARGAS, '九十九枚目で、糸が尽きた。あなたは鞴を繕う革紐を切り、黙って渡した。'),
    ],
  }),
  milestone(1011, 'wind', {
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
  milestone(1013, 'verse', {
    id: 'char_noct_verse',
    chapter: 1,
    titleKey: '人物章　剣が得た第一節',
    subtitleKey: '吟遊詩人ノクト',
    bgm: 'turn',
    pages: [
      beside(NOCT, '異名を得た剣の来歴を、ノクトは声に出して読んだ。持ち主の名が、古い順に並んでいる。'),
      say(NOCT, '「英雄、騎士……おや、ここは名前がない。『名も知らぬ客』とだけある」'),
      beside(NOCT, '竪琴の弦が、一本だけ鳴った。指は華やかな名の上ではなく、空いた行の上で止まっている。'),
      say(NOCT, '「第一節は、この人にしよう。英雄から始めると、みんな途中で帰ってしまうから」'),
      beside(NOCT, '唄い出しは、誰かが扉を押す音だった。あなたは鎚を置き、終わりまで聞いた。'),
    ],
  }),
  milestone(1014, 'abyss', {
    id: 'char_morgana_abyss',
    chapter: 2,
    titleKey: '人物章　深淵の輪郭',
    subtitleKey: '辺境伯モルガナ',
    bgm: 'arcane',
    pages: [
      beside(
        MORGANA,
        '闇を宿した片手剣は、抜いても縁が見えなかった。モルガナは、見えない所を指で辿っている。',
      ),
      say(MORGANA, '「輪郭がありますね。形のないものは、量れませんでした。これなら、握れます」'),
      beside(MORGANA, '影が指先から這い上がり、手首で止まった。彼女は止まった場所を、袖の釦で覚えた。'),
      say(
        MORGANA,
        '「ここを越えたら、門の者に取り上げさせます。七つの村を守って、八つ目を私が潰しては困りますから」',
      ),
      beside(MORGANA, '女が去っても、金床の影はすぐには戻らなかった。あなたは釦の位置を、帳面に描き写した。'),
    ],
  }),
  milestone(1016, 'blood', {
    id: 'char_gufa_blood',
    chapter: 2,
    titleKey: '人物章　血盟の名',
    subtitleKey: '血盟の戦鬼グファ',
    bgm: 'fall',
    pages: [
      beside(GUFA, '血を宿した両手剣が、鞘の中で脈打っている。グファはそれを膝に置き、額を寄せた。'),
      say(GUFA, '「まず覚えろ。斬っちゃならねえ、名だ」'),
      beside(GUFA, '血盟の兄弟の名が、ひとつずつ刃に吹き込まれた。呼ぶたびに、脈がわずかに遅くなる。'),
      say(GUFA, '「……これで全部。おまえも、血盟だ」'),
      beside(GUFA, '男は新しい傷をひとつ、腕ではなく柄に刻んだ。命を数えない傷は、これが初めてらしい。'),
    ],
  }),
  milestone(1017, 'routes', {
    id: 'char_hadis_routes',
    chapter: 1,
    titleKey: '人物章　十五本の道',
    subtitleKey: '商隊長ハディス',
    bgm: 'turn',
    pages: [
      beside(
        HADIS,
        '十五の素材が、人の手を伝ってこの炉へ届くようになった。ハディスは新しい地図を、金床いっぱいに広げた。',
      ),
      say(HADIS, '「線が十五本。うち六本は、去年は無かった道だ」'),
      beside(HADIS, 'どの線も、井戸と、誰かの家の戸口を通っていた。近道は一本もない。'),
      say(HADIS, '「砂は三日で足跡を消す。道を覚えてるのは地図じゃない。そこに住んでる連中だ」'),
      beside(HADIS, '地図の端に、小さな炉の印が描き足してあった。十五本の線は、どれもそこで終わっている。'),
    ],
  }),
  milestone(1018, 'measure', {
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
  milestone(1019, 'bridge', {
    id: 'char_lindwurm_bridge',
    chapter: 3,
    titleKey: '人物章　鎖ではなく橋',
    subtitleKey: '竜の巫女リンドヴルム',
    bgm: 'arcane',
    pages: [
      beside(LINDWURM, '竜を宿した大剣に、リンドヴルムは胸の鱗を触れさせた。壁の剣が、いっせいに鳴りやむ。'),
      say(LINDWURM, '「お返事がありました。吠えずに答えてくださったのは、この方が初めてです」'),
      beside(LINDWURM, '刃の底で、低い音がひとつ続いている。唸り声より、猫が喉を鳴らす音に近い。'),
      say(LINDWURM, '「鎖は、引けば来ます。橋は、渡ってくるのを待つものです。……私は、待てます」'),
      beside(
        LINDWURM,
        '彼女は大剣を背負わず、両腕に抱いて帰った。帳面の用途の欄に、あなたは『橋』と書いた。',
      ),
    ],
  }),
  milestone(1020, 'balance', {
    id: 'char_cardinal_balance',
    chapter: 3,
    titleKey: '人物章　白昼と夜の秤',
    subtitleKey: '影の枢機卿',
    bgm: 'turn',
    pages: [
      beside(CARDINAL, '教会の礼状と、町の悪い噂が、同じ朝に届いた。どちらも、この工房の話だ。'),
      say(CARDINAL, '「昼に感謝され、夜に恐れられる。珍しいことでは、ありません」'),
      beside(
        CARDINAL,
        '枢機卿は白い封蝋と黒い封蝋を、金床に並べて置いた。大きさも重さも、変わらないように見える。',
      ),
      say(CARDINAL, '「どちらの印で出された命も、同じ手で書かれております。どなたの手かは、申せませんが」'),
      beside(CARDINAL, '帰り際に懐へ戻されたのは、白いほうだけだった。黒い封蝋は、朝まで金床の上にあった。'),
    ],
  }),
];
