import { changeTrust, closeCase, samePerson, writeEntry } from './case-log.ts';
import type { CaseContext, ContinuingCase } from './case-records.ts';

/** What the shop may offer of the asked price, and how the seller takes it. */
const TRUST_BY_FACTOR = new Map([
  [0.8, -4],
  [1, 0],
  [1.2, 2],
]);

/** Ends a case that has its result; with `buy` the shop first buys what was brought home. */
export function settleCase(
  record: ContinuingCase,
  buy: boolean,
  context: CaseContext,
  factor: number,
): boolean {
  if (record.stage !== 'result') return false;
  if (buy && !buyMaterial(record, context, factor)) return false;
  const nothingLeft = buy || !record.quantity;
  closeCase(
    record,
    context.day,
    'closed',
    nothingLeft
      ? '精算を終えた。情報と剣の来歴は、相談が終わっても残る。'
      : '結果を受け取った。素材の買い取りはせず、本人へ返した。',
  );
  return true;
}

function buyMaterial(record: ContinuingCase, context: CaseContext, factor: number): boolean {
  const { materialId, sellerId, quantity } = record;
  const trustChange = TRUST_BY_FACTOR.get(factor);
  if (!materialId || !sellerId || !quantity || trustChange === undefined) return false;
  const seller = context.person(sellerId);
  if (!seller?.alive || !samePerson(record, sellerId, context)) return false;

  const price = Math.ceil((record.price ?? 0) * quantity * factor);
  if (price <= 0 || context.gold < price) return false;
  if (factor < 1 && !acceptsLess(record, price, seller.trust ?? 40, context)) return false;
  if (!context.purchase(sellerId, materialId, quantity, record.quality ?? 30, price)) return false;

  record.purchase = price;
  writeEntry(record, context.day, '持ち帰った素材を {price}G で買い取った。代金は持ち込んだ本人へ渡った。', {
    price,
  });
  if (trustChange !== 0) changeTrust(record, sellerId, trustChange, context);
  return true;
}

/** The roll is fixed, so a seller who refused a price will not take it on a second try. */
function acceptsLess(record: ContinuingCase, price: number, trust: number, context: CaseContext): boolean {
  const refused = record.rejectedPurchasePrices ?? [];
  if (refused.includes(price)) return false;
  if ((record.roll + 53) % 100 < Math.min(90, 25 + trust)) return true;
  record.rejectedPurchasePrices = [...refused, price];
  const reply = writeEntry(
    record,
    context.day,
    '提示した {price}G では折り合わなかった。品と代金は動いていない。元の条件なら買い取れる。',
    { price },
  );
  record.purchaseReply = { ...reply, vars: { ...reply.vars } };
  return false;
}
