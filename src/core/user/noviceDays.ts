export const DayStatus = { NOT_YET: 0, CLAIMABLE: 1, TAKEN: 2 } as const;

const NOVICE_DAYS = 3;

/** Whether a newcomer has had the gifts of all his days. */
export function hasTakenAll(days: readonly { status: number }[]): boolean {
  return days.filter(({ status }) => status === DayStatus.TAKEN).length === NOVICE_DAYS;
}
