import { expect, it } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { noteOwnChips } from './ownChips';

it.each([
  ['all that he owns', 5000, 2000, 5000],
  ['all that he owns, which lies on his seat', 2000, 2000, 2000],
  ['what lies elsewhere', 0, 2000, 2000],
  ['a debt', -500, undefined, -500],
])('a server that tells %s leaves him the chips on his seat', (_, userChips, seatChips, chips) => {
  startCore();
  g.user.uid = 7;
  noteOwnChips({ players: [{ uid: 7, userChips, seatChips }] });
  expect(g.user.chips).toBe(chips);
});
