import type { TestProject } from 'vitest/node';
import { findChromium } from '../../tools/chromium';
import { servePage } from '../../tools/servePage';
import { runScript } from '../../tools/steps';
import { findFirefox } from './Firefox';

declare module 'vitest' {
  interface ProvidedContext {
    browserTests: { address: string; chromium: string } | { problem: string };
  }
}

/** Builds the page as players get it and serves it with an operator, both for all browser tests. */
export default async function setup(project: TestProject): Promise<(() => Promise<void>) | undefined> {
  try {
    const chromium = findChromium();
    if (!findFirefox()) console.log('Firefox is not installed: its test is skipped.');
    if ((await runScript('tools/build.ts')) !== 0) throw new Error('The page could not be built.');
    const { address, close } = await servePage();
    project.provide('browserTests', { address, chromium });
    return close;
  } catch (error) {
    // Fails the browser tests alone; the others run all the same.
    project.provide('browserTests', { problem: (error as Error).message });
    return undefined;
  }
}
