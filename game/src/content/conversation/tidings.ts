import type { SceneCondition } from './scene.ts';

/** What a visitor tells who is asked how things are. */
export interface Tidings {
  /** Unique among the common ones, and kept in saves. */
  id: string;
  when: SceneCondition;
  textKey: string;
}

const SPRING = { season: [0] };
const SUMMER = { season: [1] };
const AUTUMN = { season: [2] };
const WINTER = { season: [3] };

/** Told, not spoken, and without a name, so that they suit everybody. */
// biome-ignore format: what is told stands line by line
const ROWS: readonly (readonly [id: string, when: SceneCondition, textKey: string])[] = [
  ['inn', {}, '街道の宿が、麦酒を水で薄めているという。三軒まわって、三軒とも同じ味だったそうだ。'],
  ['ferry', {}, '渡し舟が沈んで、向こう岸まで半日の回り道だったという。話より先に、靴の底がそう言っていた。'],
  ['baby', {}, '宿の赤ん坊を、半日預かったという。剣より軽くて、どこに力を入れればいいのか分からなかったそうだ。'],
  ['purse', {}, '市で財布をすられ、翌朝、中身ごと窓辺に返っていたという。「次はもっと入れておけ」と紙が添えてあったそうだ。'],
  ['friend', {}, '道で古い知り合いに会ったのに、名が出てこなかったという。別れてから思い出し、走って戻って、呼んできたそうだ。'],
  ['cobbler', {}, '靴屋が代替わりしたという。話のあいだ、新しい靴は一度も床板を鳴らさなかった。'],
  ['well', {}, '井戸端で聞いた噂が三つ。二つは、この工房のことだったという。どちらも、当たっていなかった。'],
  ['dog', {}, '二つ先の村から、犬がついてきたという。いまも戸の外で待っている。名前は、まだ相談中だそうだ。'],
  ['letter', {}, '三年前に出した手紙の返事が、きのう届いたという。差出人は、もう隣に住んでいるそうだ。'],
  ['mill', {}, '村の水車が、ある朝から逆に回っているという。誰も困らないので、そのままだそうだ。'],
  ['cheese', {}, '賭けに勝って、チーズを丸ごと一つもらったという。それから三日は、やけに友人が多かったそうだ。'],
  ['tooth', {}, '歯を抜きに床屋へ行って、髭の話だけして帰ってきたという。歯は、その日から痛まないそうだ。'],
  ['hat', {}, '風に飛ばされた帽子を、知らない人がかぶって歩いていたという。似合っていたので、黙っていたそうだ。'],
  ['calf', {}, '宿の子牛に、自分と同じ名がついたという。呼ばれて返事をすると、たいてい牛のほうだそうだ。'],
  ['tune', {}, '道連れの鼻歌が、頭から離れないという。話のあいだにも、二度ほど漏れた。'],
  ['lock', {}, '鍵を失くして錠前屋を呼んだら、錠前屋も鍵を失くしていたという。朝まで、二人で外にいたそうだ。'],
  ['bees', {}, '蜂の群れが、宿の看板に住みついたという。いまでは宿のほうが、「蜂」と呼ばれているそうだ。'],
  ['scarecrow', {}, '夜道で、案山子に挨拶をしたという。返事があったので、案山子ではなかったそうだ。'],
  ['mud', SPRING, '雪解けの道で、荷車が泥にはまったという。押した者が四人、押すふりをした者が二人いたそうだ。'],
  ['swallow', SPRING, '燕が去年の巣を見つけられず、三日も軒をまわっていたという。板を一枚打ってやったら、その日に入ったそうだ。'],
  ['seed', SPRING, '種麦の値が上がって、村はその話ばかりだという。剣の値を訊く者は、ひとりもいなかったそうだ。'],
  ['horses', SUMMER, '暑さで、馬が川から上がろうとしなかったという。仕方なく、みんなで川に入ったそうだ。'],
  ['queue', SUMMER, '井戸が細って、水汲みの列ができたという。並んでいるあいだに、長い喧嘩が一つ片づいたそうだ。'],
  ['rope', SUMMER, '夏祭りの綱引きで、負けたほうが綱をもらって帰ったという。勝ったほうは、まだ首をひねっているそうだ。'],
  ['apples', AUTUMN, '林檎もぎを手伝ったら、二つ、樽に落ちたという。林檎ではなく、人がだそうだ。'],
  ['sickle', AUTUMN, '刈り入れの手が足りず、三日だけ鎌を握ったという。手のひらの豆が、剣とは違うところにできていた。'],
  ['mushroom', AUTUMN, '橋のたもとの茸を、食べた者と、食べなかった者がいるという。食べたほうは、昨日までは笑っていたそうだ。'],
  ['hut', WINTER, '峠の小屋で二晩、雪に閉じ込められたという。薪は足りた。話の種は、一晩目で尽きたそうだ。'],
  ['toll', WINTER, '川が凍って、橋の番人が暇になったという。いまは氷の上で、渡し賃を取っているそうだ。'],
  ['cold', WINTER, '風邪で五日寝込み、起きたら、雪が窓まで来ていたという。戸口だけは、誰かが掘ってくれてあったそうだ。'],
  ['stable', { atWar: true }, '宿はどこも兵でいっぱいで、馬小屋に寝たという。馬のほうが、行儀がよかったそうだ。'],
  ['parcel', { atWar: true }, '街道の検問で、荷を四度ほどかされたという。四度目には、兵のほうが包み方を覚えていたそうだ。'],
  ['bread', { atWar: true }, 'パンの値が倍になったという。粉屋は戦のせいだと言い、戦から戻った者は、粉屋のせいだと言うそうだ。'],
  ['shoe', { hasYourSword: true }, '剣を提げる側だけ、靴が早く減るという。靴屋に理由を訊かれ、答えるのに半刻かかったそうだ。'],
  ['neighbour', { hasYourSword: true }, '宿で剣を枕もとに置いたら、相部屋の客が黙って出ていったという。静かな夜だったそうだ。'],
  ['oil', { hasYourSword: true }, '長雨のあいだ、料理の油をみんな剣に回したという。おかげで、三日とも茹でた芋だったそうだ。'],
  ['scars', { hasYourSword: true, minHeldTurns: 24 }, '子どもにせがまれて、鞘だけ触らせたという。傷を数えられ、七つまでは由来を話せたそうだ。'],
  ['map', { hasYourSword: true, minHeldTurns: 72 }, '鞘を替えようとしたら、職人に断られたという。この傷の並びは、もう地図だからと言われたそうだ。'],
  ['hill', { hasYourSword: true, maxLifespanDays: 72 }, '若い者に、荷を持とうかと訊かれたという。断って、坂の上で後悔したそうだ。'],
  ['chairs', { hasYourSword: true, maxLifespanDays: 72 }, '古い仲間の集まりで、椅子が二つ余ったという。どちらの前にも、酒を注いできたそうだ。'],
];
export const COMMON_TIDINGS: readonly Tidings[] = ROWS.map(([id, when, textKey]) => ({ id, when, textKey }));

