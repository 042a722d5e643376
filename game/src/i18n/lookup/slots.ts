import { germanDative } from '../formats/german.ts';
import type { Locale } from '../locale.ts';

const RARITY_JAPANESE: Readonly<Record<string, string>> = {
  Common: '並',
  Rare: '希少',
  Epic: '極',
  Legendary: '伝説',
  Cursed: '呪',
};

/** The game names rarities by their ids; texts show the word. */
export function rarityToJapanese(slotName: string, value: string): string {
  return slotName === 'rarity' ? (RARITY_JAPANESE[value] ?? value) : value;
}

/**
 * Puts a value in place of a slot such as {name}. A form like {qty|it|them} becomes its first word for the
 * value 1 and its second word for any other.
 */
export function fillSlot(text: string, slot: string, value: string, locale: Locale): string {
  let filled = text;
  if (slot.startsWith('{') && text.includes(`${slot.slice(0, -1)}|`)) {
    const isOne = value.replace(/[,\s]/g, '') !== '' && Number(value.replace(/[,\s]/g, '')) === 1;
    const plural = new RegExp(`\\{${slot.slice(1, -1)}\\|([^|{}]*)\\|([^|{}]*)\\}`, 'g');
    filled = text.replace(plural, (_, one, many) => (isOne ? one : many));
  }
  if (locale === 'de') return fillGermanSlot(filled, slot, value);
  if (value === 'any moment now')
    filled = filled.replaceAll(`in ${slot}`, slot).replaceAll(`${slot} left`, slot);
  return filled.replaceAll(slot, () => value);
}

/** "in", "vor", "seit" and "nach" change the case of the length of time behind them. */
function fillGermanSlot(text: string, slot: string, value: string): string {
  const [first = '', ...rest] = text.split(slot);
  return rest.reduce((filled, next) => {
    const preposition = /(?<!\p{L})(in|vor|seit|nach)\s*$/u.exec(filled)?.[1];
    if (!preposition) return filled + value + next;
    const dative = preposition === 'in' && value === 'bald' ? 'Kürze' : germanDative(value);
    return filled + dative + next;
  }, first);
}
