import { g } from '../../core/context';
import { type GameKey, games, isSupported } from '../../core/games';
import { ApiRequest } from '../../core/http/ApiRequest';
import { num, str } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import type { Button, EditBox } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { enterTable } from '../../shell/enterTable';
import { WindowView } from '../../shell/windows/WindowView';

export interface SearchRoomParts {
  searchEditBox: EditBox;
  searchBtn: Button;
}

const ANY_TYPE = 16;

const search = new ApiRequest({
  path: 'table/searchRoom',
  fields: ['edition', 'tid', 'type', 'gameType'],
  reply: { ip: str, port: num, tableType: num },
  codes: {
    [ErrorCode.ERR_NOT_FOUND]: 'tableList.searchTableFailed',
    [ErrorCode.ERR_NOT_EXIST]: 'tableList.searchTableFailed',
    11000: 'tableList.searchTableFailed',
    [ErrorCode.ERR_PARAM]: 'tableList.loginTableFail',
    [ErrorCode.ERR_NOT_ENOUGH]: 'common.notEnoughChips',
    [ErrorCode.ERR_OVERR_LIMIT]: 'table.tooMuchChipsKicked',
  },
  otherwise: 'common.badNetworkForLoging',
});

export const isSearching = (): boolean => search.isAwaited;

/** Leads to a table whose number the player knows. */
export class SearchRoomView extends WindowView {
  constructor(private readonly parts: SearchRoomParts) {
    super();
  }

  override onLoad(): void {
    const { searchEditBox, searchBtn } = this.parts;
    searchBtn.label.text = g.lang.getContent('tableList.enterTable');
    this.onEditingDidEnded();
    searchEditBox.listen({
      began: () => this.onEditingDidBegan(),
      ended: () => this.onEditingDidEnded(),
      submitted: () => this.searchBtnClick(),
    });
    searchBtn.onClick(() => this.searchBtnClick());
  }

  override update(): void {
    this.parts.searchBtn.interactable = this.parts.searchEditBox.text !== '';
  }

  onEditingDidBegan(): void {
    this.parts.searchEditBox.placeholder = '';
  }

  onEditingDidEnded(): void {
    this.parts.searchEditBox.placeholder = g.lang.getContent('tableList.searchInputIdHint');
  }

  searchBtnClick(): void {
    if (isSearching()) return;
    const tid = this.parts.searchEditBox.text;
    if (!tid) g.tell('tableList.searchInputIdHint');
    else if (Number.isNaN(Number(tid))) g.tell('tableList.numberRoomIdInputOnly');
    else this.search(tid);
  }

  private search(tid: string): void {
    const game: GameKey = g.curGame ?? 'ludra';
    search.send(
      { edition: 1, tid, type: ANY_TYPE, gameType: games[game].serverKey },
      whileHere(this, {
        done: ({ ip, port, tableType }) => {
          if (!isSupported(tableType)) {
            g.tell('tableList.searchTableFailed');
            return;
          }
          g.ui.window.removeAllWindow();
          enterTable(game, { ip, port, autoSit: g.user.settingInfo?.autoSeat, password: undefined, tid: Number(tid) });
        },
      }),
    );
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    SearchRoomView: undefined;
  }
}
