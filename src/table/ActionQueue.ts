/** What happens at a table is shown one after another: each action calls `done` when the next may begin. */
export class ActionQueue {
  private waiting: ((done: () => void) => void)[] = [];
  private isPlaying = false;
  private holds = 0;
  private generation = 0;

  add(action: (done: () => void) => void): void {
    this.waiting.push(action);
    this.playNext();
  }

  /** Something else is moving: the next action waits until the answer is called. */
  hold(): () => void {
    this.holds++;
    return this.once(() => {
      this.holds--;
      this.playNext();
    });
  }

  /** Something that happened a while ago hasn't begun to be shown. */
  get isBehind(): boolean {
    return this.waiting.length > 0;
  }

  /** Shows something now, unless older things still have to be shown: then after them. */
  afterWaiting(show: () => void): void {
    if (!this.isPlaying && !this.isBehind) show();
    else
      this.add((done) => {
        show();
        done();
      });
  }

  /** Forgets what waits; an action under way no longer counts. */
  clear(): void {
    this.waiting = [];
    this.isPlaying = false;
    this.holds = 0;
    this.generation++;
  }

  private playNext(): void {
    if (this.isPlaying || this.holds > 0) return;
    const action = this.waiting.shift();
    if (!action) return;
    this.isPlaying = true;
    action(
      this.once(() => {
        this.isPlaying = false;
        this.playNext();
      }),
    );
  }

  /** Counts the first time only, and not after the queue was cleared. */
  private once(run: () => void): () => void {
    const { generation } = this;
    let hasRun = false;
    return () => {
      if (hasRun || generation !== this.generation) return;
      hasRun = true;
      run();
    };
  }
}
