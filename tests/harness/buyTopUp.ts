import type { TopUp } from '../../server/content/topUps';
import { g } from '../../src/core/context';
import type { World } from './World';

/** The signed-in player has bought something, on whatever device. */
export function buyTopUp({ operator }: World, { paymentId, price }: TopUp): void {
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey, itemId: String(paymentId), amount: String(price) };
  const { body } = operator.request({ method: 'POST', path: '/api/pay_order/createCodapayOrder', form });
  const { pathname } = new URL(JSON.parse(String(body)).href);
  operator.request({ method: 'POST', path: pathname, form: { answer: 'pay' } });
}
