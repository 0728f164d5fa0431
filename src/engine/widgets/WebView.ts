import { Component } from '../Component';
import { overlay } from '../Overlay';

/** A web page inside the app, shut off from it. Opens http and https addresses only. */
export class WebView extends Component {
  private address = '';
  private frame?: HTMLIFrameElement;

  get url(): string {
    return this.address;
  }
  set url(address: string) {
    this.address = /^https?:\/\//i.test(address) ? address : '';
    if (this.isAwake) this.open();
  }

  override onEnable(): void {
    this.open();
  }

  override onDisable(): void {
    this.close();
  }

  private open(): void {
    this.close();
    if (!this.address || !overlay.isThere) return;
    const frame = document.createElement('iframe');
    // payment pages need their own forms and scripts; without "allow-same-origin" they never reach the app's page
    frame.setAttribute('sandbox', 'allow-forms allow-scripts allow-popups');
    frame.referrerPolicy = 'no-referrer';
    frame.src = this.address;
    Object.assign(frame.style, { border: '0', borderRadius: '12px', background: '#fff' });
    this.frame = frame;
    overlay.put(frame, this.node);
  }

  private close(): void {
    if (this.frame) overlay.remove(this.frame);
    this.frame = undefined;
  }
}
