/**
 * How many milliseconds a platform may take. A login may ask the player something, and a video's end card stays
 * until it is closed.
 */
export const PATIENCE = { login: 60_000, videoStart: 20_000, video: 300_000 };

/** Waits for a platform that may answer twice, late or never. Only the first answer counts. */
export class FirstAnswer {
  private open = true;
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** `onSilence` runs if there is no answer within `patience` milliseconds. */
  constructor(
    patience: number,
    private readonly onSilence: () => void,
  ) {
    this.extend(patience);
  }

  get isOpen(): boolean {
    return this.open;
  }

  /** Gives the platform this much time from now on. */
  extend(patience: number): void {
    clearTimeout(this.timer);
    if (this.open) this.timer = setTimeout(() => this.take(this.onSilence), patience);
  }

  /** Runs `then` unless there has been an answer. */
  take(then: () => void): void {
    if (!this.open) return;
    this.open = false;
    clearTimeout(this.timer);
    then();
  }
}
