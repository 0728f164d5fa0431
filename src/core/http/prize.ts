import { jsonParse } from '../../shared/jsonText';
import type { PrizeRecord } from '../records';
import type { Shape } from './shape';

/** What was won, for the prize window. */
export const prize: Shape<PrizeRecord> = (value) => jsonParse<PrizeRecord>(value);
