import { randomBytes } from 'node:crypto';
import { fileURLToPath } from 'node:url';
import { readConfig } from '../config/readConfig';
import { SystemClock } from '../src/shared/clock';
import { StaticFiles } from './http/StaticFiles';
import { serve } from './http/serve';
import { Operator } from './Operator';

const config = readConfig();
const page = new StaticFiles(fileURLToPath(new URL('../dist/', import.meta.url)));

/** Login keys and cards come from here, so nobody should foresee them. */
const random = () => randomBytes(4).readUInt32LE() / 2 ** 32;

const operator = new Operator({ config, clock: new SystemClock(), random });
operator.worldTalk.begin();
export const { address } = await serve(operator, { ...config.server, files: page });

// One broken table shouldn't end everybody's evening.
process.on('uncaughtException', (error) => console.error('The operator goes on after', error));
