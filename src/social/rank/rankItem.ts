import { g } from '../../core/context';
import { Button, Node, Shape } from '../../engine';
import { COLOR, frame, picture, text, title } from '../../kit';
import { playerHead } from '../../shell/pictures/playerHead';
import type { RankEntry } from './RankInfo';

export const RANK_ROW = { width: 478, height: 66 };
const NAME = { size: 21, maxWidth: 160, keepsSize: true } as const;

/** Where somebody is, by the server's number; higher ones are at a table too. */
const PLACES = [
  { words: 'rank.offLine', colour: 0xb3a296 },
  { words: 'rank.beLobby', colour: 0x3798ee },
  { words: 'rank.beTable', colour: 0x3fae2e },
] as const;

export interface RankRow extends Omit<RankEntry, 'status'> {
  status: number;
  /** As it is written; the own one may be missing. */
  place: string;
  isOwn?: boolean;
}

/** One line of a ranking: place, head, name, where he is and what he has. */
export function rankItem(row: RankRow, open: () => void): Node {
  const { width, height } = RANK_ROW;
  const { words, colour } = PLACES[Math.min(row.status, PLACES.length - 1)] ?? PLACES[0];
  const isWoman = row.gender === 'f';
  return frame(row.isOwn ? 'row-on' : 'row', width, height, {
    name: 'RankItem',
    children: [
      title(row.place, { name: 'place', x: -206, size: 27, color: COLOR.tabOn, maxWidth: 48 }),
      playerHead({
        gender: row.gender,
        pic: row.mPic || row.sPic,
        size: 54,
        x: -144,
        components: [new Button({ click: open })],
      }),
      picture(isWoman ? 'people/mark-f' : 'people/mark-m', { name: 'gender', x: -122, y: -18, width: 22, height: 24 }),
      text(row.name || row.uid, { name: 'name', x: -100, y: 12, align: 'left', ...NAME }),
      new Node({
        name: 'dot',
        x: -94,
        y: -14,
        components: [new Shape({ kind: 'circle', radius: 5.5, fill: colour })],
      }),
      text(g.lang.getContent(words), {
        name: 'state',
        x: -82,
        y: -14,
        size: 17,
        color: COLOR.inkSoft,
        align: 'left',
      }),
      picture('kit/coin', { x: 82, width: 32, height: 33 }),
      title(g.func.formatBigInt(row.value), {
        name: 'value',
        x: 104,
        size: 28,
        color: COLOR.amount,
        align: 'left',
        maxWidth: 124,
      }),
    ],
  }).node;
}
