/** Of a long-lived town's few names, one that the fewest bear: the first from this place of the pool on. */
export function pickName(
  pool: readonly string[],
  start: number,
  bearers: ReadonlyMap<string, number>,
): string | undefined {
  const first = Math.floor(start) % Math.max(1, pool.length);
  const inOrder = [...pool.slice(first), ...pool.slice(0, first)];
  const fewest = Math.min(...pool.map((name) => bearers.get(name) ?? 0));
  return inOrder.find((name) => (bearers.get(name) ?? 0) === fewest);
}

export function countNames(names: Iterable<string>): Map<string, number> {
  const bearers = new Map<string, number>();
  for (const name of names) bearers.set(name, (bearers.get(name) ?? 0) + 1);
  return bearers;
}
