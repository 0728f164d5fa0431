import { formatThousands } from '../../shared/amounts';
import type { LooseRecord } from '../../shared/types';

/**
 * Reads one value out of a server's answer. Answers are JSON written by many hands over many years: the text "1" counts
 * as 1, null as missing, and whatever is missing or of the wrong kind becomes an empty value of the right one.
 */
export type Shape<T> = (value: unknown) => T;

export type ShapeTable = Record<string, Shape<unknown>>;
export type Shaped<Table extends ShapeTable> = LooseRecord<{ [Key in keyof Table]: ReturnType<Table[Key]> }>;

export const num: Shape<number> = (value) => Number(value) || 0;

export const str: Shape<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** An amount as the server writes it; in a bare number the thousands are marked. */
export const amountText: Shape<string> = (value) => {
  const text = str(value);
  return /^\d+$/.test(text) ? formatThousands(Number(text)) : text;
};

/** For values whose absence means something. */
export function maybe<T>(shape: Shape<T>): Shape<T | undefined> {
  return (value) => (value === undefined || value === null ? undefined : shape(value));
}

/** For a record that isn't always there. Where there is none, some write false, "", [] or {}. */
export function some<T>(shape: Shape<T>): Shape<T | undefined> {
  return (value) => (Object.keys(objectOf(value)).length > 0 ? shape(value) : undefined);
}

/** A server that has taken something out of a list may write `{"0": ..., "2": ...}`. */
export function listOf<T>(shape: Shape<T>): Shape<T[]> {
  return (value) => entriesOf(value).map(([, entry]) => shape(entry));
}

/** One that numbers its entries from 0 on may write a list. */
export function mapOf<T>(shape: Shape<T>): Shape<Record<string, T>> {
  return (value) => Object.fromEntries(entriesOf(value).map(([key, entry]) => [key, shape(entry)]));
}

const entriesOf = (value: unknown): [string, unknown][] =>
  typeof value === 'object' && value !== null ? Object.entries(value) : [];

/** Members that the table doesn't name stay in the record as they came. */
export function recordOf<Table extends ShapeTable>(table: Table): Shape<Shaped<Table>> {
  const members = Object.entries(table);
  return (value) => {
    const source = objectOf(value);
    const result = { ...source };
    for (const [name, shape] of members) {
      const member = shape(source[name]);
      if (member === undefined) delete result[name];
      else result[name] = member;
    }
    return result as Shaped<Table>;
  };
}

function objectOf(value: unknown): Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Record<string, unknown>) : {};
}
