import { describe, expect, it } from 'vitest';
import { DEED_QUOTE_CUSTOMERS } from '../deeds/deed-lines.ts';
import { misprintsOf } from '../test-misprints.ts';
import { CUSTOMER_WORDS } from './cast.ts';

interface Line {
  id: number;
  /** Such as "sheet.visit.0". */
  slot: string;
  text: string;
}

function linesOf(id: number, words: object, path = ''): Line[] {
  return Object.entries(words).flatMap(([key, value]) => {
    if (typeof value === 'number') return [];
    const slot = path + key;
    return typeof value === 'string' ? [{ id, slot, text: value }] : linesOf(id, value, `${slot}.`);
  });
}

const LINES = CUSTOMER_WORDS.flatMap((words) => linesOf(words.id, words));

/** What a line names, in any order. All others name nothing. */
const SLOTS: Readonly<Record<string, string>> = {
  'sheet.reserved.0': 'reservedSword',
  'sheet.commission.0': 'commissionMaterial',
  'sheet.material.0': 'material qty',
  'sheet.recall': 'subject',
  secondRecall: 'subject',
  'buyback.0': 'buybackSword',
  'trophy.0': 'foe trophy',
  'reprisal.deceived': 'about deedSubject',
  'reprisal.broke': 'about deedSubject',
  'exhibition.ask': 'sword',
  'exhibition.counteroffer': 'price sword',
  'deeds.quotes.steady': 'foe',
  'deeds.quotes.valiant': 'foe',
  'deeds.quotes.reckless': 'foe',
  'deeds.trophy.0': 'foe trophy',
  'deeds.wish': 'foe trophy type',
};

/** Translations find these by their fixed wording. */
const WORDING: Readonly<Record<string, RegExp>> = {
  'sheet.reserved.0': /「\{reservedSword\}」/,
  'buyback.0': /「\{buybackSword\}」/,
  'exhibition.ask': /展示の「\{sword\}」/,
  'exhibition.counteroffer': /「\{sword\}」に\{price\}G/,
  'deeds.trophy.0': /『\{trophy\}』/,
  'deeds.wish': /^「\{foe\}の『\{trophy\}』/,
};

/** The word for "I". Nobody else's may slip in. */
const SELF: Readonly<Record<number, string>> = {
  1001: '俺', 1002: '私', 1003: '私', 1004: '私', 1005: '俺', 1006: 'わたくし', 1007: '俺', 1008: 'わし',
  1009: '私', 1010: '俺', 1011: '俺', 1012: '私', 1013: '私', 1014: '私', 1015: 'わたし', 1016: '俺',
  1017: '俺', 1018: 'ぼく', 1019: '私', 1020: '私', 1021: 'わたし', 1022: 'わたし', 1023: 'うち', 1024: '僕',
}; // biome-ignore format: a word list
const SELVES = /わたくし|わたし|わし(?!く|い)|俺|僕|ぼく|私(?!た?ち|物|財|情)/g;

/** People who would say no more than this. */
const SHARED_TEXTS: ReadonlySet<string> = new Set([
  '「そうか。なら俺が持ち帰る」',
  '「分かりました。私が届けます」',
  '「ありがとうございます。無理して持つところでした」',
  '「分かりました。聞いたとおりに、伝えます」',
  '「承知した。その返事を、そのまま伝えよう」',
]);

function faultsOf({ id, slot, text }: Line): string[] {
  const faults = misprintsOf(text);
  const isOnPanel = slot.startsWith('exhibition');
  if (!isOnPanel && !/^「.*」$/.test(text)) faults.push('no brackets');
  const slots = [...text.matchAll(/\{(\w+)\}/g)].map(([, name]) => name).sort();
  if (slots.join(' ') !== (SLOTS[slot] ?? '')) faults.push('wrong slots');
  if (!(WORDING[slot] ?? /./).test(text)) faults.push('misses its fixed wording');
  const length = text.replace(/\{\w+\}/g, '').length;
  if (length < 6 || length > 54) faults.push(`${length} characters`);
  const strangers = (text.match(SELVES) ?? []).filter((self) => self !== SELF[id]);
  return strangers.length > 0 ? [...faults, `says ${strangers}`] : faults;
}

describe('the words of the named customers', () => {
  it('are clean and complete', () => {
    const faults = LINES.flatMap((line) =>
      faultsOf(line).map((fault) => `${line.id} ${line.slot}: ${fault}: ${line.text}`),
    );
    expect(faults).toEqual([]);
    const ids = CUSTOMER_WORDS.map(({ id }) => id);
    expect(ids).toEqual([...new Set(ids)].sort((a, b) => a - b));
    expect(CUSTOMER_WORDS.filter(({ id, deeds }) => DEED_QUOTE_CUSTOMERS.has(id) !== !!deeds)).toEqual([]);
  });

  it('are nobody else’s', () => {
    const said = new Map<string, Line>();
    const copies = LINES.filter((line) => {
      const first = said.get(line.text);
      said.set(line.text, line);
      return first && !SHARED_TEXTS.has(line.text);
    });
    expect(copies).toEqual([]);
  });

  it('are no copies with a word exchanged', () => {
    const pairsOf = (text: string) =>
      new Set([...text.slice(0, -1)].map((letter, index) => letter + text[index + 1]));
    const likeness = (one: string, other: string) => {
      const [a, b] = [one, other].map((text) => pairsOf(text.replace(/\{\w+\}|[「」、。]/g, '')));
      return (2 * [...a!].filter((pair) => b!.has(pair)).length) / (a!.size + b!.size);
    };
    const copies = LINES.flatMap((line, index) =>
      LINES.slice(index + 1)
        .filter(
          ({ slot, text }) => slot === line.slot && text !== line.text && likeness(text, line.text) > 0.6,
        )
        .map(({ id, text }) => `${line.id} and ${id}: ${line.text} ${text}`),
    );
    expect(copies).toEqual([]);
  });
});
