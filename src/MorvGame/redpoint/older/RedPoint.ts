import type { Framing } from '#main/core/time/Framing';

/** Holds a queue of badge checks. `RedPointCtrl` has a queue of its own. */
export class RedPoint {
  static framing: Framing | undefined;

  static doDestroy(): void {
    RedPoint.framing = undefined;
  }
}
