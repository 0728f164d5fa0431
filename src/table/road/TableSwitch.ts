import { g } from '../../core/context';
import { games, loginResponseOf } from '../../core/games';
import { clock } from '../../shared/clock';
import { canBeHeard } from '../canBeHeard';
import type { TableDescription, TableSnapshot } from '../TableDescription';
import type { TableScene } from '../TableScene';

/** Milliseconds until the chips of his seat are in his purse. */
const SETTLING = 500;

/** Before somebody changes tables: can he pay for the same stake, for another one, or for none? */
export class TableSwitch {
  private lowestStake?: number;
  isSettling = false;

  constructor(
    private readonly table: TableScene,
    private readonly description: TableDescription,
  ) {}

  learnStakes(): void {
    const { game, entryInList } = this.description;
    if (!entryInList) return;
    const { serverKey: gameType, tableTypes } = games[game];
    // where there is only one kind it has no number in the lists
    const tableType = tableTypes.length > 1 ? this.snapshot?.tableType : undefined;
    g.tableListInfo.getTableListData({ gameType, tableType }, ({ online }) => {
      this.lowestStake = online[0]?.info[0]?.[entryInList];
    });
  }

  begin(): void {
    // a second tap changes nothing
    if (g.tableRoad.isSwitchingTable || !canBeHeard()) return;
    const noAnswer = () => g.tell('common.badNetworkForLoging');
    if (this.description.settlesFirst) g.dataBean.syncChips(() => this.settle(), noAnswer);
    else this.choose();
  }

  /** His chips decide where he can go. */
  private settle(): void {
    if (this.isSettling) return;
    if (this.description.settlesFirst === 'purse') {
      this.choose();
      return;
    }
    this.isSettling = true;
    this.table.leaving.askToStand();
    // also when he looks away meanwhile
    const settled = clock.after(SETTLING, () => {
      this.isSettling = false;
      this.choose();
    });
    this.table.onEnd(() => clock.clear(settled));
  }

  private choose(): void {
    const { snapshot } = this;
    if (g.tableRoad.isSwitchingTable || !snapshot) return;
    this.table.comeToRest();
    const { classId, minBuyIn = 0 } = snapshot;
    if (!this.description.entryInList) g.tableRoad.changeTable({ classId, autoSit: 1 });
    else if (g.user.chips <= minBuyIn) this.offerOtherStake();
    else g.tableRoad.changeTable({ classId: classId || 1, autoSit: g.user.settingInfo?.autoSeat ?? 1 });
  }

  private get snapshot(): TableSnapshot | undefined {
    return loginResponseOf(games[this.description.game]) as TableSnapshot | undefined;
  }

  private offerOtherStake(): void {
    const isTooPoor = this.lowestStake !== undefined && g.user.chips < this.lowestStake;
    const { lang } = g;
    const playNow = () => g[`${this.description.game}TableInfo`].playNow();
    const leave = () => (isTooPoor ? this.table.doReturn() : g.tableRoad.leaveFor(playNow));
    g.ui.showDialog({
      type: 'SWITCH_TABLE',
      cannotTouchClose: true,
      cannotClose: true,
      content: lang.getContent(isTooPoor ? 'room.noSwitchTableDialog' : 'room.switchTableDialog'),
      confirmButtonText: lang.getContent(isTooPoor ? 'common.quitRoomLable' : 'common.confirm'),
      cancelButtonText: lang.getContent('coffer.ChongQian'),
      target: this.table,
      callback: (result) => (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK ? leave() : openShop()),
    });
  }
}

function openShop(): void {
  g.ui.window.removeAllWindow();
  g.ui.showWindow('FadaView');
}
