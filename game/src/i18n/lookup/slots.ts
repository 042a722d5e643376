import { fitEnglishSlot } from '../formats/english.ts';
import { fitGermanSlot, joinArticle } from '../formats/german.ts';
import { choosePlurals } from '../formats/plural.ts';
import { fitRussianSlot } from '../formats/russian.ts';
import { fitIntoSentence } from '../formats/sentence.ts';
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

/** Changes the words round a slot to those that go with its value. */
const SLOT_FITTERS: Partial<Record<Locale, (text: string, slot: string, value: string) => string>> = {
  de: fitGermanSlot,
  en: fitEnglishSlot,
  ru: fitRussianSlot,
};

/**
 * Puts a value in place of a slot such as {name}, and chooses the plurals that go with it. Where the text asks
 * for another form of the value, as {foe:dative} does, `findForm` may know it.
 */
export function fillSlot(
  text: string,
  slot: string,
  value: string,
  locale: Locale,
  findForm: (form: string) => string | undefined = () => undefined,
): string {
  const opening = slot.slice(0, -1);
  if (!text.includes(opening)) return text;
  const counted = choosePlurals(text, slot, value, locale);
  const sentence = SLOT_FITTERS[locale]?.(counted, slot, value) ?? counted;
  const filled = sentence.replace(
    new RegExp(`\\${opening}(?::(\\w+))?${slot.at(-1)}`, 'g'),
    (_, form: string | undefined, offset: number) =>
      fitIntoSentence((form && findForm(form)) || value, sentence.slice(0, offset), locale),
  );
  const dative = sentence.includes(`${opening}:dative`) ? findForm('dative') : undefined;
  return locale === 'de' && dative ? joinArticle(filled, dative) : filled;
}
