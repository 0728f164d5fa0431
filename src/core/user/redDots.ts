import { g } from '../context';
import { LobbyBeanEvent } from '../events';
import type { RedDot } from './UserRecord';

type Group = 'mail' | 'taskDaily';

/** A flag of the red-dot record, or one of a group in it: 'feedback', 'mail.friend'. */
export type RedDotPath = Exclude<keyof RedDot, Group> | { [G in Group]: `${G}.${keyof RedDot[G] & string}` }[Group];

/** There is something new behind these buttons. */
export function lightRedDot(...dots: RedDotPath[]): void {
  for (const dot of dots) {
    const [name, member] = dot.split('.') as [string, string | undefined];
    const flags = g.user.redDot as unknown as Record<string, number | Record<string, number>>;
    if (member) (flags[name] as Record<string, number>)[member] = 1;
    else flags[name] = 1;
  }
}

export function announceRedDots(): void {
  g.eventCenter.emit(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
}
