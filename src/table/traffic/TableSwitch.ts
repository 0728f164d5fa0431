import { g } from '../../core/context';
import { type GameDescription, games, loginResponseOf } from '../../core/games';
import type { TableDescription, TableSnapshot } from '../TableDescription';

/** The way to another table of the same game: the old one lets go first, then the next is asked for. */
export class TableSwitch {
  private lowestStake?: number;
  private seeksOtherStake = false;
  private readonly game: GameDescription;

  constructor(private readonly description: TableDescription) {
    this.game = games[description.game];
    const { serverKey: gameType, tableTypes } = this.game;
    // a table may number its kind otherwise than the lists do
    const tableType = tableTypes.find((type) => type === this.snapshot?.tableType);
    g.tableListInfo.getTableListData({ gameType, tableType }, ({ online }) => {
      this.lowestStake = online[0]?.info[0]?.[description.roomEntry];
    });
  }

  /** To the same stake, or with too few chips to one that suits. */
  begin(): void {
    const { snapshot } = this;
    if (snapshot && g.user.chips <= this.description.entryChips(snapshot)) this.offerOtherStake();
    else this.toSameStake(snapshot?.classId || 1);
  }

  /** The old table has let the player go. Answers whether the way leads on to another. */
  goOn(): boolean {
    const { game } = this;
    if (!g.switchTableParams && !this.seeksOtherStake) return false;
    Object.assign(g, { [game.loginResponse]: undefined, [game.enterRequest]: undefined });
    g.isSwitchingTable = true;
    if (g.switchTableParams) g.eventCenter.emit(game.enterEvent, undefined as never);
    else this.description.playNow();
    this.seeksOtherStake = false;
    return true;
  }

  private get snapshot(): TableSnapshot | undefined {
    return loginResponseOf(this.game) as TableSnapshot | undefined;
  }

  private toSameStake(classId: number): void {
    const { uid, loginKey, settingInfo } = g.user;
    g.isSwitchingTable = true;
    g.switchTableParams = { uid, loginKey, classId, autoSit: settingInfo?.autoSeat ?? 1 };
    this.requestLogout();
  }

  private offerOtherStake(): void {
    const isTooPoor = this.lowestStake !== undefined && g.user.chips < this.lowestStake;
    const { lang } = g;
    const leave = () => {
      this.seeksOtherStake = !isTooPoor;
      this.requestLogout();
    };
    // he stays until he has decided
    g.isSwitchingTable = false;
    g.ui.showDialog({
      type: 'SWITCH_TABLE',
      cannotTouchClose: true,
      cannotClose: true,
      content: lang.getContent(isTooPoor ? 'room.noSwitchTableDialog' : 'room.switchTableDialog'),
      confirmButtonText: lang.getContent(isTooPoor ? 'common.quitRoomLable' : 'common.confirm'),
      cancelButtonText: lang.getContent('coffer.ChongQian'),
      target: this,
      callback: (result) => {
        if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) leave();
        else openShop();
      },
    });
  }

  private requestLogout(): void {
    g.eventCenter.emit(this.description.events.EVT_CLI_REQUEST_LOGOUT);
  }
}

function openShop(): void {
  g.ui.window.removeAllWindow();
  g.ui.showWindow('FadaView');
}
