import { prize } from '../../core/http/prize';
import { num, recordOf } from '../../core/http/shape';

/** One of a newcomer's days. */
export const noviceDay = recordOf({ status: num, reward: prize });
export type NoviceDay = ReturnType<typeof noviceDay>;
