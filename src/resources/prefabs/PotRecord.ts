import { g } from '../../core/context';
import { Button, Node, type Prefab } from '../../engine';
import { PotRecord, type PotWinner } from '../../hundred/windows/PotRecord';
import { COLOR, frame, heading, text, title } from '../../kit';
import { longList } from '../../shell/lists/LongList';
import { nothingHere } from '../../shell/lists/nothingHere';
import { spinner } from '../../shell/loading/spinner';
import { openPlayer } from '../../shell/openPlayer';
import { playerHead } from '../../shell/pictures/playerHead';
import { windowPrefab } from '../../shell/windows/windowPrefab';

const SIZE = { width: 860, height: 480 };
const LEFT = -262;
const RIGHT = 144;
const COLUMN = 132;
const ROW = 68;
const LIST_Y = -84;

/** One of the two side by side. */
function winnerItem({ uid, name, chips, gender, sPic, place }: PotWinner, x: number): Node {
  const show = () => openPlayer({ uid, name: name || String(uid), gender, mPic: sPic, sPic });
  const words = { x: -26, align: 'left' } as const;
  return new Node({
    name: 'PotPlayerItem',
    x,
    width: 2 * COLUMN - 8,
    height: ROW - 6,
    components: [new Button({ click: show, pressScale: 0.97 })],
    children: [
      frame('row', 2 * COLUMN - 8, ROW - 8),
      title(place, { x: -110, size: 22, color: COLOR.inkSoft }),
      playerHead({ gender, pic: sPic, size: 46, x: -66 }),
      text(name || uid, { ...words, y: 12, size: 18, maxWidth: 136, keepsSize: true }),
      title(`+${g.func.formatBigInt(chips)}`, { ...words, y: -12, size: 20, color: COLOR.amount }),
    ],
  });
}

const prefab: Prefab = {
  create() {
    const { lang } = g;
    const isDice = g.curScene === 'DiceHundred';
    const potLabel = title('', { name: 'potLabel', x: LEFT, y: 92, size: 42, color: COLOR.amount, maxWidth: 270 });
    const shares = new Node({ name: 'cardTypeRatioNode', x: LEFT, y: -8 });
    const head = (words: string, x: number, align: 'left' | 'right') =>
      text(words, { x: LEFT + x, y: 36, size: 17, color: COLOR.inkSoft, align });
    const fact = (words: string, x: number) => text(words, { x, y: 102, size: 17, color: COLOR.inkSoft });
    const award = title('', { name: 'award', x: 196, y: 72, size: 25, color: COLOR.amount });
    const date = title('', { name: 'date', x: 326, y: 72, size: 22 });
    const result = new Node({ name: 'cardNode', x: 30, y: 64 });
    const nothing = nothingHere('icon/history', lang.getContent('korrin_hundred.notPotData'));
    const winners = longList<readonly PotWinner[]>({
      name: 'scrollView',
      x: RIGHT,
      y: LIST_Y,
      width: 4 * COLUMN,
      height: 3 * ROW,
      pitch: ROW,
      row: (pair) =>
        new Node({ name: 'row', children: pair.map((winner, i) => winnerItem(winner, i ? COLUMN : -COLUMN)) }),
    });
    nothing.setPosition(RIGHT, LIST_Y);
    const miniLoading = spinner({ name: 'miniLoading' });
    return windowPrefab({
      component: new PotRecord(isDice, { potLabel, shares, award, date, result, winners, nothing, miniLoading }),
      title: 'JACKPOT',
      ...SIZE,
      content: [
        potLabel,
        head(lang.getContent(isDice ? 'diceHundred.cardType' : 'korrin_hundred.potCardType'), -130, 'left'),
        head(lang.getContent(isDice ? 'diceHundred.ration' : 'korrin_hundred.potRatio'), 130, 'right'),
        shares,
        text(`${lang.getContent('korrin_hundred.potDescabel1')}\n${lang.getContent('korrin_hundred.potLimit')}`, {
          x: LEFT,
          y: -172,
          size: 17,
          color: COLOR.inkSoft,
          wrapWidth: 260,
          lineHeight: 21,
        }),
        heading(lang.getContent('korrin_hundred.potDescabel2'), 520, { x: RIGHT, y: 136 }),
        fact(lang.getContent(isDice ? 'diceHundred.cardType' : 'korrin_hundred.cardTypeLabel'), 30),
        fact(lang.getContent('korrin_hundred.totalAwardLabel'), 196),
        fact(lang.getContent('korrin_hundred.dateLabel'), 326),
        result,
        award,
        date,
        winners,
        nothing,
        miniLoading,
      ],
    });
  },
};
export default prefab;
