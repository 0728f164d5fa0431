import { g } from '../../core/context';
import { Node, type Prefab, RichText } from '../../engine';
import { COLOR, frame, picture, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { friendButton } from '../../shell/people/FriendButton';
import { levelBar } from '../../shell/people/levelBar';
import { portrait } from '../../shell/people/Portrait';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { RoomProfileView } from '../../table/profile/RoomProfileView';
import { magicItem } from '../../table/talk/magicItem';

const HEAD_AT = { x: -316, y: 112 };
const TEXT_X = -222;
/** Below one another; the button that asks again fits into the middle. */
const PURSE = { x: 250, y: 150 };
const WIN_RATE = { x: 250, y: 94 };
const FRIEND = { x: 250, y: 33 };
const COLUMNS = 5;
const PITCH = { x: 153, y: 100 };
const FIRST = { x: -306, y: -66 };

/** Ten emoji to throw, each on a tile of its own. */
function magicGrid(thrown: (magicId: number) => void): Node[] {
  return g.magicInfo.getShowMagicIds().map((id, i) => {
    const x = FIRST.x + (i % COLUMNS) * PITCH.x;
    const y = FIRST.y - Math.floor(i / COLUMNS) * PITCH.y;
    const tile = frame('row', 138, 88, { name: 'magic_tile', x, y }).node;
    tile.addChild(magicItem(id, thrown, { width: 138, height: 88 }));
    return tile;
  });
}

const prefab: Prefab = {
  create() {
    const head = portrait({ ...HEAD_AT, size: 124, openHead: () => view.onHeadClick() });
    const nameLabel = title('', {
      ...{ name: 'label_name', x: TEXT_X, y: 152, size: 29, color: COLOR.tabOn, align: 'left' },
      maxWidth: 310,
    });
    const idLabel = text('', {
      name: 'label_id',
      x: TEXT_X,
      y: 116,
      size: 20,
      color: COLOR.inkSoft,
      align: 'left',
    });
    const level = levelBar({ width: 250, x: TEXT_X + 125, y: 76 });
    const chipsLabel = title('', { name: 'label_chips', x: 22, size: 27, color: COLOR.amount, maxWidth: 210 });
    const purse = frame('row', 270, 50, {
      ...{ name: 'purse', ...PURSE },
      children: [picture('kit/coin', { x: -108, width: 40, height: 41 }), chipsLabel],
    });
    const winRateLabel = text('', { name: 'label_win_rate', ...WIN_RATE, size: 21, color: COLOR.ink });
    const hint = new RichText({ size: 20, color: COLOR.ink });
    const loading = spinner({ ...WIN_RATE, active: false });
    const friend = friendButton({
      ...FRIEND,
      width: 220,
      loading,
      // a new friend needs no more of this card
      changed: (isFriend) => isFriend && view.close(),
    });
    const view = new RoomProfileView({
      ...{ portrait: head, nameLabel, idLabel, level, chipsLabel, winRateLabel, hint, friend, loading },
    });
    return windowPrefab({
      component: view,
      title: 'Profil',
      content: [
        head,
        nameLabel,
        idLabel,
        level,
        purse,
        winRateLabel,
        friend,
        ...magicGrid((id) => view.throwMagic(id)),
        new Node({ name: 'hint', y: -238, components: [hint] }),
        loading,
      ],
    });
  },
};
export default prefab;
