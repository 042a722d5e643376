type Operations = Record<string, (...args: never[]) => unknown>;
/** Hands the sum on as it goes: the compiler follows such a recursion through any number of topics. */
type Joined<T extends readonly Operations[], Sum = unknown> = T extends readonly [
  infer First,
  ...infer Rest extends readonly Operations[],
]
  ? Joined<Rest, Sum & First>
  : Sum;

/**
 * Joins the operations of many topics into the one list that a class offers. Two topics that claim the same name
 * would silently replace each other, so that is an error at start.
 */
export function combineOperations<const T extends readonly Operations[]>(...topics: T): Joined<T> {
  const joined: Operations = {};
  for (const topic of topics) {
    for (const [name, operation] of Object.entries(topic)) {
      if (name in joined) throw new Error(`Two topics define the operation "${name}".`);
      joined[name] = operation;
    }
  }
  return joined as Joined<T>;
}
