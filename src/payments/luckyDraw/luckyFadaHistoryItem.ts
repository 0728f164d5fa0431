import { g } from '../../core/context';
import { Node, Sprite } from '../../engine';
import { COLOR, frame, text, title } from '../../kit';
import { playerHead } from '../../shell/pictures/playerHead';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import type { PastWin } from './LuckyFadaHistory';

export const WINNER_ROW = { width: 640, height: 132 };
const LEFT = -WINNER_ROW.width / 2;
const TEXT = LEFT + 122;
const LINES = [38, 4, -26];

export function luckyFadaHistoryItem({ period, winner }: PastWin): Node {
  const { lang, func } = g;
  const prize = new RemotePicture('icon/gift');
  const look = new Node({ name: 'prize', x: -LEFT - 48, width: 72, height: 72, components: [new Sprite(), prize] });
  prize.show(period.descThumbPic);
  const fact = (line: number, x: number, maxWidth: number, words: string) =>
    text(words, { x, y: LINES[line], size: 17, align: 'left', maxWidth, keepsSize: true });
  const facts = [
    fact(0, TEXT, 280, lang.getContent('luckyFada.luckyOne') + winner.name),
    fact(1, TEXT, 180, `UID:${winner.uid}`),
    fact(2, TEXT, 180, lang.getContent('luckyFada.getReward') + period.name),
    fact(1, TEXT + 190, 240, lang.getContent('luckyFada.period') + period.issueNumber),
    fact(
      2,
      TEXT + 190,
      240,
      lang.getContent('luckyFada.rewardTime') + func.formatDate('yyyy/MM/dd', period.lotteryTime * 1000),
    ),
  ];
  const { width, height } = WINNER_ROW;
  return new Node({
    ...{ name: 'LuckyFadaHistoryItem', width, height },
    children: [
      frame('row', width, height),
      playerHead({ gender: 'm', pic: winner.pic, size: 72, x: LEFT + 66 }),
      title(winner.num, { name: 'code', x: TEXT + 430, y: LINES[0], size: 27, color: COLOR.amount, align: 'right' }),
      ...[look, ...facts],
    ],
  });
}
