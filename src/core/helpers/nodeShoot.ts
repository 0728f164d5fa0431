import { director, display, type Node, photograph } from '../../engine';
import { host } from '../../platform/host';
import { clock } from '../../shared/clock';

const FOLDER = 'ScreenShoot/';
const BEHIND_EVERYTHING = -1000;
const A_FEW_FRAMES = 50;

/**
 * Makes a picture of a card that was built for it, and uses the card up. Phones keep it as a file and tell its path below
 * the writable folder; in a browser nothing happens.
 */
export function nodeShoot(
  onSaved: (path: string) => void,
  node: Node,
  width = display.width,
  height = display.height,
): void {
  if (!host.files) {
    node.destroy();
    return;
  }
  node.active = true;
  node.setPosition(width / 2, height / 2);
  director.root.addChild(node, BEHIND_EVERYTHING);
  clock.after(A_FEW_FRAMES, async () => {
    const path = `${FOLDER}${clock.now()}.jpg`;
    const picture = await photograph(node, width, height);
    node.destroy();
    host.files!.makeFolder(FOLDER);
    if (picture && host.files!.write(path, picture)) onSaved(path);
  });
}
