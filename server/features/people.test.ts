/*
 * Tries each unfit name on a fresh player and expects ERR_PARAM; 101 letters is one past the
 * limit.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator } from '../testing/startOperator';

test.each(['', 'x'.repeat(101), 'Budi😀', 'Bu\u202Edi', '\u200B', 'Sistem', 'S I S T E M :'])(
  'nobody is called "%s"',
  (name) => {
    const player = startOperator().signIn('a');
    expect(player.post('users/edit', { name, gender: 'm' }).ret).toBe(ErrorCode.ERR_PARAM);
  },
);
