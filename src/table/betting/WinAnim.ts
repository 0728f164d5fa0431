import { Component, Node, Skeleton } from '../../engine';

/** Calls the own win out, with a shower of coins. */
export class WinAnim extends Component {
  constructor(private readonly skeleton: Skeleton) {
    super();
  }

  playAnim(): void {
    this.node.active = true;
    this.skeleton.play(0, 'play', false, () => {
      this.node.active = false;
    });
  }
}

export function selfWinAnim(): WinAnim {
  const skeleton = new Skeleton('spine/WinAnim/WinAnim');
  const anim = new WinAnim(skeleton);
  new Node({ name: 'SelfWinAnim', components: [skeleton, anim] });
  return anim;
}
