/*
 * Gives chips to friends, follows them, finds strangers by id and makes or ends friendships. Each
 * test begins with the list of friends open in the lobby. Many cases are about timing: the list
 * changes under a finger, an answer is slower than the next question, or a card is closed before
 * its answer is there. The operator's world supplies the people and the balances.
 */
import { beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { Button, director, EditBox, touchInput } from '../../src/engine';
import { LongList } from '../../src/shell/lists/LongList';
import type { Friend } from '../../src/shell/people/friendRequests';
import { tapAt } from '../harness/fingers';
import { middleOf } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(2);
  await app.tap('lobby_friend_btn');
  await app.appears('FriendItem');
});

const world = () => app.operator.world;

/**
 * The box is on the search tab, so tab1 has to be opened first.
 */
async function search(id: number | string): Promise<void> {
  app.find('id_box').component(EditBox).text = String(id);
  await app.tap('btn_search');
}

test('a friend gets chips once a day and is followed to his table', async () => {
  const chips = g.user.chips;
  await app.tap('btn_give');
  await app.reads('Sukses berikan chip');
  expect(g.user.chips).toBeLessThan(chips);
  // The amount disappears from the button once the daily gift has been made.
  expect(app.find('FriendItem').get('btn_give/amount').active).toBe(false);
  const friend = app.text('FriendItem/name');
  await app.tap('btn_follow');
  await app.until(() => director.sceneName !== 'Lobby');
  // long names are cut short at a table
  await app.reads(friend.slice(0, 6));
});

test('a tap that comes just when friends change places gives chips to none of them, but news of them stop nobody', async () => {
  const { chips } = g.user;
  const list = app.find('list').component(LongList<Friend>);
  // Finds the spot without tapping it, so that the list can be changed between aiming and
  // touching.
  const place = await app.reach('btn_give');
  // Fresh objects for the same friends in the same order, as news of them would bring. The button
  // has to remain a target at once.
  list.show(list.seen.map((friend) => ({ ...friend })));
  expect(touchInput.targetAt(place.x, place.y)?.name).toBe('btn_give');
  // Now another friend lies under the same spot. A tap 0.1 later was meant for the one before and
  // must not count; after a longer pause the same tap is accepted.
  list.show([...list.seen].reverse());
  await app.run(0.1);
  tapAt(place);
  await app.run(1);
  expect(g.user.chips).toBe(chips);
  tapAt(place);
  await app.reads('Sukses berikan chip');
});

test('nobody is offered a gift that the purse no longer holds', async () => {
  const { accounts } = world();
  const player = accounts.byUid(g.user.uid)!;
  // Adds the difference, which may be negative, so the purse holds exactly 15,000: from 100,000 it
  // would take 85,000 away.
  accounts.addChips(player.uid, 15_000 - player.chips);
  const canGive = () =>
    app.find('list/content').children.map((friend) => friend.get('btn_give').component(Button).interactable);
  await app.until(() => canGive().includes(true));
  await app.tap('btn_give');
  await app.reads('Sukses berikan chip');
  // One gift has brought the purse so low that the button has to go dead for all friends, not just
  // for the one who got it.
  await app.until(() => !canGive().includes(true));
});

test('somebody is found by his id, and stays a friend until that is ended', async () => {
  const stranger = world().accounts.createBot(3_000_000_000_000);
  stranger.name = 'Raden Mas Panjang Sekali Namanya';
  await app.tap('tab1');
  await search(stranger.uid);
  await app.reads('3,000,000,000,000');
  await app.tap('btn_friend');
  await app.reads('Tambah teman sukses');
  // a double tap means one thing
  tapAt(middleOf(app.find('btn_friend')));
  await app.run(0.3);
  await app.tap('tab0');
  // Still in the list, so the second tap on the button, which now would end the friendship, has
  // been ignored.
  await app.reads('Raden Mas');
  await app.tap('tab1');
  await search(stranger.uid);
  await app.reads('Hapus teman');
  await app.tap('btn_friend');
  await app.reads('Hapus teman sukses');
  await app.tap('tab0');
  await app.run(0.5);
  // Compared by the beginning, since the list may show the long name shortened.
  expect(app.texts().some((text) => text.startsWith('Raden Mas'))).toBe(false);
});

test('who searches for another before the answer has come sees the other', async () => {
  const [first, second] = [1, 2].map(() => world().accounts.createBot(1000));
  await app.tap('tab1');
  await search(first!.uid);
  app.host.latency = 700;
  await app.run(0.03);
  // The first question is still under way with the long delay while the second gets a short one,
  // so the answers arrive in reverse order.
  app.host.latency = 20;
  await search(second!.uid);
  await app.reads(second!.name);
  // Long enough for the late answer to come in; it must not replace the second player on the card.
  await app.run(2);
  expect(app.text('player_card/label_id')).toBe(`ID: ${second!.uid}`);
});

// "own" stands for the player's own id, which is known only at run time. "1e" isn't a whole number
// of digits and is treated like an empty box.
test.each([
  ['', 'ID teman tidak bisa kosong'],
  ['1e', 'ID teman tidak bisa kosong'],
  ['own', 'Ini adalah ID Anda sendirian'],
  ['7', 'Tidak ada teman yang Anda mau carikan'],
])('searching for "%s" says what is wrong', async (id, words) => {
  await app.tap('tab1');
  await search(id === 'own' ? g.user.uid : id);
  await app.reads(words);
  expect(app.visible('person_card')).toBe(false);
});

test('a friendship that ends on his card leaves the list below', async () => {
  const friend = app.text('FriendItem/name');
  await app.tap('FriendItem/avatar');
  await app.reads('Hapus teman');
  // Slow enough for the card to be closed first. The list below must drop the friend even though
  // the card that asked is gone.
  app.host.latency = 400;
  await app.tap('btn_friend');
  // the card is closed before the answer is there
  await app.tap('OtherProfileView/BaseWindow/content_node/window_bg/btn_close');
  await app.reads('Hapus teman sukses');
  await app.run(1);
  expect(app.texts()).not.toContain(friend);
});
