import { g } from '../../core/context';
import { host } from '../../platform/host';
import type { RewardedVideo } from '../../platform/instantGames';
import { config } from '../../shared/config';

declare module '../../core/context' {
  interface Context {
    fbSdk: FbSdk;
  }
}

export const ShareIntent = { INVITE: 'INVITE', REQUEST: 'REQUEST', CHALLENGE: 'CHALLENGE', SHARE: 'SHARE' } as const;

/** The only picture worth keeping: every invitation carries it. */
const KEPT_PICTURE = 'invite';
const ADS_ARE_OFFERED = 'getInterstitialAdAsync';

export interface InstantShare {
  intent: keyof typeof ShareIntent;
  base64Image: string;
  text: string;
  customData?: object;
}

/** A message with a picture into the conversation with one player. */
export interface InstantMessage {
  playerId: string;
  /** Names one of the operator's pictures for messages. */
  imgKey: keyof typeof g.user.messengerImgUrl;
  text: string;
  cta?: string;
  template?: string;
  customData?: object;
  strategy?: string;
  notification?: string;
}

interface PlayRequest {
  onSuccess?: () => void;
  onFailed?: (reason: 'notReady' | 'failed') => void;
}

/** Sharing, invitations and advertisements where the game is played as an Instant Game; elsewhere nobody asks. */
export class FbSdk {
  private invitePicture = '';
  private readonly videos: RewardedVideo[] = [];
  private isPreloading = false;
  private isShowingAd = false;
  /** Who asked while no video was ready. */
  private waiting?: PlayRequest;

  /** Runs `onDone` with the picture in Base64 form, as the content server keeps it. */
  requestBase64Image(key: string, url: string, onDone: (picture: string) => void): void {
    if (key === KEPT_PICTURE && this.invitePicture) {
      onDone(this.invitePicture);
      return;
    }
    g.http.get(
      url,
      {},
      (picture) => {
        if (key === KEPT_PICTURE) this.invitePicture = picture;
        onDone(picture);
      },
      () => g.tell('common.badNetworkForLoging'),
    );
  }

  shareAsync({ intent, base64Image, text, customData }: InstantShare, onDone?: () => void): void {
    host.instantGames
      ?.shareAsync({ intent, image: base64Image, text, data: customData })
      .then(onDone, (reason) => g.log('Not shared:', reason));
  }

  createAndUpdateAsync(message: InstantMessage, onDone?: () => void): void {
    host.instantGames?.context
      .createAsync(message.playerId)
      .then(() => this.sendUpdate(message, onDone))
      .catch((reason) => g.log('No conversation:', reason));
  }

  /** `onFailed` hears "notReady" at once when the player has to wait; the video still comes, and rewards. */
  showRewardedVideoAd(onSuccess?: () => void, onFailed?: PlayRequest['onFailed']): void {
    if (this.isShowingAd) return;
    const request = { onSuccess, onFailed };
    if (this.videos.length > 0) {
      void this.play(request);
      return;
    }
    g.ui.showSceneLoading({ isPalyAd: true });
    void this.preload(request);
    onFailed?.('notReady');
  }

  quit(): void {
    host.instantGames?.quit();
  }

  private sendUpdate(message: InstantMessage, onDone?: () => void): void {
    const { imgKey, cta, text, template, customData, strategy = 'IMMEDIATE', notification = 'NO_PUSH' } = message;
    const url = g.user.messengerImgUrl[imgKey];
    if (!url) return;
    this.requestBase64Image(imgKey, g.func.getRealUrl(url), (image) => {
      host.instantGames
        ?.updateAsync({ action: 'CUSTOM', cta, image, text, template, data: customData, strategy, notification })
        .then(onDone, (reason) => g.log('Not sent:', reason));
    });
  }

  /** One at a time; whoever waits gets the video that is on its way. */
  private async preload(request?: PlayRequest): Promise<void> {
    this.waiting = request;
    if (this.isPreloading) return;
    this.isPreloading = true;
    try {
      this.videos.push(await loadVideo());
    } catch (reason) {
      g.log('No advertisement:', reason);
    }
    this.isPreloading = false;
    this.serveWaiting();
  }

  private serveWaiting(): void {
    const { waiting } = this;
    this.waiting = undefined;
    if (!waiting) return;
    g.ui.hideSceneLoading();
    if (this.videos.length > 0) void this.play(waiting);
    else g.tell('lobby.loadAdFail');
  }

  private async play({ onSuccess, onFailed }: PlayRequest): Promise<void> {
    this.isShowingAd = true;
    g.ui.showSceneLoading({ isPalyAd: true });
    const isSeen = await this.videos
      .shift()!
      .showAsync()
      .then(
        () => true,
        () => false,
      );
    g.ui.hideSceneLoading();
    this.isShowingAd = false;
    if (!isSeen) {
      onFailed?.('failed');
      return;
    }
    onSuccess?.();
    void this.preload();
  }
}

async function loadVideo(): Promise<RewardedVideo> {
  const { instantGames } = host;
  if (!instantGames?.getSupportedAPIs().includes(ADS_ARE_OFFERED)) throw new Error('there are none here');
  const video = await instantGames.getRewardedVideoAsync(config.adPlacementId);
  await video.loadAsync();
  return video;
}
