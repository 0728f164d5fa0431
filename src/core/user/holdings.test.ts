import { expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../context';
import { askWhatIsOwned, nowOwns } from './holdings';

test('a reply that was overtaken by news changes nothing that they told', () => {
  startCore();
  nowOwns({ chips: 100, ticket: 1 });
  const reply = askWhatIsOwned();
  nowOwns({ chips: 150 });
  reply({ chips: 100, exp: 35, ticket: 2 });
  expect(g.user).toMatchObject({ chips: 150, exp: 35, level: 3, ticket: 2 });
  askWhatIsOwned()({ chips: 90 });
  expect(g.user.chips).toBe(90);
});
