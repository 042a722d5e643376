import { describe, expect, it } from 'vitest';
import { misprintsOf } from '../test-misprints.ts';
import { CAST } from './cast.ts';

interface Line {
  id: number;
  /** Such as "sheet.visit.0". */
  slot: string;
  text: string;
}

function linesOf(id: number, words: object, path = ''): Line[] {
  return Object.entries(words).flatMap(([key, value]) => {
    if (value === null) return [];
    const slot = path + key;
    return typeof value === 'string' ? [{ id, slot, text: value }] : linesOf(id, value, `${slot}.`);
  });
}

const LINES = CAST.flatMap(({ id, words: { talks, ...lines } }) => linesOf(id, lines));

/** What a line names, in any order. All others name nothing. */
const SLOTS: Readonly<Record<string, string>> = {
  'sheet.reserved.0': 'reservedSword',
  'sheet.commission.0': 'commissionMaterial',
  'sheet.material.0': 'material qty',
  'sheet.find.0': 'material',
  'sheet.find.1': 'material',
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

/** The words for "I". */
const SELVES = /わたくし|わたし|わし(?!く|い)|俺|僕|ぼく|私(?!た?ち|物|財|情)/g;

/** People who would say no more than this. */
const SHARED_TEXTS: ReadonlySet<string> = new Set([
  '「そうか。なら俺が持ち帰る」',
  '「分かりました。私が届けます」',
  '「ありがとうございます。無理して持つところでした」',
  '「分かりました。聞いたとおりに、伝えます」',
  '「承知した。その返事を、そのまま伝えよう」',
]);

const selfOf = (id: number) => CAST.find((person) => person.id === id)!.self;

function faultsOf({ id, slot, text }: Line): string[] {
  const faults = misprintsOf(text);
  const isOnPanel = slot.startsWith('exhibition');
  if (!isOnPanel && !/^「.*」$/.test(text)) faults.push('no brackets');
  const slots = [...text.matchAll(/\{(\w+)\}/g)].map(([, name]) => name).sort();
  if (slots.join(' ') !== (SLOTS[slot] ?? '')) faults.push('wrong slots');
  if (!(WORDING[slot] ?? /./).test(text)) faults.push('misses its fixed wording');
  const length = text.replace(/\{\w+\}/g, '').length;
  if (length < 6 || length > 54) faults.push(`${length} characters`);
  const strangers = (text.match(SELVES) ?? []).filter((self) => !selfOf(id).test(self));
  return strangers.length > 0 ? [...faults, `says ${strangers}`] : faults;
}

describe('the words of the named customers', () => {
  it('are clean and complete', () => {
    const faults = LINES.flatMap((line) =>
      faultsOf(line).map((fault) => `${line.id} ${line.slot}: ${fault}: ${line.text}`),
    );
    expect(faults).toEqual([]);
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
