/** What one feature remembers of each player; made when he first needs it. */
export class PerPlayer<T> {
  private readonly states = new Map<number, T>();

  constructor(private readonly create: () => T) {}

  of(player: { uid: number }): T {
    if (!this.states.has(player.uid)) this.states.set(player.uid, this.create());
    return this.states.get(player.uid)!;
  }
}
