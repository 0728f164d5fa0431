import type { Account, PushService } from '../contract';

const WORLD_CHAT = 5;
const NEWS = 0;
const PLAYER = 1;

/** Everybody hears it, over one loudspeaker. */
export function speakToWorld(pushes: PushService, { uid, name }: Account, msg: string): void {
  pushes.toAll(WORLD_CHAT, { speakerType: PLAYER, uid, name, msg, count: 1 });
}

/** In front of what the operator says; players would believe anybody else who had it. */
const OPERATOR = 'Sistem';

export const soundsLikeOperator = (name: string): boolean =>
  name.normalize('NFKC').replace(/\P{L}/gu, '').toLowerCase().includes(OPERATOR.toLowerCase());

export function tellWorld(pushes: PushService, msg: string): void {
  pushes.toAll(WORLD_CHAT, { speakerType: NEWS, name: OPERATOR, msg, count: 1 });
}
