import { clock } from '../shared/clock';
import { BackSteps } from './BackSteps';
import type { Host, HostError, HttpCall, HttpReply, HttpRequest, KeyValueStorage, Socket, SocketEvents } from './host';

const FAILED = 0;
const TIMED_OUT = -1;
/** Milliseconds. */
const ASK_AGAIN = 2000;

/** The app in a web page. */
export class BrowserHost implements Host {
  readonly system: Host['system'] = 'web';
  readonly storage = new BrowserStorage();
  private readonly backSteps = new BackSteps();

  http(request: HttpRequest, done: (reply: HttpReply) => void): HttpCall {
    const controller = new AbortController();
    let open = true;
    const answer = (reply: HttpReply) => {
      if (!open) return;
      open = false;
      clock.clear(timer);
      done(reply);
    };
    const timer = clock.after(request.timeoutMs, () => {
      answer({ status: TIMED_OUT, text: '' });
      controller.abort();
    });
    send(request, controller.signal).then(answer, () => answer({ status: FAILED, text: '' }));
    return {
      abort() {
        open = false;
        clock.clear(timer);
        controller.abort();
      },
    };
  }

  socket(address: string, events: SocketEvents): Socket {
    return new BrowserSocket(address, events);
  }

  pageAddress(): string {
    return location.href;
  }

  openUrl(address: string): void {
    if (/^https?:/i.test(address)) window.open(address, '_blank', 'noopener');
  }

  vibrate(ms: number): void {
    navigator.vibrate?.(ms);
  }

  copyText(text: string, done?: (isCopied: boolean) => void): void {
    const write = async () => navigator.clipboard.writeText(text);
    write().then(
      () => done?.(true),
      () => done?.(copySelected(text)),
    );
  }

  /** Without a line the browser would show a page of its own in the game's place, for good. */
  restart(): void {
    const later = () => clock.after(ASK_AGAIN, () => this.restart());
    fetch(location.href, { cache: 'no-store' }).then(({ ok }) => (ok ? location.reload() : later()), later);
  }

  /** To where the player came from; where there is no such page, this one starts over. */
  exit(): void {
    if (!this.backSteps.leave()) this.restart();
  }

  onHide(run: () => void): void {
    document.addEventListener('visibilitychange', () => document.hidden && run());
  }

  onShow(run: () => void): void {
    document.addEventListener('visibilitychange', () => !document.hidden && run());
  }

  onKey(run: (key: string) => void): void {
    window.addEventListener('keydown', ({ key, repeat, ctrlKey, altKey, metaKey }) => {
      if (!repeat && !ctrlKey && !altKey && !metaKey) run(key);
    });
  }

  onBack(run: () => void): void {
    if (isPhone()) this.backSteps.hold(run);
  }

  onError(run: (error: HostError) => void): void {
    window.addEventListener('error', ({ message, filename, lineno, error }) =>
      run({ message, file: filename, line: lineno, stack: error?.stack }),
    );
    window.addEventListener('unhandledrejection', ({ reason }) =>
      run({ message: String(reason?.message ?? reason), file: '', line: 0, stack: reason?.stack }),
    );
  }
}

/** Pages without https and frames of other pages have no clipboard, but may still copy what is selected. */
function copySelected(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  const isCopied = attempt(() => document.execCommand('copy')) ?? false;
  field.remove();
  return isCopied;
}

/** Played with fingers, and in a window of its own: inside another page the steps back belong to that one. */
function isPhone(): boolean {
  return matchMedia('(pointer: coarse)').matches && window.parent === window;
}

async function send({ method, url, headers, body }: HttpRequest, signal: AbortSignal): Promise<HttpReply> {
  const isForm = typeof body === 'object';
  // a hidden page may be closed before there is a connection: its forms still go out; longer texts may not go so
  const keepalive = isForm && document.hidden;
  const response = await fetch(url, { method, headers, signal, keepalive, body: isForm ? form(body) : body });
  return { status: response.status, text: await response.text() };
}

function form(fields: Record<string, string>): FormData {
  const data = new FormData();
  for (const [name, value] of Object.entries(fields)) data.append(name, value);
  return data;
}

/** An address that the browser refuses at once fails like one where nobody answers. */
class BrowserSocket implements Socket {
  private readonly socket?: WebSocket;

  constructor(
    address: string,
    public events: SocketEvents,
  ) {
    this.socket = attempt(() => new WebSocket(address));
    if (!this.socket) {
      queueMicrotask(() => this.fail());
      return;
    }
    this.socket.binaryType = 'arraybuffer';
    this.socket.onopen = () => this.events.onOpen();
    this.socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) this.events.onMessage(new Uint8Array(data));
    };
    this.socket.onerror = () => this.events.onError();
    this.socket.onclose = () => this.events.onClose();
  }

  get isOpen(): boolean {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  send(bytes: Uint8Array): void {
    if (this.isOpen) this.socket!.send(bytes as Uint8Array<ArrayBuffer>);
  }

  close(): void {
    this.socket?.close();
  }

  private fail(): void {
    this.events.onError();
    this.events.onClose();
  }
}

/** The browser's own storage; where it is blocked or full, things are remembered until the page closes. */
export class BrowserStorage implements KeyValueStorage {
  private readonly unsaved = new Map<string, string>();

  get isLasting(): boolean {
    this.setItem('trial', '1');
    const isSaved = !this.unsaved.has('trial');
    this.removeItem('trial');
    return isSaved;
  }

  getItem(key: string): string | null {
    return this.unsaved.get(key) ?? attempt(() => localStorage.getItem(key)) ?? null;
  }

  setItem(key: string, value: string): void {
    const saved = attempt(() => {
      localStorage.setItem(key, value);
      return true;
    });
    if (saved) this.unsaved.delete(key);
    else this.unsaved.set(key, value);
  }

  removeItem(key: string): void {
    this.unsaved.delete(key);
    attempt(() => localStorage.removeItem(key));
  }
}

function attempt<T>(use: () => T): T | undefined {
  try {
    return use();
  } catch {
    return undefined;
  }
}
