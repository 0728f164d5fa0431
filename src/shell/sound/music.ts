import { g } from '../../core/context';

/** If the player wants music, as loud as he wants it; what plays already goes on. */
export function playLobbyMusic(): void {
  const { settingInfo } = g.user;
  if (settingInfo && settingInfo.music !== 1) return;
  g._bgmId ??= g.audio.playMusic('DEFAULT');
  muteLobbyMusic(false);
}

/** Who looks at something else doesn't want to hear the game. */
export function muteLobbyMusic(isMuted: boolean): void {
  const volume = (g.user.settingInfo?.volume ?? 100) / 100;
  g.audio.setVolume(g._bgmId, isMuted ? 0 : volume);
}

export function stopLobbyMusic(): void {
  g.audio.stopMusic(g._bgmId);
  g._bgmId = undefined;
}
