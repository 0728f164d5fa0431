import type { ServerAddress } from '../records';

/** A server as replies name it. Addresses of proxies carry their scheme. */
export interface ServerEntry {
  ip: string;
  port: number;
}

export function addressOf({ ip, port }: { ip?: string; port?: number | string }): ServerAddress {
  return { host: ip ?? '', port: Number(port) };
}

export function isUsable({ host, port }: ServerAddress): boolean {
  return host !== '' && port > 0 && port < 65536;
}
