import { num, recordOf } from '../../core/http/shape';
import type { PrizeRecord } from '../../core/records';
import { jsonParse } from '../../shared/jsonText';

/** One of a newcomer's days. Rewards may come as JSON texts. */
export const noviceDay = recordOf({
  status: num,
  reward: (value: unknown): PrizeRecord => jsonParse<PrizeRecord>(value) ?? {},
});
export type NoviceDay = ReturnType<typeof noviceDay>;
