import { g } from '../../core/context';
import { LobbyBeanEvent, SocketBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import { Component, type Node } from '../../engine';
import type { TableRoom } from '../TableRoom';
import type { TableEventNames } from './tableTraffic';

const HOME_FORE_AFTER = 5_000;
const HOME_FORE_UNTIL = 300_000;

/** Brings a player back to the table he is at: after a broken line, and after a stay in the background. */
export class TableLink extends Component {
  constructor(
    private readonly table: TableRoom,
    private readonly events: TableEventNames,
    /** Turns while the line is down. */
    private readonly miniLoading: Node,
  ) {
    super();
  }

  override onLoad(): void {
    this.showOffline(false);
    hear(this, {
      [SocketBeanEvent.EVT_CLOSED]: () => this.showOffline(true),
      [SocketBeanEvent.EVT_BACKEND_CLOSE]: () => this.showOffline(true),
      [SocketBeanEvent.EVT_CONNECT_SUCCESS]: () => this.showOffline(false),
      [SocketBeanEvent.EVT_CONNECT_GAME_SUCCESS]: () => this.showOffline(false),
      [TableBeanEvent.RECONNECT_REQUEST]: () => this.logInAgain(),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.onEnterForeGround(),
    });
  }

  private showOffline(isOffline: boolean): void {
    this.miniLoading.active = isOffline;
  }

  /** The link was rebuilt: the same seat at the same table, and none for who had stood up. */
  private logInAgain(): void {
    const { game, snapshot, isSelfSeated } = this.table;
    const holder = g[game.holder];
    if (!holder?.loginRequest || !snapshot) return;
    const autoSit = isSelfSeated ? holder.loginRequest.autoSit : 0;
    holder.loginRequest = { ...holder.loginRequest, tid: snapshot.tid, systemSelect: 0, autoSit };
    g.eventCenter.emit(this.events.EVT_CLI_REQUEST_LOGIN, holder.loginRequest as never);
  }

  /** A short look at another app misses nothing; after a long one the line is rebuilt anyway. */
  private onEnterForeGround(): void {
    const away = g.enterForeTime - g.enterBackTime;
    for (const seat of this.table.seats) if (seat.player) seat.setHead(seat.player);
    if (away > HOME_FORE_AFTER && away <= HOME_FORE_UNTIL) g.eventCenter.emit(this.events.EVT_CLI_REQUEST_HOME_FORE);
  }
}
