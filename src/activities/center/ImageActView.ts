import type { Button } from '../../engine';
import { type Activity, ActivityId } from './ActCenterInfo';
import { ActivityPanel } from './ActivityPanel';
import type { ActivityPicture } from './ActivityPicture';
import { pictureAction } from './pictureAction';

const USUAL_Y = -138;
const FACES: Record<string, string | undefined> = { green: 'kit/button-green', blue: 'kit/button-blue' };

/** A picture with at most one button, which the operator places. */
export class ImageActView extends ActivityPanel {
  private action?: () => void;

  constructor(
    private readonly picture: ActivityPicture,
    private readonly button: Button,
  ) {
    super();
  }

  override setData(activity: Activity): void {
    const { btnType, btnLabel, btnX, btnY, isClick, activityId, descPic } = activity;
    const { button } = this;
    const face = FACES[btnType] ?? '';
    this.action = pictureAction(activity);
    button.node.active = false;
    button.node.setPosition(btnX, btnY || USUAL_Y);
    button.label.text = btnLabel;
    // without a face of its own the button lies on one that the picture shows
    button.usePictures({ normal: face, pressed: face && `${face}-down`, disabled: face && 'kit/button-grey' });
    // there is no way from a table to the snow fair
    button.interactable = activityId !== ActivityId.SNOWBALL || this.action !== undefined;
    this.picture.show(descPic, () => {
      button.node.active = isClick !== 0 || btnType !== '';
    });
  }

  onBtnClick(): void {
    this.action?.();
  }
}
