/** Loose comparison also lets the number 1 match the text "1". */
export function isInArray(list: unknown, value: unknown, strict = true): boolean {
  if (!Array.isArray(list)) return false;
  return list.some((entry) => entry === value || (!strict && looksSame(entry, value)));
}

/** Keeps the first of entries whose content is the same. */
export function uniqueObjArray<T>(list: readonly T[]): T[] {
  const seen = new Set<string>();
  return list.filter((entry) => {
    const content = JSON.stringify(entry);
    return !seen.has(content) && seen.add(content);
  });
}

function looksSame(a: unknown, b: unknown): boolean {
  const [one, other] = [a, b].map((value) => (typeof value === 'string' && value.trim() ? Number(value) : value));
  return typeof one === 'number' && one === other;
}
