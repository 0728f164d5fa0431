/** What a call is named in the phone's own layer: class and method, on Android with the method's signature. */
export type NativeName = readonly [className: string, method: string];

/**
 * The names that `callNative` accepts, whichever system is running. Both tables below are keyed by
 * them, so a misspelled key doesn't compile, but one that a table leaves out does: at run time
 * `callNative` then finds no name, calls nothing and returns an empty text. A new operation
 * therefore needs its entry in the table of each system that is to carry it out.
 */
export type Operation =
  | 'getVersion'
  | 'getAppVersionCode'
  | 'getAppPackageName'
  | 'getIOSVersion'
  | 'getIOSModel'
  | 'getAndroidVersion'
  | 'getPackageTime'
  | 'getPhonePower'
  | 'getMacAddress'
  | 'readFromSD'
  | 'writeToSD'
  | 'getFromKeyChain'
  | 'saveToKeyChain'
  | 'getFilelastModified'
  | 'vibrate'
  | 'removeAppCover'
  | 'restartApplication'
  | 'exitApplication'
  | 'gotoMarket'
  | 'sendMsgToLine'
  | 'copyText'
  | 'getHeadPic'
  | 'getFeedbackPic'
  | 'uploadFile'
  | 'buyProduct'
  | 'buyInOppoStore'
  | 'setInitializeCallback'
  | 'setQueryIventoryCallback'
  | 'setPurchaseCallback'
  | 'setDeliverCallback'
  | 'setConsumeCallback'
  | 'initIabBean'
  | 'isSupport'
  | 'isInitialized'
  | 'initialize'
  | 'queryIventory'
  | 'purchase'
  | 'consume'
  | 'setLoginCallback'
  | 'setGetUnauthorizedFriendsCallback'
  | 'setShareFeedCallback'
  | 'setGetRequestIdCallback'
  | 'facebookLogin'
  | 'facebookLogout'
  | 'shareFeed'
  | 'sendMessengerMsg'
  | 'setRegisterCallback'
  | 'getPushToken';

/** What a system doesn't name it doesn't have. */
export type NativeNames = Readonly<Partial<Record<Operation, NativeName>>>;

/**
 * Android classes are written in the JNI form, with slashes where Java source has dots. They must
 * match the package and class in the phone's own layer exactly, as nothing here checks them at
 * compile time.
 */
const UTIL = 'com/varnow/base/Util';
const ACTIVITY = 'com/varnow/base/MainActivity';
const STORE = 'com/varnow/base/payment/iab/IabInterface';
const FACEBOOK = 'com/varnow/base/facebook/FacebookInterface';
const PUSH = 'com/varnow/base/push/fcm/FcmPushInterface';

