/*
 * Shows a looping light animation on a node that starts inactive, and puts it out again after a
 * fixed time or as soon as `stop` is called.
 */
import { Component, Node, type NodeOptions, Skeleton } from '../../engine';

const SHINES = 3;

/** Light around somebody who has won, for a while. */
export class AwardLight extends Component {
  constructor(private readonly skeleton: Skeleton) {
    super();
  }

  shine(): void {
    const { node } = this.skeleton;
    // Drops the timer of an earlier win, which would otherwise put out the new light before its
    // own 3 seconds are over.
    this.unscheduleAll();
    node.active = true;
    this.skeleton.play(0, 'play2', true);
    this.scheduleOnce(() => this.stop(), SHINES);
  }

  stop(): void {
    this.unscheduleAll();
    this.skeleton.node.active = false;
  }
}

export function awardLight(place: NodeOptions = {}): AwardLight {
  const skeleton = new Skeleton('spine/KorrinHundred/HundredAwardSeatAnim/HundredAwardSeatAnim');
  const light = new AwardLight(skeleton);
  const anim = new Node({ name: 'anim', active: false, components: [skeleton] });
  new Node({ name: 'hundred_win_anim', ...place, components: [light], children: [anim] });
  return light;
}
