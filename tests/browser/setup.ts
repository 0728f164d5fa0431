import type { TestProject } from 'vitest/node';
import { readConfig } from '../../config/readConfig';
import { StaticFiles } from '../../server/http/StaticFiles';
import { serve } from '../../server/http/serve';
import { Operator } from '../../server/Operator';
import { clock } from '../../src/shared/clock';
import { findChromium } from '../../tools/chromium';
import { runScript } from '../../tools/steps';

declare module 'vitest' {
  interface ProvidedContext {
    address: string;
    chromium: string;
  }
}

/** Builds the page as players get it and serves it with an operator, both for all browser tests. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  if ((await runScript('tools/build.ts')) !== 0) throw new Error('The page could not be built');
  const operator = new Operator({ config: readConfig(), clock, random: Math.random });
  const page = new StaticFiles('dist');
  const { address, close } = await serve(operator, { host: '127.0.0.1', port: 0, files: page });
  project.provide('address', address);
  project.provide('chromium', findChromium());
  return close;
}
