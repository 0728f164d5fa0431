import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import { Button, Node, repeatForever, rotateBy } from '../../engine';
import { COLOR, picture, title } from '../../kit';
import { chipPicture } from '../../shell/prizes/chipPiles';
import { SignInStatus } from './signInRequests';

interface Day {
  status: number;
  reward: { chips: number };
}

const STEP = 135;
const LEFT = -325;
const LINES = [106, -74];
const LAST = 6;
const ON_GLOW = { color: COLOR.white, outline: 0x7a2a10 };

/** One day of the week; the seventh is wider than the others. */
export function signInItem({ status, reward }: Day, index: number, click: () => void): Node {
  const isLast = index === LAST;
  const isToday = status === SignInStatus.CLAIMABLE;
  const place = isLast ? { x: 12, y: LINES[1] } : { x: LEFT + (index % 4) * STEP, y: LINES[Math.floor(index / 4)] };
  const kind = isLast ? 'last' : 'day';
  const shine = picture('signin/rays', { name: 'golden_light', y: 4, active: isToday });
  if (isToday) shine.node.run(repeatForever(rotateBy(6, 360)));
  const pile = chipPicture(reward.chips);
  const day = fillPlain(g.lang.getContent('signin.dayStr'), { day: index + 1 });
  const ink = (color: number) => (isToday ? ON_GLOW : { color });
  return new Node({
    name: 'SignInItem',
    ...place,
    width: isLast ? 260 : 126,
    height: 168,
    z: isToday ? 1 : 0,
    components: [new Button({ click, pressScale: 0.96 })],
    children: [
      ...(isToday ? [picture('light/glow', { width: 290, height: 310, opacity: 150 })] : []),
      picture(`signin/${kind}${isToday ? '-on' : ''}`),
      shine,
      ...(isLast ? [-62, 62].map((x) => picture(pile, { x, y: -2, scale: 0.9 })) : []),
      picture(pile, { y: 4 }),
      title(day, { name: 'day', y: 62, size: 22, ...ink(COLOR.inkSoft) }),
      title(g.func.formatBigInt(reward.chips), { name: 'chips', y: -62, size: 27, ...ink(COLOR.amount) }),
      ...(status === SignInStatus.COLLECTED
        ? [
            picture(`signin/${kind}-cover`, { name: 'cover' }),
            picture('signin/check', { x: isLast ? 98 : 0, y: isLast ? -24 : 4 }),
          ]
        : []),
    ],
  });
}
