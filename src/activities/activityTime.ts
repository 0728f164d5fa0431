import { g } from '../core/context';
import { formatPeriod } from '../core/helpers/formatDate';

/** From when to when, in seconds. */
export interface Period {
  startActivityTime: number;
  endActivityTime: number;
}

/** "Waktu kegiatan : 2026.12.21 - 2026.12.27" */
export function activityTime({ startActivityTime, endActivityTime }: Period): string {
  return g.lang.getContent('activityCenter.actTime') + formatPeriod(startActivityTime, endActivityTime);
}
