import type { Prize } from '../contract';

export interface RedeemCode {
  award: Prize;
  /** The last moment, in milliseconds since the epoch. */
  endsAt?: number;
  /** How many players may use it. */
  limit?: number;
}

/** Codes as an operator would hand them out on his fan page; capitals don't matter. */
export const REDEEM_CODES: Readonly<Record<string, RedeemCode>> = {
  SELAMATDATANG: { award: { chips: 1_000_000, magic: 5 } },
  PASARMALAM: { award: { chips: 500_000 }, limit: 100 },
  TAHUNBARU2025: { award: { chips: 2_025_000 }, endsAt: Date.UTC(2025, 0, 8) },
};
