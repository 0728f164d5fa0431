import { jsonParse } from '../../shared/jsonText';
import type { PrizeRecord } from '../records';
import { listOf, maybe, num, recordOf, type Shape } from './shape';

const record = recordOf({ gift: maybe(listOf(recordOf({ giftId: num, validTime: num }))) });

/** What was won, for the prize window: a record, or the text of one. */
export const prize: Shape<PrizeRecord> = (value) => record(jsonParse(value));
