import { g } from '../../core/context';
import type { TextKey } from '../../core/lang/textKeys';
import { type Button, Component, call, delay, easing, moveTo, Node, scaleTo, sequence, together } from '../../engine';
import { button, changeTone } from '../../kit';
import { canBeHeard } from '../../table/canBeHeard';

type Action = 'open' | 'take' | 'throw';

/** What the own player can do now. In "speakCall" he may answer the card thrown last with one of the same rank. */
export type PanelStatus = 'wait' | 'speak' | 'speakCall' | 'drawed';

const ACTIONS: Record<PanelStatus, readonly Action[]> = {
  wait: [],
  speak: ['open', 'take'],
  speakCall: ['open', 'take', 'throw'],
  drawed: ['throw'],
};

const GAP = 232;
const ROW = -140;
const SLIDE_OUT = 0.2;
const SLIDE_IN = 0.1;

/** The buttons over the own cards; they come out of the middle of their row and go back there. */
export class VindleControlPanel extends Component {
  private status: PanelStatus = 'wait';

  constructor(private readonly buttons: Readonly<Record<Action, Button>>) {
    super();
  }

  setStatus(status: PanelStatus): void {
    if (status !== this.status) this.change(status);
    this.updateTrustStatus();
  }

  /** While the server plays for him nothing moves here: buttons on their way out must not wait for his return. */
  updateTrustStatus(): void {
    const isTrusted = g.user.trustStatus === 1;
    this.node.active = !isTrusted;
    if (!isTrusted) return;
    for (const action of Object.keys(this.buttons) as Action[])
      if (!this.offers(action)) this.buttons[action].node.active = false;
  }

  /** A button on its way out can still be touched, but no longer does anything. */
  offers(action: Action): boolean {
    return ACTIONS[this.status].includes(action);
  }

  private change(status: PanelStatus): void {
    const before = ACTIONS[this.status];
    const now = ACTIONS[status];
    this.status = status;
    for (const action of before) if (!now.includes(action)) this.hide(this.buttons[action].node);
    this.nameThrow(status);
    now.forEach((action, i) => {
      const x = (i - (now.length - 1) / 2) * GAP;
      this.show(this.buttons[action].node, x, !before.includes(action));
    });
  }

  private nameThrow(status: PanelStatus): void {
    const { throw: control } = this.buttons;
    if (status === 'speakCall') {
      control.label.text = g.lang.getContent('room.callCard');
      changeTone(control, 'amber');
    } else if (status === 'drawed') {
      control.label.text = g.lang.getContent('room.discard');
      changeTone(control, 'green');
    }
  }

  /** One that is new comes when the others have gone. */
  private show(node: Node, x: number, isNew: boolean): void {
    node.stopAllActions();
    if (isNew) {
      node.setPosition(0, ROW);
      node.scaleX = 0;
    }
    node.active = true;
    const way = together(moveTo(SLIDE_OUT, x, ROW), scaleTo(SLIDE_OUT, 1));
    node.run(sequence(delay(isNew ? SLIDE_IN : 0), way.ease(easing.cubicOut)));
  }

  private hide(node: Node): void {
    const gone = call(() => {
      node.active = false;
    });
    node.stopAllActions();
    node.run(sequence(together(moveTo(SLIDE_IN, 0, ROW), scaleTo(SLIDE_IN, 0, 1)), gone));
  }
}

export function vindleControlPanel(clicks: Readonly<Record<Action, () => void>>): VindleControlPanel {
  const row = { width: 204, active: false, y: ROW };
  const press = (action: Action) => () => panel.offers(action) && canBeHeard() && clicks[action]();
  const word = (key: TextKey) => g.lang.getContent(key);
  const open = button({
    ...row,
    name: 'show_card_btn',
    label: word('room.openCards'),
    tone: 'blue',
    click: press('open'),
  });
  const take = button({ ...row, name: 'take_card_btn', label: word('room.takeCard'), click: press('take') });
  const throwButton = button({ ...row, name: 'play_card_btn', label: word('room.discard'), click: press('throw') });
  const panel = new VindleControlPanel({ open, take, throw: throwButton });
  new Node({ name: 'control_panel', components: [panel], children: [open, take, throwButton] });
  return panel;
}
