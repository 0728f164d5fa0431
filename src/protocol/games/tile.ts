import { isTile } from '../../shared/domino';
import { checked, u8 } from '../fields';

/** A domino tile. */
export const tile = checked(u8, isTile);
/** What stands on one half of it. */
export const pips = checked(u8, (value) => value <= 6);
