import { byEdition } from '../../../core/byEdition';
import { g } from '../../../core/context';
import type { ServerKey } from '../../../core/games';
import { Button, Label, Node, type Prefab, Sprite } from '../../../engine';
import {
  COLOR,
  frame,
  heading,
  iconButton,
  input,
  picture,
  pill,
  progressBar,
  roundButton,
  text,
  title,
} from '../../../kit';
import { spinner } from '../../../shell/loading/spinner';
import { RemotePicture } from '../../../shell/pictures/RemotePicture';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { GiftIconView } from '../../../table/gifts/GiftIconView';
import { type BestHand, cardHand, korrinHand, ludraEndings } from '../../../table/profile/bestHands';
import { LudraAppProfileView } from '../../../table/profile/LudraAppProfileView';

type Game = Extract<ServerKey, 'zq' | 'korrin' | 'orvel' | 'vindle'>;

/** An edition begins with its own game. */
const GAMES: Record<'ludra' | 'korrin' | 'vindle' | 'orvel', readonly Game[]> = {
  ludra: ['zq', 'korrin', 'orvel'],
  korrin: ['korrin', 'zq', 'orvel'],
  vindle: ['vindle', 'zq', 'korrin'],
  orvel: ['orvel', 'zq', 'korrin'],
};
const NAMES: Record<Game, string> = { zq: 'Ludra', korrin: 'Korrin', orvel: 'Orvel', vindle: 'Vindle Arena' };
const BEST: Record<Game, () => BestHand> = {
  zq: ludraEndings,
  korrin: korrinHand,
  orvel: () => cardHand('orvel'),
  vindle: () => cardHand('vindle'),
};
const NUMBERS = [
  { caption: 'profile.oneGameMaxProfit', icon: 'icon/rank' },
  { caption: 'profile.winRate', icon: 'icon/ratio' },
  { caption: 'profile.historicalChipsLabel', icon: 'icon/free' },
  { caption: 'profile.handCount', icon: 'icon/tiles' },
] as const;

const RIGHT = { x: 138, width: 512 };
const HEAD = 132;
const HEAD_Y = 136;
/** Leaves room for the pencil. */
const LONGEST_NAME = 190;

/** One game's tab; the chosen one is green. */
function gameTab(game: Game, index: number, click: () => void) {
  const width = RIGHT.width / 3;
  const chosen = frame('pill-green', width - 8, 48).node;
  chosen.addChild(title(NAMES[game], { size: 24, color: COLOR.white, outline: 0x053c3a, maxWidth: width - 30 }).node);
  const button = new Node({
    name: `tab_${game}`,
    x: RIGHT.x + (index - 1) * width,
    y: 168,
    width: width - 8,
    height: 50,
    components: [new Button({ click })],
    children: [
      frame('well', width - 8, 48),
      title(NAMES[game], { size: 24, color: COLOR.inkSoft, maxWidth: width - 30 }),
      chosen,
    ],
  });
  return { button, chosen };
}

function numberCell(index: number): { node: Node; label: Label } {
  const { caption, icon } = NUMBERS[index]!;
  const label = title(0, { name: 'number', x: -64, y: -13, size: 26, color: COLOR.amount, align: 'left' });
  const cell = frame('row', 246, 70, {
    x: RIGHT.x + (index % 2 ? 128 : -128),
    y: 90 - Math.floor(index / 2) * 80,
    children: [
      picture(icon, { x: -94, width: 48, height: 48 }),
      text(g.lang.getContent(caption), { x: -64, y: 14, size: 18, color: COLOR.inkSoft, align: 'left' }),
      label,
    ],
  });
  return { node: cell.node, label };
}

