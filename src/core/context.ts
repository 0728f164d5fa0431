/**
 * The global context: configuration, shared run-time state and every service, filled once at start.
 *
 * The record's type grows with the house: a module that owns a member declares it beside its class,
 *
 *   declare module '../core/context' { interface Context { dataBean: DataBean } }
 *
 * so that `g` is fully typed while imports still point one way.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the members are declared by their owners
export interface Context {}

export const g = {} as Context;
