import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { WebSocket } from 'ws';
import { findProgram } from '../../tools/chromium';

interface Answer {
  id?: number;
  result?: unknown;
  message?: string;
}

/** 3D graphics also where there is no card for them. */
const SETTINGS = 'user_pref("webgl.force-enabled", true);';

export const findFirefox = (): string | undefined => findProgram('firefox', 'firefox-esr');

/**
 * The installed Firefox with one page, played by the protocol that all browsers share (WebDriver BiDi). The tool that plays
 * Chromium wants a Firefox as new as itself.
 */
export class Firefox {
  private readonly waiting = new Map<number, (answer: Answer) => void>();
  private lastId = 0;
  private page = '';

  private constructor(
    private readonly line: WebSocket,
    private readonly ended: Promise<void>,
  ) {
    line.on('message', (data) => {
      const answer = JSON.parse(String(data)) as Answer;
      this.waiting.get(answer.id!)?.(answer);
    });
  }

  /** Nothing where none is installed. */
  static async open(
    viewport: { width: number; height: number },
    devicePixelRatio: number,
  ): Promise<Firefox | undefined> {
    const program = findFirefox();
    if (!program) return undefined;
    const firefox = new Firefox(...(await start(program)));
    await firefox.ask('session.new', { capabilities: {} });
    const { contexts } = await firefox.ask<{ contexts: { context: string }[] }>('browsingContext.getTree');
    firefox.page = contexts[0]!.context;
    await firefox.ask('browsingContext.setViewport', { context: firefox.page, viewport, devicePixelRatio });
    return firefox;
  }

  /** Code that runs in every page before its own. */
  prepare(code: string): Promise<unknown> {
    return this.ask('script.addPreloadScript', { functionDeclaration: `() => { ${code} }` });
  }

  goTo(url: string): Promise<unknown> {
    return this.ask('browsingContext.navigate', { context: this.page, url, wait: 'complete' });
  }

  /** What an expression gives in the page. */
  async read<Value>(expression: string): Promise<Value> {
    const { result } = await this.ask<{ result: { value: string } }>('script.evaluate', {
      expression: `JSON.stringify(${expression})`,
      target: { context: this.page },
      awaitPromise: false,
    });
    return JSON.parse(result.value);
  }

  readonly mouse = {
    move: (x: number, y: number) => this.point({ type: 'pointerMove', x, y }),
    down: () => this.point({ type: 'pointerDown', button: 0 }),
    up: () => this.point({ type: 'pointerUp', button: 0 }),
  };

  async close(): Promise<void> {
    await this.ask('browser.close');
    await this.ended;
  }

  private point(action: object): Promise<unknown> {
    const actions = [{ type: 'pointer', id: 'mouse', actions: [action] }];
    return this.ask('input.performActions', { context: this.page, actions });
  }

  private ask<Result>(method: string, params: object = {}): Promise<Result> {
    const id = ++this.lastId;
    this.line.send(JSON.stringify({ id, method, params }));
    return new Promise((done, failed) => {
      this.waiting.set(id, ({ result, message }) => {
        this.waiting.delete(id);
        if (result) done(result as Result);
        else failed(new Error(`${method}: ${message}`));
      });
    });
  }
}

/** With a screen in memory where there is one to be had: without any, Firefox shows no 3D graphics on Linux. */
async function start(firefox: string): Promise<[line: WebSocket, ended: Promise<void>]> {
  const profile = mkdtempSync(join(tmpdir(), 'firefox-'));
  writeFileSync(join(profile, 'user.js'), SETTINGS);
  const options = ['--no-remote', '--profile', profile, '--remote-debugging-port=0'];
  const screen = findProgram('xvfb-run');
  // as root it only starts in a home that is root's own
  const env = { ...process.env, HOME: profile };
  const program = screen
    ? spawn(screen, ['-a', firefox, ...options], { env })
    : spawn(firefox, ['--headless', ...options], { env });
  const ended = new Promise((end) => program.once('exit', end)).then(() =>
    rmSync(profile, { recursive: true, force: true, maxRetries: 5 }),
  );
  const address = await new Promise<string>((found, failed) => {
    let said = '';
    program.once('error', failed).once('exit', () => failed(new Error(`Firefox ended: ${said}`)));
    program.stderr.on('data', (text) => {
      said += text;
      const [, place] = /WebDriver BiDi listening on (\S+)/.exec(said) ?? [];
      if (place) found(place);
    });
  });
  const line = new WebSocket(`${address}/session`);
  await new Promise((open, failed) => line.once('open', open).once('error', failed));
  return [line, ended];
}
