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

  /** Pages lie above everything that the app draws. Hidden ones go on, and keep what was typed. */
  set isCovered(isCovered: boolean) {
    if (this.frame) this.frame.style.visibility = isCovered ? 'hidden' : '';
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
    frame.setAttribute('sandbox', permissionsFor(this.address));
    frame.referrerPolicy = 'no-referrer';
    frame.src = this.address;
    // Chromium doesn't paint what a solid frame hides, and looks for it too high: a white strip lies above the frame.
    Object.assign(frame.style, { border: '0', borderRadius: '12px', background: '#fff', opacity: '0.999' });
    this.frame = frame;
    overlay.put(frame, this.node);
  }

  private close(): void {
    if (this.frame) overlay.remove(this.frame);
    this.frame = undefined;
  }
}

/**
 * Payment pages need their forms, scripts and cookies. A page from the app's own address never gets the last: it could
 * reach out of its frame.
 */
function permissionsFor(address: string): string {
  const { origin } = Object.assign(document.createElement('a'), { href: address });
  const isForeign = origin !== location.origin;
  return `allow-forms allow-scripts allow-popups${isForeign ? ' allow-same-origin' : ''}`;
}
