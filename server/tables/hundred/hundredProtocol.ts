import type { Packet } from '../../../src/protocol';
import type { Left, TableProtocol } from '../tableProtocol';

type Refusal = Packet<unknown, { errorCode: number; errorMsg: string }>;

/** What both hundred-player games hear and say alike. */
export interface HundredProtocol extends TableProtocol {
  EVT_CLI_RAISE: Packet<{ regionId: number; betChips: number }, never>;
  EVT_CLI_REPETITION_RAISE: Packet<{ multiple: number }, never>;
  EVT_SVR_RAISE_FAIL: Refusal;
  EVT_SVR_REPETITION_RAISE_FAIL: Refusal;
  EVT_BROADCAST_STAND_UP: Packet<unknown, Left>;
  EVT_BROADCAST_LOOK_RAISE: Packet<
    unknown,
    { regions: { regionId: number; betChips: number; totalBetChips: number }[] }
  >;
}
