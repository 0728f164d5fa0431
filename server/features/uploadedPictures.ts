import { ErrorCode } from '../../src/protocol/errorCode';
import { text } from '../web/fields';
import { refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** Pictures from the player's phone: his head, or something to show to others. */
export function uploadedPictures({ uploads }: Services): Feature {
  return {
    routes: {
      'upload/picture': route({ type: text }, (player, { type }, { files = {} }) => {
        const [file] = Object.values(files);
        const url = file && uploads.keep(file);
        refuseUnless(url, ErrorCode.ERR_WRONG_TYPE);
        if (type === 'userHead') player.picture = url;
        return { info: { url } };
      }),
    },
  };
}
