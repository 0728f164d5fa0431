import { type LoadId, loader, type Picture } from '../../engine';
import { host } from '../../platform/host';
import { md5 } from '../../shared/CrytoUtil';
import { clock } from '../../shared/clock';
import { g } from '../context';

declare module '../context' {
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
    prefabs: ['prefabs/PrizeView', 'prefabs/LevelUpView', 'prefabs/ActCenterView', 'prefabs/SceneLoading'],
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

/** Pictures of a phone build, each named after its address. */
const PICTURE_CACHE = 'customHeadImage/';

type OnPicture = (picture: Picture) => void;
type OnFailed = () => void;

/** Brings in what screens need ahead of time, and the pictures that servers name. */
export class LoaderManager {
  private preloads = 0;

  /** On a phone everything is at hand before the player signs in; a browser fetches what it needs when it needs it. */
  preloadAll(onDone: () => void): void {
    if (g.func.isNativePlatform()) loader.prepareAll(onDone);
    else onDone();
  }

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

  /** Path on the content server or full address, whichever the server gave. Heads are cut round. */
  loadPicture(path: string, done: OnPicture, isRound = false, failed?: OnFailed): LoadId {
    const url = g.func.getRealUrl(path);
    return host.files ? this.loadLocal(url, done, isRound, failed) : this.load(url, done, isRound, failed);
  }

  load(url: string, done: OnPicture, isRound = false, failed?: OnFailed): LoadId {
    return loader.loadRemotePicture(url, (picture) => (picture ? done(picture) : failed?.()), isRound);
  }

  /** Through the phone's files, so that a picture is fetched once. */
  loadLocal(url: string, done: OnPicture, isRound = false, failed?: OnFailed): LoadId {
    const file = `${PICTURE_CACHE}${md5(url)}.jpg`;
    const answer = (picture?: Picture) => {
      if (picture) return done(picture);
      host.files?.remove(file);
      failed?.();
    };
    return loader.loadPictureFile(fetchIntoFile(url, file), answer, isRound);
  }

  /** A file on the phone, by its full path. */
  loadFile(path: string, done: OnPicture, isRound = false, failed?: OnFailed): LoadId {
    const address = host.files?.addressOf(path.slice(host.files.root.length));
    const answer = (picture?: Picture) => (picture ? done(picture) : failed?.());
    return loader.loadPictureFile(Promise.resolve(address), answer, isRound);
  }

  cancel(id: LoadId | undefined): void {
    loader.cancel(id);
  }
}

/** Facebook changes pictures under the same address. */
function fetchIntoFile(url: string, file: string): Promise<string | undefined> {
  const { files } = host;
  if (!files || !/^https?:/i.test(url)) return Promise.resolve(undefined);
  if (files.exists(file) && !url.includes('facebook')) return Promise.resolve(files.addressOf(file));
  files.makeFolder(PICTURE_CACHE);
  return new Promise((found) => {
    files.download(url, file, (isThere) => found(isThere ? files.addressOf(file) : undefined));
  });
}
