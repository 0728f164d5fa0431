import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import { formatGain } from '../../shared/amounts';
import type { HandEnd } from '../traffic/tableTraffic';

/** How the player's last hand has ended, and how much he knows of that. */
export class LastHand {
  constructor(
    readonly end: HandEnd,
    /** Won less lost, as far as he hasn't seen it. */
    public untold: number | undefined = gainOf(end),
    /** The table still has to show it. */
    public isUnseen = true,
  ) {}

  get isKnown(): boolean {
    return !this.untold && !this.isUnseen;
  }

  /** After a broken line he is told once more. */
  isToldBy({ players }: HandEnd): boolean {
    return JSON.stringify(players) === JSON.stringify(this.end.players);
  }

  /** His chips have come, or have gone to others, before his eyes. */
  seeGain(): void {
    this.untold = undefined;
  }

  see(): void {
    this.seeGain();
    this.isUnseen = false;
  }

  /** He can't see it any more: a line has to do. */
  read(): void {
    const { untold } = this;
    this.see();
    if (untold)
      g.ui.showTopTip(fillPlain(g.lang.getContent('table.handEndedWhileAway'), { chips: formatGain(untold) }));
  }
}

function gainOf({ players }: HandEnd): number {
  const own = players?.find(({ uid }) => uid === g.user.uid);
  const { deltaChips = 0, callChips = 0, beCallChips = 0, winChips = 0 } = own ?? {};
  return deltaChips + callChips + beCallChips + winChips;
}
