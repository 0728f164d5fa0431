/**
 * Reads JSON that comes from outside. What isn't text comes back as it is; a text that isn't JSON gives an empty
 * record, so that a caller who asks for `ret` finds none and takes the reply for a failure.
 */
export function jsonParse<T = Record<string, unknown>>(value: unknown, onBroken?: (text: string) => void): Partial<T> {
  if (typeof value !== 'string') return value as Partial<T>;
  try {
    return JSON.parse(value) as Partial<T>;
  } catch {
    onBroken?.(value);
    return {};
  }
}
