/*
 * Puts the client at an Orvel table in a fixed state instead of playing up to it. The player logs
 * in to the lobby, a made-up login response is stored in g, and the game scene is loaded to draw
 * from it. Other situations vary the state through the change argument.
 */
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import type { OrvelSnapshot } from '../../src/games/orvel/OrvelBeanEvent';
import { tableTypes } from '../../src/protocol/gameFacts';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

export const at = 1.2;

const NAMES = ['Budi', 'Sari Dewi', 'Rizky', 'Dewi Ayu', 'Agus_77', 'Nur Aini'];
const CHIPS = [2_400_000, 842_500, 1_130_000, 512_000, 3_200_000, 96_400];
const STATUS = [3, 6, 9, 6, 7, 6];
const BETS = [0, 40_000, 0, 40_000, 80_000, 80_000];

/** The own turn with four cards in the middle. */
export async function show(app: World): Promise<void> {
  await atTable(app);
}

/**
 * The change is a function so that it runs after the login, when g.user is filled. Its fields
 * replace whole fields of the snapshot: a new pots array drops the old one.
 */
export async function atTable(app: World, change: () => Partial<OrvelSnapshot> = () => ({})): Promise<void> {
  director.loadScene('Login');
  await toLobby(app, { player: { name: 'Budi', gender: 'm' }, chips: 2_400_000 });
  await app.run(2);
  g.orvelLoginResponse = { ...snapshot(), ...change() };
  // The response must be stored before this scene loads.
  director.loadScene('OrvelGame');
  await app.until(() => app.visible('control_panel'));
}

/**
 * Call it after the login, as seat 0 takes g.user.uid. The others count from 900: index 3 is uid
 * 903, Dewi Ayu, with 512,000 chips.
 */
export const snapshot = (): OrvelSnapshot => ({
  ...({} as OrvelSnapshot),
  ...{ classId: 1, tid: 10_231, leftTime: 11, maxSeatCount: 7, speakTime: 15, playId: 'a1' },
  tableType: tableTypes.ORVEL_NORMAL,
  ...{ minBuyIn: 20_000, maxBuyIn: 400_000, smallBlind: 500, bigBlind: 1000, blind: 1000 },
  ...{ potChips: 425_000, bankerSeatId: 1, tableStatus: 8, isBetting: 1 },
  ...{ selfMinBet: 160_000, selfMaxBet: 2_400_000, selfCanCall: 1, selfCanCheck: 0 },
  cards: [0x3a, 0x4c, 0x17, 0x2e],
  selfPreflopCount: 2,
  selfCards: [0x3e, 0x4a],
  selfCardType: 20,
  pots: [{ potChips: 185_000, userCount: 5 }],
  players: NAMES.map((userName, i) => ({
    ...{ uid: i ? 900 + i : g.user.uid, userName, seatId: i, gender: i % 2 ? 'f' : 'm', pic: '', giftId: 0, exp: 10 },
    ...{ vip: 0, vipLevel: 0, cardBackId: 0, headwearId: 0, userChips: 100_000, isShowdown: 0, preflopCardCount: 2 },
    seatChips: CHIPS[i]!,
    playStatus: STATUS[i]!,
    betChips: BETS[i]!,
    cards: undefined,
    cardType: undefined,
  })),
});
