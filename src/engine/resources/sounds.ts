import { clock } from '../../shared/clock';
import type { SoundEntry } from './manifest';
import { PageSound } from './PageSound';
import type { PlayOptions, SoundOutput, SoundVoice } from './SoundOutput';

export type SoundId = number;

/** Milliseconds; the same sound started again within them only makes it louder. */
const AT_ONCE = 25;

/** All sounds by key, each playing one with an id; ids that are gone are ignored. */
class Sounds {
  private entries: Record<string, SoundEntry> = {};
  private base = '';
  private output: SoundOutput = new PageSound();
  private readonly voices = new Map<SoundId, { key: string; voice: SoundVoice }>();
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
    const voice = this.output.start(this.base + entry[0], entry, { isLooped, volume, speed }, ended);
    this.voices.set(id, { key, voice });
    return id;
  }

  /** Fetches what will be heard soon, so that it comes with its moment. */
  prepare(keys: readonly string[]): void {
    for (const key of keys) {
      const entry = this.entries[key];
      if (entry) this.output.prepare?.(this.base + entry[0], entry);
    }
  }

  /** Lets the device have what may be heard one day, behind everything that somebody waits for. */
  keep(keys: readonly string[]): void {
    const known = keys.filter((key) => key in this.entries);
    this.output.keep?.(known.map((key) => this.base + this.entries[key]![0]));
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
    this.voices.get(id)?.voice.stop();
    this.voices.delete(id);
  }

  stopAll(keys: readonly string[]): void {
    for (const [id, { key }] of [...this.voices]) if (keys.includes(key)) this.stop(id);
  }

  setVolume(id: SoundId | undefined, volume: number): void {
    if (id !== undefined) this.voices.get(id)?.voice.setVolume(volume);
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
