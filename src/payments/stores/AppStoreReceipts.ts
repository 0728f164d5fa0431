import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { host } from '../../platform/host';
import { ErrorCode } from '../../protocol/errorCode';
import { md5 } from '../../shared/CrytoUtil';
import { jsonParse } from '../../shared/jsonText';
import { Deliveries } from './Deliveries';

const FOLDER = 'cache/';
const FILE = `${FOLDER}appStoreReceipt`;
/** Who bought, by the receipt's MD5; and who is buying now. */
const OWNERS = `${FOLDER}appStoreOwners`;
const BUYER = 'buyer';
/** The server knows the receipt: nothing is left to deliver. */
const SETTLED = -6;

/**
 * Proofs of purchases in the App Store. Each is kept until the server has answered for it, and belongs to the player who
 * began the purchase: he may have left, or the phone may have died, before the store's answer came.
 */
export class AppStoreReceipts {
  private readonly deliveries = new Deliveries(
    new ApiRequest({ path: 'pay_callback/deliverAppStore', fields: ['isSandbox', 'receipt'] }),
  );

  /** The signed-in player goes to the store. */
  beginPurchase(): void {
    writeOwners({ ...readOwners(), [BUYER]: g.user.uid });
  }

  add(receipt: string): void {
    const { [BUYER]: buyer = g.user.uid, ...owners } = readOwners();
    const kept = read();
    if (!kept.includes(receipt)) {
      write([...kept, receipt]);
      writeOwners({ ...owners, [md5(receipt)]: buyer });
    }
    this.deliver();
  }

  /** Hands in what belongs to the signed-in player; what an older app kept without a name is his, too. */
  deliver(): void {
    const owners = readOwners();
    const { uid } = g.user;
    for (const receipt of read()) {
      if (!uid || (owners[md5(receipt)] ?? uid) !== uid) continue;
      this.deliveries.add({
        proof: receipt,
        uid,
        fields: { isSandbox: 0, receipt },
        showTips: true,
        answered: (result) => {
          if (result === ErrorCode.SUCC || result === SETTLED) forget(receipt);
        },
      });
    }
  }
}

function forget(receipt: string): void {
  const { [md5(receipt)]: _, ...owners } = readOwners();
  write(read().filter((kept) => kept !== receipt));
  writeOwners(owners);
}

function read(): string[] {
  const kept = jsonParse<unknown>(host.files?.read(FILE) || '[]');
  return Array.isArray(kept) ? kept : [];
}

function write(receipts: readonly string[]): void {
  save(FILE, receipts);
}

function readOwners(): Partial<Record<string, number>> {
  return jsonParse<Record<string, number>>(host.files?.read(OWNERS) || '{}') ?? {};
}

function writeOwners(owners: Partial<Record<string, number>>): void {
  save(OWNERS, owners);
}

function save(file: string, content: unknown): void {
  host.files?.makeFolder(FOLDER);
  host.files?.write(file, JSON.stringify(content));
}