/** Of a fight that the visitor has just had with the smith's sword. */
// biome-ignore format: what is told stands line by line
const FIGHTS: readonly (readonly [id: string, textKey: string])[] = [
  ['fire', '{deedGround}の{foe}の話だった。肝心なところで薪がはぜた。聞き返すと、何もかも二倍の大きさになった。'],
  ['ruler', '{deedGround}で{foe}とどう渡り合ったかを、身振りだけで聞いた。台の上の物差しが、剣の役だった。'],
  ['pickles', '{deedGround}の近くの村で、{foe}の礼に漬物をひと樽もらったという。まだ、食べ終わらないそうだ。'],
  ['bill', '{deedGround}で{foe}と向き合ったとき、まず宿の勘定を思い出したという。まだ、払っていなかったそうだ。'],
  ['song', '{foe}の話は、もう酒場で唄になっているという。{deedGround}で逃げた回数だけ、唄では抜けているそうだ。'],
  ['boot', '{deedGround}で、{foe}より先に靴が駄目になったという。片方は、まだあそこに落ちているそうだ。'],
  ['children', '{deedGround}の近くの子どもたちが、{foe}の役を取り合っているという。討つほうの役は、人気がないそうだ。'],
  ['porridge', '{foe}のことは、ひと言だけだった。{deedGround}の帰りに食べた粥の話は、長かった。'],
];
export const DEED_TIDINGS: readonly Tidings[] = FIGHTS.map(([id, textKey]) => ({ id, when: {}, textKey }));
