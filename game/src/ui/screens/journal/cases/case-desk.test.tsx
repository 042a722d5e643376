import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { GameProvider } from '../../../../app/GameProvider.tsx';
import { offerSword, openTestShop } from '../../../../core/counter/test-counter.ts';
import type { CaseKind, ContinuingCase } from '../../../../core/lives/cases/book/case-records.ts';
import { befriend, greet, passTurns, sell } from '../../../../core/lives/cases/test-cases.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import { ContinuingCaseDesk } from './ContinuingCaseDesk.tsx';

const NINA = 1021;
const FILO = 1023;

interface Letter {
  game: GameSession;
  record: Readonly<ContinuingCase>;
}

/** A town from which letters of all kinds arrive on the same turn. */
function receiveLetter(kind: CaseKind): Letter {
  const game = openTestShop({ initialGold: 10_000 });
  for (const id of [NINA, FILO]) greet(game, game.customer.generateUniqueCustomer(id));
  const hero = befriend(game, { affiliation: '王国軍' });
  const famous = offerSword(game, { SwordName: '暁' });
  sell(game, hero, famous);
  for (const affiliation of ['王国軍', '傭兵団'])
    sell(game, befriend(game, { affiliation }), offerSword(game));
  game.shopStory.record({
    id: 'fate:1:Hero',
    day: 1,
    customerId: hero,
    swordId: famous,
    title: '',
    text: '{fate}',
    vars: {},
    tone: 'good',
    outcome: {
      recordId: 1,
      type: 'Hero',
      ownerName: '',
      fame: 0,
      infamy: 0,
      gold: 0,
      victims: 0,
      factionDelta: 0,
    },
  });
  for (const rival of [befriend(game), befriend(game)]) game.caseContext().request(rival, 30);
  offerSword(game, { SwordName: '銀の剣', Quality: 90 });
  passTurns(game);
  const record = game.continuingCases.getRecords().find((one) => one.kind === kind);
  if (!record) throw new Error(`No letter of the kind "${kind}" came.`);
  return { game, record };
}

function draw({ game, record }: Letter): string {
  return renderToStaticMarkup(
    <GameProvider game={game}>
      <ContinuingCaseDesk initialCaseId={record.id} />
    </GameProvider>,
  );
}

/** What can be pressed on the letter, without what marks or refuses it. */
const offered = (letter: Letter): string[] =>
  [...draw(letter).matchAll(/<button[^>]*class="px-btn px-btn--(?:primary|gold|wood)[^>]*>.*?<\/button>/g)]
    .map(([button]) => button)
    .filter((button) => !button.includes('disabled=""'))
    .map((button) => button.replace(/<[^>]+>/g, ''));

const ACCEPT = '引き受けると返事を出す';
const DEPART = '費用を払い、出発する';
const CLOSE = '便りを綴じる';

it('leads a convoy from the letter to the purchase of what it brought', () => {
  const letter = receiveLetter('convoy');
  const { game, record } = letter;
  expect(offered(letter)).toEqual([ACCEPT]);
  game.acceptContinuingCase(record.id);
  const calls = ['行商の少女フィロへ確認を頼む', '新人冒険者ニナを商談に呼ぶ'];
  expect(offered(letter)).toEqual(calls);
  game.configureContinuingCase(record.id, 'direct', 'small');
  sell(game, NINA, offerSword(game, { Quality: 90 }));
  expect(offered(letter)).toEqual([...calls, DEPART]);
  game.departContinuingCase(record.id);
  expect(offered(letter)).toEqual([]);
  passTurns(game, 2);
  Object.assign(record, { quantity: 2, price: 33 });
  expect(offered(letter)).toEqual(['この条件で買い取る', '53 G で交渉する', '80 G で労に報いる']);
  game.settleContinuingCase(record.id, true);
  expect(offered(letter)).toEqual([]);
  expect(draw(letter)).toContain('勘定を済ませ、便りを綴じた。');
});

it('sends somebody after a rumour, and asks for the thing itself only where a trace was found', () => {
  const letter = receiveLetter('investigation');
  const { game, record } = letter;
  game.acceptContinuingCase(record.id);
  expect(offered(letter)).toEqual(['調査費 80 G を払って依頼する']);
  game.investigateContinuingCase(record.id, record.people[0]!, record.locations![0]!, 'testimony', false);
  expect(draw(letter)).toContain('便りはまだ来ない。');
  passTurns(game);
  expect(draw(letter)).toContain('届いた返書');
  // The same question to the same person is not worth a second fee.
  expect(offered(letter)).toEqual([]);
  expect(draw(letter)).toContain('同じ条件では調査済み。');
});

it('lets two travel together once road and cargo are chosen', () => {
  const letter = receiveLetter('cooperation');
  const { game, record } = letter;
  game.acceptContinuingCase(record.id);
  expect(offered(letter)).toEqual([]);
  expect(draw(letter)).toContain('道と荷はまだ決まっていない');
  game.configureContinuingCase(record.id, 'detour', 'small');
  expect(offered(letter)).toEqual([DEPART]);
  Object.assign(game, { isOnErrand: () => true });
  expect(offered(letter)).toEqual([]);
  expect(draw(letter)).toContain('相手の都合を確かめよう');
});

it.each(['competition', 'city'] as const)('fills the two orders of a %s', (kind) => {
  const letter = receiveLetter(kind);
  const { game, record } = letter;
  game.acceptContinuingCase(record.id);
  const call = 'この一本を取り置いて呼ぶ';
  expect(offered(letter)).toEqual([call, call]);
  const wishes = game.getCustomerWishes().filter(({ wishId }) => record.wishIds?.includes(wishId));
  const [first, second] = wishes.map(({ customerId }) => customerId);
  const blade = offerSword(game, { Quality: 90, Category: wishes[0]!.desiredCategory });
  expect(game.fulfillCaseWish(record.id, wishes[0]!.wishId, blade)).toBeTruthy();
  expect(offered(letter)).toEqual([call]);
  sell(game, first!, offerSword(game, { Quality: 90 }));
  expect(draw(letter)).toContain('引き渡し済み');
  sell(game, second!, offerSword(game, { Quality: 90 }));
  expect(offered(letter)).toEqual([CLOSE]);
});

it('names the sword whose fame brought the orders', () => {
  expect(draw(receiveLetter('city')).replace(/<[^>]+>/g, '')).toContain('噂になった一振り：暁英雄になった');
});
