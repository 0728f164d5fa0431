import type { WebRequest } from './messages';

export interface WebAddress {
  host: string;
  port: number;
  isSecure: boolean;
}

const IN_MEMORY = '127.0.0.1:80';

/** Where the sender found this server; answers name addresses that work for him, too. */
export function addressOf({ headers = {} }: WebRequest): WebAddress {
  const isSecure = headers['x-forwarded-proto'] === 'https';
  const [, host, port] = /^(\[[\da-f:.]+\]|[\w.-]+)(?::(\d{1,5}))?$/i.exec(headers['host'] || IN_MEMORY) ?? [];
  return { host: host ?? '127.0.0.1', port: Number(port) || (isSecure ? 443 : 80), isSecure };
}

export function webAddressOf(request: WebRequest): string {
  const { host, port, isSecure } = addressOf(request);
  return `${isSecure ? 'https' : 'http'}://${host}:${port}`;
}
