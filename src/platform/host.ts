import type { InstantGames } from './instantGames';

/** What differs by the place the app runs in. Everything else asks `host` and never the browser itself. */
export interface Host {
  /** 'web' for a browser, else the phone's system. */
  readonly system: 'web' | 'android' | 'ios';
  /** `done` is called later, never before this returns. */
  http(request: HttpRequest, done: (reply: HttpReply) => void): HttpCall;
  socket(address: string, events: SocketEvents): Socket;
  readonly storage: KeyValueStorage;
  /** The phone's own layer; absent in a browser. */
  readonly native?: NativeLayer;
  /** The writable folder of a phone build; absent in a browser. */
  readonly files?: FileStore;
  /** Where the page runs as an Instant Game. */
  readonly instantGames?: InstantGames;
  /** The address the page was opened with; empty in a phone build. */
  pageAddress(): string;
  /** Opens an address in the system's browser. */
  openUrl(address: string): void;
  vibrate(ms: number): void;
  /** Puts a text on the clipboard; `done` hears whether it is there. */
  copyText(text: string, done?: (isCopied: boolean) => void): void;
  /** Starts the app again from its first scene. */
  restart(): void;
  /** Leaves the page. */
  exit(): void;
  onHide(run: () => void): void;
  onShow(run: () => void): void;
  /** Keys pressed anywhere, by the name the system gives them. */
  onKey(run: (key: string) => void): void;
  /** The back key of a phone that shows the app in a browser. */
  onBack(run: () => void): void;
  onError(run: (error: HostError) => void): void;
}

/** An error that nobody caught. */
export interface HostError {
  message: string;
  file: string;
  line: number;
  stack?: string;
}

export interface HttpRequest {
  method: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  /** A record is sent as a multipart form, a text as it stands. */
  body?: Record<string, string> | string;
  timeoutMs: number;
}

/** `status` 0 stands for a failed connection, -1 for a time-out. */
export interface HttpReply {
  status: number;
  text: string;
}

export interface HttpCall {
  /** After this `done` is never called. */
  abort(): void;
}

export interface SocketEvents {
  onOpen(): void;
  onMessage(bytes: Uint8Array): void;
  onError(): void;
  onClose(): void;
}

export interface Socket {
  /** May be swapped after opening. */
  events: SocketEvents;
  send(bytes: Uint8Array): void;
  close(): void;
  readonly isOpen: boolean;
}

export interface KeyValueStorage {
  /** False where a browser refuses to keep anything: then all is forgotten with the page. */
  readonly isLasting: boolean;
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
}

/**
 * The phone's own layer is reached by class and method name and answers later through global functions that it is given
 * by name. On Android the method's signature follows its name: "vibrate(I)V".
 */
export interface NativeLayer {
  call(className: string, method: string, ...args: NativeValue[]): NativeValue;
}

export type NativeValue = string | number | boolean | undefined;

/** A writable folder; paths are relative to it, parts joined by "/". */
export interface FileStore {
  readonly root: string;
  exists(path: string): boolean;
  read(path: string): string | undefined;
  readBytes(path: string): Uint8Array | undefined;
  write(path: string, content: string | Uint8Array): boolean;
  append(path: string, content: string): boolean;
  remove(path: string): boolean;
  move(from: string, to: string): boolean;
  makeFolder(path: string): boolean;
  removeFolder(path: string): boolean;
  list(path: string): string[];
  size(path: string): number;
  modifiedAt(path: string): number;
  /** MD5 of the file's bytes, worked out beside the app; an empty text when there is no file. */
  md5(path: string, done: (code: string) => void): void;
  /** Fetches a file from the web. It appears when it is whole, or not at all. */
  download(url: string, path: string, done: (isThere: boolean) => void): void;
  /** Where the page finds the file, to show it. */
  addressOf(path: string): string;
  /** The text of a file that came with the installed app. */
  readPackaged(path: string): string | undefined;
}

/** The running host; set once before the app starts. */
export let host: Host;

export function useHost(next: Host): void {
  host = next;
}
