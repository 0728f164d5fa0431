import type { Backend, TableDirectory } from './contract';
import { GAME_IDS } from './rooms';

export interface ServerEntry {
  ip: string;
  port: number;
}

export interface Destination {
  backend: Backend;
  /** Stands in the head of every packet of a game's link; 0 for no game. */
  gameId: number;
}

/** Names that only the proxy understands: nothing listens there. */
const HOST = 'operator';
const BROADCAST_PORT = 7000;
const FIRST_GAME_PORT = 7100;

/** The addresses of the services behind the proxy, and who is found there. */
export class Network {
  readonly broadcast: ServerEntry = { ip: HOST, port: BROADCAST_PORT };

  constructor(
    private readonly broadcastService: Backend,
    private readonly tables: TableDirectory,
  ) {}

  /** By the games' names in web requests. */
  gameServers(): Record<string, ServerEntry[]> {
    const entries = Object.entries(GAME_IDS).map(([gameType, id]) => [gameType, [this.addressOf(id)]]);
    return Object.fromEntries(entries);
  }

  addressOf(gameId: number): ServerEntry {
    return { ip: HOST, port: FIRST_GAME_PORT + gameId };
  }

  find(host: string, port: number): Destination | undefined {
    if (host !== HOST) return undefined;
    if (port === BROADCAST_PORT) return { backend: this.broadcastService, gameId: 0 };
    const game = this.tables.all().find(({ gameId }) => port === FIRST_GAME_PORT + gameId);
    return game && { backend: game, gameId: game.gameId };
  }
}
