import { Component, Node, Skeleton } from '../../engine';

/** A shower of coins for who has won; the own win is also called out. */
export class WinAnim extends Component {
  constructor(
    private readonly skeleton: Skeleton,
    private readonly clip: string,
  ) {
    super();
  }

  playAnim(): void {
    this.node.active = true;
    this.skeleton.play(0, this.clip, false, () => {
      this.node.active = false;
    });
  }
}

export const selfWinAnim = (): WinAnim => winAnim('SelfWinAnim', 'play');
/** At his seat, so smaller. */
export const otherWinAnim = (): WinAnim => winAnim('OtherWinAnim', 'play2', 0.5);

function winAnim(name: string, clip: string, scale = 1): WinAnim {
  const skeleton = new Skeleton('spine/WinAnim/WinAnim');
  const anim = new WinAnim(skeleton, clip);
  new Node({ name, scale, components: [skeleton, anim] });
  return anim;
}
