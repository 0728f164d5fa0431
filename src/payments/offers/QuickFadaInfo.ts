/*
 * Sends the quick top-up request for the player's present room and payment mode, and leaves the
 * outcome to the caller's callbacks. Nothing is kept here between calls.
 */
import { g } from '../../core/context';
import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { num, recordOf } from '../../core/http/shape';
import { type Product, readProduct } from '../products';

export type QuickOffer = Product & { isFirstPay: number };

/**
 * Both readers get the same raw value; the product fields and `isFirstPay` are merged into one
 * flat object.
 */
const offer = (value: unknown): QuickOffer => ({ ...readProduct(value), ...recordOf({ isFirstPay: num })(value) });

const quickPay = new ApiRequest({
  path: 'pay_order/quickPay',
  fields: ['classId', 'paymentMode', 'packageName'],
  reply: { info: offer },
});

/** One top-up with a bonus, as large as the room asks for in which the player is. */
export class QuickFadaInfo {
  requestQuickFadaListData(callbacks: RequestCallbacks<{ info: QuickOffer }>): void {
    // Without a login response `classId` is undefined, and the request is still sent.
    const { classId } = g.dataBean.getLoginResponse() ?? {};
    const { paymentMode } = g.user;
    quickPay.send({ classId, paymentMode, packageName: g.func.getPackage() }, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    quickFadaInfo: QuickFadaInfo;
  }
}
