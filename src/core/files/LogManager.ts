import { host } from '../../platform/host';
import { clock } from '../../shared/clock';
import { formatDate } from '../helpers/formatDate';

const ERRORS = 'Err/';
const INNER = 'innerErr/';
const INNER_FILE = `${INNER}inner_guy_log.txt`;

/** Keeps the errors of a phone build in files until the operator asks for them. Browsers keep none. */
export class LogManager {
  init(): void {}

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
}

declare module '../context' {
  interface Context {
    logMgr: LogManager;
    /** Errors caught in a browser, newest first. */
    errList: string[];
  }
}
