import { g } from '../../core/context';
import { type SoundId, sounds } from '../../engine';
import type soundList from '../../resources/audio/sounds.json';

export type MusicKey = 'DEFAULT';
export type SoundKey = Exclude<keyof typeof soundList, MusicKey>;

/** Plays effects as the player's settings say; music is switched by who starts it. */
export class Sound {
  init(): void {}

  /** Nothing sounds in the background. Before sign-in there are no settings yet and all is at full volume. */
  playSound(key: SoundKey, isLooped = false): SoundId | undefined {
    if (g.isBackGround) return undefined;
    const settings = g.user?.settingInfo;
    if (!settings) return sounds.play(key, { isLooped });
    if (Number(settings.sound) !== 1) return undefined;
    return sounds.play(key, { isLooped, volume: Number(settings.volume) / 100 });
  }

  stopSound(id: SoundId | undefined): void {
    sounds.stop(id);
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

declare module '../../core/context' {
  interface Context {
    audio: Sound;
    /** The lobby's music, while it plays. */
    _bgmId?: SoundId;
  }
}
