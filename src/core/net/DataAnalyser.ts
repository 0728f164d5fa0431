/*
 * Appends diagnostic lines to one file and uploads its whole text once it has grown past a limit.
 * The text that was sent is cut off only when the server has replied. On a host without files
 * nothing is collected.
 */
import { host } from '../../platform/host';
import { clock } from '../../shared/clock';
import { g } from '../context';
import { formatDate } from '../helpers/formatDate';
import { ApiRequest } from '../http/ApiRequest';
import type { FailedReply } from '../http/reply';

declare module '../context' {
  interface Context {
    analyser: DataAnalyser;
  }
}

const FOLDER = 'cache/';
const FILE = 'cache/logCache';
const UPLOAD_FROM = 204_800;
const USELESS_FROM = 2_048_000;

/** Upper ends of the delay classes, in milliseconds. */
const DELAY_CLASSES: readonly [number, string][] = [
  [99, '0-99ms'],
  [299, '100-299ms'],
  [799, '300-799ms'],
  [1500, '800-1500ms'],
];

const logUpload = new ApiRequest({ path: 'upload/log', fields: ['flag', 'key', 'value'], needsNoResult: true });

/** The diagnostic log of a phone build: collected in a file, sent to the operator when it has grown. */
export class DataAnalyser {
  init(): void {
    if (host.files && !host.files.exists(FOLDER)) host.files.makeFolder(FOLDER);
  }

  logPingTest(server: string, port: number, delay: number, seconds: number): void {
    // The first class whose end is not below the delay wins: 120 gives 100-299ms, while 1501 and
    // more, such as the 20000 of a lost probe, give na.
    const delayClass = DELAY_CLASSES.find(([end]) => delay <= end)?.[1] ?? 'na';
    this.writeFile(`proxy|ping|h=${server}|p=${port}|d=${delay}|q=${delayClass}|t=${seconds}`);
  }

  logProxyTestClose(server: string, port: number, ms: number): void {
    this.writeFile(`proxy|close|h=${server}|p=${port}|t=${Math.floor(ms / 1000)}`);
  }

  logProxyTestError(server: string, port: number, ms: number): void {
    this.writeFile(`proxy|err|h=${server}|p=${port}|t=${Math.floor(ms / 1000)}`);
  }

  writeFile(text: string): void {
    if (!host.files) return;
    host.files.append(FILE, `${text}|uid=${g.user.uid || ''}|time=${formatDate('MM-dd hh:mm:ss', clock.now())}\n`);
    if (host.files.size(FILE) > UPLOAD_FROM) this.upload();
  }

  /** What was written during the upload stays for the next one. */
  upload(): void {
    const { files } = host;
    // The check for a running upload must precede the removal below: the callback cuts by length
    // and needs the sent text still at the front.
    if (!files?.exists(FILE) || logUpload.isRunning) return;
    if (files.size(FILE) > USELESS_FROM) files.remove(FILE);
    const value = files.read(FILE);
    if (!value || !g.user.uid) return;
    const empty = () => files.write(FILE, (files.read(FILE) ?? '').slice(value.length));
    // A refusal is a reply too and empties the file, or the same text would be refused again.
    // Without a reply the text stays for another try.
    const failed = (refusal?: FailedReply) => refusal && empty();
    logUpload.send({ flag: 'clientLog', key: g.user.uid, value }, { done: empty, failed });
  }
}
