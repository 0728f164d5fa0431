import type { Button } from '../../engine';
import { Node } from '../../engine';
import { button } from '../../kit';
import type { Activity } from './ActCenterInfo';
import { ActivityPanel, PANEL } from './ActivityPanel';
import { type ActivityPicture, activityPicture } from './ActivityPicture';

/** A picture with a button that opens the activity's own window. */
export class LinkPanel extends ActivityPanel {
  constructor(
    private readonly picture: ActivityPicture,
    private readonly button: Button,
  ) {
    super();
  }

  override setData({ descPic }: Activity): void {
    this.button.node.active = false;
    this.picture.show(descPic, () => {
      this.button.node.active = true;
    });
  }
}

export function linkPanel(name: string, label: string, click: () => void, isUsable = true): Node {
  const picture = activityPicture();
  const link = button({ name: 'btn_link', label, width: 200, y: -138, click, interactable: isUsable });
  return new Node({ name, ...PANEL, components: [new LinkPanel(picture, link)], children: [picture, link] });
}
