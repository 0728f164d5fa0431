import type { Operator } from '../../server/Operator';
import type { SocketReceiver } from '../../server/proxy/ProxyClient';
import type { HttpCall, HttpReply, HttpRequest, Socket, SocketEvents } from '../../src/platform/host';
import type { Clock } from '../../src/shared/clock';
import { readFormText } from '../../src/shared/urlText';
import type { RestingClock } from './RestingClock';
import { type FarSocket, type OpenRequest, TestHost } from './TestHost';

const FAILED: HttpReply = { status: 0, text: '' };
const TIMED_OUT: HttpReply = { status: -1, text: '' };

/**
 * A device in memory whose requests and sockets reach an operator in memory, over a line that can be tampered with. What
 * arrives while the page is stopped waits for it.
 */
export class OperatorHost extends TestHost {
  /** Milliseconds each way. */
  latency = 20;
  /** 'cut': nothing can be reached, and that shows at once. 'dead': nothing arrives, without a word, until it is 'up'. */
  line: 'up' | 'cut' | 'dead' = 'up';
  /** Requests arrive, and nobody hears what became of them. */
  losesAnswers = false;
  private lostAnswer = '';
  /** What the app does when the player looks away and back. */
  hide = () => {};
  show = () => {};
  /** The back key of a browser on a phone. */
  pressBack = () => {};
  /** Frames that the dead line holds up; sockets don't lose any as long as they live. */
  private readonly stalled: (() => void)[] = [];
  /** An operator written by others says things differently: packets, and answers to requests. */
  retellFrame = (frame: Uint8Array): Uint8Array[] => [frame];
  retellReply = (text: string, _path: string): string => text;
  private readonly replies = new Map<string, HttpReply>();
  private readonly ends = new WeakMap<FarSocket, SocketReceiver>();

  constructor(
    public operator: Operator,
    private readonly clock: Clock,
    private readonly page: RestingClock,
  ) {
    super();
  }

  /** From now on requests whose address ends like this get this answer instead of the operator's. */
  answer(path: string, content: object | string, status = 200): void {
    this.replies.set(path, { status, text: typeof content === 'string' ? content : JSON.stringify(content) });
  }

  /** The next answer from an address that ends like this gets lost, and nothing else does. */
  loseAnswer(path: string): void {
    this.lostAnswer = path;
  }

  /** Breaks the line; both ends of open sockets notice. */
  cut(): void {
    this.line = 'cut';
    for (const socket of this.sockets) {
      if (socket.state !== 'open') continue;
      this.clock.after(this.latency, () => this.ends.get(socket)?.closed());
      this.page.whenAwake(() => socket.close());
    }
  }

  /** The operator stops, and another begins that knows nobody. */
  replaceOperator(operator: Operator): void {
    const { line } = this;
    this.cut();
    this.line = line;
    this.operator = operator;
  }

  restore(): void {
    this.line = 'up';
    this.losesAnswers = false;
    for (const arrive of this.stalled.splice(0)) arrive();
  }

  override onHide(run: () => void): void {
    this.hide = run;
  }

  override onShow(run: () => void): void {
    this.show = run;
  }

  override onBack(run: () => void): void {
    this.pressBack = run;
  }

  override http(request: HttpRequest, done: (reply: HttpReply) => void): HttpCall {
    const open = super.http(request, done) as OpenRequest;
    const answer = ({ status, text }: HttpReply, after: number) => {
      this.clock.after(after, () => this.page.whenAwake(() => open.reply(text, status)));
    };
    if (this.line === 'cut') answer(FAILED, this.latency);
    else if (this.line === 'dead' || 2 * this.latency > request.timeoutMs) answer(TIMED_OUT, request.timeoutMs);
    else {
      this.clock.after(this.latency, () => {
        const reply = this.findReply(request);
        const isLost = this.lostAnswer !== '' && request.url.endsWith(this.lostAnswer);
        if (isLost) this.lostAnswer = '';
        answer(isLost || this.losesAnswers ? FAILED : reply, this.latency);
      });
    }
    return open;
  }

  override socket(address: string, events: SocketEvents): Socket {
    const near = super.socket(address, events);
    const far = this.sockets.at(-1)!;
    this.clock.after(this.latency, () => {
      if (this.line === 'cut') this.page.whenAwake(() => far.fail());
      else if (this.line === 'up' && far.state === 'opening') this.link(near, far);
    });
    return near;
  }

  private findReply({ method, url, body }: HttpRequest): HttpReply {
    const { pathname, searchParams } = new URL(url, 'http://game');
    for (const [path, reply] of this.replies) if (pathname.endsWith(path)) return reply;
    const form = typeof body === 'string' ? readFormText(body) : body;
    const reply = this.operator.request({ method, path: pathname, query: Object.fromEntries(searchParams), form });
    return { status: reply.status, text: this.retellReply(String(reply.body), pathname) };
  }

  /** Carries frames both ways until one end closes. */
  private link(near: Socket, far: FarSocket): void {
    const way = (isHeard: () => boolean) => {
      let lastDue = 0;
      return (arrive: () => void) => {
        const pass = () => {
          if (this.line === 'dead') this.stalled.push(pass);
          else if (this.line === 'up' && isHeard()) arrive();
        };
        const now = this.clock.now();
        // on a line that gets quicker nothing overtakes what is on its way
        lastDue = Math.max(lastDue, now + this.latency);
        this.clock.after(lastDue - now, pass);
      };
    };
    // what was said before the phone hung up still arrives
    const [toPhone, toOperator] = [way(() => far.state === 'open'), way(() => true)];
    const toApp = (arrive: () => void) => toPhone(() => this.page.whenAwake(arrive));
    const end = this.operator.connect({
      send: (bytes) => {
        for (const frame of this.retellFrame(bytes)) toApp(() => far.send(frame));
      },
      close: () => toApp(() => far.close()),
    });
    this.ends.set(far, end);
    const { send, close } = near;
    near.send = (bytes) => {
      send(bytes);
      toOperator(() => end.receive(bytes));
    };
    near.close = () => {
      close();
      this.clock.after(this.latency, () => end.closed());
    };
    this.page.whenAwake(() => far.open());
  }
}
