import { gameFacts, tableTypes } from '../protocol/gameFacts';
import type { EditionName } from '../shared/config';
import { g } from './context';
import { byEdition } from './editions/byEdition';
import type { EnterRecord } from './records';

/**
 * A row for each game: what tells it apart in the app outside its own folders. `room` is the picture behind the table,
 * drawn for each width of display, `tabletop` the table where it is one of its own.
 */
const rows = {
  ludra: { scene: 'LudraGame', enterEvent: 'LobbyBeanEvent.EVT_ENTER_LUDRA', room: 'scene/ludra' },
  orvel: {
    scene: 'OrvelGame',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_ORVEL',
    room: 'scene/room-orvel',
    tabletop: 'scene/table-orvel',
  },
  korrin: {
    scene: 'KorrinGame',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_KORRIN',
    room: 'scene/room-korrin',
    tabletop: 'scene/table-korrin',
  },
  vindle: { scene: 'VindleGame', enterEvent: 'LobbyBeanEvent.EVT_ENTER_VINDLE', room: 'scene/vindle' },
  korrinHundred: {
    scene: 'KorrinHundred',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_KORRIN_HUNDRED',
    room: 'scene/room-hundred',
    tabletop: 'scene/table-hundred',
  },
  diceHundred: {
    scene: 'DiceHundred',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_DICE_HUNDRED',
    room: 'scene/room-dice',
    tabletop: 'scene/table-dice',
  },
} as const satisfies Record<keyof typeof gameFacts, object>;

export type GameKey = keyof typeof rows;

interface Members<Key extends GameKey> {
  /** The member of `g` that holds the table's snapshot. */
  loginResponse: `${Key}LoginResponse`;
}

type Games = { readonly [Key in GameKey]: (typeof gameFacts)[Key] & (typeof rows)[Key] & Members<Key> };

export const games = Object.fromEntries(
  Object.entries(rows).map(([key, row]) => [
    key,
    { ...gameFacts[key as GameKey], ...row, loginResponse: `${key}LoginResponse` },
  ]),
) as unknown as Games;

type GameRow = Games[GameKey];

export type ServerKey = GameRow['serverKey'];
export type GameScene = GameRow['scene'];
export type SceneName = 'Login' | 'Lobby' | GameScene;

declare module './context' {
  interface Context {
    curScene: SceneName;
  }
}

/** Any of them. */
export type GameDescription = GameRow & { tabletop?: string };

const descriptions: readonly GameDescription[] = Object.values(games);
export const serverKeys = descriptions.map(({ serverKey }) => serverKey);

/** With which a player asks to be let in. */
export interface TableLogin extends EnterRecord {
  ip: string;
  port: number;
}

/** What every table's snapshot has; the rest is declared with the game's packets. */
export interface TableLoginResponse {
  tid: number;
  classId: number;
}

export function loginResponseOf(game: GameDescription): TableLoginResponse | undefined {
  return (g as unknown as Record<string, TableLoginResponse | undefined>)[game.loginResponse];
}

export function gameOfScene(scene: string | undefined): GameDescription | undefined {
  return descriptions.find((game) => game.scene === scene);
}

export function gameOfServerKey(serverKey: string): GameDescription | undefined {
  return descriptions.find((game) => game.serverKey === serverKey);
}

const { VINDLE_NORMAL, VINDLE_DOUBLE, ORVEL_NORMAL, KORRIN_HUNDRED, DICE_HUNDRED, ...others } = tableTypes;
const usual: readonly number[] = [...Object.values(others), ORVEL_NORMAL, KORRIN_HUNDRED, DICE_HUNDRED];
const supported: Record<EditionName, readonly number[]> = {
  ludra: usual,
  korrin: usual,
  orvel: usual,
  vindle: [...Object.values(others), VINDLE_NORMAL, VINDLE_DOUBLE],
};

/** Whether this edition leads to tables of a kind. */
export function isSupported(tableType: number | string): boolean {
  return byEdition(supported).includes(Number(tableType));
}
