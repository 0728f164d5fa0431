import { LARGEST_PILE, pileSize } from '../../shared/chipPile';

/** The picture for the first of several things in a row, 0, and those after it: each has a larger pile. */
export const chipPile = (place: number): string =>
  `texture/package/payment/payment_chips_0${Math.min(LARGEST_PILE, place + 1)}`;

export const chipPicture = (chips: number): string => chipPile(pileSize(chips) - 1);
