import { g } from '../../core/context';
import { type Label, Node } from '../../engine';
import { COLOR, text, title } from '../../kit';
import { Countdown } from '../../table/Countdown';

const HURRY = 5;
/** The clock is heard so long before the end, and its last stroke. */
const TICKS_FROM = 3.5;
const LAST_STROKE = 0.62;
/** With less than this there is no time for more than that. */
const HARDLY_ANY = 2;
const CALM = 0xa5ea52;
const URGENT = 0xff8b72;

/** The seconds for bets as a number, with a clock that ticks aloud towards the end. */
export class BetSeconds extends Countdown {
  private hasStruck = false;

  constructor(private readonly number: Label) {
    super();
  }

  override reset(): void {
    super.reset();
    this.hasStruck = false;
  }

  protected override show(left: number, gone: number): void {
    this.number.text = left;
    this.number.color = left < HURRY ? URGENT : CALM;
    const rest = this.seconds * (1 - gone);
    if (rest <= LAST_STROKE || this.seconds < HARDLY_ANY) this.strike();
    else if (rest <= TICKS_FROM) this.tickAloud('KORRIN_HUNDRED_BET_CLOCK1');
  }

  private strike(): void {
    this.hush();
    if (!this.hasStruck) g.audio.playSound('KORRIN_HUNDRED_BET_CLOCK2');
    this.hasStruck = true;
  }
}

export function betSeconds(): BetSeconds {
  const number = title('', { name: 'number', x: -4, size: 27, align: 'right' });
  const seconds = new BetSeconds(number);
  // smaller, or it would be read as a 5
  const unit = text('S', { x: 6, y: -2, size: 17, color: COLOR.light });
  new Node({ components: [seconds], children: [number, unit] });
  return seconds;
}
