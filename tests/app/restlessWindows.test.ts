import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { EditBox } from '../../src/engine';
import { pick, type Random, randomInt, seededRandom, useRandom } from '../../src/shared/random';
import type { Windows } from '../../src/shell/windows/Windows';
import { expectLife } from '../harness/expectLife';
import { inReach, type Touchable, tapAt, wipeFrom } from '../harness/fingers';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const STEPS = 60;

const windows = [
  ...['ActCenterView', 'BackpackView', 'ChristmasPreView', 'Coffer', 'ExchangeShopView', 'FadaLottery', 'FadaView'],
  ...['FlashSaleView', 'GiftShopView', 'HajraView', 'HelpView', 'InvitationView', 'LesserBairamView', 'LuckyFada'],
  ...['LudraAppFriendView', 'LudraAppSettingView', 'NewFeedBackView', 'NewTaskView', 'NovicePack', 'PointPlayView'],
  ...['QuickFadaView', 'RankView', 'RedeemView', 'RouletteView', 'SearchRoomView', 'SignInView', 'TimedAwardView'],
] as (keyof Windows)[];

const features = ['newYearPray', 'exchange', 'luckyOneSwitch', 'rebatePaySet', 'flashSaleSwitch', 'rechargLott'];
const funcSta = Object.fromEntries([...features, 'lasserBairamSwitch', 'snowball'].map((name) => [name, 1]));

/** Whoever signs out sees no more windows, and a table is another test's. */
const isLeftAlone = ({ node }: Touchable) => /logout|play_now|entry|room_btn/.test(node.name);
const leadsOut = ({ node }: Touchable) => /close|back|btn_green|cover|trust_btn|tab_task|guest/.test(node.name);

/** What somebody does who has no patience and a bad line. */
function whims(app: World, random: Random): (() => unknown)[] {
  const { accounts } = app.operator.world;
  const { uid } = g.user;
  const something = () => pick(inReach(), random);
  const tap = async (times = 1) => {
    const thing = something();
    if (!thing || isLeftAlone(thing)) return;
    const box = thing.node.getComponent(EditBox);
    if (box) box.type(pick(['1', '100000', 'halo 😀', '-5', ' '], random));
    else
      for (let i = 0; i < times; i++) {
        tapAt(thing);
        await app.run(0.05);
      }
  };
  const open = () => g.curScene === 'Lobby' && g.ui.showWindow(pick(windows, random), undefined as never);
  return [
    ...Array(12).fill(tap),
    ...Array(4).fill(open),
    () => tap(2),
    () => tap(2),
    () => {
      const thing = something();
      if (thing) wipeFrom(thing, randomInt(-300, 300, random), randomInt(-300, 300, random));
    },
    () => app.host.pressBack(),
    () => app.host.cut(),
    () => {
      app.host.line = 'dead';
    },
    () => {
      app.host.losesAnswers = true;
    },
    ...Array(3).fill(() => app.host.restore()),
    () => {
      app.host.latency = pick([20, 400, 1500], random);
    },
    () => app.lookAway(pick([1, 7, 70, 320], random), pick([0, 2, Infinity], random)),
    () => accounts.addExp(uid, 3000),
    () => accounts.addChips(uid, 5000),
    () => app.wait(randomInt(1, 8, random)),
  ];
}

const isHome = () =>
  g.curScene !== 'Login' &&
  !g.ui.window.hasWindowShow() &&
  !inReach().some(({ node }) => /^(cover|trust_btn)$/.test(node.name));

/** Out of whatever is open, as anybody finds who looks for it. */
async function findHome(app: World, random: Random): Promise<void> {
  for (let tries = 0; tries < 60; tries++) {
    await app.wait(1.2);
    if (isHome()) continue;
    const things = inReach();
    const out = things.filter(leadsOut);
    if (things.length)
      tapAt(pick(out.length && tries % 4 ? out : things.filter((thing) => !isLeftAlone(thing)), random));
    else tapAt({ x: 5, y: 320 }); // beside what is open
  }
}

it.each(Array.from({ length: 15 }, (_, i) => i))(
  'whatever somebody restless does to windows, he finds out of them and owns what he owns (%i)',
  async (seed) => {
    const random = seededRandom(seed);
    const app = await startApp({ query: `edition=${pick(['ludra', 'korrin', 'orvel', 'vindle'], random)}` });
    useRandom(seededRandom(seed + 1000));
    await toLobby(app, { player: { level: 1, funcSta, more: 30 }, chips: pick([0, 900_000_000], random) });
    await app.wait(3);
    const all = whims(app, random);
    for (let step = 0; step < STEPS; step++) {
      await pick(all, random)();
      await app.run(pick([0, 0.05, 0.1, 0.3, 0.6, 1], random));
    }
    app.host.restore();
    app.host.latency = 20;
    await findHome(app, random);
    expect(g.ui.window.top?.name).toBeUndefined();
    expectLife(app);
    expect(app.visible('mini_loading')).toBe(false);
    expect(inReach().length).toBeGreaterThan(1);
    const { chips, exp, level, props } = app.operator.world.accounts.byUid(g.user.uid)!;
    expect(g.user).toMatchObject({ chips, exp, level, magic: props['magic'] ?? 0, speaker: props['speaker'] ?? 0 });
  },
);
