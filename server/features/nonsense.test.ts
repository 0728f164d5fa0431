import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { pick, randomInt, seededRandom } from '../../src/shared/random';
import { startOperator, type TestPlayer } from '../testing/startOperator';

const REQUESTS = 5000;
const HALF_AN_HOUR = 30 * 60_000;
const NONSENSE = [
  ...['', '-1', '0', '1', '2', '3', '10', '1901', '50000', '9999999999999999', '1e9', 'NaN', 'null', '[]', '[{}]'],
  ...['__proto__', 'm', 'zq', 'vindle', 'korrinHundred', 'wealth', 'txt', 'magic', '081234567890', 'PASARMALAM'],
];
/** Under which other names answers tell what a path asks for. */
const KNOWN_AS: Record<string, string> = { goodsId: 'gid', itemId: 'paymentId', dstUid: 'uid', otherUid: 'uid' };

test('whatever is asked in whatever order, nothing breaks and nobody owes anything', () => {
  const { operator, signIn, clock, log } = startOperator();
  const { accounts } = operator.world;
  const random = seededRandom(11);
  const players = [signIn('a'), signIn('b')];
  const seen = new Map<string, Set<string>>();
  const succeeded = new Set<string>();

  const learn = (value: unknown, name = ''): void => {
    if (typeof value === 'object' && value) for (const [key, inner] of Object.entries(value)) learn(inner, key);
    else seen.set(name, (seen.get(name) ?? new Set()).add(String(value)));
  };
  const invent = (name: string) => {
    const known = [...(seen.get(KNOWN_AS[name] ?? name) ?? [])];
    return pick(known.length && random() < 0.7 ? known : NONSENSE, random);
  };

  /** Answers say which fields a path reads, and other answers what could stand in them. */
  const ask = (player: TestPlayer, path: string) => {
    const form: Record<string, string> = {};
    for (let tries = 0; tries < 12; tries++) {
      const reply = player.post(path, form);
      learn(reply);
      if (reply.ret === 0) succeeded.add(path);
      if (reply['href']) {
        const { pathname } = new URL(String(reply['href']));
        operator.request({ method: 'POST', path: pathname, form: { answer: 'pay' } });
      }
      const [, missing] = /^"(\w+)"/.exec(String(reply['error'])) ?? [];
      if (reply.ret !== ErrorCode.ERR_PARAM || !missing) return;
      form[missing] = invent(missing);
    }
  };

  for (let i = 0; i < REQUESTS; i++) {
    const path = pick(operator.paths, random);
    const player = pick(players, random);
    ask(player, path);
    accounts.noteHand(player.uid, { gameType: pick(['zq', 'korrin'], random), hasWon: random() < 0.4, won: 0 });
    if (i % 20 === 0) clock.advance(randomInt(0, HALF_AN_HOUR, random));
    for (const { uid } of players) {
      const { chips, exp, props } = accounts.byUid(uid)!;
      const owned = [chips, exp, ...Object.values(props)];
      expect(
        owned.every((count) => Number.isSafeInteger(count) && count >= 0),
        `${path}: ${owned}`,
      ).toBe(true);
    }
  }
  expect(log.filter((line) => line.includes('failed'))).toEqual([]);
  expect(succeeded.size / operator.paths.length).toBeGreaterThan(0.8);
});
