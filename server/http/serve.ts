/*
 * Connects the operator to the network on a single port: ordinary requests go through answer,
 * upgrades to WebSocket through attach. For a request, findAnswer looks for a file first and asks
 * the operator otherwise; answer then chooses between not modified, a byte range, a gzipped and a
 * plain reply. Each socket is tied to one operator connection that gets its binary packets and
 * learns of its end. An error while a reply is sought turns into an error reply, and one from a
 * packet is logged, so neither ends the server.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Operator } from '../Operator';
import type { WebReply } from '../web/messages';
import { readForm, TooLarge } from './readForm';
import type { StaticFiles } from './StaticFiles';

const LARGEST_FRAME = 64 * 1024;
/** Bytes that wait for a client to read them. One that leaves more unread has gone or means ill. */
const LONGEST_BACKLOG = 1024 * 1024;
const PORTS_TO_TRY = 20;
/** Shorter texts don't get much shorter. */
const WORTH_PACKING = 1000;

const pack = promisify(gzip);

/** Apps that run on another address may use the API and the pictures, too; no cookies are involved. */
const OPEN_TO_ALL = { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' };

export interface Listening {
  address: string;
  close(): Promise<void>;
}

/** Puts an operator behind real HTTP and WebSocket servers; a port in use makes way for the next one. */
export async function serve(
  operator: Operator,
  { host, port, files }: { host: string; port: number; files?: StaticFiles },
): Promise<Listening> {
  const server = createServer((message, response) => void answer(operator, files, message, response));
  const sockets = new WebSocketServer({ noServer: true, maxPayload: LARGEST_FRAME });
  server.on('upgrade', (message, socket, head) => {
    sockets.handleUpgrade(message, socket, head, (client) => attach(operator, client));
  });
  await listen(server, host, port);
  return {
    address: `http://${host}:${(server.address() as AddressInfo).port}/`,
    close: () =>
      new Promise((done) => {
        // closeAllConnections doesn't reach upgraded sockets, so they are ended here; terminate
        // doesn't wait for a closing handshake that a silent client would never give.
        for (const client of sockets.clients) client.terminate();
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}

function attach(operator: Operator, client: WebSocket): void {
  const send = (bytes: Uint8Array) => {
    // Checked before each send, so the backlog can exceed the limit by one message at most.
    if (client.bufferedAmount > LONGEST_BACKLOG) client.terminate();
    else client.send(bytes);
  };
  const far = operator.connect({ send, close: () => client.close() });
  // Makes each message arrive as a single Buffer, which the cast below relies on.
  client.binaryType = 'nodebuffer';
  client.on('message', (data, isBinary) => {
    if (!isBinary) return;
    try {
      far.receive(data as Buffer);
    } catch (error) {
      // Thrown any further, it would leave this socket deaf to everything that follows.
      console.error('A packet broke something:', error);
    }
  });
  client.on('close', () => far.closed());
  // The close that follows says all there is to say.
  client.on('error', () => {});
}

async function answer(
  operator: Operator,
  files: StaticFiles | undefined,
  message: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  const { status, type, body, version } = await findAnswer(operator, files, message).catch(explain);
  const headers: Record<string, string> = { ...OPEN_TO_ALL, 'Content-Type': type, 'Cache-Control': 'no-cache' };
  if (version) headers['ETag'] = `"${version}"`;
  // Only a range with both ends is understood; bytes=500- leaves from undefined and gets the full
  // reply.
  const [, from, to] = /^bytes=(\d+)-(\d+)$/.exec(message.headers.range ?? '') ?? [];
  // Without a version both sides can be undefined, and their equality would give a false 304.
  if (version && message.headers['if-none-match'] === headers['ETag']) {
    response.writeHead(304, headers).end();
  } else if (from && typeof body !== 'string') {
    // The range's end is inclusive and subarray's is not, hence the 1. For bytes=0-99 of a 50-byte
    // file the slice stops at 50, and the header says bytes 0-49/50.
    const part = body.subarray(Number(from), Number(to) + 1);
    headers['Content-Range'] = `bytes ${from}-${Number(from) + part.length - 1}/${body.length}`;
    response.writeHead(206, headers).end(part);
  } else if (isPackable(type, body) && /\bgzip\b/.test(String(message.headers['accept-encoding']))) {
    response.writeHead(status, { ...headers, 'Content-Encoding': 'gzip' }).end(await pack(body));
  } else {
    response.writeHead(status, headers).end(body);
  }
}

function isPackable(type: string, body: string | Uint8Array): boolean {
  return body.length > WORTH_PACKING && /^text|javascript|json/.test(type);
}

async function findAnswer(
  operator: Operator,
  files: StaticFiles | undefined,
  message: IncomingMessage,
): Promise<WebReply> {
  const method = message.method ?? 'GET';
  if (method === 'OPTIONS') return { status: 204, type: 'text/plain', body: '' };
  // message.url is normally just a path, and URL needs a base to parse it; the host is not used
  // afterwards.
  const url = new URL(message.url ?? '/', 'http://operator');
  const file = method === 'GET' ? await files?.find(url.pathname) : undefined;
  if (file) return file;
  const body = method === 'POST' ? await readForm(message) : {};
  const headers = message.headers as Record<string, string | undefined>;
  return operator.request({
    method,
    path: url.pathname,
    query: Object.fromEntries(url.searchParams),
    headers,
    ...body,
  });
}

function explain(error: unknown): WebReply {
  const isTooLarge = error instanceof TooLarge;
  return { status: isTooLarge ? 413 : 400, type: 'text/plain', body: String(error) };
}

async function listen(server: Server, host: string, firstPort: number): Promise<void> {
  for (let port = firstPort; ; port++) {
    const problem = await tryPort(server, host, port);
    if (!problem) return;
    // With a first port of 18400 the last attempt is 18420; a problem other than a port in use is
    // thrown at once.
    if (problem.code !== 'EADDRINUSE' || port >= firstPort + PORTS_TO_TRY) throw problem;
  }
}

function tryPort(server: Server, host: string, port: number): Promise<NodeJS.ErrnoException | undefined> {
  return new Promise((done) => {
    const fail = (error: NodeJS.ErrnoException) => done(error);
    // Without a listener an error event would be thrown. It is removed on success so that later
    // errors aren't swallowed by a promise already settled.
    server.once('error', fail);
    server.listen(port, host, () => {
      server.off('error', fail);
      done(undefined);
    });
  });
}
