import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import type { PrizeRecord } from '../../core/records';
import { Button, Node, repeatForever, rotateBy } from '../../engine';
import { COLOR, frame, picture, text, title } from '../../kit';
import { DayStatus, type NoviceDay } from './noviceDays';

const PITCH = 241;
const [WIDTH, HEIGHT] = [220, 236];
const PILES = [2, 3, 5];
const ON_GLOW = { color: COLOR.white, outline: 0x7a2a10 };

/** One of the three days; a tap on the shining one takes its gift. */
export function novicePackageItem({ status, reward }: NoviceDay, index: number, claim: () => void): Node {
  const isDue = status === DayStatus.CLAIMABLE;
  const isTaken = status === DayStatus.TAKEN;
  const light = picture('signin/rays', { name: 'golden_light', y: 18, scale: 1.65, active: isDue });
  light.node.run(repeatForever(rotateBy(12, 360)));
  const ink = isDue ? ON_GLOW : {};
  const pile = PILES[index] ?? 5;
  return new Node({
    name: 'NovicePackageItem',
    x: PITCH * (index - 1),
    width: WIDTH,
    height: HEIGHT,
    z: isDue ? 1 : 0,
    components: isDue ? [new Button({ click: claim, pressScale: 0.96 })] : [],
    children: [
      isDue ? picture('novice/day-on') : frame('row', WIDTH, HEIGHT),
      light,
      title(fillPlain(g.lang.getContent('signin.dayStr'), { day: index + 1 }), {
        y: 92,
        size: 26,
        color: COLOR.tabOn,
        ...ink,
      }),
      picture(`texture/package/payment/payment_chips_0${pile}`, { y: 23, scale: 1.1 }),
      text(giftText(reward), { name: 'gift', y: -68, size: 19, wrapWidth: WIDTH - 24, color: COLOR.amount, ...ink }),
      ...(isTaken
        ? [
            frame('row', WIDTH, HEIGHT, { name: 'taken_cover', opacity: 150 }),
            picture('signin/check', { y: 18, scale: 1.3 }),
          ]
        : []),
    ],
  });
}

/** "Chip 50K EXP 100": the chips and what else a day is known for. Lines break between two of them. */
function giftText({ chips = 0, magic, exp, gem, ticket }: PrizeRecord): string {
  const name = (key: 'chip' | 'magic' | 'exp' | 'diamondFormat' | 'ticket') => g.lang.getContent(`novice_pack.${key}`);
  const parts = [name('chip') + g.func.formatBigInt(chips)];
  if (exp) parts.push(...(magic ? [name('magic') + magic] : []), name('exp') + exp);
  else if (gem) parts.push(name('diamondFormat') + gem);
  else if (ticket) parts.push(name('ticket') + g.func.formatBigInt(ticket));
  return parts.map((part) => part.replaceAll(' ', '\u00a0')).join(' ');
}
