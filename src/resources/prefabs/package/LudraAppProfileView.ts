import { g } from '../../../core/context';
import { byEdition } from '../../../core/editions/byEdition';
import type { ServerKey } from '../../../core/games';
import { Button, Node, type Prefab } from '../../../engine';
import { COLOR, frame, heading, input, picture, roundButton, title } from '../../../kit';
import { levelByExp } from '../../../shared/levels';
import { spinner } from '../../../shell/loading/spinner';
import { fact } from '../../../shell/people/fact';
import { playerCard } from '../../../shell/people/PlayerCard';
import { windowPrefab } from '../../../shell/windows/windowPrefab';
import { belongings } from '../../../social/profile/Belongings';
import { type BestHand, cardHand, korrinHand, ludraEndings } from '../../../social/profile/bestHands';
import { LudraAppProfileView } from '../../../social/profile/LudraAppProfileView';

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
/** Leaves room for the pencil. */
const LONGEST_NAME = 180;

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

const prefab: Prefab = {
  create() {
    const nameBox = input({
      name: 'name_box',
      y: 40,
      width: 232,
      height: 44,
      align: 'center',
      began: () => view.onEditClick(),
      ended: (typed) => view.onNameEditEnd(typed),
    });
    const loading = spinner({ x: RIGHT.x, y: -64, active: false });
    const numbers = NUMBERS.map(({ caption, icon }, i) =>
      fact({
        x: RIGHT.x + (i % 2 ? 128 : -128),
        y: 90 - Math.floor(i / 2) * 80,
        width: 246,
        caption: g.lang.getContent(caption),
        icon,
      }),
    );
    const games = byEdition(GAMES).map((game, i) => ({
      game,
      ...gameTab(game, i, () => view.onSelectTopTab(i)),
      best: BEST[game](),
    }));
    for (const { best } of games) best.node.setPosition(RIGHT.x, -172);

    const isGuest = g.user.loginType === 'device';
    nameBox.node.active = isGuest;
    const shelf = belongings({
      shownLevel: () => levelByExp(g.user.exp),
      gift: { x: 90, y: 192 },
      first: { x: -82, y: -156 },
      pitch: { x: 82, y: 0 },
    });
    const pencil = new Node({
      name: 'pencil',
      y: 42,
      width: 56,
      height: 56,
      components: [new Button({ click: () => nameBox.focus() })],
      children: [picture('icon/pencil', { width: 44, height: 44 })],
    });
    const card = playerCard({
      x: -268,
      y: -30,
      longestName: LONGEST_NAME,
      switchGender: () => view.onGenderIconClicked(),
      children: [
        roundButton({
          name: 'btn_camera',
          icon: 'icon/camera',
          x: 58,
          y: 88,
          active: isGuest && g.func.isNativePlatform(),
          click: () => view.onHeadClick(),
        }),
        nameBox,
        pencil,
        shelf,
      ],
    });
    const view = new LudraAppProfileView({ card, belongings: shelf, nameBox, pencil, numbers, games, loading });

    return windowPrefab({
      component: view,
      title: 'Profil',
      content: [
        card,
        ...games.flatMap(({ button, best }) => [button, best.node]),
        ...numbers,
        heading(g.lang.getContent('profile.bestLabel'), RIGHT.width - 6, { x: RIGHT.x, y: -64 }),
        loading,
      ],
    });
  },
};
export default prefab;
