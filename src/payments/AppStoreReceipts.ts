import { g } from '../core/context';
import { ApiRequest } from '../core/http/ApiRequest';
import { host } from '../platform/host';
import { jsonParse } from '../shared/jsonText';

const FOLDER = 'cache/';
const FILE = `${FOLDER}appStoreReceipt`;
/** The server knows the receipt: nothing is left to deliver. */
const SETTLED = -6;

const delivery = new ApiRequest({ path: 'pay_callback/deliverAppStore', fields: ['isSandbox', 'receipt'] });

/**
 * Proofs of purchases in the App Store. Each is kept until the server has answered for it: the money is gone, whatever
 * happens on the line.
 */
export class AppStoreReceipts {
  add(receipt: string): void {
    const kept = read();
    if (!kept.includes(receipt)) write([...kept, receipt]);
    this.deliver();
  }

  /** One after another; what the server refuses or can't be told waits for the next sign-in or visit to the shop. */
  deliver(refused: readonly string[] = []): void {
    const receipt = read().find((kept) => !refused.includes(kept));
    if (receipt === undefined) return;
    delivery.send(
      { isSandbox: 0, receipt },
      {
        done: () => {
          g.ui.showTopTip(g.lang.getContent('fada.deliverSuccess'));
          forget(receipt);
          this.deliver(refused);
        },
        failed: (reply) => {
          if (reply?.ret === SETTLED) forget(receipt);
          if (reply) this.deliver([...refused, receipt]);
        },
      },
    );
  }
}

function forget(receipt: string): void {
  write(read().filter((kept) => kept !== receipt));
}

function read(): string[] {
  const kept = jsonParse<unknown>(host.files?.read(FILE) || '[]');
  return Array.isArray(kept) ? kept : [];
}

function write(receipts: readonly string[]): void {
  host.files?.makeFolder(FOLDER);
  host.files?.write(FILE, JSON.stringify(receipts));
}
