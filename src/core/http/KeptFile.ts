import { host } from '../../platform/host';
import { jsonParse } from '../../shared/jsonText';
import { g } from '../context';

interface Caller {
  ready: () => void;
  failed?: () => void;
}

/**
 * A catalogue on the content server, kept on the device. Its path changes with its content, so that one from earlier
 * may serve.
 */
export class KeptFile {
  /** The path of the file that was taken in last. */
  private held = '';
  private waiting: Caller[] = [];

  constructor(
    /** Names in the local storage. */
    private readonly keys: { path: string; text: string },
    /** Takes the content in; false for a text that holds no catalogue, which changes nothing. */
    private readonly fill: (text: string | null) => boolean,
  ) {}

  load(path: string, ready: () => void, failed?: () => void): void {
    if (path && (path === this.held || this.readKept(path))) ready();
    else this.refresh(path, ready, failed);
  }

  /** One download at a time serves everybody who waits for it. */
  refresh(path: string, ready: () => void, failed?: () => void): void {
    this.waiting.push({ ready, failed });
    if (this.waiting.length > 1) return;
    const end = (isFilled: boolean) => {
      const waiting = this.waiting.splice(0);
      for (const caller of waiting) (isFilled ? caller.ready : caller.failed)?.();
    };
    g.http.get(
      g.func.getRealUrl(path),
      {},
      (text) => {
        const isFilled = this.take(path, text);
        if (isFilled) this.keep(path, text);
        end(isFilled);
      },
      () => end(false),
      '',
    );
  }

  private readKept(path: string): boolean {
    const isCurrent = jsonParse<string>(host.storage.getItem(this.keys.path)) === path;
    return isCurrent && this.take(path, host.storage.getItem(this.keys.text));
  }

  private take(path: string, text: string | null): boolean {
    const isFilled = this.fill(text);
    if (isFilled) this.held = path;
    return isFilled;
  }

  private keep(path: string, text: string): void {
    // a full device may take the path and refuse the text: the one from before would pass for the new one
    host.storage.removeItem(this.keys.text);
    host.storage.setItem(this.keys.path, JSON.stringify(path));
    host.storage.setItem(this.keys.text, text);
  }
}
