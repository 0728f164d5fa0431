import type { TextKey } from './lang/textKeys';

/**
 * The global context: configuration, shared run-time state and every service, filled once at start.
 *
 * The record's type grows with the house: a module that owns a member declares it beside its class,
 *
 *   declare module '../core/context' { interface Context { dataBean: DataBean } }
 *
 * so that `g` is fully typed while imports still point one way. The same floors hold for its members: nobody uses one that
 * is declared above him. What an upper floor notes for the lower ones stands here.
 */
export interface Context {
  isBackGround: boolean;
  /** The app has just come back and nobody has taken note of it yet. */
  enterForegroundFlag?: boolean;
  designWidth: number;
  designHeight: number;
  /** The visible size in design units. */
  displayWidth: number;
  displayHeight: number;
  scaleX: number;

  /** Tells the player in a line that goes by itself. */
  tell(text: TextKey): void;

  /** The lucky wheel is turning. */
  isRoulette?: boolean;
  /** One of the two prayer draws is running. */
  isPraying?: boolean;
  isPraying1?: boolean;

  /** The own player holds a seat at the table on the screen. */
  isSelfSit?: boolean;
  /** The stakes of the slot machine beside the table, and which of them he bets. */
  slotbet?: { blind: number; bet?: number };
  /** The lobby opens after a visit to a table. */
  isTableToLobby?: boolean;
  /** The game of the table left last, by its name in web requests. */
  lastGameType?: string;
}

export const g = {} as Context;
