import { loader } from './Loader';

/** Bytes. The first part tells how quick the line is; the others take a slow one a third of a second. */
const FIRST_PART = 16_384;
const PART = 65_536;
/** Milliseconds. What comes sooner keeps nobody waiting: the line is quick, or the device has it already. */
const AT_ONCE = 100;
const PAUSE_MS = 250;

/** A file whose name tells its contents: what the device has needs no question whether it is still right. */
export async function fetchOnce(file: string, headers: HeadersInit = {}): Promise<Response> {
  const reply = await fetch(file, { headers, cache: 'force-cache' });
  if (reply.ok) return reply;
  // browsers keep what a server answered in a bad second, too
  const another = await fetch(file, { headers, cache: 'reload' });
  if (!another.ok) throw new Error(`${another.status} ${another.statusText}`);
  return another;
}

/** For what can wait: on a slow line whoever needs something else goes first before more is asked for. */
export async function fetchBehind(
  file: string,
  headers?: HeadersInit,
): Promise<{ reply: Response; bytes: ArrayBuffer }> {
  const reply = await fetchOnce(file, headers);
  const bytes = await reply.arrayBuffer();
  while (loader.isBusy && !cameAtOnce(reply)) await new Promise((next) => setTimeout(next, PAUSE_MS));
  return { reply, bytes };
}

/** A large file that can wait. */
export async function fetchInParts(file: string): Promise<ArrayBuffer> {
  const parts: ArrayBuffer[] = [];
  let size = FIRST_PART;
  for (let at = 0, end = FIRST_PART; at < size; at = end, end += PART) {
    const { reply, bytes } = await fetchBehind(file, { Range: `bytes=${at}-${end - 1}` });
    parts.push(bytes);
    // a server that knows no parts has sent the whole
    size = Number(reply.headers.get('Content-Range')?.split('/')[1] ?? 0);
  }
  return new Blob(parts).arrayBuffer();
}

/** By the browser's own watch: while a scene opens the page is late to hear of it. */
const cameAtOnce = ({ url }: Response): boolean => {
  const way = performance.getEntriesByName(url).at(-1);
  return way !== undefined && way.duration < AT_ONCE;
};
