import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import type { PrizeRecord } from '../../core/records';
import { DayStatus } from '../../core/user/noviceDays';
import { Button, Node, repeatForever, rotateBy } from '../../engine';
import { COLOR, frame, picture, type TextOptions, text, title } from '../../kit';
import { chipPicture } from '../../shell/prizes/chipPiles';
import type { NoviceDay } from './noviceDays';

const PITCH = 241;
const [WIDTH, HEIGHT] = [220, 236];
const LINES = { y: -62, pitch: 28 };
const ON_GLOW = { color: COLOR.white, outline: 0x7a2a10 };

/** One of the three days; a tap on the shining one takes its gift. */
export function novicePackageItem({ status, reward }: NoviceDay, index: number, claim: () => void): Node {
  const isDue = status === DayStatus.CLAIMABLE;
  const isTaken = status === DayStatus.TAKEN;
  const light = picture('signin/rays', { name: 'golden_light', y: 18, scale: 1.65, active: isDue });
  light.node.run(repeatForever(rotateBy(12, 360)));
  const ink = isDue ? ON_GLOW : {};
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
      picture(chipPicture(Number(reward.chips)), { y: 30, scale: 0.95 }),
      ...giftLines(reward, ink),
      ...(isTaken
        ? [
            frame('row', WIDTH, HEIGHT, { name: 'taken_cover', opacity: 150 }),
            picture('signin/check', { y: 18, scale: 1.3 }),
          ]
        : []),
    ],
  });
}

/** "Chip 50K", "EXP 100": the chips and what else a day is known for, each with its picture. */
function giftLines({ chips = 0, magic, exp, gem, ticket }: PrizeRecord, ink: TextOptions): Node[] {
  const words = (key: 'chip' | 'magic' | 'exp' | 'diamondFormat' | 'ticket', amount: string | number) =>
    g.lang.getContent(`novice_pack.${key}`) + amount;
  const lines = [['kit/coin', words('chip', g.func.formatBigInt(chips))]];
  if (exp) {
    if (magic) lines.push(['prize/magic', words('magic', magic)]);
    lines.push(['prize/experience', words('exp', exp)]);
  } else if (gem) lines.push(['prize/gem', words('diamondFormat', gem)]);
  else if (ticket) lines.push(['prize/ticket', words('ticket', g.func.formatBigInt(ticket))]);
  return lines.map(([path, line], i) => {
    const y = LINES.y - (i - (lines.length - 1) / 2) * LINES.pitch;
    return new Node({
      name: 'gift',
      y,
      children: [
        picture(path!, { x: -76, width: 26, height: 26 }),
        text(line!, { x: -56, size: 19, align: 'left', maxWidth: 146, color: COLOR.amount, ...ink }),
      ],
    });
  });
}
