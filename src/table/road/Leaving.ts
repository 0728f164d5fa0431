import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import type { TextKey } from '../../core/lang/textKeys';
import { canBeHeard } from '../canBeHeard';
import type { TableDescription, WayOut } from '../TableDescription';
import type { TableScene } from '../TableScene';
import { TableSwitch } from './TableSwitch';

/** A seated player wants to go: what keeps him when he is in the middle of a hand. */
export class Leaving {
  private readonly tableSwitch: TableSwitch;

  constructor(
    private readonly table: TableScene,
    private readonly description: TableDescription,
  ) {
    this.tableSwitch = new TableSwitch(table, description);
  }

  /** He goes home when the hand is over. */
  get isDueAfterHand(): boolean {
    return g.tableRoad.visit.endsWithHand;
  }

  start(): void {
    this.tableSwitch.learnStakes();
  }

  /** The chips of his seat are on their way to his purse. */
  get isSettling(): boolean {
    return this.tableSwitch.isSettling;
  }

  /** Without a line he may simply go from where the server plays for him. */
  goHome(): void {
    const mayWalkOff = !this.description.questions && !g.socketBean.isConnected();
    if (mayWalkOff) this.table.doReturn();
    else this.leave('return', () => this.table.doReturn());
  }

  standUp(): void {
    this.leave('standUp', () => {
      if (canBeHeard()) this.askToStand();
    });
  }

  askToStand(): void {
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  }

  switchTable(): void {
    this.leave('switchTable', () => this.tableSwitch.begin());
  }

  private leave(way: WayOut, go: () => void): void {
    if (!this.table.hand.isSelfPlaying) {
      g.audio.playSound('CLICK_BUTTON');
      go();
    } else if (!this.table.isWindowAllowed()) return;
    else if (this.description.questions) this.ask(way, this.description.questions[way], go);
    else this.explain(way);
  }

  /** His bets are lost when he goes now. */
  private ask(way: WayOut, question: TextKey, go: () => void): void {
    const isLocked = way === 'switchTable';
    g.ui.showDialog({
      type: 'NORMAL',
      content: g.lang.getContent(question),
      cannotTouchClose: isLocked,
      cannotClose: isLocked,
      target: this.table,
      callback: (answer) => {
        if (answer === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) go();
      },
    });
  }

  /** His hand needs him to its end. */
  private explain(way: WayOut): void {
    const { lang, ui } = g;
    if (way !== 'return') {
      ui.showDialog({ type: 'ALERT', content: lang.getContent(`table.${way}Tip`) });
      return;
    }
    ui.showDialog({
      type: 'ALERT',
      noButtons: true,
      content: lang.getContent('table.returnToLobbyTip'),
      checkContent: lang.getContent('table.returnCheckTips'),
      checkState: this.isDueAfterHand,
      checkCallback: (isChecked) => {
        g.tableRoad.visit.endsWithHand = isChecked;
      },
    });
  }
}
