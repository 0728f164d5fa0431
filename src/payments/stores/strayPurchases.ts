import { host } from '../../platform/host';

const FILE = 'googleplay.varnow.dat';
const SEPARATOR = '#VARNOW-SEP#';

/** Purchases that the store reported while another player than the buyer was signed in. They wait on the phone for him. */
export const strayPurchases = {
  keep(record: string): void {
    if (!read().includes(record)) host.files?.append(FILE, record + SEPARATOR);
  },

  of(uid: number): string[] {
    return read().filter((record) => isBoughtBy(uid, record));
  },

  forget(record: string): void {
    const kept = read();
    const others = kept.filter((one) => one !== record);
    if (others.length < kept.length) host.files?.write(FILE, others.map((one) => one + SEPARATOR).join(''));
  },
};

function read(): string[] {
  return (host.files?.read(FILE) ?? '').split(SEPARATOR).filter(Boolean);
}

/** The store's layer writes "uid=" and the buyer's id somewhere into each record. */
export function isBoughtBy(uid: number, record: string): boolean {
  return new RegExp(`uid=${uid}(?!\\d)`).test(record);
}

/** Who is named first, for a record that isn't the player's own. */
export function buyerOf(record: string): number | undefined {
  const [, uid] = /uid=(\d+)/.exec(record) ?? [];
  return uid === undefined ? undefined : Number(uid);
}
