import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { str } from '../../core/http/shape';

export const readContact = new ApiRequest({
  path: 'users/getContact',
  reply: {
    gender: str,
    name: str,
    address: str,
    /** District or village. */
    village: str,
    /** City. */
    county: str,
    /** Province. */
    prefecture: str,
    phoneNo: str,
  },
});
export const writeContact = new ApiRequest({
  path: 'users/setContact',
  fields: ['gender', 'name', 'address', 'village', 'county', 'prefecture', 'phoneNo'],
  otherwise: 'common.badNetworkForLoging',
});

/** Where a prize or goods are sent to. */
export type Contact = ReplyOf<typeof readContact>;
