import { Operator } from '../../server/Operator';
import { g } from '../../src/core/context';
import { director, loader } from '../../src/engine';
import { useHost } from '../../src/platform/host';
import { ManualClock, useClock } from '../../src/shared/clock';
import { config } from '../../src/shared/config';
import { seededRandom, useRandom } from '../../src/shared/random';
import { AppDriver } from './AppDriver';
import { OperatorHost } from './OperatorHost';
import { RestingClock } from './RestingClock';

/** The app before its first scene, on a device in memory, with an operator of its own; the same seed plays the same. */
export class World extends AppDriver {
  private constructor(
    clock: ManualClock,
    readonly host: OperatorHost,
    readonly operatorClock: RestingClock,
    /** The app's time. While it rests the phone has stopped the page: the socket stays open, and what comes by it waits. */
    readonly page: RestingClock,
  ) {
    super(clock);
  }

  get operator(): Operator {
    return this.host.operator;
  }

  /** Everybody is forgotten, as after a new start of the real one. */
  restartOperator(): void {
    this.host.replaceOperator(openOperator(this.operatorClock, 99));
  }

  /** After an earlier world the app has died, and starts again while the operator and the time went on. */
  static open(address = '', before?: World, seed = 7): World {
    before?.page.rest();
    const clock = before?.clock ?? new ManualClock();
    const page = new RestingClock(clock);
    const operatorClock = before?.operatorClock ?? new RestingClock(clock);
    const operator = before?.operator ?? openOperator(operatorClock, seed);
    const host = new OperatorHost(operator, clock, page);
    host.address = address;
    useClock(page);
    // the operator knows the last app's wishes by their numbers
    if (!before) useRandom(seededRandom(seed + 1));
    useHost(host);
    for (const member of Object.keys(g)) delete g[member as keyof typeof g];
    return new World(clock, host, operatorClock, page);
  }

  /** From the first scene into the lobby, as a new guest. */
  async signIn(): Promise<void> {
    director.loadScene('Login');
    await this.tap('guest_button');
    await this.until(() => (loader.has('scene', 'Lobby') ? director.sceneName === 'Lobby' : g.user.uid > 0));
  }

  /**
   * The player looks at something else for a while: time goes on, no frame is drawn. Many phones stop the page, too, at
   * once or after some seconds.
   */
  async lookAway(seconds: number, stopsAfter = seconds): Promise<void> {
    this.host.hide();
    if (stopsAfter > 0) await this.run(Math.min(stopsAfter, seconds), () => {});
    if (stopsAfter < seconds) {
      this.page.rest();
      await this.run(seconds - stopsAfter, () => {});
      this.page.wake();
    }
    this.host.show();
  }
}

function openOperator(clock: RestingClock, seed: number): Operator {
  const server = { host: '127.0.0.1', port: 80, simulatedLogin: true };
  return new Operator({ config: { client: config, server }, clock, random: seededRandom(seed) });
}
