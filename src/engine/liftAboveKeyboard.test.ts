import { expect, it, onTestFinished, vi } from 'vitest';
import { liftAboveKeyboard } from './liftAboveKeyboard';

it('shows the field in use above a keyboard, unless the browser does so itself', () => {
  const style = { translate: '' };
  const lift = () => -Number.parseFloat(style.translate.split(' ')[1]!) || 0;
  let field: object | null = { getBoundingClientRect: () => ({ bottom: 592 - lift() }) };
  const seen = Object.assign(new EventTarget(), { height: 640, offsetTop: 0 });
  vi.stubGlobal('visualViewport', seen);
  onTestFinished(() => void vi.unstubAllGlobals());
  liftAboveKeyboard({ style, querySelector: () => field } as unknown as HTMLElement);
  const liftedAt = (height: number, offsetTop = 0) => {
    Object.assign(seen, { height, offsetTop });
    seen.dispatchEvent(new Event('resize'));
    return lift();
  };
  expect([liftedAt(300), liftedAt(300), liftedAt(250)]).toEqual([300, 300, 350]);
  expect(liftedAt(300, 340)).toBe(0);
  expect(liftedAt(300)).toBe(300);
  field = null;
  expect(liftedAt(300)).toBe(0);
});
