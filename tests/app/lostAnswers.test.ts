/*
 * Plays through the prizes of a day while answers get lost, lines die or windows close, and
 * compares what the player is told with what his account received. The table of claims says for
 * each prize how to earn it, open its window and take it; earning comes before opening. The book
 * wraps the methods that announce prizes, so it has to be opened before the first claim, and begin
 * has to come before the tap that pays. Time then passes before the comparison, so that late or
 * repeated announcements are counted too.
 */
import { expect, test, vi } from 'vitest';
import { g } from '../../src/core/context';
import type { PrizeRecord } from '../../src/core/records';
import { pick, randomInt, seededRandom } from '../../src/shared/random';
import { bringFriends } from '../harness/bringFriends';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const DAY = 24 * 3600 * 1000;

/** Something that can be taken every day. */
interface Claim {
  /**
   * The request whose answer the first evening loses, so it has to be the one that pays the prize.
   */
  path: string;
  earn?(app: World): void | Promise<void>;
  open(app: World): Promise<unknown>;
  /** A node's name, or what it says. */
  take: string;
}

/**
 * Needs a user who has logged in. The account is looked up anew at each call and is the operator's
 * view, not what the client believes.
 */
const account = (app: World) => app.operator.world.accounts.byUid(g.user.uid)!;

/**
 * Returns the step instead of doing it, so the table can hold it until an app exists. The hands
 * are noted straight in the account with nothing won.
 */
const play =
  (hands: number, hasWon = false) =>
  ({ operator }: World) => {
    for (let i = 0; i < hands; i++) operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon, won: 0 });
  };

const window = (name: string) => async (app: World) => {
  g.ui.window.addWindow(name);
  await app.appears(name);
  await app.run(1);
};

const tab = (name: string, says: string) => async (app: World) => {
  await window(name)(app);
  // These two entries lie low in the list and are dragged into view first, since a tap needs them
  // on the screen.
  const isFarDown = says === 'Tugas Mingguan' || says === 'Ajak Teman';
  if (isFarDown) await app.drag('left_list_view', 0, 400);
  await app.run(1);
  await app.tap(app.saying(says));
  await app.run(1);
};

async function goBroke(app: World): Promise<void> {
  const { uid, chips } = account(app);
  // Takes exactly what the account holds, which leaves 0. This has to come before the relief looks
  // at the account, and before the book begins, or the loss would count as a negative payment.
  app.operator.world.accounts.addChips(uid, -chips);
  app.operator.world.relief.lookAfter(uid);
  await app.run(1);
}

const claims: Record<string, Claim> = {
  'help for the broke': {
    path: 'bankrupt/getReward',
    earn: goBroke,
    open: (app) => app.appears('FirstBankRupt'),
    take: 'Ambil',
  },
  'the wheel': { path: 'luck_roulette/spin', open: window('RouletteView'), take: 'go_button' },
  'a day’s sign-in': { path: 'sign_in/getAward', open: window('SignInView'), take: 'btn_sign_in' },
  'a task': {
    path: 'task_daily/getReward',
    earn: play(3),
    open: tab('NewTaskView', 'Tugas biasa'),
    take: 'Ambil',
  },
  'a featured task': {
    path: 'selected_task_daily/getReward',
    earn: play(1, true),
    open: tab('NewTaskView', 'Tugas khusus'),
    take: 'Ambil',
  },
  'a box for tasks': {
    path: 'selected_task_daily/getBoxReward',
    earn: play(1, true),
    open: tab('NewTaskView', 'Tugas khusus'),
    take: 'box_silver/box',
  },
  'hands of the day': {
    path: 'time_hand/getReward',
    earn: play(3),
    open: tab('ActCenterView', 'Bonus Main'),
    take: 'btn_stage',
  },
  'boxes for hands': {
    path: 'box_entr/open',
    earn: play(12),
    open: tab('ActCenterView', 'Peti Harta'),
    take: 'Buka (10 set)',
  },
  'play and draw': {
    path: 'activity_game_guide/spin',
    earn: play(8),
    open: tab('ActCenterView', 'Main & Putar'),
    take: 'btn_run',
  },
  'friends who came': {
    path: 'invite_activity/getReward',
    // each evening brings a new stage
    earn: (app) => bringFriends(app, 2),
    open: tab('ActCenterView', 'Ajak Teman'),
    take: 'btn_stage',
  },
  'a prayer': {
    path: 'activity_new_year_pray/spin',
    earn: play(6),
    open: window('HajraView'),
    take: 'btn_pray1',
  },
  'ten prayers': {
    path: 'activity_new_year_pray/spin',
    earn: play(60),
    open: window('HajraView'),
    take: 'btn_pray10',
  },
  'the timed chest': {
    path: 'online_box/getReward',
    earn: (app) => app.wait(190),
    open: window('TimedAwardView'),
    take: 'btn_award',
  },
};

