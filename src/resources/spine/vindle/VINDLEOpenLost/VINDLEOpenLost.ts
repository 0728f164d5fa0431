/*
 * Exports the `lost` sigh, made by `sigh` with 0.6.
 */
import { sigh } from '../../call';

export default sigh('lost', 0.6);
