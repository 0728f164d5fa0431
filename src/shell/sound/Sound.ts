import { g } from '../../core/context';
import { Button, type SoundId, sounds } from '../../engine';
import { clock } from '../../shared/clock';
import { random } from '../../shared/random';
import { type MusicKey, type Place, type SoundKey, soundsOf } from './soundsOf';

/** Milliseconds: so long a window may take to open after a tap. */
const SHORTLY = 500;

/** Heard in rows: each a little higher or lower than the one before, as real ones are. */
const IN_ROWS: readonly SoundKey[] = ['DEAL_CARD', 'DEAL_POKER', 'KORRIN_HUNDRED_BET_CHIP'];

/** Plays effects as the player's settings say; music is switched by who starts it. */
export class Sound {
  /** So many effects were asked for. */
  private played = 0;
  private clickedAt = Number.NEGATIVE_INFINITY;

  /** Every tap can be heard: what makes no sound of its own clicks. */
  init(): void {
    this.prepare(['CLICK_BUTTON', 'WINDOW_CLOSE']);
    Button.carryOut = (click) => {
      const { played } = this;
      click();
      if (this.played === played) this.playSound('CLICK_BUTTON');
    };
  }

  /** These will be heard soon; each then comes with its moment. */
  prepare(keys: readonly SoundKey[]): void {
    if (this.isOn) sounds.prepare(keys);
  }

  /** Everything else comes behind what somebody waits for. */
  keepAll(): void {
    if (this.isOn) sounds.keep(Object.values(soundsOf).flat());
  }

  /** What a tap brings about needn't click again. */
  get hasJustClicked(): boolean {
    return clock.now() - this.clickedAt < SHORTLY;
  }

  /** Nothing sounds in the background. Before sign-in there are no settings yet and all is at full volume. */
  playSound(key: SoundKey, isLooped = false, speed = speedOf(key)): SoundId | undefined {
    if (g.isBackGround) return undefined;
    this.played++;
    if (key === 'CLICK_BUTTON') this.clickedAt = clock.now();
    if (!this.isOn) return undefined;
    return sounds.play(key, { isLooped, speed, volume: Number(g.user?.settingInfo?.volume ?? 100) / 100 });
  }

  /** Who has switched sounds off needs none fetched. */
  private get isOn(): boolean {
    return Number(g.user?.settingInfo?.sound ?? 1) === 1;
  }

  stopSound(id: SoundId | undefined): void {
    sounds.stop(id);
  }

  /** What still sounds there doesn't follow who leaves. */
  leave(place: Place): void {
    sounds.stopAll(soundsOf[place]);
  }

  playMusic(key: MusicKey, isLooped = true): SoundId | undefined {
    return sounds.playMusic(key, { isLooped });
  }

  stopMusic(id?: SoundId): void {
    sounds.stop(id);
    sounds.stopMusic();
  }

  /** 0 to 1, while it plays. */
  setVolume(id: SoundId | undefined, volume: number): void {
    sounds.setVolume(id, volume);
  }
}

const speedOf = (key: SoundKey): number => (IN_ROWS.includes(key) ? 0.96 + 0.08 * random() : 1);

declare module '../../core/context' {
  interface Context {
    audio: Sound;
    /** The lobby's music, while it plays. */
    _bgmId?: SoundId;
  }
}
