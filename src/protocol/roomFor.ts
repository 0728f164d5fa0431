interface Stakes {
  blind: number;
  minBuyin: number;
  /** How many stakes somebody should own; 4 when it isn't told. */
  minBlindRate?: number;
}

const USUAL_RATE = 4;

/** The room with the highest stake that these chips carry: the lists mark it, and quick play leads there. */
export function roomFor<Room extends Stakes>(
  { stake }: { stake: 'blind' | 'minBuyin' },
  rooms: readonly Room[],
  chips: number,
): Room | undefined {
  const fits = (room: Room) => room[stake] > 0 && room[stake] * (room.minBlindRate || USUAL_RATE) <= chips;
  return rooms.filter(fits).reduce<Room | undefined>((best, room) => {
    return best && best[stake] >= room[stake] ? best : room;
  }, undefined);
}
