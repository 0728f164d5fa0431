/*
 * Signs players in by device key or, where the configuration allows it, by uid. Both ways check a
 * signature before any account is touched, then answer with one merged record: the account, the
 * server's addresses and what the other features add through `userRecord` and `switches`. The
 * remaining routes only give fixed answers.
 */
import { ErrorCode } from '../../src/protocol/errorCode';
import { md5 } from '../../src/shared/CrytoUtil';
import type { Account } from '../contract';
import { addressOf, webAddressOf } from '../web/address';
import { oneOf, text, whole } from '../web/fields';
import type { WebRequest } from '../web/messages';
import { openRoute, Refusal, refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/**
 * Salts are picked by their index in the configured list; a higher index is refused even if its
 * signature fits.
 */
const HIGHEST_SALT = 99;
const FACEBOOK_BONUS = 10_000_000;
const NO_FACEBOOK = 'Login Facebook belum tersedia di server ini. Silakan masuk sebagai tamu.';

/** Lets players in and tells the app everything it needs to know of them. */
export function signIn({ accounts, config }: Services, features: readonly Feature[]): Feature {
  const isSigned = (hashId: number, random: string, signed: string | number, signature: string) =>
    hashId <= HIGHEST_SALT && md5(`${config.client.hashKeys[hashId]}${random}${signed}`) === signature;

  // Later parts win when names clash, so a feature can replace an account or address field, and a
  // later feature an earlier one. Features without these hooks yield undefined, which
  // `Object.assign` skips.
  const welcome = (player: Account, loginType: string, request: WebRequest) => ({
    ...describe(player, loginType),
    ...addresses(request),
    ...Object.assign({}, ...features.map((feature) => feature.userRecord?.(player))),
    funcSta: Object.assign({}, ...features.map((feature) => feature.switches?.(player))),
    wishes: 1,
  });

  return {
    routes: {
      'users/login': openRoute(
        { key: text, loginType: oneOf('device', 'fb'), hashId: whole, random: text, sig: text },
        ({ key, loginType, hashId, random, sig }, request) => {
          // The signature is judged first, so a badly signed form gets the same code whatever its
          // login type or key.
          refuseUnless(isSigned(hashId, random, key, sig), ErrorCode.ERR_VERIFY_FAIL);
          // Nobody here can check a Facebook token, so none opens an account.
          if (loginType === 'fb') throw new Refusal(ErrorCode.ERR_SVR_STOP, { notice: NO_FACEBOOK });
          // An empty key can be signed correctly, so it needs a check of its own.
          refuseUnless(key, ErrorCode.ERR_PARAM);
          return welcome(accounts.signInDevice(key), loginType, request);
        },
      ),

      'index/simulateLogin': openRoute(
        { uid: whole, hashId: whole, random: text, sig: text },
        ({ uid, hashId, random, sig }, request) => {
          // With the setting off, neither the signature nor the uid makes a difference to the
          // answer.
          refuseUnless(config.server.simulatedLogin, ErrorCode.ERR_NOT_PERMISSION);
          refuseUnless(isSigned(hashId, random, uid, sig), ErrorCode.ERR_VERIFY_FAIL);
          const player = accounts.signInAs(uid);
          // A uid that yields no account ends here, before a record is built.
          refuseUnless(player, ErrorCode.ERR_NOT_FOUND);
          return welcome(player, 'device', request);
        },
      ),

      'users/prompt': openRoute({}, () => ({ info: { fb_chips: FACEBOOK_BONUS } })),
      'users/setFcmToken': route({}, () => ({})),
    },
  };
}

/**
 * Each field is named, so a new one in Account doesn't reach the app by itself. The app's three
 * picture sizes all get the same picture.
 */
function describe({ uid, loginKey, name, gender, picture }: Account, loginType: string) {
  return { uid, loginKey, loginType, name, gender, sPic: picture, mPic: picture, bPic: picture };
}

/** The proxy and the content server answer where the web API does. */
function addresses(request: WebRequest) {
  const { host, port, isSecure } = addressOf(request);
  // The socket scheme follows the request: a secure one gets `wss`, any other `ws`.
  const proxies = [{ ip: `${isSecure ? 'wss' : 'ws'}://${host}`, port }];
  const web = webAddressOf(request);
  return { proxy: proxies, wsproxy: proxies, cdn: `${web}/content/`, cdnUpload: `${web}/api/` };
}
