/*
 * Plays the login scene through its own buttons, with a simulated phone, storage and operator, and
 * checks who ends up signed in. Each test starts a fresh app, prepares a circumstance such as a
 * cut line, a stored login type or a scripted answer, then taps and waits for texts. Success is
 * read from g.user.uid, which stays 0 until a sign-in has gone through. The Facebook group
 * delivers the native reply by hand, so a reply can come late or as a cancellation, and it judges
 * by the sign-in requests that were sent. The last tests cover what the edition in the query
 * changes.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { BroadcastBeanEvent } from '../../src/core/events';
import type { FacebookPhone } from '../../src/core/native/FacebookPhone';
import { director, display } from '../../src/engine';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startApp } from '../harness/startApp';
import { MemoryStorage } from '../harness/TestHost';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

/** What the last sign-in has left. */
function storing(loginType: string): MemoryStorage {
  // The text is stored as it stands, so callers pass JSON: '"device"' with inner quotes is a valid
  // string, while '{oops' can't be parsed.
  const storage = new MemoryStorage();
  storage.setItem('loginType', loginType);
  return storage;
}

test('a guest signs in with one tap', async () => {
  const app = await startApp();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  // Uid and key are also looked up in the operator's accounts, so a uid that only the client
  // believes in would not pass.
  expect(app.operator.world.accounts.signedIn(g.user.uid, g.user.loginKey)).toBeDefined();
});

test('without a connection the player is told so and may try again', async () => {
  const app = await startApp();
  await app.appears('guest_button');
  // The line is cut only after the button has appeared, so the start itself still has a connection
  // and only the sign-in fails.
  app.host.cut();
  await app.tap('guest_button');
  await app.reads('cek pengaturan jaringan');
  app.host.restore();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
});

test('where the browser keeps nothing, a guest hears that he will be forgotten before he plays', async () => {
  // The storage works as usual during the session and merely declares that nothing will last,
  // which is what brings up the question.
  const storage = Object.assign(new MemoryStorage(), { isLasting: false });
  const app = await startApp({ device: { storage } });
  await app.tap('guest_button');
  await app.reads('menolak menyimpan data');
  await app.tap('btn_red');
  // Three seconds leave time for a sign-in that was sent in spite of the refusal to arrive and set
  // the uid.
  await app.run(3);
  expect(g.user.uid).toBe(0);
  await app.tap('guest_button');
  await app.tap('btn_green');
  await app.until(() => g.user.uid > 0);
});

test('whose account is locked hears it once, also when he turns his phone meanwhile', async () => {
  const app = await startApp({ device: { storage: storing('"device"') } });
  // No button is tapped before the notice: the stored login type makes the app sign in by itself,
  // and this answer meets that request.
  app.host.answer('users/login', { ret: ErrorCode.ERR_LOCKED });
  await app.reads('Akun anda sudah dikunci');
  display.follow(844, 340);
  await app.tap('btn_green');
  // The turned screen is scaled to a height of 640: 844 × 640 / 340 is about 1588.7, hence 1589.
  // Reaching this width shows that the scene has been laid out anew.
  await app.until(() => director.root.width === 1589);
  await app.appears('guest_button');
  // A notice repeated by the newly laid out scene would have come up within these seconds.
  await app.run(3);
  expect(app.texts().filter((text) => text.includes('dikunci'))).toEqual([]);
});

test('the buttons come whatever the browser has stored', async () => {
  const app = await startApp({ device: { storage: storing('{oops') } });
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
});

// Each row prepares what could hide the notice or get in its way: a dialog that is already open,
// or a window layer that has been moved out.
test.each([
  ['over another question', () => g.ui.showDialog({ type: 'NORMAL', content: 'Yakin?' })],
  ['during his own turn', () => g.ui.window.moveOutWindow()],
])('who has signed in elsewhere learns it once %s, and may sign in again', async (_, begin) => {
  const app = await startApp();
  await toLobby(app);
  await app.run(3);
  begin();
  await app.run(1);
  const tell = () => g.eventCenter.emit(BroadcastBeanEvent.EVT_SVR_LOGOUT_SUCCESS, { errorCode: 2 });
  tell();
  await app.reads('login di tempat lain');
  // as after each broken line
  tell();
  await app.run(1);
  expect(app.texts().filter((text) => text.includes('login di tempat lain'))).toHaveLength(1);
  // The last child of the window layer lies on top. Searching inside it makes sure that the button
  // belongs to the notice and not to a dialog beneath.
  await app.tap(director.root.getChild('window_layer')!.children.at(-1)!.search('btn_green')!);
  await app.appears('guest_button');
  expect([app.texts().join().includes('login di tempat lain'), director.sceneName]).toEqual([false, 'Login']);
});

