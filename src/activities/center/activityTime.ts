import { g } from '../../core/context';
import { formatDate } from '../../core/helpers/formatDate';

/** From when to when, in seconds. */
export interface Period {
  startActivityTime: number;
  endActivityTime: number;
}

/** "Waktu kegiatan : 2026.12.21 - 2026.12.27" */
export function activityTime({ startActivityTime, endActivityTime }: Period): string {
  const [from, to] = [startActivityTime, endActivityTime].map((time) => formatDate('yyyy.MM.dd', time * 1000));
  return `${g.lang.getContent('activityCenter.actTime')}${from} - ${to}`;
}
