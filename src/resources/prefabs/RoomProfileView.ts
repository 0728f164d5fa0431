import { g } from '../../core/context';
import { Button, Label, Node, type Prefab, RichText, Sprite } from '../../engine';
import { button, COLOR, frame, picture, progressBar, text, title } from '../../kit';
import { spinner } from '../../shell/loading/spinner';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { windowPrefab } from '../../shell/windows/windowPrefab';
import { RoomProfileView } from '../../table/profile/RoomProfileView';
import { magicItem } from '../../table/talk/magicItem';

const HEAD = 124;
const HEAD_AT = { x: -316, y: 112 };
const TEXT_X = -222;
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
    const head = new RemotePicture('people/default-m', true);
    const womanMark = picture('people/mark-f', { name: 'woman', active: false }).node;
    const nameLabel = title('', {
      ...{ name: 'label_name', x: TEXT_X, y: 152, size: 29, color: COLOR.tabOn, align: 'left' },
      maxWidth: 310,
    });
    const idLabel = text('', {
      name: 'label_id',
      x: TEXT_X + 28,
      y: 116,
      size: 20,
      color: COLOR.inkSoft,
      align: 'left',
    });
    const levelBar = progressBar({ width: 250, height: 28, tone: 'amber', label: 'LV 1', x: TEXT_X + 125, y: 76 });
    const chipsLabel = title('', { name: 'label_chips', x: 22, size: 27, color: COLOR.amount, maxWidth: 210 });
    const purse = frame('row', 270, 50, {
      ...{ name: 'purse', x: 250, y: 150 },
      children: [picture('kit/coin', { x: -108, width: 40, height: 41 }), chipsLabel],
    });
    const winRateLabel = text('', { name: 'label_win_rate', x: 250, y: 106, size: 21, color: COLOR.ink });
    const hint = new RichText({ size: 20, color: COLOR.ink });
    const friend = button({
      name: 'btn_friend',
      label: '',
      width: 220,
      x: 250,
      y: 48,
      click: () => view.onAddFriendButtonClicked(),
    });
    const loading = spinner({ x: HEAD_AT.x, y: HEAD_AT.y, active: false });
    const view = new RoomProfileView({
      head,
      womanMark,
      nameLabel,
      idLabel,
      levelBar,
      levelLabel: levelBar.node.get('label').component(Label),
      chipsLabel,
      winRateLabel,
      hint,
      friend,
      loading,
    });
    return windowPrefab({
      component: view,
      title: 'Profil',
      content: [
        picture('table/ring', { ...HEAD_AT, width: 146, height: 153 }),
        new Node({
          ...{ name: 'head', ...HEAD_AT, width: HEAD, height: HEAD },
          components: [new Sprite(), head, new Button({ click: () => view.onHeadClick() })],
        }),
        new Node({ x: TEXT_X + 12, y: 116, scale: 0.8, children: [picture('people/mark-m'), womanMark] }),
        nameLabel,
        idLabel,
        levelBar,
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
