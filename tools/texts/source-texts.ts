import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseAst } from 'vite';

/** A Japanese text of the game's code, as it may reach the player. */
export interface SourceText {
  /** Path from the sources' folder. */
  file: string;
  line: number;
  /** With a sample in place of each value. */
  sample: string;
  /** With a {slot} in place of each value: the key for the text store. */
  key: string;
}

interface Node {
  type: string;
  start: number;
  [property: string]: unknown;
}

type Piece = Pick<SourceText, 'sample' | 'key'>;

const JAPANESE = /[\u3040-\u30fa\u3400-\u9fff]/;
/** Reads as a number, and fits a name. */
const SAMPLE_VALUE = '12';
const MAX_VARIANTS = 12;

/** Helpers of tests, and words by which the game reads its own texts. */
const UNSEEN_FILES =
  /(^|\/)(test-[\w-]+|case-town|errand-shop|scene-voices|date-text|game-data-loader)\.ts$|(^|\/)(statistics\/|customer-reports|controls-page\/)/;

/** Halves of sentences that are looked up whole, and ids. */
const UNSEEN_TEXTS =
  /^(から買い叩いた|との約束を反故にした|に真価を正直に教えた|の獲物を剣に打つと請け合った|への仕打ちの)話$|^\{old\}を\{given\}と交換した$|\{kind\}が、|::|^supply_|「」/;

/** A word that every language has beside it needs no entry. */
const LANGUAGE_KEYS = new Set<unknown>(['ja', 'en', 'de', 'zh-Hans', 'zh-Hant', 'ko', 'ru']);

/** Plain-text reports for developers, which no screen shows. */
const REPORTS = /^(generate\w*Report|get\w+Info|getStatistics|formatAppraisal)$/;

/** Texts in these places tell things apart; nobody reads them. */
const COMPARING_METHODS = new Set([
  'includes',
  'startsWith',
  'endsWith',
  'indexOf',
  'split',
  'join',
  'replace',
  'replaceAll',
  'has',
  'get',
  'localeCompare',
]);

export function collectSourceTexts(folder: string): SourceText[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$|^i18n\//.test(file) && !UNSEEN_FILES.test(file))
    .sort()
    .flatMap((file) => readTexts(readFileSync(join(folder, file), 'utf8'), file));
}

export function readTexts(code: string, file: string): SourceText[] {
  if (!JAPANESE.test(code)) return [];
  const program = parseAst(code, { lang: file.endsWith('x') ? 'tsx' : 'ts' }) as unknown as Node;
  const constants = findConstants(program);
  const halves = findHalves(program, constants);
  const texts: SourceText[] = [];
  visit(program, null);
  return texts;

  function visit(node: Node, parent: Node | null): void {
    if (node.type.startsWith('TS') && !('expression' in node)) return;
    if (node.type === 'VariableDeclarator' && halves.has((node.id as Node).name)) return;
    if (node.type === 'Property' && LANGUAGE_KEYS.has((node.key as Node).name ?? (node.key as Node).value))
      return;
    if (REPORTS.test(`${((node.key ?? node.id) as Node | undefined)?.name}`)) return;
    if (isText(node)) {
      for (const { sample, key } of listVariants(node, constants, 0)) {
        const line = code.slice(0, node.start).split('\n').length;
        if (JAPANESE.test(key.replace(/\{\w+\}/g, '')) && !UNSEEN_TEXTS.test(key))
          texts.push({ file, line, sample, key });
      }
      for (const value of readValues(node)) visit(value, node);
      return;
    }
    for (const child of readChildren(node, parent)) visit(child, node);
  }
}

function isText(node: Node): boolean {
  return (
    (node.type === 'Literal' && typeof node.value === 'string') ||
    node.type === 'JSXText' ||
    node.type === 'TemplateLiteral' ||
    (node.type === 'BinaryExpression' && node.operator === '+' && joinsText(node))
  );
}

function joinsText(node: Node): boolean {
  return [node.left as Node, node.right as Node].some(isText);
}

