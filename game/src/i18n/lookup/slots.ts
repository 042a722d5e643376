import { joinArticle } from '../formats/german.ts';
import { choosePlurals } from '../formats/plural.ts';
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
  let sentence = choosePlurals(text, slot, value, locale);
  if (value === 'any moment now')
    sentence = sentence.replaceAll(`in ${slot}`, slot).replaceAll(`${slot} left`, slot);
  if (locale === 'en' && /^[aeio](?!ne\b)/i.test(value)) {
    sentence = sentence.replace(new RegExp(`\\ba (?=\\${slot})`, 'gi'), (article) => `${article[0]}n `);
  }
  const filled = sentence.replace(
    new RegExp(`\\${opening}(?::(\\w+))?${slot.at(-1)}`, 'g'),
    (_, form: string | undefined, offset: number) =>
      fitIntoSentence((form && findForm(form)) || value, sentence.slice(0, offset), locale),
  );
  const dative = sentence.includes(`${opening}:dative`) ? findForm('dative') : undefined;
  return locale === 'de' && dative ? joinArticle(filled, dative) : filled;
}
