/*
 * Downloads 150,000 bytes through a stubbed `fetch` and compares the joined bytes, the number of
 * requests and the error. `serve` replaces both the network and the browser's timing, so a test
 * chooses how slow the line seems. The `loader` is the real shared one, kept busy by a load that
 * never ends.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchInParts } from './fetchInParts';
import { loader } from './Loader';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const music = Uint8Array.from({ length: 150_000 }, (_, i) => i % 251);
const later = (ms: number) => new Promise((ready) => setTimeout(ready, ms));

/** A server with that music, so many milliseconds away. */
function serve({ knowsParts = true, ms = 0 }) {
  vi.spyOn(performance, 'getEntriesByName').mockReturnValue([{ duration: ms } as PerformanceEntry]);
  const fetch = vi.fn(async (_file: string, { headers }: { headers: { Range: string }; cache: RequestCache }) => {
    const [from, to] = headers.Range.match(/\d+/g)!.map(Number) as [number, number];
    if (!knowsParts) return new Response(music);
    const range = { 'Content-Range': `bytes ${from}-${to}/${music.length}` };
    return new Response(music.slice(from, to + 1), { status: 206, headers: range });
  });
  vi.stubGlobal('fetch', fetch);
  return fetch;
}

// Parts start at 0, 16,384, 81,920 and 147,456, hence four requests; the last range reaches past
// the end and `slice` cuts it short.
test.each([
  ['comes in parts', true, 4],
  ['comes whole from a server that knows no parts', false, 1],
])('a large file %s', async (_, knowsParts, requests) => {
  const fetch = serve({ knowsParts });
  expect(new Uint8Array(await fetchInParts('music.mp3'))).toEqual(music);
  expect(fetch).toHaveBeenCalledTimes(requests);
});

test('somebody who waits for something goes first on a slow line, and only there', async () => {
  loader.provide('scene', { slow: () => new Promise(() => {}) });
  const waiting = loader.load('scene', 'slow', () => {});
  serve({});
  await fetchInParts('music.mp3');

  // At 120 ms an answer no longer counts as come at once, so after the first part the loader is
  // looked at every 250 ms; by 300 ms it has been found busy again.
  const fetch = serve({ ms: 120 });
  const whole = fetchInParts('music.mp3');
  await later(300);
  expect(fetch).toHaveBeenCalledTimes(1);
  loader.cancel(waiting);
  expect(new Uint8Array(await whole)).toEqual(music);
});

test('what a server answered in a bad second is asked for anew, though the browser has kept it', async () => {
  const fetch = serve({});
  const good = fetch.getMockImplementation()!;
  const bad = async () => new Response('busy', { status: 503 });
  // Good only for the second try with `reload`, so each part takes two requests.
  fetch.mockImplementation((file, options) => (options.cache === 'reload' ? good(file, options) : bad()));
  expect(new Uint8Array(await fetchInParts('music.mp3'))).toEqual(music);
  fetch.mockImplementation(bad);
  await expect(fetchInParts('music.mp3')).rejects.toThrow('503');
});
