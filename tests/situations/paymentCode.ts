import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** As a bank's company answers that is paid by code. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  const data = {
    title: 'Bank Permata',
    itemName: '60M Chip',
    currency: 'IDR',
    price: '75,000',
    transactionFee: '4,000',
    totalPrice: '79,000',
    payment_code: '8870 1234 5678',
    guidance: 'Masukkan kode ini di ATM, menu Pembayaran, sebelum 24 jam.',
    tip: 'Chip masuk sendiri setelah Anda membayar.',
  };
  g.ui.showWindow('FadaBluepayView', { isDialog: true, data });
}
