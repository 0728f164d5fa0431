import { pileSize } from '../../shared/chipPile';

/** An amount has the same picture wherever it is shown. */
export const chipPicture = (chips: number): string => `texture/package/payment/payment_chips_0${pileSize(chips)}`;
