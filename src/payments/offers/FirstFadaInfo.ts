import { g } from '../../core/context';
import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, type Shaped, str } from '../../core/http/shape';
import { readProduct } from '../products';

const goods = recordOf({ name: str, icon: str, is_present: Boolean });
export type Goods = ReturnType<typeof goods>;

const order = maybe((value) => ({
  ...readProduct(value),
  prime_cost: num(recordOf({ prime_cost: num })(value).prime_cost),
}));

const reply = {
  /** 1: the pack may be bought now. */
  is_buyed: num,
  /** Where the phone's store applies; elsewhere the other. */
  GooglePlay: order,
  often_pay: order,
  goods: listOf(goods),
};
export type FirstPack = Shaped<typeof reply>;

const info = new ApiRequest({
  path: 'first_pay_stage/info',
  fields: ['packageName', 'paymentMode'],
  reply,
  otherwise: 'common.badNetworkForLoging',
});

/** The pack for a first top-up. */
export class FirstFadaInfo {
  requestFirstFadaListData(callbacks: RequestCallbacks<FirstPack>): void {
    info.send({ packageName: g.func.getPackage(), paymentMode: g.user.paymentMode }, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    firstFadaInfo: FirstFadaInfo;
  }
}
