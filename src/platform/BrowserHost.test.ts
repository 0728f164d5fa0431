import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { nextTask } from '../../tests/harness/nextTask';
import { ManualClock, useClock } from '../shared/clock';
import { BrowserHost, BrowserStorage } from './BrowserHost';
import type { HttpReply, HttpRequest } from './host';

let server: Server;
let request: HttpRequest;
const clock = new ManualClock();

/** Says what it was sent; "/silent" never answers. */
beforeEach(async () => {
  useClock(clock);
  vi.stubGlobal('document', { hidden: false });
  server = createServer(async (message, response) => {
    if (message.url === '/silent') return;
    const body = await new Response(message as unknown as ReadableStream, {
      headers: { 'content-type': message.headers['content-type'] ?? '' },
    }).formData();
    response.writeHead(201).end(JSON.stringify([...body]));
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  request = { method: 'POST', url: `http://127.0.0.1:${port}/`, body: { name: 'Sari & Budi' }, timeoutMs: 5000 };
});

afterEach(() => {
  server.closeAllConnections();
  server.close();
});

const ask = (change: Partial<HttpRequest> = {}) =>
  new Promise<HttpReply>((done) => new BrowserHost().http({ ...request, ...change }, done));

test('fields travel as a form in parts', async () => {
  expect(await ask()).toEqual({ status: 201, text: '[["name","Sari & Budi"]]' });
});

test('a time-out and a failed connection can be told apart', async () => {
  const late = ask({ url: `${request.url}silent` });
  clock.advance(5000);
  expect(await late).toEqual({ status: -1, text: '' });
  expect(await ask({ url: 'http://127.0.0.1:1/' })).toEqual({ status: 0, text: '' });
});

test('an aborted request never answers, not even with its time-out', async () => {
  const done = vi.fn();
  new BrowserHost().http(request, done).abort();
  clock.advance(5000);
  await ask();
  expect(done).not.toHaveBeenCalled();
});

test('an address that the browser refuses fails like one where nobody answers', async () => {
  const WebSocket = class {
    static readonly OPEN = 1;
    constructor() {
      throw new Error('SecurityError');
    }
  };
  vi.stubGlobal('WebSocket', WebSocket);
  const events = { onOpen: vi.fn(), onMessage: vi.fn(), onError: vi.fn(), onClose: vi.fn() };
  const socket = new BrowserHost().socket('ws://plain.test:80', events);
  expect([socket.isOpen, events.onClose.mock.calls.length]).toEqual([false, 0]);
  await Promise.resolve();
  expect([events.onError, events.onClose].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  socket.close();
});

test('where the browser blocks its storage, things are kept until the page closes', () => {
  vi.stubGlobal('localStorage', {
    getItem: () => null,
    setItem() {
      throw new Error('QuotaExceededError');
    },
    removeItem() {},
  });
  const storage = new BrowserStorage();
  storage.setItem('sound', 'off');
  expect(storage.getItem('sound')).toBe('off');
  storage.removeItem('sound');
  expect(storage.getItem('sound')).toBeNull();
  expect(storage.isLasting).toBe(false);
});

test('without a line the page stays, and starts over once its address answers', async () => {
  const reload = vi.fn();
  vi.stubGlobal('location', { href: 'https://game.test/', reload });
  const answers = [() => Promise.reject(new TypeError()), async () => ({ ok: false }), async () => ({ ok: true })];
  vi.stubGlobal('fetch', () => answers.shift()!());
  new BrowserHost().restart();
  const reloads: number[] = [];
  for (let looks = 0; looks < 3; looks++) {
    await nextTask();
    reloads.push(reload.mock.calls.length);
    clock.advance(3000);
  }
  expect(reloads).toEqual([0, 0, 1]);
  vi.unstubAllGlobals();
});

test('a key that is pressed with Ctrl, Alt or Cmd is the browser’s', () => {
  const page = new EventTarget();
  vi.stubGlobal('window', page);
  const heard: string[] = [];
  new BrowserHost().onKey((key) => heard.push(key));
  for (const held of ['ctrlKey', 'altKey', 'metaKey', 'shiftKey'])
    page.dispatchEvent(Object.assign(new Event('keydown'), { key: held, [held]: true }));
  expect(heard).toEqual(['shiftKey']);
  vi.unstubAllGlobals();
});
