import { expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { missNews } from '../../core/news';
import { ErrorCode } from '../../protocol/errorCode';

test.each([
  ['again when the server had trouble', ErrorCode.ERR_INNER, 2],
  ['no more when he is signed in elsewhere', ErrorCode.ERR_NOT_LOGIN, 1],
])('what a player owns is asked for %s', (_, ret, questions) => {
  const { host, clock } = startCore();
  g.user = { ...g.user, uid: 5, loginKey: 'k' };
  missNews();
  host.requests.at(-1)!.reply({ ret });
  clock.advance(3000);
  expect(host.requests.filter(({ request }) => request.url.endsWith('users/info'))).toHaveLength(questions);
});