/** Whatever the player is shown that he has won, also with a new level. */
function listen(): PrizeRecord[] {
  // This one array is shared by the three wrappers and the book. The original methods are taken
  // off the object first and called with it as their receiver, so the windows still open as usual.
  const told: PrizeRecord[] = [];
  const { ui } = g;
  const { showPrizeView, showLevelUpView, showWindow } = ui;
  ui.showPrizeView = (prize, ...rest) => {
    told.push(prize as PrizeRecord);
    showPrizeView.call(ui, prize, ...rest);
  };
  ui.showLevelUpView = (gift) => {
    told.push(gift as PrizeRecord);
    showLevelUpView.call(ui, gift);
  };
  ui.showWindow = (name: string, params?: object) => {
    // Ten prayers bring several prizes in one window, so each item is noted by itself. Other
    // windows pass through without a note.
    if (name === 'HajraResultView') told.push(...(params as { item: PrizeRecord[] }).item);
    (showWindow as (name: string, params?: object) => void).call(ui, name, params);
  };
  return told;
}

const leave = async (app: World, pause: number) => {
  // The result of a prayer is confirmed with its own button before the remaining windows are
  // removed.
  if (app.visible('HajraResultView')) await app.tap('results/btn_confirm');
  g.ui.window.removeAllWindow();
  await app.wait(pause);
};

/**
 * A claim's target may be a text or a node name. 'Ambil' is found among the shown texts and tapped
 * by what it says, while 'go_button' is not and is tapped by name.
 */
const take = async (app: World, { take }: Claim) => app.tap(app.texts().includes(take) ? app.saying(take) : take);

/** Puts what the player is told beside what he is paid. */
async function openBook(app: World) {
  await toLobby(app);
  await app.run(2);
  const told = listen();
  const owned = () => ({ chips: account(app).chips, magic: account(app).props['magic'] ?? 0 });
  // Adds up one kind of prize, with a missing member counting as 0. For { chips: 500 } and {
  // chips: 200, magic: 2 } it gives 700 chips and 2 magic.
  const won = (member: 'chips' | 'magic') => told.reduce((sum, prize) => sum + Number(prize[member] ?? 0), 0);
  let before = owned();
  const begin = () => {
    // Emptied in place, because the wrappers keep pushing into this very array; a new one would
    // stay empty.
    told.length = 0;
    before = owned();
  };
  const compare = (when: string) => {
    const { chips, magic } = owned();
    const paid = { chips: chips - before.chips, magic: magic - before.magic };
    // A prize told twice makes the left side too large, and one paid in silence makes it too
    // small. The client's own chips must agree with the account as well.
    expect({ chips: won('chips'), magic: won('magic') }, when).toEqual(paid);
    expect(g.user.chips, when).toBe(chips);
  };
  return { told, begin, compare };
}

