import { loader } from './Loader';

/** Bytes; a third of a second on a slow line. */
const PART = 65_536;
const PAUSE_MS = 250;

/** A large file that can wait: between its parts whoever needs something else goes first. */
export async function fetchInParts(file: string): Promise<ArrayBuffer> {
  const parts: ArrayBuffer[] = [];
  let size = PART;
  for (let at = 0; at < size; at += PART) {
    while (loader.isBusy) await new Promise((next) => setTimeout(next, PAUSE_MS));
    const reply = await fetch(file, { headers: { Range: `bytes=${at}-${at + PART - 1}` } });
    parts.push(await reply.arrayBuffer());
    // a server that knows no parts has sent the whole
    size = Number(reply.headers.get('Content-Range')?.split('/')[1] ?? 0);
  }
  return new Blob(parts).arrayBuffer();
}
