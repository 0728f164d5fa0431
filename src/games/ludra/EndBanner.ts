import { g } from '../../core/context';
import {
  Component,
  call,
  delay,
  easing,
  fadeIn,
  fadeOut,
  Label,
  moveTo,
  Node,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { goldTitle, picture } from '../../kit';

/** What the last tile multiplies the stakes with; 1 means that nobody could go on. */
const ENDS = [
  'help.gameMultiplePassTitle',
  'help.gameMultipleDoubleTitle',
  'help.gameMultipleTripleTitle',
  'help.gameMultipleQuartetTitle',
  'help.gameMultipleQuintetTitle',
] as const;

/** Above the chain, while everybody looks at what it was won with. */
const ASIDE = { y: 222, scale: 0.5 };

/** Says across the table how a hand ended. */
export class EndBanner extends Component {
  /** Who has won with it sees it for so many seconds more. */
  playTotalOddsTips(endOdds: number, aside = 0): void {
    const { node } = this;
    const multiplier = endOdds > 1 ? ` x${endOdds}` : '';
    node.get('words').component(Label).text = `${g.lang.getContent(ENDS[endOdds - 1] ?? ENDS[0])}${multiplier}`;
    g.audio.playSound(endOdds === 1 ? 'DEAD_END' : 'NORMAL_END');
    node.stopAllActions();
    node.active = true;
    node.opacity = 0;
    node.setPosition(0, 80);
    node.scale = 1;
    const stepAside = together(moveTo(0.3, 0, ASIDE.y), scaleTo(0.3, ASIDE.scale)).ease(easing.sineInOut);
    node.run(
      sequence(
        together(moveTo(0.3, 0, 50).ease(easing.backOut), fadeIn(0.3).ease(easing.expoOut)),
        delay(1.4),
        ...(aside > 0 ? [stepAside, delay(aside)] : []),
        fadeOut(0.3),
        call(() => this.hide()),
      ),
    );
  }

  hide(): void {
    this.node.stopAllActions();
    this.node.active = false;
  }
}

export function endBanner(): EndBanner {
  const banner = new EndBanner();
  new Node({
    name: 'total_odds_tips',
    active: false,
    components: [banner],
    children: [
      picture('prize/ribbon', { name: 'room_total_tips_double' }),
      goldTitle('', { name: 'words', y: 8, size: 60, maxWidth: 340 }),
    ],
  });
  return banner;
}
