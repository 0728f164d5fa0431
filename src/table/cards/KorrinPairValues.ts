import { g } from '../../core/context';
import { Component, type Label, Node, Skeleton, type Sprite } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import { KorrinCardType } from '../../protocol/games/korrinCodes';

/** What a hand is worth as it lies. */
export interface HandValue {
  cardType: number;
  taemA: number;
  taemB: number;
}

/** Clip and picture of each special hand. */
const SPECIAL: Record<number, { clip: string; picture: string }> = {
  [KorrinCardType.TYPE_SIX_DEVIL]: { clip: 'SixDevil', picture: 'words/six-devil' },
  [KorrinCardType.TYPE_TWIN]: { clip: 'TwinCards', picture: 'words/twin-cards' },
  [KorrinCardType.TYPE_SMALL]: { clip: 'SmallCards', picture: 'words/small-cards' },
  [KorrinCardType.TYPE_BIG]: { clip: 'BigCards', picture: 'words/big-cards' },
  [KorrinCardType.TYPE_DOUBLE]: { clip: 'Korrin', picture: 'words/korrin' },
};

const BEST = 9;
const DIGIT = { normal: 0xffd800, best: COLOR.light, folded: 0xe6dcd4 };
const SIDE = 25;
const FADED = 170;
/** Seconds until the golden words stand still, before they fade. */
const CALLED_OUT = 1.2;

interface ValueParts {
  plate: Sprite;
  fields: readonly { background: Sprite; label: Label }[];
  special: Skeleton;
  still: Sprite;
}

/** The values of the two pairs above a hand; a special hand has a name instead. */
export class KorrinPairValues extends Component {
  constructor(private readonly parts: ValueParts) {
    super();
  }

  show({ cardType, taemA, taemB }: HandValue, { isFolded = false, isSilent = false } = {}): void {
    const { plate, special, still } = this.parts;
    const name = SPECIAL[cardType];
    this.unscheduleAll();
    this.node.active = true;
    plate.node.active = !name;
    special.node.active = name !== undefined && !isFolded;
    still.node.active = false;
    if (!name) {
      plate.setPicture(isFolded ? 'korrin/values-folded' : 'korrin/values');
      this.write(0, taemA, isFolded);
      // with three tiles the second pair isn't complete
      this.write(1, cardType === KorrinCardType.TYPE_THREE_CARDS ? '?' : taemB, isFolded);
    } else if (isFolded) this.writeName(name.picture, FADED);
    else {
      special.play(0, name.clip);
      this.scheduleOnce(() => this.writeName(name.picture, 255), CALLED_OUT);
      if (!isSilent) g.audio.playSound('KORRIN_SPECIAL_CARD_TYPE');
    }
  }

  /** What is left when the name has been called out. */
  private writeName(picture: string, opacity: number): void {
    const { still } = this.parts;
    still.setPicture(picture);
    still.node.opacity = opacity;
    still.node.active = true;
  }

  hide(): void {
    this.unscheduleAll();
    this.node.active = false;
  }

  private write(side: 0 | 1, value: number | '?', isFolded: boolean): void {
    const { background, label } = this.parts.fields[side]!;
    const isBest = value === BEST;
    background.setPicture(`korrin/value${isFolded ? '-folded' : isBest ? '-nine' : ''}`);
    label.text = value;
    label.color = isFolded ? DIGIT.folded : isBest ? DIGIT.best : DIGIT.normal;
  }
}

export function korrinPairValues(): KorrinPairValues {
  const fields = [-SIDE, SIDE].map((x) => {
    const label = title('', { size: 28 });
    return { label, background: picture('korrin/value', { x, children: [label] }) };
  });
  const plate = picture('korrin/values', { children: fields.map(({ background }) => background) });
  const special = new Skeleton('spine/KorrinCardType/KorrinCardType');
  const still = picture('words/korrin', { scale: 0.6, active: false });
  const values = new KorrinPairValues({ plate, fields, special, still });
  const anim = new Node({ name: 'korrin_card_type_anim', components: [special] });
  new Node({ name: 'korrin_card_type_node', active: false, components: [values], children: [plate, still, anim] });
  return values;
}
