/*
 * Leads the player through one throw after another: take a ball, watch the boxes being mixed, aim,
 * throw, see the prize. Each step starts the next through a callback: take, aim, throwAt, claim,
 * reveal, and then rest, which makes the window ready for another ball. The size field tells
 * whether a ball is in the hand, and canAim whether it may be thrown. The server decides the
 * outcome; the booth only plays it.
 */
import { g } from '../../core/context';
import { whileHere } from '../../core/http/whileHere';
import { fillPlain } from '../../core/lang/fill';
import type { Button, Label, Node, SoundId, Sprite } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { whileLoading } from '../../shell/loading/whileLoading';
import { playNow } from '../../shell/playNow';
import { Suspense } from '../../shell/prizes/Suspense';
import { soundsOf } from '../../shell/sound/soundsOf';
import { WindowView } from '../../shell/windows/WindowView';
import { activityTime } from '../activityTime';
import { ask } from '../askToPlay';
import { ActivityId } from '../center/ActCenterInfo';
import { clearRedDot } from '../clearRedDot';
import { whenOver } from '../refusals';
import {
  ANY_BOX,
  SNOWBALLS,
  type SnowballHit,
  type Snowballs,
  type SnowFairBooth,
  type SnowFairState,
  snowFairInfo,
  takeSnowball,
  throwSnowball,
} from './ChristmasInfo';
import type { SnowBooth } from './SnowBooth';

export interface SnowFairParts {
  booth: SnowBooth;
  /** One for each size of snowball, and the hands until the next of it. */
  ballBtns: readonly { button: Button; more: Label }[];
  /** In the hand. */
  ball: Sprite;
  clock: Label;
  /** What to do now. */
  hint: Label;
  period: Label;
  miniLoading: Node;
}

const HAND = { x: 0, y: -262 };
/** Whoever hasn't thrown by then lets the ball go. */
const SECONDS_TO_AIM = 12;
const LAST_SECONDS = 5;
const PRIZE_AFTER = 1.7;

/** The snow fair: a snowball from the hands played is thrown at a booth full of gift boxes. */
export class ChristmasPreView extends WindowView {
  /**
   * The last known counts; missing until the first info reply, and until then clicks on balls do
   * nothing.
   */
  private state?: Snowballs;
  /** The size of the ball in the hand, from 1 on; 0 without one. */
  private size = 0;
  /**
   * True only from the end of the mixing until the throw, so one ball can't be thrown twice, by a
   * click and by the clock.
   */
  private canAim = false;
  private readonly suspense = new Suspense(this);
  private ticking?: SoundId;

  constructor(private readonly parts: SnowFairParts) {
    super();
  }

  override onLoad(): void {
    g.audio.prepare(soundsOf.snowFair);
    g.audio.playSound('CHRISTMAS');
    this.rest();
    this.load();
  }

  override onDestroy(): void {
    g.audio.stopSound(this.ticking);
  }

  onBallClick(size: number): void {
    const { state, parts } = this;
    if (!state) return;
    // A size counts from 1 but SNOWBALLS from 0. A missing count is treated like 0 and leads to
    // the question instead of a request.
    if (!state.balls[SNOWBALLS[size - 1]!]) {
      ask(this, 'snowFair.empty', playNow);
      return;
    }
    // Locked until the answer, so that no second ball is asked for meanwhile. Only a failure
    // unlocks here; after a success, rest does it once the throw is over.
    this.allowBalls(false);
    takeSnowball.send(
      { uid: g.user.uid, propsLevel: SNOWBALLS[size - 1] },
      whileLoading(
        parts.miniLoading,
        (balls) => this.take(balls),
        () => this.allowBalls(true),
      ),
    );
  }

  onBoxClick(place: number): void {
    if (this.canAim) this.throwAt(this.parts.booth.hitsAt(place, this.size));
  }

  onHelpClick(): void {
    g.christmasInfo.getChristmasStaticData(
      whileLoading(this.parts.miniLoading, ({ describe }) => {
        g.ui.showWindow('HajraHelpView', { string: describe, isParentShow: true });
      }),
    );
  }

  private load(): void {
    const { miniLoading, booth } = this.parts;
    loadContent(miniLoading, (show) => {
      // whoever has a ball in his hand isn't disturbed
      if (this.size) return;
      const state = show((reply: SnowFairState) => this.show(reply), whenOver(this, 'snowball'));
      const fill = ({ boxes }: SnowFairBooth) => {
        // The boxes are filled before the state is asked for, because a ball still in the hand
        // starts the mixing as soon as the state arrives.
        booth.show(boxes);
        if (boxes.length === 0) this.closeBooth();
        snowFairInfo.send({ uid: g.user.uid }, state);
      };
      g.christmasInfo.getChristmasStaticData(whileHere(this, { done: fill, failed: state.failed }));
    });
  }

  /** A ball that was in the hand when the player left is there again. */
  private show(state: SnowFairState): void {
    this.parts.period.text = activityTime(state);
    if (state.propsLevel) this.take(state);
    else this.count(state);
  }

  private count(balls: Snowballs): void {
    this.state = balls;
    this.parts.ballBtns.forEach(({ button, more }, i) => {
      const name = SNOWBALLS[i]!;
      button.label.text = `x ${balls.balls[name] ?? 0}`;
      more.text = fillPlain(g.lang.getContent('snowFair.more'), { num: balls.handsLeft[name] ?? 0 });
    });
  }

