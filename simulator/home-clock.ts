/** The home's time: the real one until somebody moves it or changes its speed. */
export class HomeClock {
  private speed = 1;
  private setTo = Date.now();
  private setAt = Date.now();

  now = (): number => this.setTo + (Date.now() - this.setAt) * this.speed;

  read() {
    return { now: this.now(), speed: this.speed };
  }

  set({ now = this.now(), speed = this.speed }: { now?: number; speed?: number }): void {
    this.setTo = now;
    this.setAt = Date.now();
    this.speed = speed;
  }
}