export const androidNames: NativeNames = {
  getVersion: [UTIL, 'getVersion()Ljava/lang/String;'],
  getAppVersionCode: [UTIL, 'getAppVersionCode()I'],
  getAppPackageName: [UTIL, 'getAppPackageName()Ljava/lang/String;'],
  getAndroidVersion: [UTIL, 'getAndroidVersion()Ljava/lang/String;'],
  getPackageTime: [UTIL, 'getPackageCodeLastModifyInNano()Ljava/lang/String;'],
  getPhonePower: [ACTIVITY, 'getBatteryLevel()Ljava/lang/String;'],
  getMacAddress: [UTIL, 'getMacAddress()Ljava/lang/String;'],
  readFromSD: [UTIL, 'readFromSD(Ljava/lang/String;Ljava/lang/String;)V'],
  writeToSD: [UTIL, 'writeToSD(Ljava/lang/String;Ljava/lang/String;)V'],
  getFilelastModified: [UTIL, 'getFilelastModified(Ljava/lang/String;)Ljava/lang/String;'],
  vibrate: [UTIL, 'vibrate(I)V'],
  removeAppCover: [UTIL, 'removeAppCover()V'],
  restartApplication: [UTIL, 'restartApplication()V'],
  exitApplication: [UTIL, 'exitApplication()V'],
  gotoMarket: [UTIL, 'gotoMarket()V'],
  sendMsgToLine: [UTIL, 'sendMsgToLine(Ljava/lang/String;)V'],
  copyText: [UTIL, 'copyText(Ljava/lang/String;)V'],
  getHeadPic: [UTIL, 'getHeadPic(Ljava/lang/String;)V'],
  getFeedbackPic: [UTIL, 'getFeedbackPic(Ljava/lang/String;)V'],
  uploadFile: [UTIL, 'uploadFile(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;)V'],
  buyInOppoStore: ['com/varnow/base/payment/iab/OppoSDKBean', `purchase(${'Ljava/lang/String;'.repeat(7)})V`],
  setInitializeCallback: [STORE, 'setInitializeCallback(Ljava/lang/String;)V'],
  setQueryIventoryCallback: [STORE, 'setQueryIventoryCallback(Ljava/lang/String;)V'],
  setPurchaseCallback: [STORE, 'setPurchaseCallback(Ljava/lang/String;)V'],
  setDeliverCallback: [STORE, 'setDeliverCallback(Ljava/lang/String;)V'],
  setConsumeCallback: [STORE, 'setConsumeCallback(Ljava/lang/String;)V'],
  initIabBean: [STORE, 'initIabBean(Ljava/lang/String;)V'],
  isSupport: [STORE, 'isSupport()Z'],
  isInitialized: [STORE, 'isInitialized()Z'],
  initialize: [STORE, 'initialize()V'],
  queryIventory: [STORE, 'queryIventory(Ljava/lang/String;)V'],
  purchase: [STORE, `purchase(${'Ljava/lang/String;'.repeat(5)})V`],
  consume: [STORE, 'consume(Ljava/lang/String;)V'],
  setLoginCallback: [FACEBOOK, 'setLoginCallback(Ljava/lang/String;)V'],
  setGetUnauthorizedFriendsCallback: [FACEBOOK, 'setGetUnauthorizedFriendsCallback(Ljava/lang/String;)V'],
  setShareFeedCallback: [FACEBOOK, 'setShareFeedCallback(Ljava/lang/String;)V'],
  setGetRequestIdCallback: [FACEBOOK, 'setGetRequestIdCallback(Ljava/lang/String;)V'],
  facebookLogin: [FACEBOOK, 'login()V'],
  facebookLogout: [FACEBOOK, 'logout()V'],
  shareFeed: [FACEBOOK, 'shareFeed(Ljava/lang/String;)V'],
  sendMessengerMsg: [FACEBOOK, 'sendMessengerMsg(Ljava/lang/String;)V'],
  setRegisterCallback: [PUSH, 'setRegisterCallback(Ljava/lang/String;)V'],
  getPushToken: [PUSH, 'getToken()Ljava/lang/String;'],
};

/**
 * These are Objective-C selectors, in which each colon stands for one argument:
 * `getKeyFromKeyChain::` takes the entry and the service, `saveKeyToKeyChain:::` the text between
 * them as well. `vibrate` has no colon, so `NativeIphone` calls it without the milliseconds.
 * Restarting, the store page and the clipboard have no entry here, which is why `NativeIphone`
 * overrides those methods and goes through `host`; without the overrides the calls would do
 * nothing. `writeToSD` has none either, so on an iPhone emptying the device-key file works only
 * through `forgetGuest`, which clears the key chain.
 */
export const iosNames: NativeNames = {
  getVersion: ['DeviceInfoController', 'getBundleBuild'],
  getAppVersionCode: ['DeviceInfoController', 'getBundleVersion'],
  getAppPackageName: ['DeviceInfoController', 'getBundleId'],
  getIOSVersion: ['DeviceInfoController', 'getIOSVersion'],
  getIOSModel: ['DeviceInfoController', 'getIPhonePlatform'],
  getFromKeyChain: ['KeyChainController', 'getKeyFromKeyChain::'],
  saveToKeyChain: ['KeyChainController', 'saveKeyToKeyChain:::'],
  vibrate: ['DeviceInfoController', 'vibrate'],
  sendMsgToLine: ['IPhoneNativeController', 'sendMsgToLine:'],
  getHeadPic: ['IPhoneNativeController', 'selectAvatar:'],
  getFeedbackPic: ['IPhoneNativeController', 'selectFeedbackPicture:'],
  uploadFile: ['IPhoneNativeController', 'uploadFile:and2:and3:and4:'],
  buyProduct: ['AppPayController', 'buyProduct:'],
  facebookLogin: ['FacebookController', 'login'],
  facebookLogout: ['FacebookController', 'logout'],
  shareFeed: ['FacebookController', 'shareFeed:'],
  sendMessengerMsg: ['FacebookController', 'sendMessengerMsg:'],
  getPushToken: ['FcmPushController', 'getFcmPushToken'],
};
