import { g } from '../core/context';

/** If the player wants music, as loud as he wants it. */
export function playLobbyMusic(): void {
  const { settingInfo } = g.user;
  if (settingInfo && settingInfo.music !== 1) return;
  g._bgmId = g.audio.playMusic('DEFAULT');
  if (settingInfo) g.audio.setVolume(g._bgmId, settingInfo.volume / 100);
}

export function stopLobbyMusic(): void {
  g.audio.stopMusic(g._bgmId);
  g._bgmId = undefined;
}
