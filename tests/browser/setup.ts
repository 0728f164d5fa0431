import { readFileSync } from 'node:fs';
import type { TestProject } from 'vitest/node';
import { StaticFiles } from '../../server/http/StaticFiles';
import { findChromium } from '../../tools/chromium';
import { PAGE, servePage } from '../../tools/servePage';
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
    const { address, close } = await servePage(new GuardedPage(PAGE));
    project.provide('browserTests', { address, chromium });
    return close;
  } catch (error) {
    // Fails the browser tests alone; the others run all the same.
    project.provide('browserTests', { problem: (error as Error).message });
    return undefined;
  }
}

/** The page under the content security policy that operators are given. Servers on this machine don't speak HTTPS. */
class GuardedPage extends StaticFiles {
  private readonly policy = /Content-Security-Policy: (.+)/
    .exec(readFileSync('README.md', 'utf8'))![1]!
    .replace('https: wss:', 'http: ws:');

  override async find(path: string) {
    const file = await super.find(path);
    if (!file?.type.startsWith('text/html')) return file;
    const guard = `<head><meta http-equiv="Content-Security-Policy" content="${this.policy}" />`;
    return { ...file, body: String(file.body).replace('<head>', guard) };
  }
}
