/*
 * Tests friends, their gifts and the search through the posts of signed-in players, with a fresh
 * operator for each test. Chips are read from the accounts and letters from the mailbox, so a gift
 * is followed from the giver's purse to the friend's letter. The clock is moved by hand to reach
 * the next day or a bot's answer.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator } from '../testing/startOperator';

interface Friend {
  uid: number;
  chips: number;
  is_online: number;
  onlineInfo?: { svrType: string; tid: number; tableType: number };
  send_enabled: number;
  send_friend_chips: number;
}

const friendsOf = (player: ReturnType<ReturnType<typeof startOperator>['signIn']>) =>
  player.post('friend/list', { new: 1 })['info'] as Friend[];

test('a newcomer finds friends, some of them at tables that he can afford', () => {
  const { signIn, operator } = startOperator();
  const player = signIn('a');
  const friends = friendsOf(player);
  // Sorted and reversed, the flags must equal the list as it came: everybody online stands before
  // everybody away.
  expect(friends.map(({ is_online }) => is_online)).toEqual(
    friends
      .map(({ is_online }) => is_online)
      .sort()
      .reverse(),
  );
  const { svrType, tid, tableType } = friends[0]!.onlineInfo!;
  // The address in the list must lead to a table that exists, not just look like one.
  expect(operator.world.tables.game(svrType)!.findTable(tid)).toMatchObject({ tid, tableType });
  // Asking again finds the friend at the same table; a second list must not seat him elsewhere.
  expect(friendsOf(player)[0]).toMatchObject({ onlineInfo: { tid } });
  expect(player.post('mail/list', { type: 2 })).toMatchObject({ info: [{ get: 0 }] });
});

test('a friend gets chips once a day, in a letter that the giver has paid for', () => {
  const { signIn, operator, clock } = startOperator();
  const [giver, friend] = [signIn('a'), signIn('b')];
  const chipsOf = ({ uid }: { uid: number }) => operator.world.accounts.byUid(uid)!.chips;
  const send = () => giver.post('friend/send', { dstUid: friend.uid });
  // The account exists, but nobody has added it as a friend yet, and that is enough for a refusal.
  expect(send().ret).toBe(ErrorCode.ERR_NOT_FOUND);
  giver.post('friend/add', { dstUid: friend.uid });
  const before = chipsOf(giver);
  expect(send()).toEqual({ ret: 0, send_enabled: 0 });
  expect(send().ret).toBe(ErrorCode.ERR_OVERR_LIMIT);
  const [letter] = friend.post('mail/list', { type: 2 })['info'] as { id: number }[];
  const { gift } = friend.post('mail/getGiftAll', { id: letter!.id, type: 2 }) as { gift?: { chips: number } };
  // The giver is short by exactly what the letter held, so the refused second gift cost nothing.
  expect(chipsOf(giver)).toBe(before - gift!.chips);
  clock.advance(24 * 3600 * 1000);
  expect(send().ret).toBe(0);
});

test('a name in a letter promises no chips and shows no pictures', () => {
  const { signIn } = startOperator();
  const [giver, friend] = [signIn('a'), signIn('b')];
  // The name is full of the signs that a letter uses for its own markup. The pattern below allows
  // them only after the name, where the letter itself puts the 10,000 chips.
  giver.post('users/edit', { name: '<9000000>&chips&|VIP|', gender: 'm' });
  giver.post('friend/add', { dstUid: friend.uid });
  giver.post('friend/send', { dstUid: friend.uid });
  const [letter] = friend.post('mail/list', { type: 2 })['info'] as { content: string }[];
  expect(letter!.content).toMatch(/^[^<>|&]+<br><10000> &chips&$/);
});

test('a bot returns the gift', () => {
  const { signIn, clock } = startOperator();
  const player = signIn('a');
  const [friend] = friendsOf(player);
  const letters = () => (player.post('mail/list', { type: 2 })['info'] as unknown[]).length;
  const before = letters();
  player.post('friend/send', { dstUid: friend!.uid });
  // A minute is well past the 20 seconds that a bot waits before it writes back.
  clock.advance(60_000);
  expect(letters()).toBe(before + 1);
});

test('people are found by their id', () => {
  const { signIn } = startOperator();
  const [player, other] = [signIn('a'), signIn('b')];
  const search = (otherUid: number) => player.post('friend/search', { otherUid });
  expect(search(5).ret).toBe(ErrorCode.ERR_NOT_FOUND);
  expect(search(other.uid)).toMatchObject({ uid: other.uid, hand: 0, winRate: 0, is_friend: 0 });
  player.post('friend/add', { dstUid: other.uid });
  expect(search(other.uid)).toMatchObject({ is_friend: 1 });
});
