import { type LoadId, loader, type Picture } from '../engine';
import { clock } from '../shared/clock';
import { g } from './context';

declare module './context' {
  interface Context {
    loader: LoaderManager;
  }
}

interface AssetGroup {
  skeletons: readonly string[];
  prefabs: readonly string[];
}

const NOTHING: AssetGroup = { skeletons: [], prefabs: [] };

/** What a scene wants to have at hand before it opens. */
const GROUPS = {
  lobby: {
    skeletons: [
      'spine/LudraTableListAnim/LudraTableListAnim',
      'spine/ActCenterBtn/ActCenterIcon',
      'spine/InviteCodeIcon/InviteCodeIcon',
      'spine/FirstRechargePack/FirstRechargePack',
      'spine/LuckyFada/LuckyFada',
      'spine/FlashFada/FlashFada',
      'spine/HajraIcon/HajraIcon',
      'spine/RebateIcon/RebateIcon',
      'spine/InviteFriendBtn/LineInviteIcon',
      'spine/ExchangeShopIcon/ExchangeShopIcon',
      'spine/TimedBox/TimedBox',
    ],
    prefabs: ['prefabs/PrizeView', 'prefabs/LevelUpView', 'prefabs/ActCenterView'],
  },
  ludra: {
    skeletons: ['spine/LudraStartAnim/LudraStartAnim', 'spine/WinHeadLightAnim/WinHeadLightAnim'],
    prefabs: [],
  },
  orvel: NOTHING,
  korrin: NOTHING,
  vindle: NOTHING,
} satisfies Record<string, AssetGroup>;

export type AssetGroupName = keyof typeof GROUPS;

const MS_BETWEEN_LOADS = 10;

/** Brings in what screens need ahead of time, and the pictures that servers name. */
export class LoaderManager {
  private preloads = 0;

  init(): void {}

  /** Loads a group bit by bit, so that nothing stutters. A later call takes the place of an unfinished one. */
  preloadAssert(group: AssetGroupName, onDone: () => void): void {
    const preload = ++this.preloads;
    const { skeletons, prefabs } = GROUPS[group] as AssetGroup;
    const assets = [
      ...skeletons.map((path) => ['skeleton', path] as const),
      ...prefabs.map((path) => ['prefab', path] as const),
    ];
    let left = assets.length;
    if (left === 0) {
      onDone();
      return;
    }
    assets.forEach(([kind, path], i) => {
      clock.after((i + 1) * MS_BETWEEN_LOADS, () =>
        loader.load(kind, path, () => {
          if (--left === 0 && preload === this.preloads) onDone();
        }),
      );
    });
  }

  /** A picture that a server names by its address; a failed load answers nothing. */
  load(url: string, done: (picture: Picture) => void, isRound = false): LoadId {
    return loader.loadRemotePicture(url, (picture) => picture && done(picture), isRound);
  }

  cancel(id: LoadId | undefined): void {
    loader.cancel(id);
  }

  /** Path on the content server or full address, whichever the server gave. Heads are cut round. */
  loadPicture(path: string, done: (picture: Picture) => void, isRound = false): LoadId {
    return this.load(g.func.getRealUrl(path), done, isRound);
  }
}
