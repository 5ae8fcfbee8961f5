import type { Point } from '#engine/Matrix';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { StateStruct } from '#game/rules/debuffs/StateStruct';

/** The numbers of one pull: where to, and points per second. */
const SIZE = 3;

/**
 * What pulls one enemy during its next step. Pulls come by the dozen in every frame, change no look and last one
 * step, so they are plain numbers and not states.
 */
export class EnemyPulls {
  private numbers = new Float64Array(8 * SIZE);
  private end = 0;

  get first(): StateStruct | undefined {
    if (!this.end) return undefined;
    const [x, y, force] = this.numbers;
    const state = new StateStruct(EmStateType.beingPulled, 0, force);
    state.setValVec3({ x, y });
    return state;
  }

  add(x: number, y: number, force: number): void {
    if (this.end === this.numbers.length) this.numbers = doubled(this.numbers);
    const { numbers, end } = this;
    numbers[end] = x;
    numbers[end + 1] = y;
    numbers[end + 2] = force;
    this.end = end + SIZE;
  }

  /**
   * Moves the point by each pull, the latest first and at most to its centre, and forgets them. Returns whether
   * there was one.
   */
  apply(point: Point, dt: number, onlyUp: boolean): boolean {
    const { numbers, end } = this;
    if (!end) return false;
    let { x, y } = point;
    for (let at = end - SIZE; at >= 0; at -= SIZE) {
      const dx = numbers[at] - x;
      const rise = numbers[at + 1] - y;
      const dy = onlyUp ? Math.max(0, rise) : rise;
      // `Math.hypot` would allocate memory, and a crowd in a whirlwind asks for a thousand distances a frame.
      const share = Math.min(1, (numbers[at + 2] * dt) / (Math.sqrt(dx * dx + dy * dy) || 1));
      x += dx * share;
      y += dy * share;
    }
    point.x = x;
    point.y = y;
    this.end = 0;
    return true;
  }

  clear(): void {
    this.end = 0;
  }
}

/** Returns a copy with as much free room again. */
export function doubled(numbers: Float64Array): Float64Array<ArrayBuffer> {
  const copy = new Float64Array(2 * numbers.length);
  copy.set(numbers);
  return copy;
}
