import {
  Component,
  call,
  delay,
  display,
  type Label,
  moveTo,
  type Node,
  type RichText,
  repeatForever,
  sequence,
} from '../../engine';
import { FRAME_ROOM } from '../../kit';
import type { TopTipRecord } from './TipControl';

export interface TopTipParts {
  contentNode: Node;
  /** Takes the swipes. */
  touchContentNode: Node;
  barNode: Node;
  iconNode: Node;
  closeNode: Node;
  /** Clips the text. */
  maskNode: Node;
  richText: RichText;
  operateNode: Node;
  operateBtnLabel: Label;
}

export interface TipShow {
  tipObject: TopTipRecord;
  nextCallback: () => void;
  showTextEndCallback: () => void;
}

const SLIDE = 0.3;
const SHOWN_FOR = 3;
const HIDDEN_ABOVE = 42;
const SHOWN_BELOW = 25;
const SIDE_ROOM = 200;
/** What the bar needs beside its text. */
const BAR_ROOM = 140;
/** What a button takes from the text. */
const BUTTON_ROOM = 76;
const SWIPE = 20;

/** The notice bar at the top of the display. A tip with a button stays until it is answered or swiped away. */
export class TopTip extends Component {
  private show?: TipShow;
  /** Answered, closed or swiped away; it may still be seen for a moment. */
  private isLeaving = false;

  constructor(private readonly parts: TopTipParts) {
    super();
  }

  override onLoad(): void {
    this.parts.contentNode.y = this.above(HIDDEN_ABOVE);
    this.parts.touchContentNode.on(
      'move',
      (event) => {
        if (event.y - event.startY > SWIPE) this.handleTouchMoveUp();
      },
      this,
    );
    this.parts.touchContentNode.on('start', (event) => event.stop(), this);
  }

  playTipText(show: TipShow): void {
    this.show = show;
    this.isLeaving = false;
    const { contentNode, maskNode, richText, operateNode, operateBtnLabel } = this.parts;
    const { text, buttonLabel } = show.tipObject;
    contentNode.active = true;
    contentNode.stopAllActions();
    contentNode.y = this.above(HIDDEN_ABOVE);
    richText.text = text;
    const widest = display.width - SIDE_ROOM;
    const room = buttonLabel ? widest - BUTTON_ROOM : widest;
    const isLong = richText.node.width > room;
    maskNode.width = room;
    maskNode.x = buttonLabel && richText.node.width > room - BUTTON_ROOM ? -BUTTON_ROOM / 2 : 0;
    this.fitBar((buttonLabel ? widest : Math.min(richText.node.width, widest)) + BAR_ROOM);
    operateNode.active = Boolean(buttonLabel);
    if (buttonLabel) {
      operateNode.x = display.width / 2 - 120;
      operateBtnLabel.text = buttonLabel;
    }
    const shownFor = this.runText(isLong, Boolean(buttonLabel));
    contentNode.run(sequence(moveTo(SLIDE, contentNode.x, this.above(-SHOWN_BELOW)), call(show.showTextEndCallback)));
    if (!buttonLabel) this.autoShowNext(shownFor);
  }

  /** After the delay the bar leaves and the next tip may come. */
  autoShowNext(wait: number): void {
    const { contentNode } = this.parts;
    const show = this.show!;
    contentNode.run(
      sequence(
        delay(wait),
        moveTo(SLIDE, contentNode.x, this.above(HIDDEN_ABOVE)),
        delay(0.2),
        call(() => {
          // in a taller window it would come into sight again
          contentNode.active = false;
          show.showTextEndCallback();
          show.nextCallback();
        }),
      ),
    );
  }

  handleTouchMoveUp(): void {
    if (this.isLeaving || !this.show) return;
    this.isLeaving = true;
    const { contentNode } = this.parts;
    contentNode.stopAllActions();
    contentNode.run(
      sequence(
        delay(0.1),
        moveTo(SLIDE, contentNode.x, this.above(50)),
        delay(0.2),
        call(() => this.autoShowNext(0.5)),
      ),
    );
  }

  onButtonClicked(): void {
    if (this.isLeaving) return;
    const tip = this.show?.tipObject;
    if (tip?.buttonTarget?.isValid !== false) tip?.buttonCallback?.(tip.buttonData);
    this.leave();
  }

  onCloseButtonClicked(): void {
    this.leave();
  }

  dropQuestion(): void {
    if (this.show?.tipObject.buttonLabel && !this.isLeaving) this.leave();
  }

  private leave(): void {
    this.isLeaving = true;
    this.parts.contentNode.stopAllActions();
    this.autoShowNext(0.1);
  }

  /** No wider than it must be: a large window's close button lies at the end of a full bar. */
  private fitBar(width: number): void {
    const { barNode, touchContentNode, iconNode, closeNode } = this.parts;
    barNode.width = width + 2 * FRAME_ROOM;
    touchContentNode.width = width;
    iconNode.x = -width / 2 + 32;
    closeNode.x = width / 2 - 28;
  }

  /** A long text runs once; beside a button it runs to and fro. Gives the seconds it wants to be seen. */
  private runText(isLong: boolean, hasButton: boolean): number {
    const { node } = this.parts.richText;
    node.stopAllActions();
    node.x = 0;
    if (!isLong) return SHOWN_FOR;
    const reach = node.width / 2 - this.parts.maskNode.width / 2 + 2;
    node.x = reach;
    if (hasButton) {
      const way = (reach * 2) / 20;
      node.run(repeatForever(sequence(delay(2), moveTo(way, -reach, node.y), delay(3), moveTo(way, reach, node.y))));
      return SHOWN_FOR;
    }
    node.run(sequence(delay(1), moveTo(reach / 50, -reach, node.y)));
    return reach / 50 + 3.6;
  }

  /** A height counted from the page's upper edge, in the bar's parent. */
  private above(units: number): number {
    return display.page.height / 2 + units;
  }
}
