import { clock } from '../../shared/clock';
import { g } from '../context';

/** One answer may get lost; a server that is down isn't helped by everybody's questions. */
const PAUSES = [3000, 6000, 12_000];

/**
 * What the app asks by itself, without a player who waits at a button, and got no answer to. It asks again a few times,
 * after longer and longer pauses, and then only once the web server answers anything else: somebody has opened a window
 * or the lobby, or there is a new line. A refusal is an answer.
 */
export class LostQuestions {
  /** How often each has got lost, who is asking, and when he did last. */
  private readonly losses = new Map<() => void, { times: number; uid: number; at: number }>();

  add(ask: () => void): void {
    const loss = { times: (this.losses.get(ask)?.times ?? 0) + 1, uid: g.user.uid, at: clock.now() };
    this.losses.set(ask, loss);
    const pause = PAUSES[loss.times - 1];
    if (pause) clock.after(pause, () => this.losses.get(ask) === loss && this.repeat(ask));
  }

  remove(ask: () => void): void {
    this.losses.delete(ask);
  }

  /**
   * The web server has answered something. A window that asks for two things and gets only one would take that for a
   * reason to ask for both at once, again and again.
   */
  askAll(): void {
    for (const [ask, loss] of [...this.losses]) {
      if (loss.times <= PAUSES.length || clock.now() - loss.at < PAUSES[0]!) continue;
      loss.at = clock.now();
      this.repeat(ask);
    }
  }

  /** Nobody asks for a player who has signed out. */
  private repeat(ask: () => void): void {
    if (this.losses.get(ask)?.uid === g.user.uid) ask();
    else this.remove(ask);
  }
}