describe('Facebook on a phone', () => {
  let app: World;
  // Stands for the native side's callback: the text is either a token or the word 'cancel'.
  const answer = (text: string) => (g.facebook as FacebookPhone).loginSuccessFromNative(text);
  // Lists the login type of every sign-in request in the order sent: an empty list means none,
  // 'device' a guest and 'fb' Facebook.
  const signIns = () =>
    app.host.requests
      .filter(({ request }) => request.url.endsWith('users/login'))
      .map(({ request }) => new URLSearchParams(String(request.body)).get('loginType'));

  /** Taps the button, and comes back from Facebook's own app. */
  const ask = async () => {
    await app.tap('facebook_button');
    await app.run(1);
    await app.lookAway(2);
  };

  beforeEach(async () => {
    const phone = new TestPhone('android');
    // The phone takes the login call but gives no reply, so each test decides when one comes and
    // what it says.
    phone.answers['login'] = () => {};
    app = await startApp({ device: phone.device });
    // The operator exists only once the app has started, so the phone gets it afterwards.
    phone.operator = app.operator;
  });

  test('who has called it off and asks again is given his time, and isn’t signed in as whoever was here last', async () => {
    // With a token in the cache, a sign-in that fell back on it would show up among the requests.
    g.loginInfo.writeCacheFbToken('an old token');
    await ask();
    answer('cancel');
    await app.run(0.5);
    await app.tap('facebook_button');
    await app.run(4);
    expect(signIns()).toEqual([]);
  });

  test('who hasn’t waited for it and plays as a guest stays one', async () => {
    await ask();
    await app.reads('Login Facebook gagal');
    await app.tap('guest_button');
    await app.run(0.5);
    // By now the guest's sign-in is under way. A second request for the late token would make the
    // list longer than the one 'device'.
    answer('a token that comes late');
    await app.until(() => director.sceneName === 'Lobby');
    await app.run(1);
    expect(signIns()).toEqual(['device']);
  });

  test('whom it signs in late isn’t asked any more whether to play as a guest', async () => {
    Object.assign(app.host.storage, { isLasting: false });
    await ask();
    await app.reads('Login Facebook gagal');
    await app.tap('guest_button');
    // The question whether to go on as a guest must be open when the token arrives, since the test
    // is about its disappearance.
    await app.appears('btn_green');
    answer('a token that comes late');
    await app.run(0.2);
    expect(app.visible('btn_green')).toBe(false);
    await app.run(1);
    expect(signIns()).toEqual(['fb']);
  });
});

test('the OPPO edition reports its first start until the server has taken note', async () => {
  const query = 'edition=ludra_oppo';
  let app = await startApp({ query });
  // Reads app when called, so after the second start it counts the requests of the new world
  // alone.
  const reports = () => app.host.requests.filter(({ request }) => request.url.endsWith('client/logMsg')).length;
  await app.run(1);
  const { storage } = app.host;
  expect([reports(), storage.getItem('oppoChannelActive')]).toEqual([1, expect.stringMatching(/^"[0-9a-f]{32}"$/)]);
  // The same storage is handed on, so the second start finds the stored mark and sends no report.
  app = await startApp({ query, device: { storage } });
  await app.run(1);
  expect(reports()).toBe(0);
});

test.each([
  ['ludra', 'login_dealer_anim'],
  ['vindle', 'dealerNode'],
])('in the %s edition one dealer greets, %s', async (edition, dealer) => {
  const app = await startApp({ query: `edition=${edition}` });
  await app.run(1);
  // Both names are checked, so two dealers at once fail just as none would.
  expect(['login_dealer_anim', 'dealerNode'].filter((name) => app.visible(name))).toEqual([dealer]);
});
