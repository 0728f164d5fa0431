import { g } from '../core/context';
import type { Node } from '../engine';
import { host } from '../platform/host';
import { clock } from '../shared/clock';

const PAUSE_BEFORE_UPLOAD = 1000;

/** Makes a picture of a card for friends to see, and hands its file to whoever uploads it. Only phones can. */
export function shareCard(
  card: Node,
  { width, height }: { width: number; height: number },
  upload: (file: string) => void,
) {
  const send = (path: string) => clock.after(PAUSE_BEFORE_UPLOAD, () => upload(`${host.files?.root ?? ''}${path}`));
  g.func.nodeShoot(send, card, width, height);
}
