import { g } from '../../core/context';
import { Button, Component, Label, Node, type ProgressBar, Sprite } from '../../engine';
import { button, COLOR, frame, picture, pill, progressBar, text, title } from '../../kit';
import { levelByExp, levelProgress } from '../../shared/levels';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { showFriendship } from '../../shell/showFriendship';

export interface CardPerson {
  uid: number;
  name: string;
  chips: number;
  exp: number;
  winRate: number;
  hand: number;
}

interface PersonCardParts {
  head: RemotePicture;
  mark: Sprite;
  name: Label;
  id: Label;
  level: ProgressBar;
  chips: Label;
  winRate: Label;
  hands: Label;
  friend: Button;
}

const LEFT = -158;
const RIGHT = { x: 138, width: 300 };
const HEAD = 108;
const BILLION = 1_000_000_000;

/** Somebody one doesn't sit with: his looks on lacquer, how well he plays, and a button to become friends. */
export class PersonCard extends Component {
  constructor(private readonly parts: PersonCardParts) {
    super();
  }

  showHead(gender: string, pic: string): void {
    const isWoman = gender === 'f';
    this.parts.head.show(pic, isWoman ? 'people/default-f' : 'people/default-m');
    this.parts.mark.setPicture(isWoman ? 'people/mark-f' : 'people/mark-m');
  }

  showId(uid: number): void {
    this.parts.id.text = `ID: ${uid}`;
  }

  show({ uid, name, chips, exp, winRate, hand }: CardPerson): void {
    const { parts } = this;
    const { func } = g;
    this.showId(uid);
    parts.name.text = name || uid;
    parts.chips.text = chips < BILLION ? func.formatThousands(chips) : func.formatBigInt(chips);
    parts.level.progress = levelProgress(exp).percentage;
    parts.level.node.get('label').component(Label).text = `LV.${levelByExp(exp)}`;
    parts.winRate.text = func.toPercent(winRate, 1);
    parts.hands.text = func.formatThousands(hand);
  }

  /** Nothing hides the button. */
  showFriendship(areFriends: boolean | undefined): void {
    const { friend } = this.parts;
    friend.node.active = areFriends !== undefined;
    if (areFriends !== undefined) showFriendship(friend, areFriends);
  }
}

function fact(key: 'profile.winRate' | 'profile.handCount', icon: string, y: number): { cell: Node; label: Label } {
  const label = title(0, { name: 'number', x: -70, y: -14, size: 27, color: COLOR.amount, align: 'left' });
  const words = text(g.lang.getContent(key), { x: -70, y: 15, size: 18, color: COLOR.inkSoft, align: 'left' });
  const cell = frame('row', RIGHT.width, 78, { x: RIGHT.x, y }).node;
  for (const { node } of [picture(icon, { x: -110, width: 54, height: 54 }), words, label]) cell.addChild(node);
  return { cell, label };
}

export interface PersonCardOptions {
  y: number;
  active?: boolean;
  openHead?: () => void;
  switchFriendship: () => void;
}

export function personCard({ openHead, switchFriendship, ...place }: PersonCardOptions): PersonCard {
  const head = new RemotePicture('people/default-m', true);
  const mark = picture('people/mark-m', { name: 'gender', x: 46, y: 44 });
  const name = title('', { name: 'label_name', y: 4, size: 26, color: COLOR.light, maxWidth: 226 });
  const id = text('', { name: 'label_id', y: -24, size: 19, color: COLOR.name });
  const level = progressBar({ width: 212, height: 27, tone: 'amber', dark: true, label: 'LV.1', y: -60 });
  const purse = pill({ name: 'purse', width: 212, height: 42, size: 20, icon: 'kit/coin', label: 0, y: -108 });
  const winRate = fact('profile.winRate', 'icon/ratio', 114);
  const hands = fact('profile.handCount', 'icon/tiles', 24);
  const friend = button({
    name: 'btn_friend',
    label: '',
    width: 230,
    x: RIGHT.x,
    y: -96,
    active: false,
    click: switchFriendship,
  });
  const card = new PersonCard({
    head,
    mark,
    name,
    id,
    level,
    chips: purse.get('label').component(Label),
    winRate: winRate.label,
    hands: hands.label,
    friend,
  });
  const y = 84;
  const panel = picture('people/card-low', {
    name: 'panel',
    x: LEFT,
    children: [
      picture('table/ring', { name: 'ring', y, width: HEAD * 1.17, height: HEAD * 1.22 }),
      new Node({
        name: 'head',
        y,
        width: HEAD,
        height: HEAD,
        components: [new Sprite(), head, ...(openHead ? [new Button({ click: openHead })] : [])],
      }),
      mark,
      name,
      id,
      level,
      purse,
    ],
  });
  new Node({
    name: 'person_card',
    ...place,
    components: [card],
    children: [panel, winRate.cell, hands.cell, friend],
  });
  return card;
}
