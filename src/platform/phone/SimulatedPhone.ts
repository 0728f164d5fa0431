import { clock } from '../../shared/clock';
import type { NativeValue } from '../host';
import type { PhoneLayer } from './PhoneHost';
import { appStore, googlePlay, oppoStore, type StoreSurroundings } from './SimulatedStores';
import type { Shelf, StoredFiles } from './StoredFiles';

/** What a pretended phone needs from the place where it is pretended. */
export interface PhoneSurroundings extends StoreSurroundings {
  /** A picture that the player chose, if he did. */
  pickPicture(): Promise<Uint8Array | undefined>;
  /** Answers with the reply's text. */
  upload(address: string, fields: Record<string, string>, file: Uint8Array): Promise<string>;
  openUrl(address: string): void;
  exit(): void;
}

export interface PhoneOptions {
  system: PhoneLayer['system'];
  packageName: string;
  versionCode: number;
  files: StoredFiles;
  /** Storage that all apps share; on iOS the key chain. */
  shared?: Shelf;
  surroundings: PhoneSurroundings;
}

type Answer = (...args: string[]) => unknown;

const ANSWER_AFTER = 50;
const FACEBOOK_TOKEN = 'pretended-facebook-token';
const PUSH_TOKEN = 'pretended-push-token';

/**
 * Stands where a phone's own layer would: answers the same calls, so that a phone build can be tried in a browser and in
 * tests. Whatever a real layer has to answer is in these tables.
 */
export class SimulatedPhone implements PhoneLayer {
  readonly system: PhoneLayer['system'];
  readonly files: StoredFiles;
  readonly shared: Shelf;
  readonly answers: Record<string, Answer>;
  private chosen = 0;

  constructor(private readonly options: PhoneOptions) {
    this.system = options.system;
    this.files = options.files;
    this.shared = options.shared ?? new Map();
    this.answers = options.system === 'android' ? this.android() : this.ios();
  }

  call(className: string, method: string, ...args: NativeValue[]): NativeValue {
    const [name] = method.split('(') as [string];
    const answer = this.answers[`${className.split('/').at(-1)}.${name}`] ?? this.answers[name];
    if (!answer) console.warn(`The pretended phone has no "${name}" in "${className}"`);
    return answer?.(...args.map(String)) as NativeValue;
  }

  pressBack(): void {
    callBack('g.native.onBackPressed', '');
  }

  private android(): Record<string, Answer> {
    const { packageName, versionCode, surroundings } = this.options;
    return {
      getVersion: () => '1.0.0',
      getAppVersionCode: () => versionCode,
      getAppPackageName: () => packageName,
      getAndroidVersion: () => JSON.stringify({ model: 'Pretended', android_release: '14' }),
      getPackageCodeLastModifyInNano: () => '1767225600123456789',
      getBatteryLevel: () => '80',
      getFilelastModified: (path) => this.modifiedAt(path!),
      getMacAddress: () => '02:00:00:00:00:00',
      writeToSD: (name, text) => void this.shared.set(name!, text!),
      readFromSD: (name, callback) => callBack(callback!, this.shared.get(name!) ?? 'fail'),
      vibrate: () => {},
      removeAppCover: () => {},
      gotoMarket: () => surroundings.openUrl(`https://play.google.com/store/apps/details?id=${packageName}`),
      sendMsgToLine: () => {},
      copyText: () => {},
      restartApplication: () => surroundings.restart(),
      exitApplication: () => surroundings.exit(),
      getHeadPic: (callback) => this.pickPicture(callback!),
      getFeedbackPic: (callback) => this.pickPicture(callback!),
      uploadFile: (callback, path, fields, address) => this.upload(callback!, path!, fields!, address!),

      setLoginCallback: () => {},
      setGetUnauthorizedFriendsCallback: () => {},
      setShareFeedCallback: () => {},
      setGetRequestIdCallback: () => {},
      login: () => callBack('g.facebook.loginSuccessFromNative', FACEBOOK_TOKEN),
      logout: () => {},
      shareFeed: () => callBack('g.facebook.shareFeedFromNative', 'success'),
      sendMessengerMsg: () => {},

      ...googlePlay(this.shared, surroundings, callBack),
      ...oppoStore(surroundings),

      setRegisterCallback: () => {},
      getToken: () => JSON.stringify({ isSuccess: 1, data: PUSH_TOKEN }),
    };
  }

  private ios(): Record<string, Answer> {
    const { packageName, versionCode, surroundings } = this.options;
    const store = appStore(this.shared, surroundings, callBack);
    return {
      getBundleBuild: () => '1.0.0',
      getBundleVersion: () => {
        store.finishOldPurchase();
        return versionCode;
      },
      getBundleId: () => packageName,
      getIOSVersion: () => '18.2',
      getIPhonePlatform: () => 'Pretended',
      'getKeyFromKeyChain::': (key) => this.shared.get(key!) ?? '',
      'saveKeyToKeyChain:::': (key, value) => void this.shared.set(key!, value!),
      vibrate: () => {},
      'sendMsgToLine:': () => {},
      'selectAvatar:': (callback) => this.pickPicture(callback!),
      'selectFeedbackPicture:': (callback) => this.pickPicture(callback!),
      'uploadFile:and2:and3:and4:': (callback, path, fields, address) =>
        this.upload(callback!, path!, fields!, address!),
      ...store.answers,

      login: () => callBack('g.facebook.loginSuccessFromNative', FACEBOOK_TOKEN),
      logout: () => {},
      'shareFeed:': () => callBack('g.facebook.shareFeedFromNative', 'success'),
      'sendMessengerMsg:': () => {},

      getFcmPushToken: () => JSON.stringify({ isSuccess: 1, data: PUSH_TOKEN }),
    };
  }

  private modifiedAt(path: string): string {
    return String(this.files.modifiedAt(path.slice(this.files.root.length)));
  }

  private pickPicture(callback: string): void {
    void this.options.surroundings.pickPicture().then((picture) => {
      if (!picture) return;
      const name = `chosen-${++this.chosen}.jpg`;
      this.files.write(name, picture);
      callBack(callback, this.files.root + name);
    });
  }

  private upload(callback: string, path: string, fields: string, address: string): void {
    const file = this.files.readBytes(path.slice(this.files.root.length));
    const form = Object.fromEntries(new URLSearchParams(fields));
    const sent = file ? this.options.surroundings.upload(address, form, file) : Promise.resolve('failed');
    sent.then(
      (reply) => callBack(callback, reply),
      () => callBack(callback, 'failed'),
    );
  }
}

/** The phone knows the app's functions by their names alone, like "g.native.onUploadFile". */
function callBack(name: string, text: string, heard?: () => void): void {
  clock.after(ANSWER_AFTER, () => {
    const path = name.split('.');
    const method = path.pop()!;
    type Named = Record<string, unknown>;
    const owner = path.reduce((found: Named, step) => found[step] as Named, globalThis as Named);
    (owner[method] as (answer: string) => void).call(owner, text);
    heard?.();
  });
}
