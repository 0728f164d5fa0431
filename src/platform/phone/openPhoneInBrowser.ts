/*
 * Puts a SimulatedPhone together from browser parts. Files and shared values go to localStorage
 * under separate prefixes, while pictures, uploads and purchases run through the page's dialogs
 * and requests. A purchase first asks through the store sheet, then calls `sell` or `reportPaid`,
 * depending on the store. Because a restart reloads the page, only what was put into localStorage
 * before it is still there afterwards.
 */
import { config } from '../../shared/config';
import { packageNamed } from '../../shared/packages';
import { BackSteps } from '../BackSteps';
import type { PhoneLayer } from './PhoneHost';
import { type PhoneSurroundings, SimulatedPhone } from './SimulatedPhone';
import { type Shelf, StoredFiles } from './StoredFiles';
import { openStoreSheet } from './storeSheet';

/** Pixels. */
const LONGEST_SIDE = 1000;

/** Lets a browser pass for a phone: for trying phone builds. Its files outlive the page. */
export function openPhoneInBrowser(system: PhoneLayer['system']): SimulatedPhone {
  const packaged = { 'flist.json': JSON.stringify({ appVersion: config.versionCode, version: '1.0.0' }) };
  const phone = new SimulatedPhone({
    system,
    packageName: packageNamed(new URLSearchParams(location.search).get('edition') ?? '') ?? config.packageName,
    versionCode: config.versionCode,
    files: new StoredFiles(new BrowserShelf('file:'), { packaged, fetch: fetchFile }),
    shared: new BrowserShelf('shared:'),
    surroundings: browserSurroundings,
  });
  if (system === 'android') new BackSteps().hold(() => phone.pressBack());
  return phone;
}

const browserSurroundings: PhoneSurroundings = {
  pickPicture: () =>
    new Promise((picked) => {
      const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
      input.onchange = async () => picked(await madeSmaller(input.files![0]!));
      // Closing the file dialog has to settle the promise too, or the caller would wait forever.
      input.oncancel = () => picked(undefined);
      input.click();
    }),
  async upload(address, fields, file) {
    // No content type is set by hand: fetch adds it together with the boundary that separates the
    // parts.
    const form = formOf(fields);
    form.append('file', new Blob([file as Uint8Array<ArrayBuffer>]), 'file');
    return (await fetch(address, { method: 'POST', body: form })).text();
  },
  openUrl: (address) => window.open(address, '_blank', 'noopener'),
  askBuyer: openStoreSheet,
  async sell(goodsId, uid = '') {
    const { baseUrl } = config.environments[config.environment]!;
    const reply = await fetch(`${baseUrl}phone_store/sell`, { method: 'POST', body: formOf({ goodsId, uid }) });
    const sale = await reply.json();
    // Throwing lets the pretended stores' `catch` tell the game of a failed purchase; nothing has
    // been put on their shelf by then.
    if (sale.ret !== 0) throw new Error(`The store doesn't know "${goodsId}"`);
    return sale;
  },
  async reportPaid(callbackUrl) {
    await fetch(callbackUrl, { method: 'POST', body: formOf({ answer: 'pay' }) });
  },
  restart: () => location.reload(),
  exit: () => location.assign('about:blank'),
};

/** As docs/phone-layer.md asks for it. */
async function madeSmaller(file: File): Promise<Uint8Array> {
  const picture = await createImageBitmap(file);
  // Never enlarges: 4000x3000 gives 0.25 and so 1000x750, while 800x600 keeps the factor 1.
  const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height));
  const canvas = new OffscreenCanvas(picture.width * scale, picture.height * scale);
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const made = await canvas.convertToBlob({ type: 'image/jpeg' });
  return new Uint8Array(await made.arrayBuffer());
}

function formOf(fields: Record<string, string>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return form;
}

async function fetchFile(url: string): Promise<Uint8Array | undefined> {
  const reply = await fetch(url);
  // An error status gives undefined, which `StoredFiles.download` reports as false without writing
  // a file.
  return reply.ok ? new Uint8Array(await reply.arrayBuffer()) : undefined;
}

/** A part of the page's own storage, used like a map. */
class BrowserShelf implements Shelf {
  /**
   * Neither prefix may begin with the other, or `keys` would list the other shelf's entries as its
   * own.
   */
  constructor(private readonly prefix: string) {}

  get(key: string): string | undefined {
    // localStorage gives null for a missing key, but `StoredFiles` compares with undefined, so
    // null would count as a file.
    return localStorage.getItem(this.prefix + key) ?? undefined;
  }

  set(key: string, value: string): void {
    localStorage.setItem(this.prefix + key, value);
  }

  delete(key: string): void {
    localStorage.removeItem(this.prefix + key);
  }

  keys(): string[] {
    // The list is a copy, so entries can be deleted while a caller walks through it.
    const ours = Object.keys(localStorage).filter((key) => key.startsWith(this.prefix));
    return ours.map((key) => key.slice(this.prefix.length));
  }
}
