import { getDictionary } from './dictionaries.ts';

/** The English of a list of names such as 鉄の剣・《暁》ユーリ, which news lines hold. */
export function translateNameList(text: string): string {
  return text.split('・').map(translateListItem).join(' · ');
}

function translateListItem(item: string): string {
  return item
    .replace(/^[^「『《（×]+/, translateName)
    .replace(/「([^」]*)」|『([^』]*)』/g, (_, single, double) => `“${translateName(single ?? double)}”`)
    .replace(/《([^》]*)》/g, (_, name) => `《${translateName(name)}》`)
    .replace(/（([^）]*)）/g, (_, name) => ` (${translateName(name)})`);
}

function translateName(name: string): string {
  return getDictionary('en').get(name) ?? name;
}
