/*
 * Plays through the card that opens on a tap on another player's seat at a ludra table: throwing a
 * magic emoji, enlarging the portrait, adding and deleting a friend. Each test starts with the
 * card of a seated neighbour open, and opens it anew where an action has closed it. Results are
 * read both on the screen and in the operator's account, which matters most where an answer is
 * lost on the way.
 */
import { beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;
let neighbour: { uid: number; seatId: number };

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'ludra', { chips: 1_000_000 });
  const others = () => (g.ludraLoginResponse?.sitDownPlayers ?? []).filter(({ uid }) => uid !== g.user.uid);
  // The first other player is taken without a check below, so somebody must be sitting there by
  // then.
  await app.until(() => others().length > 0);
  neighbour = others()[0]!;
  await openCard();
});

async function openCard(): Promise<void> {
  await app.tap(`seat${neighbour.seatId}`);
  await app.appears('RoomProfileView');
}

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

test('a magic emoji flies to the other player and is used up', async () => {
  const magic = account().props['magic']!;
  await app.tap('MagicItem');
  await app.appears('MagicNode');
  expect(app.visible('RoomProfileView')).toBe(false);
  expect(account().props['magic']).toBe(magic - 1);
});

test('who has left in the meantime can no longer be hit', async () => {
  const { uid, seatId } = neighbour;
  // Only the app hears of this departure; the card stays open and its button is tapped afterwards.
  g.eventCenter.emit('LudraBeanEvent.EVT_BROADCAST_STAND_UP', { uid, seatId, reason: 0 });
  await app.tap('MagicItem');
  await app.reads('sudah tinggalkan');
});

test('his picture can be seen as large as the screen', async () => {
  await app.tap('RoomProfileView/BaseWindow/content_node/window_bg/portrait/head');
  await app.appears('BigHeadView');
});

test('one whose answer got lost is taken off once, also on the card that is open by then', async () => {
  const magic = account().props['magic']!;
  app.host.loseAnswer('prop_shop/useMagic');
  await app.tap('MagicItem');
  // The card is opened again while the lost answer is still unsettled, so its count has to be
  // right without another opening.
  await openCard();
  await app.run(3);
  expect(g.user.magic).toBe(magic - 1);
  // The brackets of the rich text enclose the whole number: with 10 before, '>9<' matches, while
  // 19 would not.
  expect(app.text('hint')).toContain(`>${magic - 1}<`);
});

test('friends are made and lost, though nobody hears the answer', async () => {
  app.host.loseAnswer('friend/add');
  await app.tap('btn_friend');
  await app.reads('Tambah teman sukses');
  await openCard();
  await app.reads('Hapus teman');
  app.host.loseAnswer('friend/delete');
  await app.tap('btn_friend');
  await app.reads('Hapus teman sukses');
  await app.reads('Tambah');
});
