import { jsonParse } from '../../shared/jsonText';
import type { PrizeRecord } from '../records';
import { recordOf, type Shape } from './shape';

const record = recordOf({});

/** What was won, for the prize window: a record, or the text of one. */
export const prize: Shape<PrizeRecord> = (value) => record(jsonParse(value));
