import { ErrorCode } from '../../src/protocol/errorCode';
import type { Account } from '../contract';
import type { FieldReader } from './fields';
import type { WebRequest } from './messages';

type FieldTable = Record<string, FieldReader<unknown>>;
type Fields<T extends FieldTable> = { [Name in keyof T]: Exclude<ReturnType<T[Name]>, Error> };
type Reply = Record<string, unknown>;
/** A function tells how things stand whenever the same wish is answered. */
export type Answer = Reply | (() => Reply);

/** What a path of the web API does. Without `ret` in its reply all went well. */
export interface Route {
  needsSignIn: boolean;
  answer(request: WebRequest, player: Account | undefined): Answer;
}

export type Routes = Record<string, Route>;

/** Ends a request with a result code that the app knows how to explain. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly details: Record<string, unknown> = {},
  ) {
    super(`refused with ${code}`);
  }
}

/**
 * A path for signed-in players: the fields it reads and what it does. The player is the one whose login key came along,
 * whatever other uid the form names.
 */
export function route<T extends FieldTable>(
  fields: T,
  answer: (player: Account, fields: Fields<T>, request: WebRequest) => Answer,
): Route {
  return { needsSignIn: true, answer: (request, player) => answer(player!, readFields(fields, request), request) };
}

/** A path that answers anybody. */
export function openRoute<T extends FieldTable>(
  fields: T,
  answer: (fields: Fields<T>, request: WebRequest) => Reply,
): Route {
  return { needsSignIn: false, answer: (request) => answer(readFields(fields, request), request) };
}

export function refuseUnless(isSo: unknown, code: number): asserts isSo {
  if (!isSo) throw new Refusal(code);
}

function readFields<T extends FieldTable>(table: T, { form = {} }: WebRequest): Fields<T> {
  const entries = Object.entries(table).map(([name, read]) => {
    const value = read(form[name]);
    if (value instanceof Error) throw new Refusal(ErrorCode.ERR_PARAM, { error: `"${name}" ${value.message}` });
    return [name, value];
  });
  return Object.fromEntries(entries) as Fields<T>;
}
