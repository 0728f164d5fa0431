import { Component, Node, Skeleton } from '../../engine';

/** Shines once over who has won a pot. */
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

/** The own win comes with the call and a shower of coins, another's with a light round his head. */
export function winAnim(whose: 'own' | 'other'): WinAnim {
  const isOwn = whose === 'own';
  const skeleton = new Skeleton(isOwn ? 'spine/WinAnim/WinAnim' : 'spine/WinHeadLightAnim/WinHeadLightAnim');
  const anim = new WinAnim(skeleton, isOwn ? 'play' : 'play1');
  new Node({ name: isOwn ? 'SelfWinAnim' : 'OtherWinAnim', components: [skeleton, anim] });
  return anim;
}
