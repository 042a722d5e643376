import { HUNTING_GROUNDS } from '../../core/world/errands/hunting-grounds.ts';
import { hasJapaneseScript } from '../japanese-script.ts';
import type { Locale } from '../locale.ts';
import { listSourceKeys } from './dictionaries.ts';
import { GENERIC_LINE_MAP } from './generic-lines.ts';

/** A text with slots, which finds the text again once the game has filled it. */
export interface TemplatePattern {
  key: string;
  /** With their braces, in order. */
  slots: readonly string[];
  /** The captures of a filled text, one for each slot. */
  match(text: string): readonly string[] | null;
}

const SLOT = /\{\w+\}/g;

const GROUND_NAMES = HUNTING_GROUNDS.map((ground) => ground.name)
  .sort((a, b) => b.length - a.length)
  .map(escapeForPattern)
  .join('|');

const SLOT_PATTERNS: Readonly<Record<string, string>> = {
  // The label or the sentence before a person's name belongs to another text.
  '{name}': '([^：。]+?)',
  '{n}': '([+−-]?[\\d,.]+)',
  // "あと 3 度" counts times, not a length of time.
  '{span}': '((?![\\d,]+ 度$).+?)',
  '{ground}': `(${GROUND_NAMES}|.+?)`,
  '{deedGround}': `(${GROUND_NAMES}|.+?)`,
};

const templatePatterns = new Map<Locale, readonly TemplatePattern[]>();

export function getTemplatePatterns(locale: Locale): readonly TemplatePattern[] {
  let patterns = templatePatterns.get(locale);
  if (!patterns) {
    patterns = compileTemplatePatterns([...new Set([...listSourceKeys(locale), ...GENERIC_LINE_MAP.keys()])]);
    templatePatterns.set(locale, patterns);
  }
  return patterns;
}

/**
 * The template with the longest fixed text comes first: it says the most about what it fits. Among equals the
 * letters decide, and never the file that a text stands in.
 */
export function compileTemplatePatterns(keys: Iterable<string>): TemplatePattern[] {
  return [...keys]
    .filter((key) => /\{\w+\}/.test(key) && hasJapaneseScript(key))
    .map((key) => ({ key, fixedLength: key.replace(SLOT, '').length }))
    .sort((a, b) => b.fixedLength - a.fixedLength || (a.key < b.key ? -1 : 1))
    .map(({ key }) => compileTemplate(key));
}

function compileTemplate(key: string): TemplatePattern {
  const slots = key.match(SLOT) ?? [];
  const fixed = key.split(SLOT);
  const [start, end] = [fixed[0]!, fixed.at(-1)!];
  let pattern: RegExp | undefined;
  return {
    key,
    slots,
    match(text) {
      // There are thousands of templates: most need no expression to tell that they don't fit.
      if (!text.startsWith(start) || !text.endsWith(end)) return null;
      pattern ??= buildPattern(key, slots, fixed);
      return pattern.exec(text)?.slice(1) ?? null;
    },
  };
}

function buildPattern(key: string, slots: readonly string[], fixed: readonly string[]): RegExp {
  const isNumberedName = /^(素材|商品|顧客|壁)\{(id|n)\}$/.test(key);
  const captures = slots.map((slot) =>
    isNumberedName ? '([A-Za-z0-9,]+)' : (SLOT_PATTERNS[slot] ?? '(.+?)'),
  );
  const source = fixed.map((text, index) => escapeForPattern(text) + (captures[index] ?? '')).join('');
  return new RegExp(`^${source}$`);
}

function escapeForPattern(text: string): string {
  return text.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&');
}
