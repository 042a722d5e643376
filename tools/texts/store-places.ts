import type { Locale } from '../../game/src/i18n/locale.ts';
import { LEANS_ON, listFolders, readFolder } from '../../game/src/i18n/lookup/dictionaries.ts';

/**
 * The file in the store that holds each Japanese text, as "content/people/filo/de.ts": for traditional Chinese mostly
 * the simplified one, and for Japanese the English one.
 */
export function readPlaces(locale: Locale): ReadonlyMap<string, string> {
  return new Map(
    [LEANS_ON[locale] ?? locale, locale].flatMap((written) =>
      listFolders(written).flatMap((folder) =>
        Object.keys(readFolder(folder, written)).map((key) => [key, `${folder}${written}.ts`] as const),
      ),
    ),
  );
}

/** The file of the sentences that have no key of their own. */
export const rulesPlace = (locale: Locale): string => `rules/${LEANS_ON[locale] ?? locale}.ts`;
