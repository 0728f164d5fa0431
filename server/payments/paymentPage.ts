/*
 * Serves the page on which an order is paid or cancelled. Requests outside `/pay/` get undefined
 * as an answer. The key comes from the path or from a typed code, and a POST changes the order
 * before it is drawn, so the reply shows the state it has just brought about. Nothing is
 * remembered here between requests: the state is in the orders.
 */
import { feeOf } from '../content/topUps';
import type { WebReply, WebRequest } from '../web/messages';
import type { Order, Orders } from './Orders';

const PATH = '/pay/';
const HTML = 'text/html; charset=utf-8';

const STYLE = `
body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #fff6e0; color: #4a1e2c;
  font: 18px/1.45 Nunito, "Segoe UI", Roboto, sans-serif; text-align: center; }
main { padding: 20px; max-width: 480px; }
h1 { margin: 0 0 8px; font-size: 26px; color: #8e1f45; }
p { margin: 8px 0; }
.note { padding: 10px 14px; border-radius: 12px; background: #ffe6a8; }
.price { font-size: 30px; font-weight: 800; color: #b8480b; }
input { width: 300px; padding: 10px; border: 2px solid #e0b060; border-radius: 12px; font: inherit; text-align: center; }
button { margin: 8px 6px; padding: 12px 26px; border: 0; border-radius: 24px; font: inherit; font-weight: 800;
  color: #fff; background: #2f9e44; cursor: pointer; }
button.quiet { background: #8a5438; }`;

/** Stands in for a cash machine. */
const CODE_FORM = `<form><input name="code" inputmode="numeric" autofocus placeholder="Kode pembayaran">
<br><button>Lanjut</button></form>`;

/**
 * The handler below cuts the prefix off again: key `123` gives `/pay/123`, which is read back as
 * `123`.
 */
export function paymentPath({ key }: Order): string {
  return PATH + key;
}

/** Stands in for the pages of the companies that take money. It takes none: the player just says how it ends. */
export function paymentPage(orders: Orders): (request: WebRequest) => WebReply | undefined {
  return ({ method, path, query = {}, form = {} }) => {
    if (!path.startsWith(PATH)) return undefined;
    // `||` and not `??`: for `/pay/` the slice is an empty string, which has to give way to the
    // typed code.
    const key = path.slice(PATH.length) || query['code'];
    if (key === undefined) return page(200, 'Bayar dengan kode', CODE_FORM);
    // Codes are shown in groups, so `1234 5678 9012` must find the order `123456789012`.
    const order = orders.find(key.replace(/\s/g, ''));
    if (!order) return page(404, 'Pesanan tidak ditemukan', '<p>Silakan kembali ke permainan dan coba lagi.</p>');
    // A GET changes nothing, so opening or reloading the link doesn't pay. A POST sent again finds
    // the order no longer open and just shows its state.
    if (method === 'POST' && form['answer'] === 'pay') orders.pay(order);
    if (method === 'POST' && form['answer'] === 'cancel') orders.cancel(order);
    return show(order);
  };
}

function show({ item, status }: Order): WebReply {
  // The fee comes on top of the price. The Indonesian format groups with dots: 15000 becomes
  // `Rp15.000`.
  const price = `Rp${(item.price + feeOf(item)).toLocaleString('id-ID')}`;
  switch (status) {
    case 'open':
      // The form has no action, so it posts to the address it was opened at, and a typed `code` in
      // the query comes along.
      return page(
        200,
        item.name,
        `<p class="price">${price}</p>
<p class="note">Ini toko uji coba. Tidak ada uang sungguhan yang dibayar.</p>
<form method="post"><button name="answer" value="pay">Selesaikan pembelian</button>
<button class="quiet" name="answer" value="cancel">Batalkan</button></form>`,
      );
    case 'paid':
      return page(200, 'Pembelian selesai', '<p>Chip sudah masuk ke akun Anda. Halaman ini boleh ditutup.</p>');
    case 'cancelled':
      return page(200, 'Pembelian dibatalkan', '<p>Tidak ada yang dibayar. Halaman ini boleh ditutup.</p>');
  }
}

function page(status: number, title: string, content: string): WebReply {
  const head = `<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>`;
  const body = `<main><h1>${title}</h1>${content}</main>`;
  return { status, type: HTML, body: `<!doctype html><html lang="id">${head}<style>${STYLE}</style>${body}</html>` };
}
