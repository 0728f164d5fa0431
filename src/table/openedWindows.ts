import type { SeatedPlayer } from './seats/TableSeat';

/** Windows that tables open and other features bring. */
declare module '../shell/windows/Windows' {
  interface Windows {
    ExchangeTaskView: undefined;
    HelpView: undefined;
    PointPlayView: undefined;
    QuickFadaView: undefined;
    /** Another player at the table. */
    RoomProfileView: SeatedPlayer;
    SettingView: undefined;
  }
}
