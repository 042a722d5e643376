import type { ConversationScene } from '../../scene.ts';
import { choice, say, tell, turn } from '../rows.ts';

/** Owners who have grown too old for the sword come to settle what becomes of it. */
// biome-ignore format: what is said stands line by line
export const FAREWELL_SCENES: readonly ConversationScene[] = [
  {
    id: 'retire_with_heir',
    titleKey: '剣の行く末',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: true },
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を鞘ごと外し、両手で抱えて入ってきた。腰にないその姿は、初めて見る。'),
        say('「……もう振れない。目も、腕も、ついてこねえんだ」', 'pained'),
        say('「こいつの行く先を決めに来た。あんたに、決めてもらいたい」'),
      ], [
        choice('listen', 'honest',
          '「まず、あなたの話を聞こう」',
          '「長くなるぜ。いいのかい？」',
          { impression: 6, trust: 3, disclosure: 2 }),
        choice('blade', 'insight',
          '剣を受け取り、刃を検める',
          '「荒っぽく使った。それでも、一度も折れなかったよ」',
          { impression: 5, disclosure: 1 }),
      ]),
      turn('decide', [
        say('「子がいるんだ。まだ半人前だが、目だけは俺よりいい」'),
        tell('選ばねばならない。買い戻すか、その子へ継がせるか、それとも最後まで持たせるか。'),
      ], [
        choice('bequeath', 'honest',
          '「その子に継がせろ。剣も、そのつもりだろう」',
          '「いいのか。……あんたが打った剣だぞ」',
          { impression: 10, trust: 6, retirement: 'bequeath', aftermath: 'referral', end: true }),
        choice('buyback', 'business',
          '「引き取ろう。相応の額を払う」',
          '「正直、助かる。あいつに借金を残さずに済む」',
          { impression: 5, trust: 2, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。それはもう、あなたの剣だ」',
          '「そう言ってくれる鍛冶屋で、よかったよ」',
          { impression: 9, trust: 6, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
  {
    id: 'retire_alone',
    titleKey: '置いていくもの',
    when: { arrival: ['Retirement'], retiring: true, retirementHasHeir: false },
    priority: 4,
    weight: 100,
    turns: [
      turn('open', [
        tell('{name}は剣を台の上に置いた。それきり、しばらく手をどけなかった。'),
        say('「もう潮時だ。これ以上握っていたら、剣に気の毒だ」', 'pained'),
      ], [
        choice('ask', 'insight',
          '「継ぐ者は、いないのか」',
          '「いない。そういう生き方を選んだ。……悔いはないよ」',
          { impression: 6, disclosure: 3 }),
        choice('quiet', 'honest',
          '黙って、その手が離れるのを待つ',
          '「……すまない。もう少しだけ」',
          { impression: 8, trust: 4, disclosure: 2 }),
      ]),
      turn('decide', [
        tell('継ぐ者はいない。ならば行き先は二つ——工房へ戻すか、最後までその手に。'),
      ], [
        choice('buyback', 'business',
          '「引き取ろう。次の持ち主を、私が選ぶ」',
          '「頼む。まだ働ける剣だ。錆びつかせないでくれ」',
          { impression: 6, trust: 3, retirement: 'buyback', end: true }),
        choice('keep', 'honest',
          '「持っていろ。最後まで、その手に」',
          '「剣も、そうしたがっている気がする」',
          { impression: 10, trust: 7, retirement: 'keep', aftermath: 'rumor', end: true }),
      ]),
    ],
  },
];
