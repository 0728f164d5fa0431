import { director } from '../../src/engine';
import { openStage } from '../../tests/harness/openStage';
import { toLobby } from '../../tests/harness/toLobby';
import { World } from '../../tests/harness/World';

const MINUTE = 60;
const DAY = 24 * 60 * MINUTE;
/** Seconds until the lobby has asked for everything. */
const ARRIVAL = 30;

/** What one player asks of the web server while he does nothing. */
export interface QuestionFigures {
  idleDay: number;
  /** The first minute with a line again, while the web server answers with errors. */
  deadMinute: number;
}

async function measure(): Promise<QuestionFigures> {
  const app = World.open(location.href);
  await openStage();
  director.loadScene('Login');
  await toLobby(app);
  await app.wait(ARRIVAL);
  const { requests } = app.host;
  const arrived = requests.length;
  for (let seconds = 0; seconds < DAY; seconds += MINUTE) {
    app.clock.advance(MINUTE * 1000);
    await app.run(0);
  }
  const idleDay = requests.length - arrived;
  app.host.answer('', '', 502);
  app.host.cut();
  app.host.restore();
  await app.wait(MINUTE);
  return { idleDay, deadMinute: requests.length - arrived - idleDay };
}

(globalThis as { figures?: Promise<QuestionFigures> }).figures = measure();
