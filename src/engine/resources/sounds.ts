import { clock } from '../../shared/clock';
import { fetchInParts } from './fetchInParts';
import { ASK_AGAIN, loader } from './Loader';
import type { SoundEntry } from './manifest';

export type SoundId = number;

export interface PlayOptions {
  isLooped?: boolean;
  /** 0 to 1. */
  volume?: number;
  /** 1 is as recorded. */
  speed?: number;
}

/** What really makes sound; tests have one that only listens. */
export interface SoundOutput {
  start(file: string, entry: SoundEntry, options: Required<PlayOptions>, ended: () => void): SoundVoice;
  /** It will be asked for soon. */
  prepare?(file: string, entry: SoundEntry): void;
  /** Everything falls silent, and later goes on from there. */
  rest?(isResting: boolean): void;
}

export interface SoundVoice {
  setVolume(volume: number): void;
  stop(): void;
}

/** Seconds. */
const MUSIC_FROM = 30;
/** MP3 files begin with a gap; a loop runs from behind it. */
const LOOP_START = 0.0512;
/** Milliseconds; an effect that comes later than this belongs to nothing any more. */
const TOO_LATE = 300;
/** Milliseconds; the same sound started again within them only makes it louder. */
const AT_ONCE = 25;

/**
 * Plays through the page's audio, which stays silent until the page is touched. Loops begin with that touch, effects
 * whose moment has passed are left out.
 */
class PageSound implements SoundOutput {
  private context?: AudioContext;
  private readonly buffers = new Map<string, Promise<AudioBuffer | undefined>>();

  start(file: string, entry: SoundEntry, options: Required<PlayOptions>, ended: () => void): SoundVoice {
    const context = this.open();
    const gain = context.createGain();
    gain.gain.value = options.volume;
    gain.connect(context.destination);
    let source: AudioBufferSourceNode | undefined;
    let isStopped = false;
    const askedAt = clock.now();
    const begin = async (buffer: AudioBuffer | undefined): Promise<void> => {
      await running(context);
      if (isStopped) return;
      if (!buffer && options.isLooped) {
        clock.after(ASK_AGAIN * 1000, () => !isStopped && this.load(file, entry).then(begin));
        return;
      }
      if (!buffer || (!options.isLooped && clock.now() - askedAt > TOO_LATE)) {
        ended();
        return;
      }
      source = context.createBufferSource();
      source.buffer = buffer;
      source.playbackRate.value = options.speed;
      if (options.isLooped) {
        source.loop = true;
        if (buffer.duration > entry[1] + 0.01) {
          source.loopStart = LOOP_START;
          source.loopEnd = LOOP_START + entry[1];
        }
      } else source.onended = ended;
      source.connect(gain);
      source.start();
    };
    void this.load(file, entry).then(begin);
    return {
      setVolume: (volume) => {
        gain.gain.value = volume;
      },
      stop: () => {
        isStopped = true;
        if (context.state === 'running') fadeOut(context, gain, source);
        else gain.disconnect();
      },
    };
  }

  prepare(file: string, entry: SoundEntry): void {
    void this.load(file, entry);
  }

  rest(isResting: boolean): void {
    void (isResting ? this.context?.suspend() : this.context?.resume());
  }

  private open(): AudioContext {
    if (!this.context) {
      const context = new AudioContext();
      this.context = context;
      const wake = () => void context.resume();
      for (const event of ['pointerdown', 'touchend', 'keydown']) globalThis.addEventListener(event, wake, true);
      void context.resume();
    }
    return this.context;
  }

  private load(file: string, [, seconds]: SoundEntry): Promise<AudioBuffer | undefined> {
    let loading = this.buffers.get(file);
    if (!loading) {
      // A piece of music is as large as a table with all its players, who shouldn't wait for it.
      const bytes =
        seconds > MUSIC_FROM
          ? loader.rest().then(() => fetchInParts(file))
          : fetch(file).then((reply) => reply.arrayBuffer());
      loading = bytes
        .then((bytes) => this.open().decodeAudioData(bytes))
        .catch((error) => {
          console.warn(`Sound file "${file}" could not be played`, error);
          this.buffers.delete(file);
          return undefined;
        });
      this.buffers.set(file, loading);
    }
    return loading;
  }
}

/** Asking it to resume would end a rest in the background. */
function running(context: AudioContext): Promise<void> {
  return new Promise((resolve) => {
    const look = () => {
      if (context.state !== 'running') return;
      context.removeEventListener('statechange', look);
      resolve();
    };
    context.addEventListener('statechange', look);
    look();
  });
}

/** A sound that is cut off in the middle of a wave clicks. */
function fadeOut(context: AudioContext, gain: GainNode, source?: AudioBufferSourceNode): void {
  gain.gain.setTargetAtTime(0, context.currentTime, 0.012);
  source?.stop(context.currentTime + 0.06);
}

/** All sounds by key, each playing one with an id; ids that are gone are ignored. */
class Sounds {
  private entries: Record<string, SoundEntry> = {};
  private base = '';
  private output: SoundOutput = new PageSound();
  private readonly voices = new Map<SoundId, SoundVoice>();
  private readonly startedAt = new Map<string, number>();
  private lastId = 0;
  private music?: SoundId;

  use(entries: Record<string, SoundEntry>, base: string, output?: SoundOutput): void {
    this.entries = entries;
    this.base = base;
    this.startedAt.clear();
    if (output) this.output = output;
  }

  play(key: string, options: PlayOptions = {}): SoundId | undefined {
    const entry = this.entries[key];
    const { isLooped = false, volume = 1, speed = 1 } = options;
    if (!entry || (!isLooped && this.hasJustStarted(key))) return undefined;
    const id = ++this.lastId;
    const ended = () => this.voices.delete(id);
    this.voices.set(id, this.output.start(this.base + entry[0], entry, { isLooped, volume, speed }, ended));
    return id;
  }

  /** Fetches what will be heard soon, so that it comes with its moment. */
  prepare(keys: readonly string[]): void {
    for (const key of keys) {
      const entry = this.entries[key];
      if (entry) this.output.prepare?.(this.base + entry[0], entry);
    }
  }

  /** One piece of music at a time. */
  playMusic(key: string, options: PlayOptions = {}): SoundId | undefined {
    this.stop(this.music);
    this.music = this.play(key, { isLooped: true, ...options });
    return this.music;
  }

  stopMusic(): void {
    this.stop(this.music);
    this.music = undefined;
  }

  stop(id: SoundId | undefined): void {
    if (id === undefined) return;
    this.voices.get(id)?.stop();
    this.voices.delete(id);
  }

  setVolume(id: SoundId | undefined, volume: number): void {
    if (id !== undefined) this.voices.get(id)?.setVolume(volume);
  }

  rest(isResting: boolean): void {
    this.output.rest?.(isResting);
  }

  /** Cards of five players that turn together are one sound, not five on top of each other. */
  private hasJustStarted(key: string): boolean {
    const now = clock.now();
    const passed = now - (this.startedAt.get(key) ?? Number.NEGATIVE_INFINITY);
    if (passed >= 0 && passed < AT_ONCE) return true;
    this.startedAt.set(key, now);
    return false;
  }
}

export const sounds = new Sounds();
