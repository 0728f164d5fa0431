import { g } from '../../core/context';
import { Component, call, delay, easing, fadeIn, fadeOut, Label, moveTo, Node, sequence, together } from '../../engine';
import { goldTitle, picture } from '../../kit';

/** What the last tile multiplies the stakes with; 1 means that nobody could go on. */
const ENDS = [
  'help.gameMultiplePassTitle',
  'help.gameMultipleDoubleTitle',
  'help.gameMultipleTripleTitle',
  'help.gameMultipleQuartetTitle',
  'help.gameMultipleQuintetTitle',
] as const;

/** Says across the table how a hand ended. */
export class EndBanner extends Component {
  playTotalOddsTips(endOdds: number): void {
    const { node } = this;
    const multiplier = endOdds > 1 ? ` x${endOdds}` : '';
    node.get('words').component(Label).text = `${g.lang.getContent(ENDS[endOdds - 1] ?? ENDS[0])}${multiplier}`;
    g.audio.playSound(endOdds === 1 ? 'DEAD_END' : 'NORMAL_END');
    node.stopAllActions();
    node.active = true;
    node.opacity = 0;
    node.setPosition(0, 80);
    node.run(
      sequence(
        together(moveTo(0.3, 0, 50).ease(easing.backOut), fadeIn(0.3).ease(easing.expoOut)),
        delay(1.4),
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
