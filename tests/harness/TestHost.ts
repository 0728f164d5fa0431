import type {
  Host,
  HttpCall,
  HttpReply,
  HttpRequest,
  KeyValueStorage,
  Socket,
  SocketEvents,
} from '../../src/platform/host';

/** A device in memory. The test is the rest of the world: it answers requests and holds the far ends of the sockets. */
export class TestHost implements Host {
  system: Host['system'] = 'web';
  readonly storage = new MemoryStorage();
  readonly sockets: FarSocket[] = [];
  readonly requests: OpenRequest[] = [];
  readonly calls: string[] = [];
  address = '';

  http(request: HttpRequest, done: (reply: HttpReply) => void): HttpCall {
    const open = new OpenRequest(request, done);
    this.requests.push(open);
    return open;
  }

  socket(address: string, events: SocketEvents): Socket {
    const far = new FarSocket(address, events);
    this.sockets.push(far);
    return far.near;
  }

  pageAddress(): string {
    return this.address;
  }

  openUrl(address: string): void {
    this.calls.push(`open ${address}`);
  }

  vibrate(): void {}

  copyText(text: string, done?: (isCopied: boolean) => void): void {
    this.calls.push(`copy ${text}`);
    done?.(true);
  }

  restart(): void {
    this.calls.push('restart');
  }

  exit(): void {
    this.calls.push('exit');
  }

  onHide(_run: () => void): void {}
  onShow(_run: () => void): void {}
  onKey(run: (key: string) => void): void {
    this.press = run;
  }

  /** A key of the keyboard. */
  press: (key: string) => void = () => {};
  onBack(_run: () => void): void {}
  onError(): void {}
}

/** A request as the server sees it. */
export class OpenRequest implements HttpCall {
  isAborted = false;

  constructor(
    readonly request: HttpRequest,
    private readonly done: (reply: HttpReply) => void,
  ) {}

  get fields(): Record<string, string> {
    return this.request.body as Record<string, string>;
  }

  reply(content: object | string, status = 200): void {
    const text = typeof content === 'string' ? content : JSON.stringify(content);
    if (!this.isAborted) this.done({ status, text });
  }

  abort(): void {
    this.isAborted = true;
  }
}

/** The server's end of a socket. */
export class FarSocket {
  readonly received: Uint8Array[] = [];
  state: 'opening' | 'open' | 'closed' = 'opening';
  readonly near: Socket;

  constructor(
    readonly address: string,
    events: SocketEvents,
  ) {
    const far = this;
    this.near = {
      events,
      send: (bytes) => void this.received.push(bytes),
      close: () => {
        this.state = 'closed';
      },
      get isOpen() {
        return far.state === 'open';
      },
    };
  }

  open(): void {
    this.state = 'open';
    this.near.events.onOpen();
  }

  send(bytes: Uint8Array): void {
    this.near.events.onMessage(bytes);
  }

  /** The line breaks, or the server hangs up; also comes late, when the other end gave up long ago. */
  close(): void {
    this.state = 'closed';
    this.near.events.onClose();
  }

  fail(): void {
    this.near.events.onError();
    this.close();
  }
}

export class MemoryStorage implements KeyValueStorage {
  isLasting = true;
  private readonly items = new Map<string, string>();

  getItem(key: string): string | null {
    return this.items.get(key) ?? null;
  }

  setItem(key: string, value: string): void {
    this.items.set(key, value);
  }

  removeItem(key: string): void {
    this.items.delete(key);
  }
}
