/** What happens at a table is shown one after another: each action calls `done` when the next may begin. */
export class ActionQueue {
  private waiting: ((done: () => void) => void)[] = [];
  private isPlaying = false;
  private generation = 0;

  add(action: (done: () => void) => void): void {
    this.waiting.push(action);
    this.playNext();
  }

  /** Forgets what waits; an action under way no longer counts. */
  clear(): void {
    this.waiting = [];
    this.isPlaying = false;
    this.generation++;
  }

  private playNext(): void {
    if (this.isPlaying) return;
    const action = this.waiting.shift();
    if (!action) return;
    this.isPlaying = true;
    const { generation } = this;
    action(() => {
      if (generation !== this.generation) return;
      this.isPlaying = false;
      this.playNext();
    });
  }
}
