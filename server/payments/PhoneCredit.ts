import type { Random } from '../../src/shared/random';
import { drawKey } from '../accounts/drawKey';
import type { Mails } from '../accounts/Mails';
import type { Account } from '../contract';
import type { FieldReader } from '../web/fields';

const CODE_LENGTH = 12;

export const OPERATORS = ['Telkomsel', 'Indosat', 'XL', '3 Three'] as const;

/** What was typed stays out of the answer: errors end up in logs, and phone numbers don't belong there. */
export const phoneNumber: FieldReader<string> = (value = '') =>
  /^\+?\d{8,15}$/.test(value) ? value : new Error('must be a phone number');

/** Sends phone credit as a code by mail. It is good for nothing: no real credit is bought here. */
export class PhoneCredit {
  constructor(private readonly needs: { mails: Mails; random: Random }) {}

  send(player: Account, rupiah: number, operator: string): void {
    const code = drawKey(this.needs.random)
      .slice(0, CODE_LENGTH)
      .toUpperCase()
      .replace(/.{4}(?=.)/g, '$&-');
    this.needs.mails.send(player, {
      content:
        `Kode pulsa ${operator} Rp${rupiah.toLocaleString('id-ID')}: ${code}<br>` +
        'Ini toko uji coba: kodenya hanya contoh, tidak ada pulsa sungguhan yang dikirim.',
    });
  }
}