/** Every way in which a text can be put together, as far as the file itself tells. */
function listVariants(node: Node, constants: ReadonlyMap<string, Node>, depth: number): Piece[] {
  const list = (part: unknown) => listVariants(part as Node, constants, depth + 1);
  if (depth > 8) return [readSlot(node)];
  switch (node.type) {
    case 'Literal':
      return typeof node.value === 'string' ? [toPiece(node.value)] : [readSlot(node)];
    case 'JSXText':
      return [toPiece(joinLines(node.value as string))];
    case 'TemplateLiteral': {
      const fixed = (node.quasis as { value: { cooked: string } }[]).map(({ value }) => [
        toPiece(value.cooked),
      ]);
      const values = (node.expressions as Node[]).map(list);
      return joinPieces(fixed.flatMap((piece, index) => [piece, values[index] ?? [toPiece('')]]));
    }
    case 'BinaryExpression':
      return node.operator === '+' ? joinPieces([list(node.left), list(node.right)]) : [readSlot(node)];
    case 'ConditionalExpression':
      return [...list(node.consequent), ...list(node.alternate)];
    case 'LogicalExpression':
      return [...list(node.left), ...list(node.right)];
    case 'TSAsExpression':
    case 'TSNonNullExpression':
    case 'ParenthesizedExpression':
      return list(node.expression);
    case 'Identifier': {
      const constant = constants.get(node.name as string);
      return constant ? list(constant) : [readSlot(node)];
    }
    default:
      return [readSlot(node)];
  }
}

/** A line break between two words of an element's text becomes a blank, also between Japanese ones. */
function joinLines(text: string): string {
  return text.replace(/^\s*\n\s*|\s*\n\s*$/g, '').replace(/\s*\n\s*/g, ' ');
}

function toPiece(text: string): Piece {
  return { sample: text, key: text };
}

/** Names a value after the last word of its expression: customer.name becomes {name}. */
function readSlot(node: Node): Piece {
  let named = node;
  while (named.type === 'CallExpression' || named.type === 'ChainExpression') {
    const [argument] = (named.arguments as Node[] | undefined) ?? [];
    named = (argument ?? named.callee ?? named.expression) as Node;
  }
  const word = named.type === 'MemberExpression' ? (named.property as Node).name : named.name;
  return { sample: SAMPLE_VALUE, key: `{${typeof word === 'string' ? word : 'value'}}` };
}

function joinPieces(parts: readonly (readonly Piece[])[]): Piece[] {
  return parts.reduce<Piece[]>(
    (joined, variants) =>
      joined
        .flatMap((start) =>
          variants.map((next) => ({ sample: start.sample + next.sample, key: start.key + next.key })),
        )
        .slice(0, MAX_VARIANTS),
    [toPiece('')],
  );
}

/** What a text is filled with may hold texts of its own, such as the separator of a list. */
function readValues(node: Node): Node[] {
  return readParts(node).filter((part) => !isText(part) && part.type === 'CallExpression');
}

function readParts(node: Node): Node[] {
  return listNodes(node.type === 'TemplateLiteral' ? node.expressions : [node.left, node.right]);
}

function readChildren(node: Node, parent: Node | null): Node[] {
  if (node.type === 'ImportDeclaration' || node.type === 'SwitchCase') return listNodes(node.consequent);
  if (node.type === 'BinaryExpression')
    return listNodes([node.left, node.right]).filter((side) => !isText(side));
  if (node.type === 'Property') return listNodes(node.computed ? [node.key, node.value] : node.value);
  if (node.type === 'CallExpression') {
    const method = ((node.callee as Node).property as Node | undefined)?.name;
    const compares = typeof method === 'string' && COMPARING_METHODS.has(method);
    return [
      node.callee as Node,
      ...listNodes(node.arguments).filter((argument) => !compares || !isText(argument)),
    ];
  }
  return Object.entries(node).flatMap(([name, value]) =>
    name === 'parent' || value === parent ? [] : listNodes(value),
  );
}

function listNodes(value: unknown): Node[] {
  return (Array.isArray(value) ? value : [value]).filter(
    (child): child is Node => typeof child === 'object' && child !== null && 'type' in child,
  );
}

/** Names that stand for a text or a choice between texts. */
function findConstants(program: Node): Map<string, Node> {
  const constants = new Map<string, Node>();
  const pending = [program];
  for (let node = pending.pop(); node; node = pending.pop()) {
    const name = (node.id as Node | null | undefined)?.name;
    const value = node.init as Node | null | undefined;
    if (node.type === 'VariableDeclarator' && typeof name === 'string' && value && choosesText(value)) {
      constants.set(name, value);
    }
    pending.push(...Object.values(node).flatMap(listNodes));
  }
  return constants;
}

/** Those of the names that stand inside a longer text. */
function findHalves(program: Node, constants: ReadonlyMap<unknown, Node>): Set<unknown> {
  const halves = new Set<unknown>();
  const pending = [program];
  for (let node = pending.pop(); node; node = pending.pop()) {
    if (isText(node)) {
      for (const { name } of readParts(node)) if (constants.has(name)) halves.add(name);
    }
    pending.push(...Object.values(node).flatMap(listNodes));
  }
  return halves;
}

function choosesText(node: Node): boolean {
  if (node.type !== 'ConditionalExpression') return isText(node);
  return choosesText(node.consequent as Node) || choosesText(node.alternate as Node);
}
