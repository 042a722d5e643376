/** The first one that is not taken, walking round the pool from this place on. */
export function firstFree(
  pool: readonly string[],
  start: number,
  taken: ReadonlySet<string | undefined>,
): string | undefined {
  const first = Math.floor(start) % Math.max(1, pool.length);
  return [...pool.slice(first), ...pool.slice(0, first)].find((name) => !taken.has(name));
}
