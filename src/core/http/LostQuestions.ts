import { clock } from '../../shared/clock';
import { g } from '../context';

/** One answer may get lost; a server that is down isn't helped by everybody's questions. */
const PAUSES = [3000, 6000, 12_000];

interface Loss {
  times: number;
  /** Who is asking. */
  uid: number;
  /** When it got lost, or is asked again. */
  at: number;
}

/**
 * What the app asks by itself, without a player who waits at a button, and got no answer to. It asks again a few times,
 * after longer and longer pauses, and then only once the web server answers anything else: somebody has opened a window
 * or the lobby, or there is a new line. A refusal is an answer.
 */
export class LostQuestions {
  private readonly losses = new Map<() => void, Loss>();

  add(ask: () => void): void {
    const loss = { times: (this.losses.get(ask)?.times ?? 0) + 1, uid: g.user.uid, at: clock.now() };
    this.losses.set(ask, loss);
    const pause = PAUSES[loss.times - 1];
    if (pause) this.repeatLater(ask, loss, pause);
  }

  remove(ask: () => void): void {
    this.losses.delete(ask);
  }

  /**
   * The web server has answered something. What has only just got lost waits a while: a window that asks for two things
   * and gets one would take that for a reason to ask for both at once, again and again.
   */
  askAll(): void {
    for (const [ask, loss] of [...this.losses]) {
      if (loss.times <= PAUSES.length) continue;
      const silence = clock.now() - loss.at;
      if (silence >= PAUSES[0]!) {
        loss.at = clock.now();
        this.repeat(ask);
      } else if (silence >= 0) this.repeatLater(ask, loss, PAUSES.at(-1)!);
    }
  }

  private repeatLater(ask: () => void, loss: Loss, pause: number): void {
    loss.at = clock.now() + pause;
    clock.after(pause, () => this.losses.get(ask) === loss && this.repeat(ask));
  }

  /** Nobody asks for a player who has signed out. */
  private repeat(ask: () => void): void {
    if (this.losses.get(ask)?.uid === g.user.uid) ask();
    else this.remove(ask);
  }
}
