/*
 * Prints with a time stamp what a single player hears during two simulated minutes, 1200 steps of
 * 100 ms. Nothing is expected of the output, so the test fails only if something throws.
 */
import { test } from 'vitest';
import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import { startOperator } from '../../testing/startOperator';
import { korrinGame } from './korrinGame';

test('x', () => {
  const { clock, signIn, log } = startOperator({ games: [korrinGame] });
  const p = signIn('a');
  const line = p.openSocket().link((p.user['gameSvr'] as any).korrin[0]);
  line.send(
    KorrinProtocol.EVT_CLI_LOGIN,
    { uid: p.uid, loginKey: p.loginKey, version: '', processKey: 1, tid: 0, systemSelect: 1, autoSit: 1 },
    21,
  );
  const t0 = clock.now();
  let seen = 0;
  for (let i = 0; i < 1200; i++) {
    clock.advance(100);
    // `seen` counts the packets already printed, so each step prints only the new ones.
    for (const r of line.received.slice(seen)) {
      const pk = Object.values(KorrinProtocol).find((x) => x.command === r.command);
      console.log(
        ((clock.now() - t0) / 1000).toFixed(1),
        pk?.name,
        JSON.stringify((pk as any)?.read(r.body)).slice(0, 260),
      );
    }
    seen = line.received.length;
  }
  console.log(log);
});
