import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import type { TextKey } from '../../core/lang/textKeys';
import { ErrorCode } from '../../protocol/errorCode';
import type { RoadDescription } from './RoadDescription';

/** Why a table doesn't let somebody in; the message is what belongs into the text. */
export interface Refusal {
  errorCode: number;
  errMsg: string;
}

const TOO_FEW_FOR_ROOM = 10045;
const LEVEL_TOO_LOW = 10044;
const TOO_FEW_CHIPS: readonly number[] = [ErrorCode.ERR_NOT_ENOUGH, ErrorCode.ERR_CHIPS_NEEDED];
const TOO_MANY_CHIPS: readonly number[] = [ErrorCode.ERR_OVERR_LIMIT, 10052];

export const isTooPoor = ({ errorCode }: Refusal): boolean => TOO_FEW_CHIPS.includes(errorCode);

export function explainRefusal(refusal: Refusal, { tooManyChips, tellsLeastChips }: RoadDescription): void {
  const { errorCode, errMsg } = refusal;
  const tip = (key: TextKey, values = {}) => g.ui.showTopTip(fillPlain(g.lang.getContent(key) as string, values));
  const isBelowLimit = errorCode === TOO_FEW_FOR_ROOM || (tellsLeastChips && errorCode === ErrorCode.ERR_NOT_ENOUGH);
  // not every server tells the limit
  if (isBelowLimit && Number(errMsg) > 0) tip('table.chipsNotLimit', { chips: g.func.formatBigInt(Number(errMsg)) });
  else if (isBelowLimit || isTooPoor(refusal)) tip('common.notEnoughChips');
  else if (errorCode === ErrorCode.ERR_FORBIDDEN) tip('table.loginKicked');
  else if (errorCode === ErrorCode.ERR_NOT_FOUND) tip('tableList.searchTableFailed');
  else if (errorCode === ErrorCode.ERR_FULL) tip('table.tableSeatFull');
  else if (TOO_MANY_CHIPS.includes(errorCode)) tip(tooManyChips ?? 'tableList.chipsNimiety');
  else if (errorCode === ErrorCode.ERR_EXIST) g.dataBean.getUserOnlineInfo();
  else if (errorCode === LEVEL_TOO_LOW && errMsg) tip('table.levelNot', { lv: errMsg });
  else tip('table.loginTableFail');
}
