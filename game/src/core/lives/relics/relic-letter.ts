import type { RelicConsultation } from '../contracts/ledger-records.ts';
import type { Custody } from '../owners/owner-record.ts';

/** Where a relic is one month after the decision. */
export interface RelicWhereabouts {
  /** Still held by whoever received it. */
  isWithRecipient: boolean;
  custody?: Custody;
  isInStock: boolean;
  isForSale: boolean;
  isInGallery: boolean;
}

const MOVED_ON =
  '「{sword}」の行き先はその後に変わった。最初の約束だけで結末を決めず、剣の来歴を確かめたい。';

/** An owner who died or lost the sword left a family behind; all others still have their own circle. */
export function leftBereaved({ returnCause }: RelicConsultation): boolean {
  return !returnCause || returnCause === 'died' || returnCause === 'lost';
}

/** The letter that tells how it went on. A sword that has moved since has its own story. */
export function relicLetter(relic: RelicConsultation, now: RelicWhereabouts): string {
  switch (relic.decision) {
    case 'heir':
      if (!now.isWithRecipient) return MOVED_ON;
      return '「{sword}」を帯びる{name}から便りが来た。「先代の名ではなく、自分の仕事を残したい」。剣は今も本人の手にある。家族は見守ることにした。';
    case 'family':
      if (!now.isWithRecipient || now.custody !== 'family') return MOVED_ON;
      return leftBereaved(relic)
        ? '「{sword}」は家族のもとで封じて保管された。跡継ぎには渡らず、戦場へも出ない。「もう帰りを待たずに済む」と礼状が届いた。'
        : '「{sword}」は関係者のもとで封じて保管された。次の戦いへ渡さず、歩んだ日々を残すことにした。';
    case 'collector':
      if (!now.isWithRecipient || now.custody !== 'collection') return MOVED_ON;
      return relic.preserveName !== false
        ? '蒐集卿の収蔵目録に「{sword}」と先代の名が並んだ。剣は私蔵され、家族には目録の写しが届いた。'
        : '蒐集卿は「{sword}」を作者と性能だけで収蔵した。先代の名は目録にない。家族からの便りは途絶えた。';
    case 'keep':
      if (!now.isInStock || now.isForSale) return MOVED_ON;
      return '「{sword}」は工房に残っている。跡継ぎから「気が変わったら知らせてほしい」と便りが来た。売上も新しい持ち主も生まれていない。';
    case 'museum':
      if (!now.isInGallery) return MOVED_ON;
      return '展示された「{sword}」を家族が見に来た。持ち帰る代わりに、ここへ会いに来ることにした。剣は工房の収蔵品として残る。';
    case 'reforge':
      if (!now.isInStock) return MOVED_ON;
      return '打ち直された「{sword}」を見て、跡継ぎは新しい刃に触れた。「同じ傷のまま、継ぐ必要はないんだね」。剣はまだ工房にあり、次の売り先は選べる。';
    default:
      return MOVED_ON;
  }
}
