import { type AddressInfo, createServer, type Server, Socket } from 'node:net';

const BYTES_A_MS = 1_600_000 / 8 / 1000;
const ONE_WAY_MS = 75;
const TICK_MS = 5;
const PIECE = 1_400;

interface Pair {
  near: Socket;
  far: Socket;
  /** On its way to the browser, behind what the line can carry. */
  waiting: Buffer[];
}

/**
 * The line of a phone on a bus: 1.6 Mbit/s down, 150 ms there and back. It stands between a browser and a server on this
 * machine, so it slows whatever the page fetches, its workers included.
 */
export class SlowLine {
  /** Bytes that came down so far. */
  received = 0;
  private readonly pairs = new Set<Pair>();
  private readonly server: Server;
  private readonly timer: NodeJS.Timeout;
  private lastTick = performance.now();
  private allowance = 0;

  private constructor(private readonly port: number) {
    this.server = createServer((near) => this.open(near));
    this.timer = setInterval(() => this.carry(), TICK_MS);
  }

  /** Leads to the server at `address`; answers with the address at which it is slow. */
  static async to(address: string): Promise<{ line: SlowLine; address: string }> {
    const url = new URL(address);
    const line = new SlowLine(Number(url.port));
    await new Promise<void>((ready) => line.server.listen(0, url.hostname, ready));
    url.port = String((line.server.address() as AddressInfo).port);
    return { line, address: url.href };
  }

  close(): void {
    clearInterval(this.timer);
    for (const { near, far } of this.pairs) {
      near.destroy();
      far.destroy();
    }
    this.server.close();
  }

  private open(near: Socket): void {
    const far = new Socket();
    const pair: Pair = { near, far, waiting: [] };
    this.pairs.add(pair);
    // a new connection takes a way there and back before the first word
    const begins = later(2 * ONE_WAY_MS, () => far.connect(this.port, '127.0.0.1'));
    near.on('data', (bytes) => void begins.then(() => later(ONE_WAY_MS, () => far.write(bytes))));
    far.on('data', (bytes: Buffer) => {
      for (let at = 0; at < bytes.length; at += PIECE) pair.waiting.push(bytes.subarray(at, at + PIECE));
    });
    const end = () => {
      this.pairs.delete(pair);
      near.destroy();
      far.destroy();
    };
    for (const socket of [near, far]) socket.on('error', end).on('close', end);
  }

  /** All connections share the line, a piece each in turn. */
  private carry(): void {
    const now = performance.now();
    this.allowance += (now - this.lastTick) * BYTES_A_MS;
    this.lastTick = now;
    for (let sent = true; sent && this.allowance > 0; ) {
      sent = false;
      for (const pair of [...this.pairs]) {
        const { near, waiting } = pair;
        const piece = this.allowance > 0 && waiting.shift();
        if (!piece) continue;
        // who got a piece goes to the end, also for the next tick
        this.pairs.delete(pair);
        this.pairs.add(pair);
        sent = true;
        this.allowance -= piece.length;
        this.received += piece.length;
        void later(ONE_WAY_MS, () => near.write(piece));
      }
    }
    // an idle line saves nothing up
    this.allowance = Math.min(this.allowance, 0);
  }
}

function later(ms: number, act: () => void): Promise<void> {
  return new Promise((done) =>
    setTimeout(() => {
      act();
      done();
    }, ms),
  );
}
