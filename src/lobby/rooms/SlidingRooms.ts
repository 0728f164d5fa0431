import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Component, easing, fadeIn, fadeOut, type Label, moveTo, type Node, type Point, together } from '../../engine';
import { formatBigInt } from '../../shared/amounts';

interface Parts {
  /** Dims the lobby, and keeps touches from it. */
  cover: Node;
  chipsLabel: Label;
}

/** What comes in from the display's edges: where it rests and where it waits. */
export interface Sliding {
  node: Node;
  rest: Point;
  away: Point;
}

const SLIDE = 0.3;
const COVER_FADE = 0.5;

/** Rooms to choose from, in the place of the lobby's bars. */
export abstract class SlidingRooms<Own extends Parts> extends Component {
  protected isLeaving = false;
  protected readonly ease = { arriving: easing.circleOut, leaving: easing.circleOut };

  constructor(protected readonly parts: Own) {
    super();
  }

  protected abstract slidingParts(): Sliding[];

  override onLoad(): void {
    hear(this, { [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showChips() });
  }

  override onEnable(): void {
    this.isLeaving = false;
    this.parts.cover.on('start', (event) => event.stop(), this);
    this.showChips();
    g.dataBean.syncChips();
  }

  override onDisable(): void {
    this.parts.cover.offTarget(this);
  }

  protected playShowAnim(): void {
    const { cover } = this.parts;
    cover.stopAllActions();
    cover.opacity = 0;
    cover.run(fadeIn(COVER_FADE));
    for (const { node, away } of this.slidingParts()) {
      node.opacity = 0;
      node.setPosition(away.x, away.y);
    }
    this.slideIn();
  }

  /** From wherever everything is. */
  protected slideIn(): void {
    for (const { node, rest } of this.slidingParts()) {
      node.stopAllActions();
      node.run(together(fadeIn(SLIDE), moveTo(SLIDE, rest.x, rest.y).ease(this.ease.arriving)));
    }
  }

  playHideAnim(): void {
    this.isLeaving = true;
    const { cover } = this.parts;
    cover.stopAllActions();
    cover.run(fadeOut(SLIDE));
    for (const { node, away } of this.slidingParts()) {
      node.stopAllActions();
      node.run(together(fadeOut(SLIDE), moveTo(SLIDE, away.x, away.y).ease(this.ease.leaving)));
    }
    this.scheduleOnce(() => {
      g.eventCenter.emit(LobbyBeanEvent.ON_TABLE_LIST_HIDE);
      this.node.active = false;
    }, SLIDE);
  }

  protected showChips(): void {
    this.parts.chipsLabel.text = formatBigInt(g.user.chips);
  }
}
