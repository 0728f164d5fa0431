/** Errors of single components and actions: the rest of the frame goes on, then they are thrown. */
class Troubles {
  private readonly noted: unknown[] = [];

  note(error: unknown): void {
    this.noted.push(error);
  }

  /** For hooks after which everything else must still happen. */
  guard(run: () => void): void {
    try {
      run();
    } catch (error) {
      this.note(error);
    }
  }

  /** Throws the first one, so that whoever watches for errors hears of it. */
  raise(): void {
    if (this.noted.length === 0) return;
    const [first, ...others] = this.noted.splice(0);
    for (const other of others) console.error(other);
    throw first;
  }
}

export const troubles = new Troubles();
