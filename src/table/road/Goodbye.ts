import { g } from '../../core/context';
import { LobbyBeanEvent, SocketBeanEvent } from '../../core/events';
import { games, loginResponseOf, type TableLogin } from '../../core/games';
import { clock } from '../../shared/clock';
import type { RoadDescription } from './TableRoad';

/** Milliseconds until the table has surely heard it. */
const HEARD_AFTER = 1000;

/**
 * Word to a table that the player has left it. Over a line that is there it is said at once; without one, or when the
 * line breaks before it has surely arrived, it is owed: the first thing to be said on the next line.
 */
export class Goodbye {
  private to?: { description: RoadDescription; login: TableLogin };
  private saidAt?: number;

  init(): void {
    g.eventCenter.on(SocketBeanEvent.EVT_CLOSED, () => this.onLineLost(), this);
    g.eventCenter.on(LobbyBeanEvent.UPDATA_NETWORK_DELAY, (delay) => this.onHeartbeat(delay), this);
  }

  /** The table that still has to hear it. */
  get owedTo(): TableLogin | undefined {
    return this.saidAt ? undefined : this.to?.login;
  }

  say(description: RoadDescription, login: TableLogin): void {
    const tid = loginResponseOf(games[description.game])?.tid ?? login.tid;
    const canSay = g.socketBean.hasGameLink;
    if (canSay) g.eventCenter.emit(description.events.EVT_CLI_REQUEST_LOGOUT);
    this.to = { description, login: { ...login, tid, systemSelect: tid ? 0 : login.systemSelect, autoSit: 0 } };
    this.saidAt = canSay ? clock.now() : undefined;
  }

  /** A new link knows nobody: he comes in once more, only to go. */
  repeat(): void {
    if (!this.to) return;
    const { events, game } = this.to.description;
    g.socketBean.setCurGame(game);
    g.eventCenter.emit(events.EVT_CLI_REQUEST_LOGIN, this.to.login as never);
    g.eventCenter.emit(events.EVT_CLI_REQUEST_LOGOUT);
    g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
    this.saidAt = clock.now();
    // until now the table has played for him, unseen
    g.dataBean.syncChips();
    clock.after(HEARD_AFTER, () => {
      if (g.curScene === 'Lobby') g.dataBean.getProfitData(games[game].serverKey);
    });
  }

  /** The table knows, or nobody asks any more. */
  forget(): void {
    this.to = undefined;
  }

  /** What was said just before the line broke may not have arrived. */
  private onLineLost(): void {
    this.saidAt = undefined;
  }

  /** An answer to a heartbeat that went out after the goodbye: that has arrived, too. */
  private onHeartbeat(delay: number): void {
    if (this.saidAt && clock.now() - delay > this.saidAt) this.forget();
  }
}
