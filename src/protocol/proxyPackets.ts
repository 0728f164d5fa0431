import { count16, i16, i32, list, text, u8, u16, u32, u64 } from './fields';
import { packet } from './packet';

/** Asks the proxy for a link to a server behind it; the hash comes back with the answer. */
export const CLI_CONNECT_BACKEND = packet('CLI_CONNECT_BACKEND', 0x3000, { host: text, port: u16, hash: i32 });
export const SVR_CONNECT_BACKEND_SUCCESS = packet('SVR_CONNECT_BACKEND_SUCCESS', 0x4000, { link: u8, hash: i32 });
export const SVR_CONNECT_BACKEND_FAIL = packet('SVR_CONNECT_BACKEND_FAIL', 0x4001, { reason: i16, hash: i32 });

/** The answer echoes the heartbeat. */
export const CLI_HEART_BEAT = packet('CLI_HEART_BEAT', 0x3002, { sequence: i32, time: u64 });
export const SVR_HEART_BEAT = packet('SVR_HEART_BEAT', 0x4002, { sequence: i32, time: u64 });

/** The link to close stands in the head. */
export const CLI_CLOSE_BACKEND = packet('CLI_CLOSE_BACKEND', 0x3004, {});
/** The far side closed the link in the head. */
export const SVR_BACKEND_CLOSE = packet('SVR_BACKEND_CLOSE', 0x4006, {});
/** Binds the link in the head to the game in the head; goes before a table login. */
export const CLI_SET_GAME_ID = packet('CLI_SET_GAME_ID', 0x300a, {});

export const CLI_LOGIN_BROADCAST = packet('CLI_LOGIN_BROADCAST', 0x5000, { uid: u32, loginKey: text, processKey: u32 });
export const SVR_LOGIN_BROADCAST_SUCCESS = packet('SVR_LOGIN_BROADCAST_SUCCESS', 0x6000, {});
export const SVR_LOGIN_BROADCAST_FAIL = packet('SVR_LOGIN_BROADCAST_FAIL', 0x6001, { errorCode: i16 });

export const CLI_LOGOUT_BROADCAST = packet('CLI_LOGOUT_BROADCAST', 0x5002, {});
/** Also comes unasked: code 2 says that the account signed in elsewhere. */
export const SVR_LOGOUT_BROADCAST_SUCCESS = packet('SVR_LOGOUT_BROADCAST_SUCCESS', 0x6002, { errorCode: i16 });

export const CLI_TRANSMIT_MULTICAST = packet('CLI_TRANSMIT_MULTICAST', 0x5004, {
  uid: u32,
  userName: text,
  userCount: count16,
  toUids: list('userCount', u32),
  message: text,
});
export const CLI_TRANSMIT_BROADCAST = packet('CLI_TRANSMIT_BROADCAST', 0x5006, {
  uid: u32,
  userName: text,
  message: text,
});

/** Pushes: JSON with a numeric type, to one player or to all. */
export const SVR_SYSTEM_MULTICAST = packet('SVR_SYSTEM_MULTICAST', 0x600a, { message: text });
export const SVR_SYSTEM_BROADCAST = packet('SVR_SYSTEM_BROADCAST', 0x600c, { message: text });
