import { afterEach, expect, test, vi } from 'vitest';
import { ManualClock, useClock } from '../../shared/clock';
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

afterEach(() => vi.unstubAllGlobals());

test('the first touch brings the loops and what was asked for just now, not all that happened in silence', async () => {
  const clock = new ManualClock();
  useClock(clock);
  vi.stubGlobal('AudioContext', FakeAudio);
  vi.stubGlobal('addEventListener', () => {});
  vi.stubGlobal('fetch', async (file: string) => ({ arrayBuffer: async () => file }));
  const settled = () => new Promise((resolve) => setTimeout(resolve, 5));
  sounds.use({ tile: ['tile', 0.1], rain: ['rain', 1, 1], bell: ['bell', 0.5] }, '');

  sounds.play('rain', { isLooped: true });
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

  for (let copies = 0; copies < 12; copies++) sounds.play('tile');
  clock.advance(33);
  sounds.play('tile');
  await settled();
  expect(FakeAudio.page.started).toEqual(['rain', 'bell', 'tile', 'tile']);
});