  /**
   * The common starting point, on loading, after a prize and after a failed throw. Setting size to
   * 0 is what lets take accept the next ball.
   */
  private rest(): void {
    const { ball, clock, hint, ballBtns } = this.parts;
    this.size = 0;
    ball.node.active = false;
    // The parent is hidden, not just the label, so that whatever surrounds the digits goes too.
    clock.node.parent!.active = false;
    hint.text = g.lang.getContent('snowFair.takeBall');
    for (const { button } of ballBtns) button.node.active = true;
    this.allowBalls(true);
  }

  /** Other servers may know nothing of boxes. */
  private closeBooth(): void {
    this.parts.hint.text = g.lang.getContent('snowFair.nothing');
    this.allowBalls(false);
  }

  private allowBalls(isAllowed: boolean): void {
    for (const { button } of this.parts.ballBtns) button.interactable = isAllowed;
  }

  /**
   * The size comes from the place in SNOWBALLS: propLevel_2 has index 1 and gives 2, while an
   * unknown name has index -1 and is lifted from 0 to 1.
   */
  private take(balls: Snowballs): void {
    const { booth, ball, hint, ballBtns } = this.parts;
    // after a lost answer both the list and the outcome tell of it
    if (this.size) return;
    this.count(balls);
    // a size that only a newer app knows is thrown like a small one
    this.size = Math.max(1, SNOWBALLS.indexOf(balls.propsLevel) + 1);
    for (const { button } of ballBtns) button.node.active = false;
    ball.setPicture(`events/snowball-${this.size}`);
    ball.node.active = true;
    // The last throw left the ball shrunken and at the shelves, so scale and position are set
    // anew.
    ball.node.scale = 1;
    ball.node.setPosition(HAND.x, HAND.y);
    hint.text = g.lang.getContent('snowFair.ready');
    g.audio.playSound('CHRISTMASREADYGO');
    booth.mix(() => this.aim());
  }

  private aim(): void {
    this.canAim = true;
    this.parts.hint.text = g.lang.getContent(this.size === 1 ? 'snowFair.aimAtBox' : 'snowFair.aimAtShelf');
    this.countDown(SECONDS_TO_AIM);
  }

  private countDown(seconds: number): void {
    // Ends the chain of timers after a throw. A leftover timer can't join the next countdown: it
    // fires within a second, and the mixing before a new aim alone takes 1.45.
    if (!this.canAim) return;
    const { clock } = this.parts;
    clock.node.parent!.active = true;
    clock.text = seconds;
    // Compared with === so that the sound starts once; throwAt or onDestroy stops it.
    if (seconds === LAST_SECONDS) this.ticking = g.audio.playSound('CHRISTMASCLOCK', true);
    if (seconds === 0) this.throwAt();
    else this.scheduleOnce(() => this.countDown(seconds - 1), 1);
  }

  /** Without a target the server chooses. */
  private throwAt(places?: readonly number[]): void {
    const { booth, ball, clock, hint } = this.parts;
    // Landing and answer may come in either order, and the boxes open only when both are there.
    // After a failure hit stays empty, so a ball that still lands reveals nothing.
    let hasLanded = false;
    let hit: SnowballHit | undefined;
    const reveal = () => {
      if (hasLanded && hit) this.reveal(hit);
    };
    const fly = (at: readonly number[]) => {
      g.audio.playSound('CHRISTMASTHROW');
      booth.throw(ball.node, at, this.size, () => {
        hasLanded = true;
        reveal();
      });
    };
    this.canAim = false;
    g.audio.stopSound(this.ticking);
    clock.node.parent!.active = false;
    hint.text = '';
    // A chosen target is known, so the ball flies without waiting. Otherwise it stays in the hand
    // until the answer names the boxes.
    if (places) fly(places);
    this.claim(places, (answer) => {
      hit = answer;
      if (!places) fly(answer.rewardIndexs);
      reveal();
    });
  }

  /** Whoever couldn't wait for the answer sees his prize as soon as somebody knows it. */
  private claim(places: readonly number[] = [ANY_BOX], answered: (hit: SnowballHit) => void): void {
    // A failure puts the window back to rest, where a new ball may be taken; isHere then has to be
    // false, or a late outcome would play into that next throw.
    let isWaiting = true;
    // The places go out as text: 3, 4 and 5 become "3,4,5", and no choice becomes "-1".
    throwSnowball.send(
      { uid: g.user.uid, rewardIndexs: places.join() },
      {
        done: (hit) => {
          this.suspense.begin(() => g.ui.showPrizeView(hit.reward));
          answered(hit);
        },
        failed: () => {
          isWaiting = false;
          this.rest();
        },
        isHere: () => this.isValid && isWaiting,
      },
    );
  }

  private reveal(hit: SnowballHit): void {
    this.parts.booth.reveal(hit.rewardIndexs, hit.boxes);
    g.audio.playSound('CHRISTMASGET');
    this.scheduleOnce(() => g.audio.playSound('CHRISTMASWIN'), 0.5);
    // The booth opens the boxes that were missed after 0.7 seconds, so waiting 1.7 leaves a second
    // to look at them before the counts and the buttons return.
    this.scheduleOnce(() => {
      this.suspense.end();
      this.count(hit);
      this.rest();
      this.clearRedDots(hit);
    }, PRIZE_AFTER);
  }

  private clearRedDots({ balls }: Snowballs): void {
    // One ball left of any size keeps the dot; an empty record counts as none left and clears it.
    if (Object.values(balls).some((count) => count > 0)) return;
    clearRedDot('snowball', ActivityId.SNOWBALL);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ChristmasPreView: undefined;
  }
}
