import { g } from '../core/context';
import { LobbyBeanEvent } from '../core/events';
import { hear } from '../core/events/hear';
import { Component } from '../engine';
import { clock } from '../shared/clock';
import { SHORT_ABSENCE } from './traffic/TableCodec';

/** A heartbeat takes so many milliseconds more than the ones before only where the line was silent. */
const SILENCE = 1000;
/** Seconds in which everything arrives that was held up. */
const ARRIVAL = 0.3;

/**
 * Notices when the own time has begun earlier than it was told: a silent line has held that up, or a phone that had
 * stopped the page. For games whose turns don't tell when they began.
 */
export class LateTurns extends Component {
  /** Milliseconds that a heartbeat takes. */
  private usualDelay = 400;
  /** Which own time he has asked about. */
  private asked = 0;

  constructor(
    /** `ownTimeSince` is client time; 0 while he isn't asked for anything. */
    private readonly table: { readonly ownTimeSince: number; learnTime(): void },
  ) {
    super();
  }

  override onLoad(): void {
    hear(this, {
      [LobbyBeanEvent.UPDATA_NETWORK_DELAY]: (delay) => this.onHeartbeat(delay),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.onReturn(),
    });
  }

  /** A line that stays slow isn't silent. */
  private onHeartbeat(delay: number): void {
    if (delay > this.usualDelay + SILENCE) this.afterSilence(clock.now());
    this.usualDelay = Math.min(delay, 2 * this.usualDelay + 50);
  }

  /** After a longer absence the whole table is told anew. */
  private onReturn(): void {
    const { enterBackTime, enterForeTime } = g;
    if (enterForeTime - enterBackTime <= SHORT_ABSENCE) this.afterSilence(enterForeTime);
  }

  private afterSilence(endedAt: number): void {
    this.scheduleOnce(() => {
      if (Math.abs(this.table.ownTimeSince - endedAt) <= 1000 * ARRIVAL) this.learnTime();
    }, ARRIVAL);
  }

  /** One answer is enough, however many signs there are. */
  private learnTime(): void {
    const { ownTimeSince } = this.table;
    if (this.asked === ownTimeSince) return;
    this.asked = ownTimeSince;
    this.table.learnTime();
  }
}
