import type { LooseRecord } from '../shared/types';
import type { WSPacket } from './WSPacket';

/**
 * One place in a packet's body: how its value is read and how it is written. `Written` differs from `Value` where the
 * writer can do without it, as with the count of a list.
 */
export interface Field<Value, Written = Value> {
  read(from: WSPacket, scope: Scope): Value;
  write(to: WSPacket, value: Written | undefined, scope: Scope): void;
  /** For a list: the earlier field that counts it. */
  readonly countedBy?: string;
}

/** The fields of a record in the order of the wire. */
export type FieldTable = Record<string, Field<unknown, never>>;

type ValueOf<F> = F extends Field<infer Value, never> ? Value : never;
type WrittenOf<F> = F extends Field<unknown, infer Written> ? Written : never;

/** What reading a table gives. */
export type RecordOf<T extends FieldTable> = LooseRecord<{ [K in keyof T]: ValueOf<T[K]> }>;
/** What writing a table needs: counts of lists may be left out. */
export type WrittenRecordOf<T extends FieldTable> = LooseRecord<{ [K in keyof T]: WrittenOf<T[K]> }>;

/** What conditions and counts can look at: the fields before them, also those of the records around theirs. */
export class Scope {
  /** Why the body can't be what its table says. Reading goes on all the same. */
  problem?: string;

  constructor(
    readonly values: Record<string, unknown>,
    /** The player whose packet this is; some fields are sent to their owner alone. */
    readonly receiver: number,
    private readonly outer?: Scope,
  ) {}

  inner(values: Record<string, unknown>): Scope {
    return new Scope(values, this.receiver, this);
  }

  number(name: string): number | undefined {
    const value = this.values[name];
    if (typeof value === 'number') return value;
    return this.outer?.number(name);
  }

  /** The first problem is the one that tells something. */
  report(problem: string): void {
    if (this.outer) this.outer.report(problem);
    else this.problem ??= problem;
  }
}

type Width = 'Byte' | 'UnsignedByte' | 'Short' | 'UnsignedShort' | 'Int' | 'UnsignedInt' | 'Int64' | 'UnsignedInt64';

function integer(width: Width): Field<number> {
  return {
    read: (from, scope) => from[`read${width}`]() ?? endsEarly(from, scope),
    write: (to, value) => to[`write${width}`](Math.trunc(Number(value)) || 0),
  };
}

/** What is left of a value that was cut off is nobody else's. */
function endsEarly(from: WSPacket, scope: Scope, otherwise = 0): number {
  from.offSet += from.getAvailable();
  scope.report('the body ends too early');
  return otherwise;
}

export const i8 = integer('Byte');
export const u8 = integer('UnsignedByte');
export const i16 = integer('Short');
export const u16 = integer('UnsignedShort');
export const i32 = integer('Int');
export const u32 = integer('UnsignedInt');
export const i64 = integer('Int64');
export const u64 = integer('UnsignedInt64');

/** Not a number where the body ends before it: nobody has lost everything for that. */
const owned = (width: Width): Field<number> => ({
  ...integer(width),
  read: (from, scope) => from[`read${width}`]() ?? endsEarly(from, scope, Number.NaN),
});

/** All that a player owns. */
export const purse = owned('UnsignedInt64');
/** The same where debts may be told. */
export const balance = owned('Int64');

/** Seats count from 1 on the wire and from 0 everywhere else; -1 is no seat. */
export const seat: Field<number> = {
  read: (from, scope) => u8.read(from, scope) - 1,
  write: (to, value, scope) => u8.write(to, (value ?? -1) + 1, scope),
};

/** A field that can't have just any value: any other is a problem, and reads as `otherwise`. */
export function checked<W>(field: Field<number, W>, isSound: (value: number) => boolean, otherwise = 0): typeof field {
  return {
    ...field,
    read(from, scope) {
      const value = field.read(from, scope);
      if (isSound(value)) return value;
      scope.report(`${value} can't be`);
      return otherwise;
    },
  };
}

/** A seat at a table with so many of them; one outside of it is none. */
export const seatAmong = (seatCount: number): Field<number> => checked(seat, (seatId) => seatId < seatCount, -1);

export const text: Field<string> = {
  read(from, scope) {
    const isThere = from.getAvailable() >= 2;
    const value = from.readString();
    if (!isThere || from.getAvailable() < 0) endsEarly(from, scope);
    return value;
  },
  write: (to, value) => to.writeString(String(value ?? '')),
};

