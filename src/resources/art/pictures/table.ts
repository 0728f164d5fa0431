import { bubble, recordBubble } from '../lib/bubbles';
import { emoji } from '../lib/emoji';
import { headRing } from '../lib/heads';
import { icon } from '../lib/icons';
import { chatPanel, menuPanel, sideTab } from '../lib/panels';
import { box } from '../lib/svg';
import { countDisc, dealerMark, dial, freeSeat, giftDisc, networkBars, timeRing } from '../lib/tableParts';
import type { Picture } from '../Picture';

const row = (path: string, w: number, h: number, draw: () => string, more: Partial<Picture> = {}): Picture => ({
  path: `table/${path}`,
  w,
  h,
  draw,
  ...more,
});

/** What all tables share: seats for heads of radius 36, clocks, bubbles and the panels that slide in. */
export const pictures: Picture[] = [
  row('ring', 84, 88, () => headRing()),
  row('ring-turn', 84, 88, () => headRing('green')),
  row('ring-clock', 88, 88, () => timeRing(38, 9.4, '#2A0622') + timeRing(38, 7, '#1C0418')),
  row('out', 72, 72, () => '<circle r="35.5" fill="#2A0A33" opacity=".6"/>'),
  row('free', 80, 84, freeSeat),
  row('gift', 34, 36, giftDisc),
  row('count', 26, 26, () => countDisc()),
  row('dealer', 34, 38, dealerMark),
  row('dial', 70, 78, dial),
  ...[0, 1, 2, 3].map((lit) => row(`network-${lit}`, 28, 24, () => networkBars(lit))),
  row('speaker-on', 44, 44, () => emoji('megaphone', 40)),

  row('bubble-left', 92, 82, () => bubble(80, 42, 'left'), { insets: [44, 24, 38, 40] }),
  row('bubble-right', 92, 82, () => bubble(80, 42, 'right'), { insets: [24, 44, 38, 40] }),
  row('record-other', 86, 56, () => recordBubble(60, 50, false), { insets: [32, 30, 40, 14] }),
  row('record-own', 86, 56, () => recordBubble(60, 50, true), { insets: [30, 32, 40, 14] }),

  row('menu', 240, 426, () => menuPanel(224, 410), { alone: true, density: 1.5 }),
  row('rewards', 370, 250, () => menuPanel(354, 234, 24), { alone: true, density: 1.5 }),
  row('chat', 541, 616, () => chatPanel(), { alone: true, density: 1.5 }),
  row('chat-tab', 100, 96, () => sideTab(false)),
  row('chat-tab-on', 100, 96, () => sideTab(true)),
  row('chat-emoji', 90, 106, () => box(86, 98, 18, 'fill="#E3BE84"', 0, 3) + box(86, 96, 18, 'fill="url(#row)"')),

  { path: 'room/room_base_friend_mail', w: 72, h: 72, draw: () => icon('mail') },
];
