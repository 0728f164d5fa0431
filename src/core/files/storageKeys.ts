/** Names in the local storage. Those marked "per user" are followed directly by the user id. */
export const StorageKeys = {
  giftJson: 'giftJson',
  giftFilePath: 'giftFilePath',
  fadaFilePath: 'fadaFilePath',
  fadaDataJson: 'fadaDataJson',
  /** Per user. */
  lastShowTaskDay: 'lastShowTaskDay',
  /** Per user. */
  lastShowActCenterDay: 'lastShowActCenterDay',
  lastShowUpdateTipsDay: 'lastShowUpdateTipsDay',
  loginType: 'loginType',
  /** Per user. */
  SlotHintShowDay: 'SlotHintShowDay',
  oppoChannelActive: 'oppoChannelActive',
} as const;
