/*
 * Moves chips between a player's purse and his box, and from the box to other players. Every route
 * but the transfer hands the typed password to `open`, which refuses or returns the safe. A
 * transfer carries no password and asks `safes.isOpen` instead, so the box must have been opened
 * before. Refusals come ahead of the first change to a balance, so a refused request moves
 * nothing.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { PerPeriod } from '../accounts/PerPeriod';
import { CLOSED_FOR, type Safe } from '../accounts/Safes';
import type { Account } from '../contract';
import { dayOf } from '../days';
import { type FieldReader, optional, text, whole } from '../web/fields';
import { Refusal, refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** Rupiah of top-ups after which a player may send chips to others. */
const TRUSTED_AFTER = 100_000;
/**
 * Taken from what the receiver gets; the sender's box pays the full amount.
 */
const FEE_PERCENT = 5;
/**
 * Counted per sender, before the fee is taken off.
 */
const MOST_PER_DAY = 5_000_000_000;
const MOST_AT_ONCE = 1_000_000_000_000;
const DAY_IS_FULL = 11_003;
/**
 * Push type for messages that carry nothing but a text.
 */
const TIP = 50;

/**
 * Zero and negative amounts are refused: a negative store would take chips out of the box. The
 * type check also sorts out whatever `whole` returns for input that is no number.
 */
const amount: FieldReader<number> = (value) => {
  const chips = whole(value);
  const isAmount = typeof chips === 'number' && chips > 0 && chips <= MOST_AT_ONCE;
  return isAmount ? chips : new Error(`must be 1 to ${MOST_AT_ONCE} chips`);
};

/** Says what was wrong without repeating it. */
const newPassword: FieldReader<string> = (value = '') =>
  /^\d{6}$/.test(value) ? value : new Error('must have six digits');

const pass = optional(text, '');

/** Chips put away under a password, and sent from there to other players. */
export function safeBox({ accounts, safes, orders, friends, tables, pushes, clock }: Services): Feature {
  // The day comes from the clock, so each player starts again at 0 when it changes.
  const sentToday = new PerPeriod(
    () => dayOf(clock),
    () => ({ chips: 0 }),
  );

  const open = (player: Account, typed: string): Safe => {
    // There are three outcomes: open, closed after too many wrong tries, or simply wrong. The tip
    // for a closed box has to be pushed before the refusal, which ends the function.
    const opening = safes.tryOpen(player, typed);
    if (opening === 'closed') {
      const msg = `Kata sandi terlalu sering salah. Silakan coba lagi setelah ${CLOSED_FOR / 60_000} menit.`;
      pushes.toUser(player.uid, TIP, { msg });
    }
    refuseUnless(opening !== 'closed', ErrorCode.ERR_LOCKED);
    refuseUnless(opening === 'open', ErrorCode.ERR_VERIFY_FAIL);
    return safes.of(player);
  };

  /** Who has left a hand could hide from it what he is about to lose. */
  const refuseWhilePlaying = (player: Account) => {
    if (!tables.isAtStake(player.uid)) return;
    pushes.toUser(player.uid, TIP, {
      msg: 'Set Anda di meja belum selesai. Silakan simpan chip setelah set berakhir.',
    });
    throw new Refusal(ErrorCode.ERR_FORBIDDEN);
  };

  const balances = (player: Account) => ({ boxChips: safes.of(player).chips, chips: player.chips });

  // Adds up the prices of all paid orders. One order of 60,000 is not enough, a second one makes
  // 120,000 and is.
  const mayTransfer = (player: Account) =>
    orders.paidBy(player).reduce((sum, { item }) => sum + item.price, 0) >= TRUSTED_AFTER;

  const deliver = (player: Account, receiver: Account, sent: number) => {
    // The fee is rounded down in the receiver's favour: 100,000 chips arrive as 95,000, while 19
    // chips arrive whole because 0.95 becomes 0.
    const chips = sent - Math.floor((sent * FEE_PERCENT) / 100);
    if (receiver.isBot) accounts.addChips(receiver.uid, chips);
    else friends.write(player, receiver, { words: `${player.name} mentransfer chip kepada Anda.`, chips });
  };

  return {
    routes: {
      'safe_box/login': route({ pass }, (player, { pass }) => {
        const { transfers } = open(player, pass);
        return {
          ...balances(player),
          enableTransfer: Number(mayTransfer(player)),
          limitTransfer: TRUSTED_AFTER,
          rateFeeTransfer: FEE_PERCENT,
          transferHistory: transfers,
        };
      }),

      'safe_box/store': route({ pass, chips: amount }, (player, { pass, chips }) => {
        const safe = open(player, pass);
        refuseWhilePlaying(player);
        // The purse pays before the box is credited, so a charge that throws leaves the box as it
        // was.
        accounts.charge(player, chips);
        safe.chips += chips;
        return () => balances(player);
      }),

      'safe_box/fetch': route({ pass, chips: amount }, (player, { pass, chips }) => {
        const safe = open(player, pass);
        // Keeps the box from going below zero.
        refuseUnless(safe.chips >= chips, ErrorCode.ERR_OVERR_LIMIT);
        safe.chips -= chips;
        accounts.addChips(player.uid, chips);
        return () => balances(player);
      }),

      'safe_box/transfer': route({ dstUid: whole, transferChips: amount }, (player, { dstUid, transferChips }) => {
        refuseUnless(safes.isOpen(player), ErrorCode.ERR_VERIFY_FAIL);
        refuseUnless(mayTransfer(player), ErrorCode.ERR_NOT_PERMISSION);
        const safe = safes.of(player);
        const today = sentToday.of(player);
        const receiver = accounts.byUid(dstUid);
        // An unknown uid and the sender's own get the same code.
        refuseUnless(receiver && receiver !== player, ErrorCode.ERR_INVALID);
        refuseUnless(safe.chips >= transferChips, ErrorCode.ERR_NOT_ENOUGH);
        // The new amount is included, and the limit itself is still allowed: after 4,900,000,000
        // chips another 100,000,000 pass, but not one more.
        refuseUnless(today.chips + transferChips <= MOST_PER_DAY, DAY_IS_FULL);
        safe.chips -= transferChips;
        today.chips += transferChips;
        // Newest first, with the amount before the fee and the time in seconds.
        safe.transfers.unshift({ dstUid, transferChips, time: Math.floor(clock.now() / 1000) });
        deliver(player, receiver, transferChips);
        return {};
      }),

      'safe_box/setPass': route({ pass, newPass: newPassword }, (player, { pass, newPass }) => {
        // The current password must open the box before a new one replaces it.
        open(player, pass);
        safes.changePassword(player, newPass);
        return {};
      }),

      'safe_box/cleanPass': route({ pass }, (player, { pass }) => {
        open(player, pass);
        safes.changePassword(player);
        return {};
      }),
    },
  };
}