const prefab: Prefab = {
  create() {
    const head = new RemotePicture('people/default-m', true);
    const gift = new GiftIconView();
    const womanMark = picture('people/mark-f', { name: 'woman', active: false }).node;
    const nameLabel = title('', {
      ...{ name: 'label_name', y: 40, size: 27, color: COLOR.light, outline: COLOR.outline },
      maxWidth: LONGEST_NAME,
    });
    const nameBox = input({
      name: 'name_box',
      y: 40,
      width: 212,
      height: 40,
      align: 'center',
      maxLength: 20,
      began: () => view.onEditClick(),
      ended: (typed) => view.onNameEditEnd(typed),
    });
    const levelBar = progressBar({ width: 212, height: 27, tone: 'amber', dark: true, label: 'LV 1', y: -34 });
    const purse = pill({ name: 'purse', width: 212, height: 42, size: 20, icon: 'kit/coin', label: 0, y: -84 });
    const loading = spinner({ x: RIGHT.x, active: false });
    const numbers = NUMBERS.map((_, i) => numberCell(i));
    const games = byEdition(GAMES).map((game, i) => ({
      game,
      ...gameTab(game, i, () => view.onSelectTopTab(i)),
      best: BEST[game](),
    }));
    for (const { best } of games) best.node.setPosition(RIGHT.x, -172);

    const view = new LudraAppProfileView({
      head,
      womanMark,
      gift,
      nameLabel,
      nameBox,
      levelBar,
      levelLabel: levelBar.node.get('label').component(Label),
      chipsLabel: purse.get('label').component(Label),
      numbers: numbers.map(({ label }) => label),
      games,
      loading,
    });

    const isGuest = g.user.loginType === 'device';
    nameBox.node.active = isGuest;
    const shelf: [icon: string, label: string, click: () => void][] = [
      ['icon/safe', 'Brankas', () => view.onCofferBtnClick()],
      ['icon/bag', 'Tas', () => view.onGiftBtnClick()],
      ['icon/gift', 'Hadiah', () => view.onGiftShopBtnClick()],
    ];
    const card = picture('people/card', {
      name: 'player_card',
      x: -268,
      y: -30,
      children: [
        picture('table/ring', { name: 'ring', y: HEAD_Y, width: 154, height: 161 }),
        new Node({ name: 'head', y: HEAD_Y, width: HEAD, height: HEAD, components: [new Sprite(), head] }),
        new Node({
          name: 'btn_gender',
          x: -58,
          y: HEAD_Y - 48,
          width: 52,
          height: 52,
          components: [new Button({ click: () => view.onGenderIconClicked() })],
          children: [picture('people/mark-m'), womanMark],
        }),
        roundButton({
          name: 'btn_camera',
          icon: 'icon/camera',
          x: 58,
          y: HEAD_Y - 48,
          active: isGuest && g.func.isNativePlatform(),
          click: () => view.onHeadClick(),
        }),
        picture('table/gift', {
          name: 'gift',
          x: 90,
          y: 192,
          width: 54,
          height: 57,
          children: [new Node({ name: 'icon', width: 38, height: 38, components: [new Sprite(), gift] })],
        }),
        nameLabel,
        picture('icon/pencil', { name: 'pencil', x: 112, y: 42, width: 30, height: 30, active: isGuest }),
        nameBox,
        text(`ID: ${g.user.uid}`, { name: 'label_id', y: 4, size: 19, color: COLOR.name }),
        levelBar,
        purse,
        ...shelf.map(([icon, label, click], i) =>
          iconButton({
            name: `btn_${label}`,
            x: (i - 1) * 82,
            y: -156,
            width: 78,
            height: 90,
            icon,
            label,
            click,
          }),
        ),
      ],
    });

    return windowPrefab({
      component: view,
      title: 'Profil',
      content: [
        card,
        ...games.flatMap(({ button, best }) => [button, best.node]),
        ...numbers.map(({ node }) => node),
        heading(g.lang.getContent('profile.bestLabel'), RIGHT.width - 6, { x: RIGHT.x, y: -64 }),
        loading,
      ],
    });
  },
};
export default prefab;
