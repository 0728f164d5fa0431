import type { Operator } from '../../server/Operator';
import { jpegFile } from '../../server/testing/pictureFiles';
import type { Host } from '../../src/platform/host';
import type { PhoneLayer } from '../../src/platform/phone/PhoneHost';
import { SimulatedPhone } from '../../src/platform/phone/SimulatedPhone';
import type { StoreAnswer } from '../../src/platform/phone/SimulatedStores';
import { StoredFiles } from '../../src/platform/phone/StoredFiles';
import { config } from '../../src/shared/config';
import { MemoryStorage } from './TestHost';

/** A pretended phone whose network is an operator in memory. It keeps what apps leave on it, from start to start. */
export class TestPhone extends SimulatedPhone {
  readonly storage = new MemoryStorage();
  /** What the layer was asked to do, by method. */
  readonly calls: string[] = [];
  operator?: Operator;
  /** What the web holds beside the operator's files, by the end of the address. */
  readonly online = new Map<string, string>();
  readonly fetched: string[] = [];
  /** How a purchase in the phone's store ends. */
  buyerSays: StoreAnswer = 'pay';
  /** The picture that the player picks. */
  picture = jpegFile();

  constructor(system: PhoneLayer['system'], packaged: Record<string, string> = {}, packageName = config.packageName) {
    const fetch = async (url: string) => {
      this.fetched.push(url);
      const [, content] = [...this.online].find(([end]) => url.endsWith(end)) ?? [];
      if (content !== undefined) return new TextEncoder().encode(content);
      const reply = this.operator?.request({ method: 'GET', path: new URL(url, 'http://game').pathname });
      return reply?.status === 200 ? new TextEncoder().encode(String(reply.body)) : undefined;
    };
    super({
      system,
      packageName,
      versionCode: config.versionCode,
      files: new StoredFiles(new Map(), { packaged, fetch }),
      surroundings: {
        pickPicture: async () => this.picture,
        upload: async (address, form, bytes) => {
          const files = { file: { name: 'file', type: '', bytes } };
          const path = new URL(address).pathname;
          return String(this.operator!.request({ method: 'POST', path, form, files }).body);
        },
        openUrl: () => {},
        askBuyer: async () => this.buyerSays,
        sell: async (goodsId, uid = '') => JSON.parse(this.post('/api/phone_store/sell', { goodsId, uid })),
        reportPaid: async (callbackUrl) => void this.post(new URL(callbackUrl).pathname, { answer: 'pay' }),
        restart: () => {},
        exit: () => {},
      },
    });
  }

  private post(path: string, form: Record<string, string>): string {
    return String(this.operator!.request({ method: 'POST', path, form }).body);
  }

  override call(...call: Parameters<SimulatedPhone['call']>): ReturnType<SimulatedPhone['call']> {
    this.calls.push(call[1].split('(')[0]!);
    return super.call(...call);
  }

  /** For the app that is started next. */
  get device(): Partial<Host> {
    return { system: this.system, native: this, files: this.files, storage: this.storage };
  }
}
