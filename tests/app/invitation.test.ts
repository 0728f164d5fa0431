/*
 * Checks how friends are invited and rewarded: typing a code, taking gifts, sending the code
 * through other apps and inviting to a table. Before each test a simulated Android phone and the
 * app are joined, the app needing the phone's device and the phone the app's operator, and the
 * player enters the Lobby. phone.calls then tells what the app has asked of the phone. The last
 * two tests start an app of their own in place of that one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import type { InstantGames } from '../../src/platform/instantGames';
import { bringFriends } from '../harness/bringFriends';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;
let phone: TestPhone;

async function open(): Promise<void> {
  g.ui.showWindow('InvitationView');
  await app.appears('InvitationView');
  await app.run(0.5);
}

/**
 * Each argument names one key below the keypad. They are tapped one after the other, as the order
 * makes the code.
 */
const type = async (...keys: string[]) => {
  for (const key of keys) await app.tap(`keypad/${key}`);
};

beforeEach(async () => {
  phone = new TestPhone('android');
  app = await startApp({ device: phone.device });
  // The operator exists only once the app has started, while the app needs the device to start, so
  // this link is made second.
  phone.operator = app.operator;
  await toLobby(app);
  await app.run(2);
});

test("a friend's code is typed on the keypad and exchanged once", async () => {
  const host = app.operator.world.accounts.createBot(0);
  // Turns a bot into an account that can send requests: the form below carries the same uid and
  // loginKey.
  Object.assign(host, { loginKey: 'a friend', isBot: false });
  const form = { uid: String(host.uid), loginKey: host.loginKey };
  const { body } = app.operator.request({ method: 'POST', path: '/api/invite_code/list', form });
  const { inviteCode } = JSON.parse(String(body)).info;

  await open();
  await app.tap(app.saying('Tukar bonus'));
  await app.tap('btn_exchange');
  await app.reads('Silakan masukkan 8 digit kode undangan');
  // Going back on an empty field does nothing, and the last key takes away the 6, so 5 is left.
  await type('back', '5', '6', 'back');
  expect(app.text('code_field')).toBe('5');
  await type('clear');
  expect(app.text('code_field')).toBe('Kode 8 digit');
  // Spreading the string gives one tap for each digit. The 9 is one digit too many and must not
  // change the field.
  await type(...inviteCode, '9');
  expect(app.text('code_field')).toBe(inviteCode);
  await app.tap('btn_exchange');
  await app.appears('PrizeView');
  // The friend gets his reward on the server as well, and a letter that names the player.
  expect(host.chips).toBe(30_000_000);
  const letters = app.operator.request({ method: 'POST', path: '/api/mail/list', form: { ...form, type: '2' } });
  expect(letters.body).toContain(`${g.user.name} memakai kode Anda.`);
  await app.until(() => !app.visible('PrizeView'), 20);
  // The code is still the same, so the second exchange has to be refused instead of paying again.
  await app.tap('btn_exchange');
  await app.reads('Anda sudah pernah tukar bonus');
});

test('friends who have come bring gifts', async () => {
  bringFriends(app, 6);
  await open();
  await app.tap(app.saying('Tukar bonus'));
  // Each friend is worth 30M, so six make 180M.
  await app.reads('Anda sudah undang 6 teman, dapat bonus 180M chip');
  const tips = vi.spyOn(g.ui, 'showTopTip');
  await app.tap('gift2');
  await app.run(0.5);
  // The second gift isn't earned yet; tapping it must be silent, with neither a prize nor a tip.
  expect([app.visible('PrizeView'), tips.mock.calls]).toEqual([false, []]);
  await app.tap('gift1');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  expect([app.visible('gift1/done'), app.visible('gift1/glow')]).toEqual([true, false]);
});

