import { g } from '../../core/context';
import { RemotePicture } from '../../shell/pictures/RemotePicture';

/** The picture of a gift, at a seat or on its way there. */
export class GiftIconView extends RemotePicture {
  constructor() {
    super('icon/gift');
  }

  /** Without a gift the default shows. */
  setData(giftId: number | undefined): void {
    if (!giftId) this.show(undefined);
    else g.giftInfo.findGift(giftId, (gift) => this.isValid && this.show(gift?.icon));
  }
}
