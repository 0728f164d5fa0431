import { g } from '../../core/context';
import { Button, Component, type Label, Node, Sprite } from '../../engine';
import { COLOR, picture, text, title } from '../../kit';
import { defaultHead } from '../../shell/pictures/playerHead';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import type { RankEntry } from './RankInfo';

interface PodiumPlace {
  node: Node;
  head: RemotePicture;
  name: Label;
  chips: Label;
}

const FLOOR = -92;
const NOTE_WIDTH = 282;
/** The winner in the middle; heights are those of the steps, and `room` is for the name. */
const PLACES = [
  { x: 0, step: 118, head: 88, room: 120 },
  { x: -102, step: 84, head: 72, room: 94 },
  { x: 102, step: 64, head: 72, room: 94 },
];

/** The first three of a ranking, and by what it is counted. */
export class Podium extends Component {
  constructor(
    private readonly places: readonly PodiumPlace[],
    private readonly note: Label,
  ) {
    super();
  }

  /** A place without a player stays free. */
  show(entries: readonly RankEntry[], note: string): void {
    this.note.text = note;
    for (const [i, { node, head, name, chips }] of this.places.entries()) {
      const entry = entries[i];
      node.active = entry !== undefined;
      if (!entry) continue;
      head.show(entry.mPic || entry.sPic, defaultHead(entry.gender));
      name.text = entry.name || entry.uid;
      chips.text = g.func.formatBigInt(entry.value);
    }
  }
}

function podiumPlace(index: number, open: () => void): PodiumPlace {
  const { x, step, head: size, room } = PLACES[index]!;
  const top = FLOOR + step;
  const y = top + 50 + size / 2;
  const head = new RemotePicture('people/default-m', true);
  const look = { size: 18, color: COLOR.name, maxWidth: room, keepsSize: true };
  const name = text('', { name: 'name', x, y: top + 34, ...look });
  const chips = title('', { name: `rank${index + 1}_chips_label`, x, y: top + 13, size: 20, maxWidth: 100 });
  chips.change({ color: COLOR.gold });
  const ring = size * 1.17;
  const avatar = new Node({
    name: `rank${index + 1}_avatar_bg`,
    x,
    y,
    width: size,
    height: size,
    components: [new Button({ click: open })],
    children: [
      picture('table/ring', { width: ring, height: ring * 1.05 }),
      new Node({ name: 'head', width: size, height: size, components: [new Sprite(), head] }),
      ...(index === 0 ? [picture('prize/crown', { y: size / 2 + 12, width: 56, height: 50 })] : []),
    ],
  });
  const node = new Node({ name: `place${index + 1}`, active: false, children: [avatar, name, chips] });
  return { node, head, name, chips };
}

export function podium(open: (place: number) => void, place: { x: number; y: number }): Podium {
  const note = text('', {
    name: 'rule_note',
    x: -NOTE_WIDTH / 2,
    y: -152,
    size: 16,
    weight: '700',
    color: COLOR.name,
    align: 'left',
    wrapWidth: NOTE_WIDTH,
  });
  const places = PLACES.map((_, i) => podiumPlace(i, () => open(i)));
  const control = new Podium(places, note);
  const panel = picture('rank/podium', { name: 'podium', ...place, components: [control] }).node;
  panel.addChild(picture('light/glow', { y: 90, width: 290, height: 290 }).node);
  for (const [i, { x, step }] of PLACES.entries())
    panel.addChild(picture(`rank/step-${i + 1}`, { x, y: FLOOR + step / 2 }).node);
  for (const { node } of places) panel.addChild(node);
  panel.addChild(note.node);
  return control;
}
