import { afterEach, expect, test, vi } from 'vitest';
import { fetchInParts } from './fetchInParts';

afterEach(() => vi.unstubAllGlobals());

const music = Uint8Array.from({ length: 150_000 }, (_, i) => i % 251);

test.each([
  ['comes in parts', true, 3],
  ['comes whole from a server that knows no parts', false, 1],
])('a large file %s', async (_, knowsParts, requests) => {
  const fetch = vi.fn(async (_file: string, { headers }: { headers: { Range: string } }) => {
    const [from, to] = headers.Range.match(/\d+/g)!.map(Number) as [number, number];
    if (!knowsParts) return new Response(music);
    const range = { 'Content-Range': `bytes ${from}-${to}/${music.length}` };
    return new Response(music.slice(from, to + 1), { status: 206, headers: range });
  });
  vi.stubGlobal('fetch', fetch);
  expect(new Uint8Array(await fetchInParts('music.mp3'))).toEqual(music);
  expect(fetch).toHaveBeenCalledTimes(requests);
});
