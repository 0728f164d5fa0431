/** Reads one form field; gives an error that says what was wrong with it. */
export type FieldReader<T> = (value: string | undefined) => T | Error;

/** Digits alone: "1e5", "0x1F" and blanks are no number. */
export const whole: FieldReader<number> = (value) => {
  const number = /^\d{1,16}$/.test(value ?? '') ? Number(value) : Number.NaN;
  return Number.isSafeInteger(number) ? number : new Error(`must be a whole number, not ${show(value)}`);
};

export const text: FieldReader<string> = (value) => value ?? new Error('is missing');

export function optional<T, F>(read: FieldReader<T>, fallback: F): FieldReader<T | F> {
  return (value) => (value === undefined || value === '' ? fallback : read(value));
}

export function oneOf<const T extends string>(...values: T[]): FieldReader<T> {
  return (value) =>
    values.find((known) => known === value) ?? new Error(`must be one of ${values.join(', ')}, not ${show(value)}`);
}

export const json: FieldReader<unknown> = (value) => {
  try {
    return JSON.parse(value ?? '');
  } catch {
    return new Error(`must be JSON, not ${show(value)}`);
  }
};

function show(value: string | undefined): string {
  return value === undefined ? 'nothing' : `"${value.slice(0, 40)}"`;
}
