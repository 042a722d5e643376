/**
 * Balance tables are frozen defaults. Whoever owns a table works on a copy of its own, hands out copies, and
 * replaces the copy as a whole when the table is tuned. Balance is never saved.
 */

/** Freezes a default table with everything in it. */
export function freezeTable<T extends object>(table: T): Readonly<T> {
  for (const value of Object.values(table)) {
    if (typeof value === 'object' && value !== null) freezeTable(value);
  }
  return Object.freeze(table);
}

/** A copy of the top level; nested tables are shared. */
export function copyBalance<T extends object>(table: Readonly<T>): T {
  return { ...table };
}

/** A new table: the current values under the given ones. A nested table is replaced whole. */
export function mergeBalance<T extends object>(
  current: Readonly<T>,
  changes: Readonly<Partial<NoInfer<T>>>,
): T {
  return { ...current, ...changes };
}
