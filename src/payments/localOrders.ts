import { g } from '../core/context';
import { ApiRequest, type RequestCallbacks } from '../core/http/ApiRequest';
import { str } from '../core/http/shape';
import { BLUEPAY_CHANNEL, CODAPAY_CHANNEL, MIMOPAY_CHANNEL } from './channels';
import type { Product } from './products';

const FIELDS = ['paymentChannel', 'currency', 'amount', 'itemId', 'itemName'] as const;
/** The companies that take the money are asked meanwhile. */
const PATIENCE = 20_000;

const paymentReply = {
  title: str,
  itemName: str,
  currency: str,
  price: str,
  transactionFee: str,
  totalPrice: str,
  payment_code: str,
  guidance: str,
  tip: str,
};
/** A code to be paid at a cash machine or a shop's counter. */
export type PaymentCode = { [Name in keyof typeof paymentReply]: string };

const order = <const Reply extends Record<string, typeof str>>(path: string, reply: Reply) =>
  new ApiRequest({ path, fields: FIELDS, reply, timeoutMs: PATIENCE });

const codapay = order('pay_order/createCodapayOrder', { href: str });
const mimopay = order('pay_order/createMimopayOrder', { href: str, status_code: str });
const bluepay = order('pay_order/createBluepayOrder', paymentReply);

/** Orders what is paid outside the app: on a web page, or with a code. The chips come when somebody has paid. */
export function orderLocally(product: Product, { done, failed }: RequestCallbacks<unknown>): void {
  const { channel, currency, price, paymentId, name } = product;
  const fields = { paymentChannel: channel, currency, amount: price, itemId: paymentId, itemName: name };
  const then = <Reply>(open: (reply: Reply) => void): RequestCallbacks<Reply> => ({
    done: (reply) => {
      done?.(reply);
      open(reply);
    },
    failed,
  });
  if (CODAPAY_CHANNEL.includes(channel)) {
    codapay.send(
      fields,
      then(({ href }) => openPage(href)),
    );
  } else if (MIMOPAY_CHANNEL.includes(channel)) {
    mimopay.send(
      fields,
      then(({ href, status_code }) => {
        if (status_code === 'ORDER_CREATED') openPage(href);
      }),
    );
  } else if (BLUEPAY_CHANNEL.includes(channel)) {
    bluepay.send(fields, then(showCode));
  }
}

function openPage(url: string): void {
  g.ui.showWindow('BaseWebView', { url, isParentShow: true });
}

function showCode(data: PaymentCode): void {
  g.ui.showWindow('FadaBluepayView', { isFromPackage: true, isDialog: true, isParentShow: true, data });
}
