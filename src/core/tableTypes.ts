/*
 * Numbers the kinds of tables and tells which of them the running edition offers.
 */
import type { EditionName } from '../shared/config';
import { byEdition } from './byEdition';

/** Kinds of tables, as requests, replies and friends' whereabouts name them. */
export const tableTypes = {
  LUDRA_NORMAL: 19,
  KORRIN_NORMAL: 20,
  LUDRA_DOUBLE: 23,
  ORVEL_NORMAL: 24,
  VINDLE_NORMAL: 25,
  VINDLE_DOUBLE: 26,
  KORRIN_HUNDRED: 27,
  DICE_HUNDRED: 28,
} as const;

const USUAL: readonly number[] = [19, 20, 23, 24, 27, 28];
const SUPPORTED: Record<EditionName, readonly number[]> = {
  ludra: USUAL,
  korrin: USUAL,
  orvel: USUAL,
  vindle: [19, 20, 23, 25, 26],
};

/**
 * Texts such as '19' count as numbers. One that isn't a number becomes NaN, which no list holds,
 * so the answer is false.
 */
export function isSupported(tableType: number | string): boolean {
  return byEdition(SUPPORTED).includes(Number(tableType));
}
