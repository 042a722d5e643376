import type { Locale } from '../../game/src/i18n/locale.ts';
import { listFolders, readFolder } from '../../game/src/i18n/lookup/dictionaries.ts';
import { lookupDirect } from '../../game/src/i18n/lookup/lookup.ts';

export interface StoredText {
  /** The file in the store, as "content/people/filo/de.ts". */
  place: string;
  /** With its slots open. */
  text: string;
}

/** The language whose files a translator edits: traditional Chinese follows from the simplified, and Japanese is the key. */
export function writtenLocale(locale: Locale): Locale {
  if (locale === 'ja') return 'en';
  return locale === 'zh-Hant' ? 'zh-Hans' : locale;
}

/** What a language says for each Japanese text. */
export function readStore(locale: Locale): ReadonlyMap<string, StoredText> {
  const written = writtenLocale(locale);
  return new Map(
    listFolders(written).flatMap((folder) =>
      Object.keys(readFolder(folder, written)).map((key) => {
        const text = locale === 'ja' ? key : lookupDirect(key, locale)!;
        return [key, { place: `${folder}${written}.ts`, text }];
      }),
    ),
  );
}
