/** A time to wait, which can be changed and ended from outside. */
export class Pace {
  private milliseconds = 0;
  private readonly pauses = new Set<() => void>();

  /** Also ends the pauses that are under way. */
  set(milliseconds: number): void {
    this.milliseconds = milliseconds;
    for (const end of [...this.pauses]) end();
  }

  get immediate(): boolean {
    return this.milliseconds === 0;
  }

  async pause(): Promise<void> {
    if (this.immediate) return;
    await new Promise<void>((resolve) => {
      const end = () => {
        clearTimeout(timer);
        this.pauses.delete(end);
        resolve();
      };
      const timer = setTimeout(end, this.milliseconds);
      this.pauses.add(end);
    });
  }
}