test('pages with pictures get one with the code first, and only once', async () => {
  const list = { inviteCode: '12345678', inviteNumber: 0, inviteSend: 1, prizeState: {}, prizeInfo: {} };
  // need_upload asks for a picture that carries the code before a page that shows pictures can be
  // sent.
  app.host.answer('invite_code/list', { ret: 0, need_upload: 1, info: list });
  await open();
  await app.reads('1234 5678');
  await app.tap('btn_messenger');
  await app.run(0.5);
  // The tap is kept waiting for the picture. Its address arrives with the event below, and sending
  // goes on without another tap.
  expect(phone.calls).not.toContain('sendMessengerMsg');
  g.eventCenter.emit(DataBeanEvent.UPLOAD_INVITE_CODE_PIC, { ret: 0, info: { url: 'http://pictures/code.jpg' } });
  await app.until(() => phone.calls.includes('sendMessengerMsg'));
  // The address is known now, so this tap sends at once and no second upload is told to the app.
  await app.tap('btn_messenger');
  await app.until(() => phone.calls.filter((call) => call === 'sendMessengerMsg').length === 2);
  await app.tap('btn_copy');
  expect(phone.calls).toContain('copyText');
});

test('two quick taps on a slow line open the other app once', async () => {
  const sent = () => phone.calls.filter((call) => call === 'sendMsgToLine').length;
  await open();
  // With answers this slow, the second tap falls into the time when the first is still waiting for
  // its answer.
  app.host.latency = 300;
  await app.tap('btn_line');
  await app.tap('btn_line');
  await app.run(1);
  expect(sent()).toBe(1);
  // The block must end with the first sending, so a later tap counts again.
  await app.tap('btn_line');
  await app.until(() => sent() === 2);
});

test('an Instant Games player invites friends to the table on his screen', async () => {
  const friend = { getID: () => '1', getName: () => 'Teman', getPhoto: () => '' };
  // Collects what is sent to the friend, as the message itself can't be seen on the screen.
  const updates: { data?: object }[] = [];
  const instantGames = {
    getEntryPointData: () => undefined,
    player: { getName: () => 'Sari', getPhoto: () => '', getConnectedPlayersAsync: async () => [friend] },
    context: { createAsync: async () => {} },
    updateAsync: async (update: object) => void updates.push(update),
  };
  app = await startApp({ device: { instantGames: instantGames as unknown as InstantGames } });
  app.host.answer('invite.txt', 'picture');
  await toTable(app, 'ludra', { player: { messengerImgUrl: { invite: 'invite.txt' }, messengerId: 'me' } });
  await app.tap('room_menu_btn');
  await app.tap('btn_invite');
  await app.tap('InviteMessagerItem/btn_invite');
  await app.reads('Sudah diundang');
  // The message must carry the tid of the table the player sits at, so that the friend can come to
  // the same one.
  expect(updates).toMatchObject([{ data: { messengerId: 'me', tid: g.ludraLoginResponse!.tid } }]);
});

test('whoever is thanked for a friend takes his reward in the same window', async () => {
  app = await startApp();
  const messengerInfo = { userType: 1, name: 'Sari', prize: { chips: 500_000 }, mailId: 7 };
  app.host.answer('mail/getGiftAll', { ret: 0, gift: { chips: 500_000 } });
  await toLobby(app, { player: { messengerInfo } });
  await app.run(3);
  // Having messengerInfo isn't enough to open the window by itself; it is opened by hand below.
  expect(app.visible('AcceptInviteReward')).toBe(false);
  g.ui.showWindow('AcceptInviteReward', { text: 'Terima kasih', data: messengerInfo });
  await app.reads('Terima kasih');
  await app.tap('AcceptInviteReward/BaseWindow/content_node/window_bg/btn_get');
  await app.appears('PrizeView');
  // Taking the prize closes the window and clears messengerInfo, so the same reward isn't kept on
  // the user.
  expect([app.visible('AcceptInviteReward'), g.user.messengerInfo]).toEqual([false, undefined]);
});
