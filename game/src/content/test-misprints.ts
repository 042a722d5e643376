/**
 * Names the typographic faults of a Japanese text: patterns catch wrong signs and blanks, and a
 * stack checks that the brackets nest. No pattern has the g flag, so `test` keeps no position
 * between texts.
 */
const MISPRINTS: readonly (readonly [string, RegExp])[] = [
  ['half-width punctuation', /[!?,.:;()"'~]/],
  ['a single …', /(?<!…)(?:……)*…(?!…)/],
  ['no wide blank after ！ or ？', /[！？](?![　」』！？）]|$)/],
  ['a full stop before the closing bracket', /。[」』]/],
  ['a blank at the edge', /^\s|\s$/],
];

const BRACKETS: Readonly<Record<string, string>> = {
  '」': '「',
  '』': '『',
  '》': '《',
  '）': '（',
  '】': '【',
};

/** For tests: what a proofreader would mark in a Japanese text. */
export function misprintsOf(text: string): string[] {
  const faults = MISPRINTS.filter(([, pattern]) => pattern.test(text)).map(([fault]) => fault);
  return isBalanced(text) ? faults : [...faults, 'unbalanced brackets'];
}

function isBalanced(text: string): boolean {
  const open: string[] = [];
  for (const sign of text) {
    // For 「『」 the stack pops 『 where 「 is due, so the text fails; a closing sign on an empty stack
    // pops undefined and fails too.
    if (Object.values(BRACKETS).includes(sign)) open.push(sign);
    else if (sign in BRACKETS && open.pop() !== BRACKETS[sign]) return false;
  }
  // Whatever is left was opened and never closed.
  return open.length === 0;
}
