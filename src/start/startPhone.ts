import { g } from '../core/context';
import { FacebookPhone } from '../core/native/FacebookPhone';
import { FcmPushPhone } from '../core/native/FcmPushPhone';
import { NativeAndroid } from '../core/native/NativeAndroid';
import { NativeIphone } from '../core/native/NativeIphone';
import { host } from '../platform/host';
import { Launcher } from '../shell/update/Launcher';

/**
 * Gives a phone build its bridges. The phone answers by calling functions under their full names, "g.native.onUploadFile"
 * among them: here, and only here, `g` is a global name.
 */
export function startPhone(): void {
  Object.assign(globalThis, { g });
  const updatedVersion = () => g.launcher?.getCurrentFlistJson()?.version;
  g.native = new (host.system === 'ios' ? NativeIphone : NativeAndroid)(updatedVersion);
  g.native.init();
  g.facebook = new FacebookPhone();
  g.facebook.init();
  g.fcmPush = new FcmPushPhone();
  g.fcmPush.init();
  g.launcher = new Launcher();
  g.launcher.init();
}
