import { g } from '../../core/context';
import { Component, fadeIn, type Label, Node, type Sprite, scaleTo, together } from '../../engine';
import { COLOR, FRAME_ROOM, frame, outlineWord, TONE_OUTLINE, title } from '../../kit';
import { handType } from './rules/handTypes';

const HEIGHT = 27;
const NARROWEST = 84;
const UNFOLD = 0.22;

/** What a hand is called, on amber. */
export class HandTypePlate extends Component {
  constructor(
    private readonly background: Sprite,
    private readonly label: Label,
  ) {
    super();
  }

  /** `more` stands behind the name. */
  show(cardType: number, isAnimated: boolean, more = ''): void {
    const { node, label, background } = this;
    label.text = `${handTypeName(cardType)}${more && `  ${more}`}`;
    background.node.width = Math.max(NARROWEST, label.node.width + 26) + 2 * FRAME_ROOM;
    node.stopAllActions();
    node.active = true;
    node.scaleX = isAnimated ? 0 : 1;
    node.opacity = isAnimated ? 0 : 255;
    if (isAnimated) node.run(together(scaleTo(UNFOLD, 1), fadeIn(UNFOLD)));
  }

  /** A beaten hand steps back behind the one that wins. */
  set isBeaten(isBeaten: boolean) {
    const tone = isBeaten ? 'grey' : 'amber';
    this.background.setPicture(`kit/pill-${tone}`);
    outlineWord(this.label, tone);
  }

  hide(): void {
    this.node.active = false;
    this.isBeaten = false;
  }
}

export function handTypePlate(y: number): HandTypePlate {
  const background = frame('pill-amber', NARROWEST, HEIGHT);
  const label = title('', { size: 19, color: COLOR.white, outline: TONE_OUTLINE.amber });
  const plate = new HandTypePlate(background, label);
  new Node({ name: 'cardtype_node', y, z: 9, active: false, components: [plate], children: [background, label] });
  return plate;
}

function handTypeName(cardType: number): string {
  const type = handType(cardType);
  return type ? g.lang.getContent(`cardType.${type.text}` as 'cardType.pair') : '';
}
