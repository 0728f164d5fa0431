import { g } from '../../core/context';
import { Component, Node, type NodeOptions } from '../../engine';
import { type FriendButton, friendButton } from '../../shell/people/FriendButton';
import { type Fact, fact } from '../../shell/people/fact';
import { type PlayerCard, playerCard } from '../../shell/people/PlayerCard';

export interface CardPerson {
  uid: number;
  name: string;
  chips: number;
  exp: number;
  winRate: number;
  hand: number;
}

interface PersonCardParts {
  looks: PlayerCard;
  winRate: Fact;
  hands: Fact;
  friend: FriendButton;
}

const RIGHT = { x: 138, width: 300 };

/** Somebody one doesn't sit with: his looks, how well he plays, and a button to become friends. */
export class PersonCard extends Component {
  readonly looks: PlayerCard;

  constructor(private readonly parts: PersonCardParts) {
    super();
    this.looks = parts.looks;
  }

  /** Nobody who can't become a friend has the button. */
  show({ uid, name, exp, winRate, hand }: CardPerson, chips: string, areFriends: boolean | undefined): void {
    const { looks, winRate: share, hands, friend } = this.parts;
    looks.showId(uid);
    looks.name.text = name || uid;
    looks.showStanding(exp, chips);
    share.show(g.func.toPercent(winRate, 1));
    hands.show(g.func.formatThousands(hand));
    friend.show(uid, areFriends);
  }
}

export interface PersonCardOptions extends Pick<NodeOptions, 'y' | 'active'> {
  openHead?: () => void;
  loading: Node;
}

export function personCard({ openHead, loading, ...place }: PersonCardOptions): PersonCard {
  const { lang } = g;
  const looks = playerCard({ look: 'card-low', x: -158, openHead });
  const winRate = fact({ ...RIGHT, y: 114, caption: lang.getContent('profile.winRate'), icon: 'icon/ratio' });
  const hands = fact({ ...RIGHT, y: 28, caption: lang.getContent('profile.handCount'), icon: 'icon/tiles' });
  const friend = friendButton({ x: RIGHT.x, y: -96, width: 230, loading });
  const card = new PersonCard({ looks, winRate, hands, friend });
  new Node({ name: 'person_card', ...place, components: [card], children: [looks, winRate, hands, friend] });
  return card;
}
