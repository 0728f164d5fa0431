import { clock } from '../../shared/clock';
import { fetchBehind, fetchInParts, fetchOnce } from './fetchInParts';
import type { SoundEntry } from './manifest';
import { ASK_AGAIN } from './PictureFile';
import type { PlayOptions, SoundOutput, SoundVoice } from './SoundOutput';

/** Seconds. */
const MUSIC_FROM = 30;
/** MP3 files begin with a gap; a loop runs from behind it. */
const LOOP_START = 0.0512;
/** Milliseconds; what fell into a longer silence has been missed. */
const LONGEST_SILENCE = 300;
/** Milliseconds; so late an effect may come whose file was on its way. */
const LONGEST_WAY = 1000;

/**
 * Plays through the page's audio, which stays silent until the page is touched. Loops begin with that touch, effects
 * whose moment has passed are left out.
 */
export class PageSound implements SoundOutput {
  private context?: AudioContext;
  private isResting = false;
  private readonly buffers = new Map<string, Promise<AudioBuffer | undefined>>();
  private readonly kept = new Set<string>();
  /** Packed: not every browser keeps what came in parts. */
  private readonly music = new Map<string, Promise<ArrayBuffer>>();

  start(file: string, entry: SoundEntry, options: Required<PlayOptions>, ended: () => void): SoundVoice {
    const context = this.open();
    const gain = context.createGain();
    gain.gain.value = options.volume;
    gain.connect(context.destination);
    let source: AudioBufferSourceNode | undefined;
    let isStopped = false;
    const askedAt = clock.now();
    const silence = running(context).then(() => clock.now() - askedAt);
    const begin = async (buffer: AudioBuffer | undefined): Promise<void> => {
      const isMissed = (await silence) > LONGEST_SILENCE;
      // the page may have fallen silent again
      await running(context);
      if (isStopped) return;
      if (!buffer && options.isLooped) {
        clock.after(ASK_AGAIN * 1000, () => !isStopped && this.load(file, entry).then(begin));
        return;
      }
      if (!buffer || (!options.isLooped && (isMissed || clock.now() - askedAt > LONGEST_WAY))) {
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
        // unpacked a piece takes 30 MB
        if (entry[1] > MUSIC_FROM) this.buffers.delete(file);
        if (context.state === 'running') fadeOut(context, gain, source);
        else gain.disconnect();
      },
    };
  }

  prepare(file: string, entry: SoundEntry): void {
    void this.load(file, entry);
  }

  /** The device keeps them as they come; only what is played takes up memory. */
  async keep(files: readonly string[]): Promise<void> {
    for (const file of files) {
      // what will be heard soon goes first, the music too
      await Promise.all(this.buffers.values());
      if (this.buffers.has(file) || this.kept.has(file)) continue;
      this.kept.add(file);
      await fetchBehind(file).catch(() => this.kept.delete(file));
    }
  }

  rest(isResting: boolean): void {
    this.isResting = isResting;
    void (isResting ? this.context?.suspend() : this.context?.resume());
  }

  private open(): AudioContext {
    if (!this.context) {
      const context = new AudioContext();
      this.context = context;
      const wake = () => void context.resume();
      for (const event of ['pointerdown', 'touchend', 'keydown']) globalThis.addEventListener(event, wake, true);
      // what begins while nobody looks waits, too
      this.rest(this.isResting);
    }
    return this.context;
  }

  private load(file: string, [, seconds]: SoundEntry): Promise<AudioBuffer | undefined> {
    let loading = this.buffers.get(file);
    if (!loading) {
      const isMusic = seconds > MUSIC_FROM;
      loading = (isMusic ? this.fetchMusic(file) : fetchOnce(file).then((reply) => reply.arrayBuffer()))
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

  /** A piece is as large as a table with all its players, who shouldn't wait for it. */
  private async fetchMusic(file: string): Promise<ArrayBuffer> {
    const packed = this.music.get(file) ?? fetchInParts(file);
    this.music.set(file, packed);
    packed.catch(() => this.music.delete(file));
    // unpacking uses its bytes up
    return (await packed).slice(0);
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
