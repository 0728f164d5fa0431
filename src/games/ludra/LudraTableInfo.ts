import { g } from '../../core/context';
import { games } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { num, str } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import { ErrorCode } from '../../protocol/errorCode';
import { enterTable } from '../../shell/enterTable';
import { TableInfo } from '../../table/TableInfo';

const ANY_TYPE = 16;

const findTable = new ApiRequest({
  path: 'table/searchRoom',
  fields: ['type', 'tid', 'classId'],
  reply: { ip: str, port: num },
});

/** Quick play and looking for tables at the Ludra game. */
export class LudraTableInfo extends TableInfo {
  constructor() {
    super(games.ludra, () => {
      const tableType = g._ludraTableType ?? 0;
      return { tableType, autoSit: 1, systemSelect: tableType ? 0 : 1 };
    });
  }

  /** To one table, or to any of a kind of room. */
  play({ tid, classId, type = ANY_TYPE }: { tid?: number; classId?: number; type?: number }): void {
    const search = { isValid: true };
    g.tableRoad.lookUp(() => {
      search.isValid = false;
    });
    findTable.send(
      { type, tid, classId },
      whileHere(search, {
        done: ({ ip, port }) => enterTable('ludra', { ip, port, autoSit: g.user.settingInfo?.autoSeat, tid, classId }),
        failed: (reply) => {
          g.tableRoad.callOff();
          explainRefusal(reply?.ret);
        },
      }),
    );
  }
}

/** Without a code there was no answer. */
function explainRefusal(code?: number): void {
  if (code === ErrorCode.ERR_NOT_ENOUGH) {
    g.ui.showDialog({ type: g.ui.DialogType.ALERT, content: g.lang.getContent('common.notEnoughChips') });
    return;
  }
  if (code === undefined) g.tell('common.badNetworkForLoging');
  else g.tell(code === ErrorCode.ERR_VERIFY_FAIL ? 'table.loginTableFail' : 'tableList.searchTableFailed');
}

declare module '../../core/context' {
  interface Context {
    /** The kind of Ludra table the player chose last. */
    _ludraTableType?: number;
  }
}