/** The count of a `list`. The writer takes it from the list and needs it only where the list stays away. */
export const count: Field<number, number | undefined> = u8;
export const count16: Field<number, number | undefined> = u16;

/** A group of fields. */
export function record<T extends FieldTable>(table: T): Field<RecordOf<T>, WrittenRecordOf<T>> {
  const fields = Object.entries(table) as [string, Field<unknown>][];
  return {
    read(from, scope) {
      const values: Record<string, unknown> = {};
      const own = scope.inner(values);
      for (const [name, field] of fields) {
        const value = field.read(from, own);
        if (value !== undefined) values[name] = value;
      }
      return values as RecordOf<T>;
    },
    write(to, value, scope) {
      const values: Record<string, unknown> = { ...value };
      for (const [name, field] of fields) {
        const list = values[name];
        if (field.countedBy && Array.isArray(list)) values[field.countedBy] = list.length;
      }
      const own = scope.inner(values);
      for (const [name, field] of fields) field.write(to, values[name], own);
    },
  };
}

type ItemOf<I> = I extends Field<infer Value, never> ? Value : I extends FieldTable ? RecordOf<I> : never;
type WrittenItemOf<I> =
  I extends Field<unknown, infer Written> ? Written : I extends FieldTable ? WrittenRecordOf<I> : never;

/** A list of fields or of records, as long as an earlier field says: `list('playerCount', {...})`. */
export function list<I extends Field<unknown, never> | FieldTable>(
  countedBy: string,
  item: I,
): Field<ItemOf<I>[], readonly WrittenItemOf<I>[]> {
  const field = asField(item);
  const lengthIn = (scope: Scope) => scope.number(countedBy) ?? 0;
  return {
    countedBy,
    read: (from, scope) => readItems(from, field, lengthIn(scope), scope) as ItemOf<I>[],
    write(to, value, scope) {
      for (let i = 0; i < lengthIn(scope); i++) field.write(to, value?.[i], scope);
    },
  };
}

/** A list that carries its own count in front: `counted(u8)`, `counted({...}, u16)`. */
export function counted<I extends Field<unknown, never> | FieldTable>(
  item: I,
  width: Field<number> = u8,
): Field<ItemOf<I>[], readonly WrittenItemOf<I>[]> {
  const field = asField(item);
  return {
    read: (from, scope) => readItems(from, field, width.read(from, scope), scope) as ItemOf<I>[],
    write(to, value, scope) {
      width.write(to, value?.length ?? 0, scope);
      for (const entry of value ?? []) field.write(to, entry, scope);
    },
  };
}

function asField(item: Field<unknown, never> | FieldTable): Field<unknown> {
  return (typeof item['read'] === 'function' ? item : record(item as FieldTable)) as Field<unknown>;
}

/** A count may promise more than the body holds. */
function readItems(from: WSPacket, item: Field<unknown>, length: number, scope: Scope): unknown[] {
  const items: unknown[] = [];
  while (items.length < length && from.getAvailable() > 0) items.push(item.read(from, scope));
  if (items.length < length) endsEarly(from, scope);
  return items;
}

type Test = number | readonly number[] | ((value: number) => boolean);

/**
 * A field that is only there when an earlier one has a certain value: `when('isSelf', 1, ...)`,
 * `when('status', [2, 3], ...)`, `when('cardCount', (n) => n > 0, ...)`. Conditions nest.
 */
export function when<V, W>(name: string, test: Test, field: Field<V, W>): Field<V | undefined, W | undefined> {
  return onlyIf((scope) => {
    const value = scope.number(name);
    if (value === undefined) return false;
    if (typeof test === 'function') return test(value);
    return typeof test === 'number' ? value === test : test.includes(value);
  }, field);
}

/** A field sent only to the player whose uid an earlier field holds. */
export function whenOwn<V, W>(uidName: string, field: Field<V, W>): Field<V | undefined, W | undefined> {
  return onlyIf((scope) => scope.number(uidName) === scope.receiver, field);
}

function onlyIf<V, W>(isThere: (scope: Scope) => boolean, field: Field<V, W>): Field<V | undefined, W | undefined> {
  return {
    countedBy: field.countedBy,
    read: (from, scope) => (isThere(scope) ? field.read(from, scope) : undefined),
    write: (to, value, scope) => {
      if (isThere(scope)) field.write(to, value, scope);
    },
  };
}
