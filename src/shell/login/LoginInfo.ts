import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { loggers } from '../../core/files/logging';
import { ApiRequest } from '../../core/http/ApiRequest';
import type { FailedReply } from '../../core/http/reply';
import { readUser } from '../../core/user/UserRecord';
import { display } from '../../engine';
import { host } from '../../platform/host';
import { ErrorCode } from '../../protocol/errorCode';
import { md5 } from '../../shared/CrytoUtil';
import { clock, type TimerId } from '../../shared/clock';
import { config } from '../../shared/config';
import { jsonParse } from '../../shared/jsonText';
import { levelByExp } from '../../shared/levels';
import { randomInt } from '../../shared/random';
import { forgetFacebook, keepFacebook, keptFacebook } from './facebookCache';

declare module '../../core/context' {
  interface Context {
    loginInfo: LoginInfo;
    /** The next sign-in asks to be let in while the servers are stopped for a test. */
    stopTestPwd?: boolean;
    /** The player to sign in as, where the build lets the page address choose one. */
    simulatLoginId?: string;
    /** How an Instant Games player came here. */
    entryPointData?: { messengerId?: string; tid?: string | number };
  }
}

export const LOGIN_TYPE = { FB: 'fb', DEVICE: 'device' } as const;

export interface LoginParams {
  loginType: (typeof LOGIN_TYPE)[keyof typeof LOGIN_TYPE];
  /** From Facebook. */
  accessToken?: string;
}

const RETRIES = 6;
const RETRY_DELAY = 800;
const DEVICE_KEY_PATIENCE = 5000;
const QUICK_PLAY_TABLE_TYPE = 4;
const HIGHEST_SALT = 99;

/** What a browser says in place of a phone. */
const IN_A_BROWSER = { hashId: 2, versionCode: 1, resolution: '960x640' };

const signIn = new ApiRequest({
  path: 'users/login',
  fields: [
    'key',
    'loginType',
    'os',
    'accessToken',
    'hashId',
    'random',
    'version',
    'sig',
    'versionCode',
    'packageName',
    'networkType',
    'resolution',
    'fbid',
    'deviceModel',
    'systemVersion',
    'istKey',
    'isRN',
    'stopTest',
  ],
});

const signInAs = new ApiRequest({
  path: 'index/simulateLogin',
  fields: ['uid', 'hashId', 'packageName', 'random', 'os', 'cb', 'sig', 'stopTest', 'messengerId'],
});

/** The operator counts the time to the reward chest from this. */
const chestTime = new ApiRequest({ path: 'box/getBox' });

const pushToken = new ApiRequest({ path: 'users/setFcmToken', fields: ['token', 'packageName'] });

/**
 * Signs the player in: asks the device for its key, asks the server, tries again for a while, and leaves the user record
 * on `g`. Every sign-in ends with "EVT_LOGIN_SUCCESS" or "EVT_LOGIN_FAILED".
 */
export class LoginInfo {
  private params: LoginParams = { loginType: LOGIN_TYPE.DEVICE };
  private retryTimes = 0;
  private retry?: TimerId;
  /** Runs while the device looks for its key. */
  private deviceKeyTimer?: TimerId;

