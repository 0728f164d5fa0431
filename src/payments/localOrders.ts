import { g } from '../core/context';
import { ApiRequest } from '../core/http/ApiRequest';
import { type Shaped, type ShapeTable, str } from '../core/http/shape';
import { whileHere } from '../core/http/whileHere';
import { BLUEPAY_CHANNEL, CODAPAY_CHANNEL, MIMOPAY_CHANNEL } from './channels';
import type { Product } from './products';
import { type Seller, whenWanted } from './seller';

/** The companies that take the money are asked meanwhile. */
const PATIENCE = 20_000;

/** Where the money is taken. */
const PAGES = ['BaseWebView', 'FadaBluepayView'] as const;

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

const companies = [
  company(CODAPAY_CHANNEL, 'pay_order/createCodapayOrder', { href: str }, ({ href }) => openPage(href)),
  company(MIMOPAY_CHANNEL, 'pay_order/createMimopayOrder', { href: str, status_code: str }, ({ href, status_code }) =>
    openPage(status_code === 'ORDER_CREATED' ? href : ''),
  ),
  company(BLUEPAY_CHANNEL, 'pay_order/createBluepayOrder', paymentReply, showCode),
];

/** Orders what is paid outside the app: on a web page, or with a code. The chips come when somebody has paid. */
export function orderLocally(product: Product, seller: Seller, opened: () => void): void {
  companies.find(({ channels }) => channels.includes(product.channel))?.order(product, seller, opened);
}

/** Until the page or the code is on the display. */
export const isOrdering = (): boolean =>
  companies.some(({ request }) => request.isAwaited) || PAGES.some((name) => g.ui.window.isFetching(name));

function company<const Reply extends ShapeTable>(
  channels: readonly string[],
  path: string,
  reply: Reply,
  /** Whether there is anything to pay: a company may refuse in an answer that is otherwise a good one. */
  goOn: (reply: Shaped<Reply>) => boolean,
) {
  const otherwise = 'fada.fadaFailError600';
  const fields = ['paymentChannel', 'currency', 'amount', 'itemId', 'itemName'] as const;
  const request = new ApiRequest({ path, fields, reply, timeoutMs: PATIENCE, otherwise });
  return {
    channels,
    request,
    order(product: Product, seller: Seller, opened: () => void): void {
      const { channel, currency, price, paymentId, name } = product;
      const fields = { paymentChannel: channel, currency, amount: price, itemId: paymentId, itemName: name };
      const open = (reply: Shaped<Reply>) => {
        if (goOn(reply)) opened();
        else g.tell(otherwise);
      };
      request.send(fields, whileHere(seller, { done: (reply) => whenWanted(seller, () => open(reply)) }));
    },
  };
}

function openPage(url: string): boolean {
  if (url) g.ui.showWindow('BaseWebView', { url, isParentShow: true });
  return url !== '';
}

function showCode(data: PaymentCode): boolean {
  if (data.payment_code) g.ui.showWindow('FadaBluepayView', { isDialog: true, isParentShow: true, data });
  return data.payment_code !== '';
}
