/*
 * Plays sounds through the real `sounds` and `PageSound` on a fake audio context, a fake `fetch`
 * and a clock moved by hand. The fake `fetch` gives the file's name in place of its bytes,
 * decoding puts that name in the buffer, and `start` writes it to `started`, which the tests
 * compare. Time passes only through `clock.advance`, while `settled` lets pending promises finish.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, useClock } from '../../shared/clock';
import { PageSound } from './PageSound';
import { sounds } from './sounds';

/** A page's audio as browsers have it: silent until the page is touched. */
class FakeAudio extends EventTarget {
  static page: FakeAudio;
  readonly destination = {};
  readonly started: string[] = [];
  state = 'suspended';

  constructor() {
    super();
    FakeAudio.page = this;
  }

  /** Only a touch lets it run, and none has come. */
  async resume(): Promise<void> {}

  async suspend(): Promise<void> {
    this.state = 'suspended';
  }

  createGain = () => ({ gain: { value: 1 }, connect() {}, disconnect() {} });

  createBufferSource() {
    const { started } = this;
    const source = {
      buffer: { file: '' },
      playbackRate: {},
      connect() {},
      start: () => started.push(source.buffer.file),
    };
    return source;
  }

  decodeAudioData = async (file: string) => ({ file, duration: 1 });

  touch(): void {
    this.state = 'running';
    this.dispatchEvent(new Event('statechange'));
  }
}

/**
 * Waits on a real timer, so the manual clock stands still meanwhile.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));
let clock: ManualClock;
/** Milliseconds. */
let way: number;

beforeEach(() => {
  clock = new ManualClock();
  useClock(clock);
  way = 0;
  vi.stubGlobal('AudioContext', FakeAudio);
  vi.stubGlobal('addEventListener', () => {});
  vi.stubGlobal('fetch', async (file: string) => {
    // The file arrives only when a test has advanced the clock by `way`; with 0 it is there
    // without waiting.
    if (way) await new Promise<void>((arrived) => clock.after(way, arrived));
    return { ok: true, arrayBuffer: async () => file };
  });
  sounds.use({ tile: ['tile', 0.1], rain: ['rain', 1, 1], bell: ['bell', 0.5] }, '', new PageSound());
});

afterEach(() => vi.unstubAllGlobals());

test('the first touch brings the loops and what was asked for just now, not all that happened in silence', async () => {
  sounds.play('rain', { isLooped: true });
  // The tiles are asked for at 0 to 4000 ms and the bell at 5000. At the touch, at 5100, the
  // youngest tile is 1100 ms old and stays silent, the bell only 100.
  for (let i = 0; i < 5; i++) {
    sounds.play('tile');
    clock.advance(1000);
  }
  sounds.play('bell');
  await settled();
  expect(FakeAudio.page.started).toEqual([]);
  clock.advance(100);
  FakeAudio.page.touch();
  await settled();
  expect(FakeAudio.page.started).toEqual(['rain', 'bell']);

  // All twelve fall on one moment of the clock, so the first starts and eleven are refused; 33 ms
  // later the 25 ms are over and one more starts.
  for (let copies = 0; copies < 12; copies++) sounds.play('tile');
  clock.advance(33);
  sounds.play('tile');
  await settled();
  expect(FakeAudio.page.started).toEqual(['rain', 'bell', 'tile', 'tile']);
});

// Two delays count. On a running page a file may take 950 ms but not 1200; a page touched 100 ms
// after the request still plays the effect, one touched after 500 does not.
test.each([
  { arrives: 320, isHeard: true },
  { arrives: 950, isHeard: true },
  { arrives: 1200, isHeard: false },
  { arrives: 600, touched: 100, isHeard: true },
  { arrives: 600, touched: 500, isHeard: false },
  { arrives: 300, hidden: 5000, isHeard: false },
])('an effect whose file was on its way: $arrives ms, touched after $touched, hidden for $hidden', async (course) => {
  const { arrives, touched = 0, hidden = 0, isHeard } = course;
  way = arrives;
  sounds.play('bell');
  clock.advance(touched);
  FakeAudio.page.touch();
  await settled();
  if (hidden) sounds.rest(true);
  clock.advance(arrives - touched);
  await settled();
  clock.advance(hidden);
  FakeAudio.page.touch();
  await settled();
  expect(FakeAudio.page.started).toEqual(isHeard ? ['bell'] : []);
});
