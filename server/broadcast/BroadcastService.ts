import {
  CLI_LOGIN_BROADCAST,
  CLI_LOGOUT_BROADCAST,
  SVR_LOGIN_BROADCAST_FAIL,
  SVR_LOGIN_BROADCAST_SUCCESS,
  SVR_SYSTEM_BROADCAST,
} from '../../src/protocol';
import { ErrorCode } from '../../src/protocol/errorCode';
import type { Accounts } from '../accounts/Accounts';
import type { Backend, BackendLink, BackendSession, World } from '../contract';
import { type Pushes, sendLogout } from './Pushes';

/** A message that logs the player out of the lobby once he has read it. */
const NOTICE = 1;
const SIGN_IN_AGAIN = 'Sesi Anda sudah berakhir. Silakan login lagi.';
/** By then somebody is back at his table, or in the lobby because it is gone. */
const WAY_TO_LOBBY = 6_000;

/** Lets players listen for pushes, one device each. */
export class BroadcastService implements Backend {
  constructor(
    private readonly accounts: Accounts,
    private readonly pushes: Pushes,
    private readonly world: Pick<World, 'relief' | 'clock'>,
  ) {}

  connect(link: BackendLink): BackendSession {
    let uid = 0;
    const leave = () => {
      this.pushes.leave(uid, link);
      uid = 0;
    };
    return {
      receive: (command, body) => {
        if (command === CLI_LOGIN_BROADCAST.command) {
          leave();
          uid = this.login(link, body);
        } else if (command === CLI_LOGOUT_BROADCAST.command) {
          leave();
          sendLogout(link, ErrorCode.LOGOUT_NORMAL);
        }
      },
      closed: leave,
    };
  }

  /** Answers with the uid that now listens on this link, 0 for nobody. */
  private login(link: BackendLink, body: Uint8Array): number {
    const { record } = CLI_LOGIN_BROADCAST.read(body);
    if (!record) return 0;
    const { uid, loginKey } = record;
    if (!this.accounts.signedIn(uid, loginKey)) {
      this.refuse(link, this.accounts.hadKey(uid, loginKey));
      return 0;
    }
    link.send(SVR_LOGIN_BROADCAST_SUCCESS.command, SVR_LOGIN_BROADCAST_SUCCESS.write({}));
    this.pushes.join(record, link);
    this.world.relief.lookAfter(uid);
    return uid;
  }

  /**
   * Somebody who was away while his account signed in elsewhere has to hear of it, too. The app takes any other refusal
   * without a word, so a notice leads the player out, as after a restart of this server, which forgets everybody. At a
   * table that is only a tip: he is told again in the lobby, where he has to read it.
   */
  private refuse(link: BackendLink, isReplaced: boolean): void {
    if (isReplaced) {
      sendLogout(link, ErrorCode.LOGOUT_DUPLICATED);
      return;
    }
    const refusal = SVR_LOGIN_BROADCAST_FAIL.write({ errorCode: ErrorCode.ERR_VERIFY_FAIL });
    link.send(SVR_LOGIN_BROADCAST_FAIL.command, refusal);
    const message = JSON.stringify({ type: NOTICE, notice: SIGN_IN_AGAIN });
    const tell = () => link.send(SVR_SYSTEM_BROADCAST.command, SVR_SYSTEM_BROADCAST.write({ message }));
    tell();
    this.world.clock.after(WAY_TO_LOBBY, tell);
  }
}
