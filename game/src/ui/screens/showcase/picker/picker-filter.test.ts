import { afterEach, expect, it, test } from 'vitest';
import { offerSword, openTestShop } from '../../../../core/counter/test-counter.ts';
import { setLocale } from '../../../../i18n/locale.ts';
import {
  findCandidates,
  PICKER_DEFAULT_FILTER,
  type PickerFilter,
  pageWith,
  readCandidates,
} from './picker-filter.ts';
import { pickerGrid } from './picker-grid.ts';

afterEach(() => setLocale('ja'));

/** Ten swords: 1 to 10, the first ones on display and in the smith's own room. */
function openStock() {
  const game = openTestShop();
  const ids = Array.from({ length: 10 }, (_, index) =>
    offerSword(game, {
      SwordName: index % 2 ? '鉄の魔剣' : 'フレイムエッジ',
      Title: index === 4 ? '灰ノ誓イ ＡＢＣ' : '',
      Category: index % 3 ? '片手剣' : '大剣',
      Quality: 50 + (index % 4),
    }),
  );
  for (const [index, id] of ids.entries()) {
    game.craft.craftingSystem.getSword(id)!.CraftedDay = Math.floor(index / 2);
  }
  game.craft.displaySword(1, ids[0]!);
  game.craft.displaySwordInRoom(1, ids[1]!);
  return { game, ids };
}

test.each<[Partial<PickerFilter>, number[]]>([
  [{}, [9, 8, 7, 6, 5, 4, 3, 2, 0]],
  [{ query: ' ＃3 ' }, [2]],
  [{ query: '#3 鉄' }, []],
  [{ query: 'abc フレイム' }, [4]],
  [{ category: '大剣', location: 'stored' }, [9, 6, 3]],
  [{ location: 'displayed' }, [0]],
  [{ order: 'quality' }, [7, 3, 6, 2, 9, 5, 8, 4, 0]],
  [{ order: 'name', query: '魔剣' }, [9, 7, 5, 3]],
])('finds with %o the swords %o', (filter, found) => {
  const { game, ids } = openStock();
  const swords = findCandidates(readCandidates(game), { ...PICKER_DEFAULT_FILTER, ...filter });
  expect(swords.map(({ sword }) => ids.indexOf(sword.SwordID))).toEqual(found);
});

it('finds a sword by its name in the language of the player as well', () => {
  setLocale('en');
  const { game } = openStock();
  const found = findCandidates(readCandidates(game), { ...PICKER_DEFAULT_FILTER, query: 'iron magic' });
  expect(found.length).toBe(4);
});

it('turns to the page of the chosen sword', () => {
  const { game, ids } = openStock();
  const candidates = readCandidates(game);
  expect(pageWith(candidates, ids[2]!, 4)).toEqual({ ...PICKER_DEFAULT_FILTER, page: 1 });
  expect(pageWith(candidates, ids[0]!, 4).page).toBe(2);
});

test.each([
  [231, 229, 1, 1],
  [469, 230, 1, 2],
  [470, 465, 2, 3],
  [470, 466, 2, 4],
  [2000, 2000, 2, 6],
])('shows in %d x %d px %d columns and %d rows', (width, height, columns, rows) => {
  expect(pickerGrid(width, height)).toEqual({ columns, rows });
});
