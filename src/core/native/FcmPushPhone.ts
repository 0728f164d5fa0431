import { g } from '../context';
import { callNative } from './callNative';
import type { PushBridge } from './phoneServices';

/** Notifications through the phone's own layer. */
export class FcmPushPhone implements PushBridge {
  init(): void {
    callNative('setRegisterCallback', 'g.fcmPush.registerSuccessFromNative');
  }

  getToken(): string {
    return callNative('getPushToken') || '{}';
  }

  /** The answer holds the token: it stays out of the log. */
  registerSuccessFromNative(): void {
    g.log('Registered for notifications');
  }
}
