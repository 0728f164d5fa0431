type Log = (...what: unknown[]) => void;

declare module '../context' {
  interface Context {
    log: Log;
    warn: Log;
    error: Log;
  }
}

const silence: Log = () => {};

/** Players' consoles stay silent; test builds and accounts that the operator watches write what happens. */
export function loggers(isOn: boolean): { log: Log; warn: Log; error: Log } {
  if (!isOn) return { log: silence, warn: silence, error: silence };
  return { log: console.log, warn: console.warn, error: console.error };
}
