import { host } from '../../platform/host';
import { clock } from '../../shared/clock';
import { g } from '../context';
import { formatDate } from '../helpers/formatDate';

const ERRORS = 'Err/';
const INNER = 'innerErr/';
const INNER_FILE = `${INNER}inner_guy_log.txt`;

const DAYS_KEPT = 2;
const DAY = 86_400_000;
/** Ten digits; anything less is no time in seconds. */
const FIRST_REAL_TIME = 1_000_000_000;

/** Keeps the errors of a phone build in files until the operator asks for them. Browsers keep none. */
export class LogManager {
  /** Since the start of the app. */
  private hasUploaded = false;

  /** All errors of one minute share a file. */
  errWriteFile(block: string): void {
    host.files?.makeFolder(ERRORS);
    host.files?.append(ERRORS + formatDate('MM-dd-hh-mm', clock.now()), block);
  }

  writeInnerLog(block: string): void {
    host.files?.makeFolder(INNER);
    host.files?.append(INNER_FILE, block);
  }

  getInnerLog(): string {
    return host.files?.read(INNER_FILE) ?? '';
  }

  removeInnerLog(): void {
    host.files?.remove(INNER_FILE);
  }

  removeErrLog(): void {
    g.user.debugLogBeforeDays ||= DAYS_KEPT;
    const limit = clock.now() - g.user.debugLogBeforeDays * DAY;
    for (const file of errorFiles()) {
      if (writtenAt(file) < limit) host.files!.remove(file);
    }
  }

  /** Sends what was written before the moment that the operator named; the files stay until they are old. */
  uploadErrLog(): void {
    const { debugLogUploadTime, loginKey, uid, cdnUpload } = g.user;
    if (!(debugLogUploadTime >= FIRST_REAL_TIME)) return;
    const wanted = errorFiles().filter((file) => writtenAt(file) < debugLogUploadTime * 1000);
    for (const file of wanted) {
      const fields = { loginKey, uid, type: 'ErrorLog' };
      const address = `${cdnUpload}upload/clientDebugLog`;
      g.native.uploadFile('g.logMgr.onUploadErrLog', host.files!.root + file, fields, address);
    }
    this.hasUploaded ||= wanted.length > 0;
    if (!this.hasUploaded) g.user.debugLogUploadTime = 0;
  }

  /** The phone brings the server's answer here, by this name. */
  onUploadErrLog(answer: string): void {
    g.log('Error log uploaded:', answer);
  }
}

function errorFiles(): string[] {
  return host.files?.list(ERRORS).map((name) => ERRORS + name) ?? [];
}

function writtenAt(file: string): number {
  return Number(g.native.getFilelastModified(host.files!.root + file));
}

declare module '../context' {
  interface Context {
    logMgr: LogManager;
    /** Errors caught in a browser, newest first. */
    errList: string[];
  }
}
