import type { GameKey } from '../games';

/** Stands between the connection and the table scene of one game. */
export interface GameCodec {
  readonly game: GameKey;
  /** Starts to listen to the requests of the table. Only the codec of the current game does. */
  init(): void;
  removeEvent(): void;
  /** One packet of this game. */
  onPacketReceived(command: number, body: Uint8Array): void;
}
