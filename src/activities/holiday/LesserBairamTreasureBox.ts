import { g } from '../../core/context';
import { Component, display, type Label, Node, repeatForever, rotateBy, type Sprite } from '../../engine';
import { COLOR, frame, picture, text } from '../../kit';
import { type PrizeType, prizePicture } from '../../shell/prizes/prizeEntries';
import { type BoxReward, rewardLine } from '../boxRewards';
import type { HolidayStage } from './holidayRequests';
import { PROP_NAMES } from './LesserBairamProp';

const Status = { LOCKED: 0, READY: 1, CLAIMED: 2 } as const;
const LOOKS = { [Status.LOCKED]: '', [Status.READY]: '-open', [Status.CLAIMED]: '-empty' } as const;
/** The dearer boxes come later on the path. */
const KINDS = ['silver', 'silver', 'gold', 'gold', 'gem', 'gem', 'gem'];
const PANEL = { width: 250, height: 168, distance: 134 };
const SIZE = { width: 120, height: 106 };
const IN_FRONT = 9999;

interface TreasureBoxParts {
  box: Sprite;
  glow: Node;
  /** What is in the box and what is to be handed in for it. */
  panel: Node;
  need: Label;
}

/** A stage of the holiday event: held, the box tells what it takes; once it shines, it can be taken. */
export class LesserBairamTreasureBox extends Component {
  private status: number = Status.LOCKED;

  constructor(
    private readonly stageId: number,
    private readonly parts: TreasureBoxParts,
    private readonly claim: (stageId: number) => void,
  ) {
    super();
  }

  override onLoad(): void {
    this.node.on('start', () => this.onPress(), this);
    for (const end of ['end', 'cancel'] as const) this.node.on(end, () => this.onRelease(), this);
  }

  setData({ status, reward, goal }: HolidayStage): void {
    const { panel, need } = this.parts;
    const things = Object.entries(reward).map(([kind, quantity]): BoxReward => {
      return [prizePicture({ prizetType: kind as PrizeType, quantity }), g.func.formatBigInt(quantity)];
    });
    panel.addChild(rewardLine(things, 26, PANEL.width - 20, 1.25));
    const props = Object.entries(goal).map(([id, count]) => ` ${PROP_NAMES[id] ?? ''}\u00a0X${count}`);
    need.text = g.lang.getContent('lesserBairam.needProp').trimEnd() + props.join('');
    this.setStatus(status);
  }

  setStatus(status: number): void {
    const { box, glow } = this.parts;
    this.status = status;
    const kind = KINDS[this.stageId - 1] ?? KINDS.at(-1);
    box.setPicture(`activity/box-${kind}${LOOKS[status as keyof typeof LOOKS] ?? ''}`);
    glow.active = status === Status.READY;
  }

  private onPress(): void {
    this.node.z = IN_FRONT;
    if (this.status === Status.READY) this.claim(this.stageId);
    else if (this.status === Status.LOCKED) this.parts.panel.active = true;
  }

  private onRelease(): void {
    this.node.z = 1;
    this.parts.panel.active = false;
  }
}

/** `scale` is that of the layer on which the boxes stand. */
export function treasureBox(
  stageId: number,
  place: { x: number; y: number },
  scale: number,
  claim: (stageId: number) => void,
): LesserBairamTreasureBox {
  const glow = picture('events/rays', { name: 'glow', active: false });
  glow.node.run(repeatForever(rotateBy(8, 360)));
  const box = picture('', { name: 'box', ...SIZE });
  const need = text('', {
    ...{ name: 'need', y: -52, size: 18, lineHeight: 22, wrapWidth: PANEL.width - 24 },
    color: COLOR.light,
  });
  const { width, height, distance } = PANEL;
  const edge = display.width / 2 / scale - width / 2 - 10;
  const panel = frame('panel-flat', width, height, {
    name: 'panel',
    active: false,
    x: Math.max(-edge, Math.min(edge, place.x)) - place.x,
    y: place.y < 0 ? distance : -distance,
    children: [need],
  }).node;
  const view = new LesserBairamTreasureBox(stageId, { box, glow: glow.node, panel, need }, claim);
  new Node({
    ...{ name: `LesserBairamTreasureBox${stageId}`, ...place, ...SIZE, z: 1 },
    components: [view],
    children: [glow, box, panel],
  });
  return view;
}
