/*
 * Tests how players talk at a ludra table: chat, emojis, gifts and thrown magics. Before each test
 * the player sits with at least two others, against whom the operator really plays, so his own
 * turn comes round and sweeps the windows aside. Most tests therefore wait for betweenTurns before
 * they open anything. What is under way shows as children of the 'talk' node, and what was spent
 * or given is checked in the operator's accounts.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent, TableBeanEvent } from '../../src/core/events';
import { EditBox, type Node, Sprite } from '../../src/engine';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import { TableSeat } from '../../src/table/seats/TableSeat';
import { throwMagic } from '../../src/table/talk/throwMagic';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
  // More than one other player is needed, because the gift between others takes a giver and a
  // receiver.
  await app.until(() => seats().filter((seat) => seat.player && !seat.isMySelf).length > 1);
});

/**
 * Children without a seat component are dropped. The seats are looked up at each call, so a
 * rebuilt table gives the new ones.
 */
const seats = () => app.find('seat_layer').children.flatMap((node) => node.getComponent(TableSeat) ?? []);
const mySeat = () => seats().find((seat) => seat.isMySelf)!;
const neighbour = () => seats().find((seat) => seat.player && !seat.isMySelf)!;
const account = (uid: number) => app.operator.world.accounts.byUid(uid)!;
/**
 * Bubbles, emojis, gifts and magics are all children of this node while they are shown, so the
 * tests tell them apart by name.
 */
const flying = (): readonly Node[] => app.find('talk').children;

/** Until somebody else thinks: the own turn sweeps windows and panels aside. */
const betweenTurns = () => app.until(() => g.ui.window.getIsInside(), 30);

it('a new head stays on the seat after a look at another app', async () => {
  // The test is reversed on purpose: a head that comes with the app has a picture path, an
  // uploaded one has none.
  const hasPicture = () => !mySeat().node.get('userinfo_node/head/head_node/sprite_head').component(Sprite).picturePath;
  expect(hasPicture()).toBe(false);
  g.user.bPic = 'uploads/new.jpg';
  g.eventCenter.emit(DataBeanEvent.EVT_USER_PIC_CHANGE);
  // Coming back makes the table load its state anew, which must not put the old head back on the
  // seat.
  await app.lookAway(2);
  await app.run(0.1);
  expect(hasPicture()).toBe(true);
});

describe('the chat', () => {
  // Gives back the edit box, because its text tells the outcome: emptied when the line was taken,
  // unchanged when it is kept for another try.
  async function write(line: string): Promise<EditBox> {
    await betweenTurns();
    if (!app.visible('ChatPanel')) await app.tap('room_chat_btn');
    const editBox = app.find('ChatPanel/editBox').component(EditBox);
    editBox.text = line;
    await app.tap('sendBtn');
    await app.run(0.2);
    return editBox;
  }

  it('shows a line beside the speaker’s seat and keeps it in the record', async () => {
    const editBox = await write('Halo <size=90>semua</size>');
    expect(editBox.text).toBe('');
    await app.until(() => flying().some(({ name }) => name === 'ChatMessageBubble'));
    // The bubble holds the angle brackets as entities, so a player's size tag is shown as text and
    // doesn't enlarge his line. The record below holds the line as it was written.
    expect(app.text('ChatMessageBubble')).toBe('Halo &lt;size=90&gt;semua&lt;/size&gt;');
    await app.until(() => !app.visible('ChatPanel'));
    await app.run(5.5);
    expect(app.text('ChatMyRecordItem/bubble/message')).toBe('Halo <size=90>semua</size>');
  });

  it('lets him who writes during his own turn write on when that is over', async () => {
    // Here the wait is for the opposite of betweenTurns: the windows have been moved out, which
    // marks the own turn.
    await app.until(() => !g.ui.window.getIsInside(), 60);
    await app.run(0.5);
    await app.tap('room_chat_btn');
    await app.tap('ChatPanel/editBox');
    await betweenTurns();
    expect(app.find('ChatPanel/editBox').component(EditBox).isFocused).toBe(true);
  });

  // A line made of nothing but an emoji is refused with the same words as an empty one.
  it.each([
    ['', 'Konten tidak boleh kosong'],
    ['😀', 'Konten tidak boleh kosong'],
  ])('refuses "%s"', async (line, why) => {
    await write(line);
    await app.reads(why);
  });

  it('lets nobody talk who only looks on, and keeps what can’t be sent without a line', async () => {
    g.isSelfSit = false;
    const editBox = await write('Halo semua');
    await app.reads('Duduk dulu');
    // A line refused for want of a chair is cleared, unlike the one written without a connection
    // further down.
    expect(editBox.text).toBe('');
    await app.goes('ChatPanel', 1);
    g.isSelfSit = true;
    app.host.cut();
    expect((await write('Halo semua')).text).toBe('Halo semua');
  });

  it('keeps the line of who has stood up since, but shows it beside nobody', async () => {
    // Nobody at the table has this uid, so there is no seat beside which a bubble could appear;
    // the record needs none.
    const msg = JSON.stringify({ broadcastType: 'user_3', uid: 1, message: 'Sampai jumpa' });
    g.eventCenter.emit(LudraBeanEvent.EVT_BROADCAST_USER_TABLE_MSG, { msg });
    await betweenTurns();
    await app.tap('room_chat_btn');
    await app.tap('tab2');
    expect(app.text('ChatOtherRecordItem/bubble/message')).toBe('Sampai jumpa');
    expect(flying().some(({ name }) => name === 'ChatMessageBubble')).toBe(false);
  });

  it('makes room for the own turn, stays away after it and still has what was begun', async () => {
    await betweenTurns();
    await app.tap('room_chat_btn');
    // The line is typed but not sent, so it must outlive the panel's closing.
    app.find('ChatPanel/editBox').component(EditBox).type('Halo sem');
    expect(await waitForTurn(app)).toBe(true);
    await app.goes('ChatPanel', 1);
    // Laying a tile ends the own turn, after which the panel must stay closed until it is asked
    // for.
    await layTile(app);
    await betweenTurns();
    await app.run(0.5);
    expect(app.visible('ChatPanel')).toBe(false);
    await app.tap('room_chat_btn');
    expect(app.text('ChatPanel/editBox')).toBe('Halo sem');
  });

  it('sends a loudspeaker line to everybody and counts down', async () => {
    // The stock is set on both sides: the operator's decides whether the line is sent, the
    // client's whether the player may try.
    account(g.user.uid).props['speaker'] = 1;
    g.user.speaker = 1;
    await betweenTurns();
    await app.tap('room_chat_btn');
    await app.tap('ChatPanel/speaker');
    expect((await write('Siapa mau main?')).text).toBe('');
    await app.reads('Gunakan speaker sukses');
    // The cleared box alone would only show that the client let go of the line; the operator must
    // also have taken the loudspeaker.
    expect(account(g.user.uid).props['speaker']).toBe(0);
  });

  it('keeps a line for everybody while there is no loudspeaker', async () => {
    account(g.user.uid).props['speaker'] = 0;
    g.user.speaker = 0;
    await betweenTurns();
    await app.tap('room_chat_btn');
    await app.tap('ChatPanel/speaker');
    expect((await write('Halo?')).text).toBe('Halo?');
    await app.reads('Anda belum punya speaker');
  });

  it('shows an emoji on the face of who sent it', async () => {
    await betweenTurns();
    await app.tap('room_chat_btn');
    await app.tap('emoji7');
    await app.until(() => flying().some(({ name }) => name === 'EmojiAnim'));
    // The animation has to remove itself, or the node would fill up with spent emojis.
    await app.run(3);
    expect(flying().filter(({ name }) => name === 'EmojiAnim')).toEqual([]);
  });
});

