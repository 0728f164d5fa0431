import { Node } from '../../engine';
import { COLOR, text, title } from '../../kit';
import { PHONE_OPERATORS } from '../phone/operators';

export const NOTICE_HEIGHT = 30;

const WORDS_WIDTH = 292;

/** Whose customers can pay by text message. */
export function smsNotice({ width, y }: { width: number; y: number }): Node {
  const left = -width / 2 + 8;
  const line = { size: 19, align: 'left' } as const;
  return new Node({
    name: 'codapaySmstip',
    y,
    children: [
      text('Cara pembayaran ini termasuk:', { ...line, x: left, color: COLOR.light }),
      title(PHONE_OPERATORS.join('   '), { ...line, x: left + WORDS_WIDTH, color: COLOR.pill }),
    ],
  });
}
