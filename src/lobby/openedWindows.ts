/** Windows that the lobby opens and other features bring. */
declare module '../shell/windows/Windows' {
  interface Windows {
    ActCenterView: undefined;
    ExchangeShopView: undefined;
    FadaLottery: undefined;
    FadaView: undefined;
    FirstFadaView: undefined;
    FlashFadaView: undefined;
    FlashSaleView: undefined;
    /** Where to get chips, or before leaving the game what was left behind. */
    GuideFada: { isFromLogOut: boolean };
    HajraView: undefined;
    LesserBairamView: undefined;
    LuckyFada: undefined;
    LudraAppFriendView: undefined;
    LudraAppProfileView: { uid: number };
    LudraAppSettingView: undefined;
    /** 1 opens the friends' mail, 2 the system's. */
    MailView: { type: number };
    NewFeedBackView: undefined;
    NewTaskView: undefined;
    NovicePack: undefined;
    RankView: undefined;
    RedeemView: undefined;
    RouletteView: undefined;
    SearchRoomView: undefined;
    SignInView: undefined;
    TimedAwardView: undefined;
    VindleNewGuideRewardView: undefined;
  }
}

export type {};
