/*
 * Checks when the diagnostic log is uploaded and shortened, and what probing a proxy leaves in it.
 * The tests answer requests and sockets by hand and move the clock themselves, then read the log
 * file to see the result.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { StoredFiles } from '../../platform/phone/StoredFiles';
import { CLI_HEART_BEAT, framePacket, openFrame, SVR_HEART_BEAT } from '../../protocol';
import { broadcasts } from '../../start/pushes';
import { g } from '../context';
import { DataAnalyser } from './DataAnalyser';

const FILE = 'cache/logCache';

let world: ReturnType<typeof startCore>;
let files: StoredFiles;

beforeEach(() => {
  world = startCore();
  files = new StoredFiles();
  // The files must be in place before init, which makes the log folder only on a host that has
  // files.
  Object.assign(world.host, { files });
  g.analyser = new DataAnalyser();
  g.analyser.init();
  g.user.uid = 5;
});

test('a log that has grown is sent, and only what was answered for is forgotten', () => {
  g.analyser.writeFile('x'.repeat(204_000));
  expect(world.host.requests).toEqual([]);
  g.analyser.writeFile('y'.repeat(1000));
  const [lost] = world.host.requests;
  expect(lost!.fields).toMatchObject({ flag: 'clientLog', key: '5', value: files.read(FILE) });
  lost!.reply('', 502);
  expect(files.size(FILE)).toBeGreaterThan(205_000);

  // The second call finds the first request still running and returns, so requests[1] is the only
  // new one.
  for (const _ of ['wanted', 'wanted once more']) g.analyser.upload();
  files.append(FILE, 'written meanwhile');
  world.host.requests[1]!.reply({ ret: 1 });
  expect(files.read(FILE)).toBe('written meanwhile');
});

test('the operator learns for a minute how a proxy is reached from here', () => {
  const order = { type: 4, ip: 'probe.test', port: '9' };
  broadcasts[4]!(order);
  broadcasts[4]!(order);
  expect(world.host.sockets.map(({ address }) => address)).toEqual(['ws://probe.test:9']);
  const proxy = world.host.sockets[0]!;
  proxy.open();
  world.clock.advance(5000);
  const probe = CLI_HEART_BEAT.read(openFrame(proxy.received[0]!)!.body).record!;
  world.clock.advance(120);
  proxy.send(framePacket(SVR_HEART_BEAT, SVR_HEART_BEAT.write(probe)));
  // The probes 10, 15 and 20 s after opening get no answer. At 15 s three are sent and the last
  // answer was to number 0, so 3 - 0 reaches the limit and one loss is logged.
  world.clock.advance(15_000);
  const delays = [...files.read(FILE)!.matchAll(/\|d=(\d+)\|q=([^|]+)/g)].map(([, delay, range]) => [delay, range]);
  expect(delays).toEqual([
    ['120', '100-299ms'],
    ['20000', 'na'],
  ]);
  world.clock.advance(60_000);
  expect([proxy.state, world.host.requests.length]).toEqual(['closed', 1]);
});
