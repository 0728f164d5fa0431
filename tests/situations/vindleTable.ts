import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import type { VindleSnapshot } from '../../src/games/vindle/VindleBeanEvent';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

export const at = 1.2;

const NAMES = ['Budi', 'Agus_77', 'Bu Ratna', 'Eko P.', 'Citra'];
const CHIPS = [128_520_000, 3_200_000, 842_500, 1_200_000, 96_400];
const COUNTS = [5, 5, 5, 6, 4];

/** The own turn; a ten lies there that he can answer. */
export async function show(app: World): Promise<void> {
  await atTable(app);
}

export async function atTable(app: World, change: Partial<VindleSnapshot> = {}): Promise<void> {
  director.loadScene('Login');
  await toLobby(app, { player: { name: 'Budi', gender: 'm' }, chips: 128_520_000 });
  await app.run(2);
  g.vindleLoginResponse = { ...snapshot(), ...change };
  director.loadScene('VindleGame');
  await app.until(() => app.visible('leftcard_node'));
}

export const snapshot = (): VindleSnapshot => ({
  ...({} as VindleSnapshot),
  ...{ classId: 1, tid: 10_231, tableType: 2, speakTime: 10, discardTime: 10, startCardCount: 5, leftTime: 8 },
  ...{ blind: 5000, bankerSeatId: 3, leftCardCount: 27, odds: 144, discards: [0x4a], notEnoughKickOdds: 5 },
  players: NAMES.map((userName, i) => ({
    ...{ uid: i ? 900 + i : g.user.uid, userName, seatId: i, gender: i === 2 || i === 4 ? 'f' : 'm', pic: '' },
    ...{ giftId: 0, exp: 10, vip: 0, trustStatus: 0, userChips: CHIPS[i]!, seatChips: CHIPS[i]! },
    ...{ playStatus: i ? 2 : 3, cardCount: COUNTS[i], isFlipedCard: i ? 0 : 1 },
    ...(i ? {} : { cards: [0x3e, 0x43, 0x48, 0x2a, 0x3c], cardType: 0, taem: 32, callCount: 1, callCards: [0x2a] }),
  })) as VindleSnapshot['players'],
});
