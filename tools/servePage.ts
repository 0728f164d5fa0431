import { readConfig } from '../config/readConfig';
import { StaticFiles } from '../server/http/StaticFiles';
import { type Listening, serve } from '../server/http/serve';
import { Operator } from '../server/Operator';
import { SystemClock } from '../src/shared/clock';

/** Where the built page lies. */
export const PAGE = 'dist/';

/** Serves the built page with an operator of its own, on any free port. */
export async function servePage(files = new StaticFiles(PAGE)): Promise<Listening> {
  const clock = new SystemClock();
  const operator = new Operator({ config: readConfig(), clock, random: Math.random });
  const { address, close } = await serve(operator, { host: '127.0.0.1', port: 0, files });
  const end = async () => {
    // people who lost their connection would be waited for
    clock.stop();
    await close();
  };
  return { address, close: end };
}
