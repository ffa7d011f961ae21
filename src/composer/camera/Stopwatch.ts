/** Counts the time in which it runs, in milliseconds. */
export class Stopwatch {
  private before = 0;
  private startedAt?: number;

  get time(): number {
    return this.before + (this.startedAt === undefined ? 0 : Date.now() - this.startedAt);
  }

  restart(): void {
    this.before = 0;
    this.startedAt = Date.now();
  }

  pause(): void {
    this.before = this.time;
    this.startedAt = undefined;
  }

  resume(): void {
    this.startedAt ??= Date.now();
  }
}
