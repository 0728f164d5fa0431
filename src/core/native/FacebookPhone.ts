/*
 * Hands Facebook calls to the phone through `callNative` and uses no result from it: the phone
 * answers later by calling the methods ending in `FromNative` by their full names. On Android
 * `init` has to register those names before the first login or share. Who asked for a login waits
 * in `waiting` until the answer comes.
 */
import { host } from '../../platform/host';
import { g } from '../context';
import { ApiRequest } from '../http/ApiRequest';
import { callNative } from './callNative';
import type { Operation } from './nativeNames';
import type { FacebookBridge } from './phoneServices';

/** Where the Android layer brings its answers; the iOS layer knows these names by itself. */
const ENTRY_POINTS: readonly [Operation, string][] = [
  ['setLoginCallback', 'g.facebook.loginSuccessFromNative'],
  ['setGetUnauthorizedFriendsCallback', 'g.facebook.getUnauthorizedFriendsFromNative'],
  ['setShareFeedCallback', 'g.facebook.shareFeedFromNative'],
  ['setGetRequestIdCallback', 'g.facebook.getRequestIdFromNative'],
];

/**
 * "fail" has 4 signs, so it counts as no token and may be logged; from 10 signs on the log gets
 * only "done".
 */
const SHORTEST_TOKEN = 10;

const shared = new ApiRequest({ path: 'share/share' });

/** Facebook through the phone's own layer. Answers are access tokens: no line of a log may hold one. */
export class FacebookPhone implements FacebookBridge {
  /**
   * There is room for one: a second `login` before the answer takes the place of the first
   * callback.
   */
  private waiting?: { callback: (isSignedIn: boolean, answer: string) => void; target: object };

  init(): void {
    for (const [operation, name] of ENTRY_POINTS) callNative(operation, name);
  }

  login(callback: (isSignedIn: boolean, answer: string) => void, target: object): void {
    this.waiting = { callback, target };
    callNative('facebookLogin');
  }

  logout(): void {
    callNative('facebookLogout');
  }

  shareFeed(link: string): void {
    const feed = { link, picture: link, name: '', caption: '', message: '' };
    callNative('shareFeed', host.system === 'ios' ? link : JSON.stringify(feed));
  }

  sendMessengerMsg(link: string): void {
    callNative('sendMessengerMsg', link);
  }

  loginSuccessFromNative(answer = 'fail'): void {
    const isSignedIn = answer.length >= SHORTEST_TOKEN;
    g.log('Facebook sign-in:', isSignedIn ? 'done' : answer);
    const { callback, target } = this.waiting ?? {};
    callback?.call(target, isSignedIn, answer);
  }

  /**
   * On iOS only "success" counts as shared; elsewhere anything but "failed" does, even no answer
   * at all. Only Android then sends the `share/share` request.
   */
  shareFeedFromNative(answer?: string): void {
    const isShared = host.system === 'ios' ? answer === 'success' : answer !== 'failed';
    g.tell(isShared ? 'common.feedSuccess' : 'common.feedFailed');
    if (isShared && host.system === 'android') shared.send({});
  }

  getUnauthorizedFriendsFromNative(): void {
    g.log('Facebook answered with friends');
  }

  getRequestIdFromNative(): void {
    g.log('Facebook answered with a request');
  }
}
