import { g } from '../../core/context';
import { type Children, Component, Label, type Node, type NodeOptions } from '../../engine';
import { COLOR, picture, pill, text, title } from '../../kit';
import { formatBigInt, formatThousands } from '../../shared/amounts';
import { type LevelBar, levelBar } from './levelBar';
import { followOwnLooks } from './ownLooks';
import { type Portrait, type PortraitOptions, portrait } from './Portrait';

interface PlayerCardParts {
  portrait: Portrait;
  name: Label;
  id: Label;
  standing?: { level: LevelBar; purse: Node };
}

const BILLION = 1_000_000_000;

/** Others see no more digits than they can take in. */
export const othersChips = (chips: number): string => (chips < BILLION ? formatThousands(chips) : formatBigInt(chips));

/** Somebody's looks on lacquer: head, name and id, his level and what he has. */
export class PlayerCard extends Component {
  readonly portrait: Portrait;
  readonly name: Label;

  constructor(private readonly parts: PlayerCardParts) {
    super();
    this.portrait = parts.portrait;
    this.name = parts.name;
  }

  showId(uid: number): void {
    this.parts.id.text = `ID: ${uid}`;
  }

  /** The player himself, as he is now and when he changes. */
  showMyself(): void {
    this.showId(g.user.uid);
    followOwnLooks(this, ({ name, gender, pic }) => {
      this.name.text = name || g.user.uid;
      this.portrait.show(gender === 'm', pic);
    });
  }

  showStanding(exp: number, chips: string): void {
    const { level, purse } = this.parts.standing!;
    level.show(exp);
    purse.get('label').component(Label).text = chips;
  }
}

/** The low one ends below the purse; the other has room there for more. */
const LAYOUTS = {
  card: { head: { y: 136, size: 132 }, name: 40, id: 6, level: -34, purse: -84 },
  'card-low': { head: { y: 84, size: 108 }, name: 4, id: -24, level: -60, purse: -108 },
};
const BAR = 212;
const LONGEST_NAME = 226;

export interface PlayerCardOptions
  extends Pick<NodeOptions, 'x' | 'y'>,
    Pick<PortraitOptions, 'openHead' | 'switchGender'> {
  look?: keyof typeof LAYOUTS;
  longestName?: number;
  /** Says who somebody is, and not how far he has come. */
  isPlain?: boolean;
  children?: Children;
}

export function playerCard(options: PlayerCardOptions): PlayerCard {
  const { look = 'card', longestName = LONGEST_NAME, isPlain = false, openHead, switchGender, children = [] } = options;
  const at = LAYOUTS[look];
  const head = portrait({ ...at.head, openHead, switchGender });
  const name = title('', { name: 'label_name', y: at.name, size: 26, color: COLOR.light, maxWidth: longestName });
  const id = text('', { name: 'label_id', y: at.id, size: 19, color: COLOR.name });
  const standing = isPlain
    ? undefined
    : {
        level: levelBar({ y: at.level, width: BAR, dark: true }),
        purse: pill({ name: 'purse', y: at.purse, width: BAR, height: 42, size: 20, icon: 'kit/coin', label: 0 }),
      };
  const card = new PlayerCard({ portrait: head, name, id, standing });
  picture(`people/${look}`, {
    name: 'player_card',
    x: options.x,
    y: options.y,
    components: [card],
    children: [head, name, id, ...Object.values(standing ?? {}), ...children],
  });
  return card;
}
