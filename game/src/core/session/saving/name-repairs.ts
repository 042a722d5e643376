import { unpackRows } from '../../rules/packed-rows.ts';
import { firstFree } from '../../rules/people/names.ts';
import type { StoredGame } from './save-data.ts';

/** When no name was free, older versions called an heir the child of the predecessor, and so on down the line. */
const CHILD_OF = /.の子$/;

/** Gives the children of nameless children names of their own, wherever the save speaks of them. */
export function nameTheNameless(stored: StoredGame): StoredGame {
  const { customers, earlierCustomers, namePool = [] } = stored.customer;
  const names = [...unpackRows<{ CustomerName: string }>(earlierCustomers), ...customers].map(
    ({ CustomerName }) => CustomerName,
  );
  const nameless = [...new Set(names.filter((name) => CHILD_OF.test(name)))];
  if (nameless.length === 0 || namePool.length === 0) return stored;
  const taken = new Set(names);
  let text = JSON.stringify(stored);
  // The longest first: it begins with the names of its forebears.
  for (const old of nameless.sort((a, b) => b.length - a.length)) {
    const name = firstFree(namePool, old.length, taken) ?? namePool[old.length % namePool.length]!;
    taken.add(name);
    text = text.replaceAll(old, name);
  }
  return JSON.parse(text) as StoredGame;
}
