import { BrowserHost } from '../BrowserHost';
import type { FileStore, NativeLayer } from '../host';

/** What a phone build puts on its page as `phoneLayer` before the app starts; docs/phone-layer.md tells the details. */
export interface PhoneLayer extends NativeLayer {
  readonly system: 'android' | 'ios';
  readonly files: FileStore;
}

/** The app installed on a phone: a web page with the device behind it. */
export class PhoneHost extends BrowserHost {
  override readonly system: PhoneLayer['system'];
  readonly files: FileStore;

  constructor(readonly native: PhoneLayer) {
    super();
    this.system = native.system;
    this.files = native.files;
  }

  override pageAddress(): string {
    return '';
  }

  /** The layer calls "g.native.onBackPressed". */
  override onBack(): void {}
}
