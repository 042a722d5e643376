import {
  PERSONAL_RECALL_LINES,
  UNIQUE_CUSTOMER_LINES,
  type UniqueCustomerLines,
} from '../../content/conversation/line-sheets.ts';

/** What each line of a customer's sheet says in plain words. */
const GENERIC_LINES: Readonly<Record<keyof UniqueCustomerLines, readonly string[]>> = {
  visit: ['「剣を見に来ました。今日は何が並んでいますか」', '「分かりました。自分で確かめます」'],
  reserved: ['「取り置きの「{reservedSword}」を見に来ました」', '「ありがとうございます。見せてください」'],
  commission: [
    '「頼まれた{commissionMaterial}を探しています。見つけたら持ってきます」',
    '「約束を守ります」',
  ],
  material: ['「{material}を{qty}つ持ってきました。使えますか」', '「役に立つなら、どうぞ」'],
  refund: [
    '「この剣を握ると手が痺れます。引き取れますか」',
    '「ありがとうございます。剣をお返しします」',
    '「浸食なのですね。分かりました」',
    '「分かりました。持ち帰ります」',
  ],
  recall: ['「{subject}のことは覚えています」'],
  attitude: ['「あなたの言葉は覚えています」'],
  retire: ['「この剣をもう振れません。行き先を相談させてください」', '「分かりました。そのようにします」'],
};

/**
 * The plain line behind each line of the named customers. A language that has no words for a customer's own
 * line shows that of the plain one.
 */
export const GENERIC_LINE_MAP: ReadonlyMap<string, string> = mapGenericLines(
  [...UNIQUE_CUSTOMER_LINES.values()],
  [...PERSONAL_RECALL_LINES.values()],
);

export function mapGenericLines(
  sheets: readonly UniqueCustomerLines[],
  recallLines: readonly string[],
): Map<string, string> {
  const fields = Object.keys(GENERIC_LINES) as (keyof UniqueCustomerLines)[];
  const ownLines = sheets.flatMap((sheet) =>
    fields.flatMap((field) =>
      [sheet[field]].flat().map((line, index) => [line, GENERIC_LINES[field][index]!] as const),
    ),
  );
  return new Map([...ownLines, ...recallLines.map((line) => [line, GENERIC_LINES.recall[0]!] as const)]);
}