  init(): void {
    g.eventCenter.on(DataBeanEvent.SD_MAC_GET, this.onDeviceKey, this);
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, this.onLogout, this);
  }

  login(params: LoginParams): void {
    clock.clear(this.retry);
    this.params = params;
    const uid = Number(g.simulatLoginId);
    if (g.user.uid) g.eventCenter.emit(LobbyBeanEvent.EVT_LOGIN_SUCCESS);
    else if (uid) this.loginAs(uid);
    else this.askForDeviceKey();
  }

  /** After a Facebook login that failed, and wasn't called off, the last one may still do. */
  canFbContinueLoginWhenFail(): boolean {
    return keptFacebook('id') !== '' || keptFacebook('token') !== '';
  }

  writeCacheFbToken(token: string): void {
    keepFacebook('token', token);
  }

  private onLogout(): void {
    if (g.user.loginType === LOGIN_TYPE.FB) g.facebook?.logout();
    forgetFacebook();
  }

  /** A phone may take its time, or never answer. */
  private askForDeviceKey(): void {
    clock.clear(this.deviceKeyTimer);
    this.deviceKeyTimer = clock.after(DEVICE_KEY_PATIENCE, () => this.fail());
    g.native.getMacFromSDBegin();
  }

  private onDeviceKey(deviceKey: string): void {
    if (this.deviceKeyTimer === undefined) return;
    clock.clear(this.deviceKeyTimer);
    this.deviceKeyTimer = undefined;
    if (deviceKey || this.params.loginType === LOGIN_TYPE.FB) this.loginWith(deviceKey || config.fallbackDeviceKey);
    else this.fail();
  }

  private loginWith(key: string): void {
    const { loginType, accessToken } = this.params;
    const hashId = host.system === 'web' ? IN_A_BROWSER.hashId : randomInt(0, HIGHEST_SALT);
    signIn.send(
      {
        ...signature(hashId, key),
        ...describeDevice(loginType),
        key,
        loginType,
        os: g.func.getDeviceOS(),
        accessToken: loginType === LOGIN_TYPE.FB ? accessToken || keptFacebook('token') : undefined,
        version: g.native.getVersion(),
        packageName: g.func.getPackage(),
        fbid: keptFacebook('id') || undefined,
        stopTest: takeStopTest(),
      },
      this.callbacks,
    );
  }

  private loginAs(uid: number): void {
    signInAs.send(
      {
        ...signature(0, uid),
        uid,
        packageName: g.func.getPackage(),
        os: g.func.getDeviceOS(),
        cb: 1,
        stopTest: takeStopTest(),
        messengerId: g.entryPointData?.messengerId,
      },
      this.callbacks,
    );
  }

  private readonly callbacks = {
    done: (reply: object) => this.onLoginSuccess(reply),
    failed: (reply?: FailedReply) => this.onRefused(reply),
  };

  private onLoginSuccess(reply: object): void {
    this.retryTimes = 0;
    const user = readUser(reply);
    g.user = { ...user, defaultTableType: QUICK_PLAY_TABLE_TYPE, level: levelByExp(user.exp) };
    Object.assign(g, loggers(g.isTest || user.printSwitch === 1));
    if (user.proxy?.length && (g.isTest || g.func.isNativePlatform())) g.user.wsproxy = user.proxy;
    if (g.func.isNativePlatform()) rememberNewestVersion();
    keepFacebook('id', user.fbid);
    chestTime.send({});
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGIN_SUCCESS);
    uploadPushToken();
    g.ui.hideSceneLoading();
  }

  private onRefused(reply?: FailedReply): void {
    const reason = reply && refusalText(reply);
    if (reason) {
      const { ALERT, NORMAL } = g.ui.DialogType;
      const type = reply.ret === ErrorCode.ERR_SVR_STOP ? ALERT : NORMAL;
      g.ui.showDialog({ type, content: reason });
      this.fail();
    } else if (this.retryTimes < RETRIES) {
      this.retryTimes++;
      this.retry = clock.after(RETRY_DELAY, () => this.login(this.params));
    } else {
      this.fail();
      g.tell('common.loginBadNetworkTips');
    }
  }

  private fail(): void {
    this.retryTimes = 0;
    clock.clear(this.deviceKeyTimer);
    this.deviceKeyTimer = undefined;
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGIN_FAILED);
  }
}

/** Tells the operator where this phone's notifications go. */
function uploadPushToken(): void {
  const { isSuccess, data } = jsonParse<{ isSuccess: number; data: string }>(g.fcmPush?.getToken() ?? '{}');
  if (isSuccess === 1 && data) pushToken.send({ token: data, packageName: g.func.getPackage() });
}

/** Why trying again wouldn't help; nothing when it might. */
function refusalText({ ret, notice }: FailedReply): string | undefined {
  if (ret === ErrorCode.ERR_SVR_STOP) return String(notice || g.lang.getContent('common.loginBadNetworkTips'));
  if (ret === ErrorCode.ERR_LOCKED) return g.lang.getContent('common.lock');
  if (ret === ErrorCode.ERR_OVERR_LIMIT) return g.lang.getContent('common.overLimited');
  return undefined;
}

function signature(hashId: number, signed: string | number) {
  const random = clock.now();
  return { hashId, random, sig: md5(`${config.hashKeys[hashId]}${random}${signed}`) };
}

function describeDevice(loginType: string) {
  if (host.system === 'web') {
    return { versionCode: IN_A_BROWSER.versionCode, resolution: IN_A_BROWSER.resolution };
  }
  const phone = {
    versionCode: g.packageAppVersionCode,
    networkType: '',
    resolution: display.resolution,
  };
  if (host.system === 'ios') {
    return {
      ...phone,
      systemVersion: g.native.getIOSVersion() || undefined,
      deviceModel: g.native.getIOSModel() || undefined,
    };
  }
  const android = g.func.jsonParse<{ model: string; android_release: string }>(g.native.getAndroidVersion());
  const install = loginType === LOGIN_TYPE.DEVICE ? g.native.getPackageInstallKey() : undefined;
  return {
    ...phone,
    deviceModel: android.model,
    systemVersion: android.android_release,
    istKey: install?.installKey,
    isRN: install?.isRN,
  };
}

/** One request carries it, whatever comes of that. */
function takeStopTest(): 2 | undefined {
  const isAsked = g.stopTestPwd;
  g.stopTestPwd = undefined;
  return isAsked ? 2 : undefined;
}

/** The hot update compares with these at the next start. */
function rememberNewestVersion(): void {
  host.storage.setItem('appVersionCode', String(g.user.verCode));
  host.storage.setItem('version', g.user.verName);
}
