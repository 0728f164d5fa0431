/*
 * Shows a strip with one count for each number from 0 to 6, and opens a panel of tiles while a
 * number is pressed. The counts come from `setData`, while the tiles covered in the panel come
 * from `setSeenTiles`; the two are stored apart, so a caller has to update both. The factory at
 * the end builds the labels, the panel and the buttons around one component, whose node starts
 * hidden until `playShowAnim`.
 */
import {
  type Action,
  Component,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  type Label,
  moveTo,
  Node,
  sequence,
  together,
} from '../../engine';
import { COLOR, frame, picture, title } from '../../kit';
import type { Tile } from '../../shared/domino';
import { type ComputeCardNode, computeCardNode } from './ComputeCardNode';
import { OWN_SEAT } from './ludraLayout';
import type { SeenPips } from './rules/HandState';
import { seenTiles } from './rules/seenTiles';

const WIDTH = 581;
const HEIGHT = 38;
const HOME = { x: OWN_SEAT.x + 65 + WIDTH / 2, y: -297 };
const AWAY = 21;
/** Over the own hand, which it covers. */
const PANEL = { x: OWN_SEAT.x + 348, y: -204 };
const STEP = 81;
const LABEL_X = 18;
/** New counts fall into place from here. */
const ABOVE = 10;
/** Touch areas are taller than the strip. */
const TOUCH = { width: 78, height: 56 };

/** Counts the tiles of each number, and shows them while a finger rests on the number. */
export class ComputeCardMachine extends Component {
  /**
   * The counts of the last `setData`; undefined until the first one and after `reset`, which keeps
   * the next counts from rolling in.
   */
  private shown?: readonly SeenPips[];
  private seen = seenTiles([]);

  constructor(
    private readonly countLabels: readonly Label[],
    private readonly panel: ComputeCardNode,
  ) {
    super();
  }

  /** Everything the player can see: the chain and his own tiles. */
  setSeenTiles(tiles: readonly Tile[]): void {
    this.seen = seenTiles(tiles);
  }

  /** The server's counts; those that changed roll in. */
  setData(counts: readonly SeenPips[], isAnimated: boolean): void {
    counts.forEach(({ cardTaem, cardCount }, i) => {
      // The old count is looked up by position but the label by `cardTaem`, so the counts have to
      // come in the same order each time.
      const before = this.shown?.[i]?.cardCount;
      const label = this.countLabels[cardTaem];
      if (label) this.showCount(label, cardCount, isAnimated && before !== undefined && before !== cardCount);
    });
    this.shown = counts;
  }

  playShowAnim(): void {
    this.node.active = true;
    this.slide(HOME.y, fadeIn(0.3));
  }

  playHideAnim(): void {
    this.panel.playHideAnim();
    // Fading for 0.3 and waiting for 0.1 add up to the 0.4 seconds of the slide, so the node is
    // switched off when it has arrived.
    const gone = call(() => {
      this.node.active = false;
    });
    this.slide(HOME.y - AWAY, sequence(fadeOut(0.3), delay(0.1), gone));
  }

  reset(): void {
    for (const label of this.countLabels) this.showCount(label, 0, false);
    this.shown = undefined;
    this.seen = seenTiles([]);
  }

  showTiles(pip: number): void {
    // The panel gets the tiles seen at the moment of the press; later changes show at the next
    // press.
    this.panel.setCardIsShow(this.seen[pip]!, pip);
    this.panel.playShowAnim();
  }

  hideTiles(): void {
    this.panel.playHideAnim();
  }

  private slide(y: number, fade: Action): void {
    // Stopping a hide that is still running also drops its last step, which would otherwise switch
    // off a strip that has just been shown again.
    this.node.stopAllActions();
    this.node.run(together(fade, moveTo(0.4, HOME.x, y)));
  }

  private showCount(label: Label, count: number, isAnimated: boolean): void {
    const { node } = label;
    // A roll that was cut short would leave the label above its place, so it is put back before
    // anything else.
    node.stopAllActions();
    node.setPosition(LABEL_X, 0);
    label.text = count;
    if (!isAnimated) return;
    // a count is wanted just when it changes, so it can be read all the way
    node.y = ABOVE;
    node.run(moveTo(0.5, LABEL_X, 0).ease(easing.backOut));
  }
}

export function computeCardMachine(): ComputeCardMachine {
  const labels = Array.from({ length: 7 }, () => title(0, { name: 'count', x: LABEL_X, size: 23, color: COLOR.pill }));
  // The panel is a child of the strip, so its place on the table is turned into an offset from
  // `HOME`.
  const panel = computeCardNode(PANEL.x - HOME.x, PANEL.y - HOME.y);
  const machine = new ComputeCardMachine(labels, panel);
  const buttons = labels.map((label, pip) => pipButton(label, pip, machine));
  new Node({
    name: 'compute_card_machine_node',
    ...HOME,
    y: HOME.y - AWAY,
    z: 2,
    opacity: 0,
    active: false,
    components: [machine],
    children: [frame('pill', WIDTH, HEIGHT), ...buttons, panel],
  });
  return machine;
}

function pipButton(label: Label, pip: number, machine: ComputeCardMachine): Node {
  const half = picture(`texture/package/ludra_pass_card/room_count_card_${pip}`, { name: 'room_count_card', x: -11 });
  const node = new Node({
    name: `room_count_card_node${pip}`,
    x: -WIDTH / 2 + 43 + STEP * pip,
    ...TOUCH,
    children: [half, label],
  });
  node.on('start', (event) => {
    event.stop();
    machine.showTiles(pip);
  });
  // A touch may also be cancelled; without that case the panel would stay open.
  for (const kind of ['end', 'cancel'] as const) node.on(kind, () => machine.hideTiles());
  return node;
}
