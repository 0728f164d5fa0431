/** The steps in which a newcomer is led through his first exchange. */
export const ExchangeNewGuideDef = {
  NOT_START: 0,
  NOVICE_AWARD_CLICK: 1,
  NOVICE_AWARD_CANCEL: 2,
  NOVICE_AWARD_GUIDE_END: 3,
  EXCHANGE_TICKET_LACK: 4,
  EXCHANGE_TASL_CLICK: 8,
  GUIDE_END: 99,
} as const;
export type GuideStep = (typeof ExchangeNewGuideDef)[keyof typeof ExchangeNewGuideDef];
