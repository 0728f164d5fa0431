import type { GameConfig } from '../../src/shared/config';
import type { Accounts } from '../accounts/Accounts';
import type { Friends } from '../accounts/Friends';
import type { GiftBags } from '../accounts/GiftBags';
import type { Invitations } from '../accounts/Invitations';
import type { Mails } from '../accounts/Mails';
import type { Period } from '../accounts/Period';
import type { Presence } from '../accounts/Presence';
import type { Regulars } from '../accounts/Regulars';
import type { Relief } from '../accounts/Relief';
import type { Safes } from '../accounts/Safes';
import type { Visits } from '../accounts/Visits';
import type { Uploads } from '../content/Uploads';
import type { Account, World } from '../contract';
import type { Network } from '../Network';
import type { Orders } from '../payments/Orders';
import type { PhoneStores } from '../payments/PhoneStores';
import type { Routes } from '../web/route';

/** What features work with. */
export interface Services extends World {
  accounts: Accounts;
  visits: Visits;
  mails: Mails;
  friends: Friends;
  giftBags: GiftBags;
  invitations: Invitations;
  regulars: Regulars;
  presence: Presence;
  relief: Relief;
  /** Where players want their prizes sent: known until the week ends, then to nobody. */
  contacts: Period<Map<number, Record<string, string>>>;
  safes: Safes;
  orders: Orders;
  phoneStores: PhoneStores;
  uploads: Uploads;
  network: Network;
  config: GameConfig;
}

/** One thing players do outside the tables: its paths of the web API and what the app learns of it at sign-in. */
export interface Feature {
  routes: Routes;
  /** Members of the user record that the sign-in brings. */
  userRecord?(player: Account): Record<string, unknown>;
  /** What the app may offer this player, by the names of its switches. */
  switches?(player: Account): Record<string, number>;
  /** Flags for buttons behind which something waits. */
  redDots?(player: Account): Record<string, unknown>;
}
