import { type GameId, GameProtocol } from '../protocol/GameProtocol';
import { g } from './context';
import type { EnterRecord } from './records';

/** A row for each game: what tells it apart outside its own folders. */
export const games = {
  ludra: {
    id: GameProtocol.LUDRA,
    serverKey: 'zq',
    scene: 'LudraGame',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_LUDRA',
    tableTypes: [19, 23],
    enterRequest: 'ludraEnterRequest',
    holder: 'zq',
    loginResponse: 'ludraLoginResponse',
  },
  orvel: {
    id: GameProtocol.ORVEL,
    serverKey: 'orvel',
    scene: 'OrvelGame',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_ORVEL',
    tableTypes: [24],
    enterRequest: 'orvelEnterRequest',
    holder: 'orvel',
    loginResponse: 'orvelLoginResponse',
  },
  korrin: {
    id: GameProtocol.KORRIN,
    serverKey: 'korrin',
    scene: 'KorrinGame',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_KORRIN',
    tableTypes: [20],
    enterRequest: 'korrinEnterRequest',
    holder: 'korrin',
    loginResponse: 'korrinLoginResponse',
  },
  vindle: {
    id: GameProtocol.VINDLE,
    serverKey: 'vindle',
    scene: 'VindleGame',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_VINDLE',
    tableTypes: [25, 26],
    enterRequest: 'vindleEnterRequest',
    holder: 'vindle',
    loginResponse: 'vindleLoginResponse',
  },
  korrinHundred: {
    id: GameProtocol.KORRIN_HUNDRED,
    serverKey: 'korrinHundred',
    scene: 'KorrinHundred',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_KORRIN_HUNDRED',
    tableTypes: [27],
    enterRequest: 'korrinHundredEnterRequest',
    holder: 'korrinHundred',
    loginResponse: 'korrinHundredLoginResponse',
  },
  diceHundred: {
    id: GameProtocol.DICE_HUNDRED,
    serverKey: 'hundredHilo',
    scene: 'DiceHundred',
    enterEvent: 'LobbyBeanEvent.EVT_ENTER_DICE_HUNDRED',
    tableTypes: [28],
    enterRequest: 'diceHundredEnterRequest',
    holder: 'diceHundred',
    loginResponse: 'diceHundredLoginResponse',
  },
} as const;

type GameRow = (typeof games)[keyof typeof games];

export type GameKey = keyof typeof games;
export type ServerKey = GameRow['serverKey'];
export type GameScene = GameRow['scene'];

export interface GameDescription {
  id: GameId;
  /** The game's name in web requests and in the user record's server lists. */
  serverKey: ServerKey;
  scene: GameScene;
  enterEvent: GameRow['enterEvent'];
  /** Table types that room lists and snapshots name. */
  tableTypes: readonly number[];
  /** Members of `g`: the table being entered, the holder of the last table login, the table's snapshot. */
  enterRequest: GameRow['enterRequest'];
  holder: GameRow['holder'];
  loginResponse: GameRow['loginResponse'];
}

const descriptions: readonly GameDescription[] = Object.values(games);
export const serverKeys = descriptions.map(({ serverKey }) => serverKey);

/** The table login in use; it is sent again when the link to the table has to be rebuilt. */
export interface TableLogin extends EnterRecord {
  ip: string;
  port: number;
}

export interface TableHolder {
  loginRequest?: TableLogin;
}

type EnterRequests = { [Member in GameRow['enterRequest']]?: EnterRecord };
type TableHolders = { [Member in GameRow['holder']]?: TableHolder };

declare module './context' {
  interface Context extends EnterRequests, TableHolders {}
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
