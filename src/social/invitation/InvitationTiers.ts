import { g } from '../../core/context';
import { Button, Component, Label, Node, repeatForever, rotateBy, Shape } from '../../engine';
import { COLOR, picture, pill, title } from '../../kit';
import type { Invitations } from './invitationRequests';
import { CLAIMABLE, CLAIMED, PATH, pathLengths, TIERS } from './tiers';

interface TierGift {
  node: Node;
  /** Can be taken. */
  glow: Node;
  /** Has been taken. */
  mask: Node;
}

const START = { x: -141, y: 49 };
const CORNER = START.x + PATH.top;
const FOOT = START.y - PATH.middle;
const PLACES = [
  { x: START.x + 110, y: START.y },
  { x: START.x + 245, y: START.y },
  { x: CORNER - 40, y: FOOT },
  { x: CORNER - 180, y: FOOT },
  { x: CORNER - 340, y: FOOT },
];
const GIFT = 62;
/** Gifts stand above the way, on which a disc says for how many friends each is. */
const ABOVE = 42;
const DISC = 15;

/** Five gifts along a way that gets longer with each friend who comes. */
export class InvitationTiers extends Component {
  private chips: Invitations['info']['prizeInfo'] = {};

  constructor(
    private readonly way: Shape,
    private readonly gifts: readonly TierGift[],
    private readonly tip: Node,
  ) {
    super();
  }

  override onLoad(): void {
    this.tip.active = false;
    for (const [i, { node }] of this.gifts.entries()) {
      node.on('start', () => this.showTip(i), this);
      for (const end of ['end', 'cancel'] as const) node.on(end, () => this.hideTip(), this);
    }
  }

  show({ inviteNumber, prizeState, prizeInfo }: Invitations['info']): void {
    this.chips = prizeInfo;
    const done = pathLengths(inviteNumber);
    this.way.draw(
      ...[line(PATH, 22, 0xb98d5c), line(PATH, 17, 0xfff3da)],
      ...(inviteNumber > 0 ? [line(done, 17, 0xfa8412), line(done, 9, 0xffc23a)] : []),
    );
    for (const [i, { glow, mask }] of this.gifts.entries()) {
      glow.active = prizeState[i + 1] === CLAIMABLE;
      mask.active = prizeState[i + 1] === CLAIMED;
    }
  }

  private showTip(index: number): void {
    const { x, y } = PLACES[index]!;
    this.tip.get('label').component(Label).text = g.func.formatBigInt(this.chips[index + 1]?.reward.chips ?? 0);
    this.tip.setPosition(x, y + ABOVE + 50);
    this.tip.active = true;
  }

  private hideTip(): void {
    this.tip.active = false;
  }
}

/** So far from its corners the way begins to bend. */
const BEND = 32;
const CORNERS = [PATH.top, PATH.top + PATH.middle] as const;
const STEP = 4;

type Spot = [x: number, y: number];

function line({ top, middle, bottom }: typeof PATH, width: number, color: number) {
  const length = top + middle + bottom;
  const points = [];
  for (let way = 0; way < length; way += STEP) points.push(...wayAt(way));
  return { kind: 'path', points: [...points, ...wayAt(length)], closed: false, line: { width, color } } as const;
}

function wayAt(way: number): Spot {
  const corner = CORNERS.find((at) => Math.abs(way - at) < BEND);
  if (corner === undefined) return squareWayAt(way);
  const [from, over, to] = [corner - BEND, corner, corner + BEND].map(squareWayAt) as [Spot, Spot, Spot];
  const done = (way - corner + BEND) / (2 * BEND);
  const mix = (i: 0 | 1) => from[i] * (1 - done) ** 2 + over[i] * 2 * done * (1 - done) + to[i] * done ** 2;
  return [mix(0), mix(1)];
}

function squareWayAt(way: number): Spot {
  const [first, second] = CORNERS;
  if (way < first) return [START.x + way, START.y];
  return way < second ? [CORNER, START.y + first - way] : [CORNER + second - way, FOOT];
}

export function invitationTiers(claim: (tier: number) => void, place: { x: number; y: number }): InvitationTiers {
  const gifts = PLACES.map(({ x, y }, i): TierGift => {
    const light = new Shape({ kind: 'circle', radius: 41, fill: { color: 0xffc23a, alpha: 0.55 } });
    const rays = picture('events/rays', { scale: 0.54 });
    const glow = new Node({ name: 'glow', active: false, x, y: y + ABOVE, components: [light], children: [rays] });
    glow.run(repeatForever(rotateBy(8, 360)));
    const mask = picture('signin/check', { name: 'done', active: false, scale: 0.7, x: 20, y: -14 }).node;
    const node = new Node({
      ...{ name: `gift${i + 1}`, x, y: y + ABOVE, width: GIFT + 10, height: GIFT + 14 },
      components: [new Button({ click: () => claim(i + 1) })],
      children: [
        picture('prize/gift', { width: GIFT, height: GIFT }),
        mask,
        new Node({
          name: 'friends',
          y: -ABOVE,
          components: [
            new Shape({ kind: 'circle', radius: DISC, fill: 0xfffaec, line: { width: 3, color: COLOR.amount } }),
          ],
          children: [title(TIERS[i]!, { size: 19, color: COLOR.amount })],
        }),
      ],
    });
    return { node, glow, mask };
  });
  const tip = pill({ name: 'tip', width: 126, height: 36, size: 22, icon: 'kit/coin', z: 1 });
  const way = new Shape();
  const start = picture('icon/friends', { name: 'start', x: START.x - 8, y: START.y + 8, width: 52, height: 52 });
  const view = new InvitationTiers(way, gifts, tip);
  const children = [
    ...gifts.map(({ glow }) => glow),
    new Node({ name: 'way', components: [way] }),
    start,
    ...gifts.map(({ node }) => node),
    tip,
  ];
  new Node({ name: 'tiers', ...place, components: [view], children });
  return view;
}
