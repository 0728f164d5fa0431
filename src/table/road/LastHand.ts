import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import { formatGain } from '../../shared/amounts';
import type { HandEnd } from '../traffic/tableTraffic';

/** How the player's last hand has ended, and how much he knows of that. */
export class LastHand {
  constructor(
    readonly end: HandEnd,
    private known: 'nothing' | 'gain' | 'all' = 'nothing',
  ) {}

  get isUnseen(): boolean {
    return this.known !== 'all';
  }

  get isGainUnseen(): boolean {
    return this.known === 'nothing';
  }

  /** After a broken line he is told once more. */
  isToldBy({ players }: HandEnd): boolean {
    return JSON.stringify(players) === JSON.stringify(this.end.players);
  }

  /** His chips have come, or have gone to others, before his eyes. */
  seeGain(): void {
    if (this.isUnseen) this.known = 'gain';
  }

  see(): void {
    this.known = 'all';
  }

  /** He can't see it any more: a line has to do. */
  read(): void {
    const { isGainUnseen } = this;
    this.see();
    const own = this.end.players?.find(({ uid }) => uid === g.user.uid);
    const { deltaChips = 0, callChips = 0, beCallChips = 0, winChips = 0 } = own ?? {};
    const gain = deltaChips + callChips + beCallChips + winChips;
    if (!isGainUnseen || gain === 0) return;
    g.ui.showTopTip(fillPlain(g.lang.getContent('table.handEndedWhileAway'), { chips: formatGain(gain) }));
  }
}