test.each(Object.entries(claims))('%s: what is told is what was paid, whatever gets lost', async (_, claim) => {
  const app = await startApp();
  const { told, begin, compare } = await openBook(app);
  // The wording steers the evening: its first word chooses which answers are lost, and the ending
  // 'closed' removes the window. The middle one does both. All three run in the same app, a day
  // apart.
  for (const evening of ['one answer is lost', 'all are, and the window is closed', 'only the window is closed']) {
    await claim.earn?.(app);
    await claim.open(app);
    // Comes after earning and opening, so that the balance starts from what the player had just
    // before he takes the prize.
    begin();
    if (evening.startsWith('one')) app.host.loseAnswer(claim.path);
    if (evening.startsWith('all')) app.host.losesAnswers = true;
    await take(app, claim);
    await app.run(1);
    if (evening.endsWith('closed')) g.ui.window.removeAllWindow();
    app.host.restore();
    // With the line restored, the prize has to be announced without another tap. The waits that
    // follow leave room for a second announcement, which would spoil the sum.
    await app.until(() => told.length > 0, 30);
    await app.wait(4);
    await leave(app, 12);
    compare(evening);
    // The next day makes the prize available again. Whatever windows are open by then are removed,
    // so the next evening starts clear.
    app.clock.advance(DAY);
    await app.wait(8);
    await leave(app, 1);
  }
});

test.each(['the wheel', 'a task'])(
  'whoever goes on tapping on a dead line hears why nothing comes: %s',
  async (name) => {
    const app = await startApp();
    await toLobby(app);
    await claims[name]!.earn?.(app);
    await claims[name]!.open(app);
    const told = vi.spyOn(g.ui, 'showTopTip');
    app.host.line = 'dead';
    for (let taps = 0; taps < 10; taps++) {
      await take(app, claims[name]!);
      await app.run(3);
    }
    // Ten taps have to bring at least five tips; not every tap needs one of its own.
    expect(told.mock.calls.length).toBeGreaterThan(4);
  },
);

test('an impatient evening on a bad line: every prize is told once', async () => {
  const app = await startApp();
  const random = seededRandom(13);
  const { begin, compare } = await openBook(app);
  // others lead to a table, need friends or take their time
  const names = [
    'the wheel',
    'a day’s sign-in',
    'a task',
    'a box for tasks',
    'play and draw',
    'a prayer',
    'ten prayers',
  ];
  // The first entry does nothing, so some attempts go over a good line.
  const troubles = [
    () => {},
    () => app.host.cut(),
    () => {
      app.host.line = 'dead';
    },
    () => {
      app.host.losesAnswers = true;
    },
    () => {
      app.host.latency = 900;
    },
  ];
  const recover = () => {
    app.host.restore();
    // The latency is set back separately, because one of the troubles changes it by hand.
    app.host.latency = 20;
  };
  for (let hour = 0; hour < 12; hour++) {
    begin();
    const done: string[] = [];
    // The counter hides the table of claims inside this loop only; the function below still reads
    // the table. A name may be picked more than once in an hour.
    for (let claims = 0; claims < 3; claims++) done.push(await tryIt(pick(names, random)));
    recover();
    await app.wait(30);
    await leave(app, 15);
    compare(done.join(', '));
    // A day passes after every third hour, so in between the same prize may be asked for again
    // although it has already been taken.
    if (hour % 3 === 2) app.clock.advance(DAY);
    await app.wait(8);
    await leave(app, 1);
  }

  async function tryIt(name: string): Promise<string> {
    const claim = claims[name]!;
    await claim.earn?.(app);
    // Opening may fail when a prize is used up or an earlier trouble still lasts. The evening goes
    // on, as the comparison at its end is what counts.
    await claim.open(app).catch(() => {});
    // Starts after the window has been opened. Nothing ends it for certain before the hour is
    // over, so it can reach into the next attempt.
    pick(troubles, random)();
    for (let taps = randomInt(1, 3, random); taps > 0; taps--) {
      await take(app, claim).catch(() => {});
      await app.run(pick([0.05, 0.5, 3, 7], random));
      // One time in three the line recovers between taps, which lets a repeated tap meet an answer
      // that is still being recovered.
      if (randomInt(1, 3, random) === 1) recover();
    }
    await leave(app, pick([0.5, 2, 6], random));
    return name;
  }
});
