const kindOf = (value: unknown): unknown =>
  typeof value === 'object' && value !== null ? Object.getPrototypeOf(value) : undefined;

/**
 * What is known now, with every list and record in it that still says the same at its place being the one of before. Where
 * nothing has changed it is all of that.
 */
export function keepSame<T>(before: unknown, now: T): T {
  const kind = kindOf(now);
  if (kind !== kindOf(before) || (kind !== Object.prototype && kind !== Array.prototype)) return now;
  const known = before as Record<string, unknown>;
  const members = Object.entries(now as object).map(([name, value]) => [name, keepSame(known[name], value)] as const);
  const isSame = members.every(([name, value]) => name in known && Object.is(value, known[name]));
  if (isSame && members.length === Object.keys(known).length) return before as T;
  return (Array.isArray(now) ? members.map(([, value]) => value) : Object.fromEntries(members)) as T;
}