it('flies a gift to a neighbour, who wears it and says thanks', async () => {
  const receiver = neighbour();
  await betweenTurns();
  await app.tap(`seat${receiver.seatId}/gift_shop_button`);
  await app.tap('GiftItem');
  // The button's label shows that the shop was opened for the neighbour whose seat was tapped.
  expect(app.text('confirmBtn')).toBe('Berikan');
  await app.tap('confirmBtn');
  await app.until(() => flying().some(({ name }) => name === 'GiftIconView'));
  // The shop has closed by now, so it doesn't cover the flight.
  expect(g.ui.window.hasWindowShow()).toBe(false);
  await app.until(() => receiver.player?.giftId === 101, 2);
  expect(account(receiver.player!.uid).giftId).toBe(101);
  // The gift must end up with the neighbour alone; the giver's own seat stays without one.
  expect(mySeat().player?.giftId).toBe(0);
  await app.until(() => flying().some(({ name }) => name === 'ChatMessageBubble'), 4);
});

it('a gift between others leaves his windows alone', async () => {
  // Takes the first two seated players who aren't the user; the wait before each test makes sure
  // that there are two.
  const [giver, receiver] = seats().flatMap(({ player, isMySelf }) => (player && !isMySelf ? player : []));
  await betweenTurns();
  g.ui.showWindow('FadaView');
  await app.appears('FadaView');
  const { uid, seatId } = giver!;
  g.eventCenter.emit(TableBeanEvent.EVT_UPDATE_SEND_GIFT, {
    uid,
    seatId,
    giftId: 101,
    deltaLike: 0,
    dstInfo: [receiver!],
  });
  await app.until(() => flying().some(({ name }) => name === 'GiftIconView'));
  // Compare the gift he sends himself, after which no window is left: somebody else's gift must
  // not close what he is reading.
  expect(g.ui.window.hasWindowShow()).toBe(true);
});

it('lets a missile rise, fall and vanish with its smoke', async () => {
  throwMagic(12, neighbour().player!);
  await app.until(() => flying().some(({ name }) => name === 'MagicNode'));
  // The node is held from here on, as it can't be found under 'talk' once it has gone. isValid
  // then tells whether it was really destroyed.
  const missile = flying().find(({ name }) => name === 'MagicNode')!;
  await app.run(6);
  expect(missile.isValid).toBe(false);
});

it.each([true, false])(
  'an emoji flies each time it is thrown, also after a lost answer; with wishes: %s',
  async (knows) => {
    if (!knows) {
      g.user.wishes = 0;
      // The answer isn't JSON, so the client learns nothing about its wishes and has to throw all
      // the same.
      app.host.answer('users/wishOutcome', '<html>');
    }
    const { player } = neighbour();
    const magics = () => flying().filter(({ name }) => name === 'MagicNode').length;
    const { props } = account(g.user.uid);
    for (const left of [19, 18]) {
      // Only the first throw loses its answer. The stock goes from 20 to 19, so asking again must
      // not cost a second piece, which would leave 18.
      if (left === 19) app.host.loseAnswer('useMagic');
      throwMagic(1, player!);
      await app.until(() => magics() === 1, 2);
      await app.wait(8);
      // Operator and client must agree after each throw; a client that missed the lost answer
      // would still show the old number.
      expect([props['magic'], g.user.magic]).toEqual([left, left]);
    }
  },
);
