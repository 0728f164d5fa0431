/*
 * Follows one Ludra hand from the frames the operator sends and plays it by dragging tiles. Frames
 * reach hear either through a routed page or from a caller that collected them itself, and they
 * fill the lists of tiles that layTile chooses from. A drag changes none of these lists: a tile
 * counts as laid once the operator's broadcast confirms it.
 */
import type { Page, WebSocketRoute } from 'playwright-core';
import { openFrame } from '../../src/protocol';
import { LudraProtocol as P } from '../../src/protocol/games/ludra';

/** Where tiles stand and fall on a page of 960 x 640. */
const FIRST_TILE = { x: 285, y: 526 };
const TILE_STEP = 78;
const TABLE = { x: 480, y: 270 };

interface Mouse {
  move(x: number, y: number, options?: { steps: number }): Promise<unknown>;
  down(): Promise<unknown>;
  up(): Promise<unknown>;
}

/** Reads along what the operator says about a Ludra table, and plays with the mouse. */
export class LudraWatch {
  tiles: readonly number[] = [];
  playable: readonly number[] = [];
  readonly laid: number[] = [];
  snapshots = 0;
  private line?: WebSocketRoute;

  constructor(private readonly mouse: Mouse) {}

  static async on(page: Page): Promise<LudraWatch> {
    const watch = new LudraWatch(page.mouse);
    // Playwright routes only sockets opened after this call, so it has to be awaited before the
    // page connects to the table.
    await page.routeWebSocket(/.*/, (line) => {
      watch.line = line;
      const server = line.connectToServer();
      server.onMessage((message) => {
        // Listening here ends Playwright's own forwarding towards the page, so each message has to
        // be passed on by hand.
        watch.hear(new Uint8Array(message as Buffer));
        line.send(message);
      });
    });
    return watch;
  }

  cutLine(): Promise<void> {
    return this.line!.close();
  }

  /** Drags the first tile that fits onto the table; nothing while others are on turn. */
  async layTile(): Promise<void> {
    if (this.playable.length === 0) return;
    const { mouse } = this;
    // The place in the hand gives the place on the screen: with tiles 5, 12, 30 and 12 playable,
    // the slot is 1 and x is 285 + 78 = 363.
    const slot = this.tiles.indexOf(this.playable[0]!);
    await mouse.move(FIRST_TILE.x + slot * TILE_STEP, FIRST_TILE.y);
    await mouse.down();
    await mouse.move(TABLE.x, TABLE.y, { steps: 8 });
    await mouse.up();
  }

  /** A message from the operator. */
  hear(frame: Uint8Array): void {
    const { head, body } = openFrame(frame)!;
    if (head.cmdCode === P.EVT_SVR_LOGIN_SUCC.command) {
      const own = P.EVT_SVR_LOGIN_SUCC.read(body).record?.players.find(({ isSelf }) => isSelf === 1);
      // Comes with every login, also one after a broken line, and replaces both lists.
      this.snapshots++;
      this.tiles = own?.cards ?? [];
      this.playable = own?.suggestCard ?? [];
    } else if (head.cmdCode === P.EVT_BROADCAST_GAME_START.command) {
      const players = P.EVT_BROADCAST_GAME_START.read(body).record?.players;
      this.tiles = players?.find(({ isSelf }) => isSelf === 1)?.cards ?? [];
    } else if (head.cmdCode === P.EVT_BROADCAST_SPEAK.command) {
      this.playable = P.EVT_BROADCAST_SPEAK.read(body).record?.suggestCards ?? [];
    } else if (head.cmdCode === P.EVT_BROADCAST_DISCARD.command) {
      const play = P.EVT_BROADCAST_DISCARD.read(body).record;
      if (play?.isSelf !== 1) return;
      this.tiles = play.selfCards ?? [];
      // Keeps a repeated layTile from dragging again before the operator names new playable tiles.
      this.playable = [];
      this.laid.push(play.card);
    }
  }
}
