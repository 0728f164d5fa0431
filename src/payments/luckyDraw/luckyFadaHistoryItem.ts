import { g } from '../../core/context';
import { Node, Sprite } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { playerHead } from '../../shell/pictures/playerHead';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import type { PastWin } from './LuckyFadaHistory';

export const WINNER_ROW = { width: 640, height: 132 };
const LEFT = -WINNER_ROW.width / 2;
const COLUMNS = [LEFT + 122, LEFT + 312];
const LINES = [38, 8, -22];

export function luckyFadaHistoryItem({ period, winner }: PastWin): Node {
  const { lang, func } = g;
  const prize = new RemotePicture('icon/gift');
  const look = new Node({ name: 'prize', x: -LEFT - 48, width: 72, height: 72, components: [new Sprite(), prize] });
  prize.show(period.descThumbPic);
  const facts = [
    [
      lang.getContent('luckyFada.luckyOne') + winner.name,
      `UID:${winner.uid}`,
      lang.getContent('luckyFada.getReward') + period.name,
    ],
    [
      lang.getContent('luckyFada.period') + period.issueNumber,
      lang.getContent('luckyFada.rewardTime') + func.formatDate('yyyy/MM/dd', period.lotteryTime * 1000),
    ],
  ];
  const lines = facts.flatMap((column, i) =>
    column.map((line, row) =>
      text(line, { x: COLUMNS[i], y: LINES[row], size: 17, align: 'left', maxWidth: i ? 222 : 180 }),
    ),
  );
  const { width, height } = WINNER_ROW;
  return new Node({
    ...{ name: 'LuckyFadaHistoryItem', width, height },
    children: [
      frame('row', width, height),
      playerHead({ gender: 'm', pic: winner.pic, size: 72, x: LEFT + 66 }),
      title(winner.num, { name: 'code', x: COLUMNS[1], y: LINES[2], size: 27, color: COLOR.amount, align: 'left' }),
      ...[look, ...lines],
    ],
  });
}
