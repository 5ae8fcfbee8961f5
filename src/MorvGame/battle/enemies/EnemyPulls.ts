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
  /** What lies beyond `end` is spare. */
  private readonly numbers: number[] = [];
  private end = 0;

  get first(): StateStruct | undefined {
    if (!this.end) return undefined;
    const [x, y, force] = this.numbers;
    const state = new StateStruct(EmStateType.beingPulled, 0, force);
    state.setValVec3({ x, y });
    return state;
  }

  add({ x, y }: Readonly<Point>, force: number): void {
    const { numbers, end } = this;
    numbers[end] = x;
    numbers[end + 1] = y;
    numbers[end + 2] = force;
    this.end = end + SIZE;
  }

  /** Moves the point by each pull, the latest first, and forgets them. Returns whether there was one. */
  apply(point: Point, dt: number, onlyUp: boolean): boolean {
    const { numbers, end } = this;
    let { x, y } = point;
    for (let at = end - SIZE; at >= 0; at -= SIZE) {
      const dx = numbers[at] - x;
      const rise = numbers[at + 1] - y;
      const dy = onlyUp ? Math.max(0, rise) : rise;
      const share = (numbers[at + 2] * dt) / (lengthOf(dx, dy) || 1);
      x += dx * share;
      y += dy * share;
    }
    point.x = x;
    point.y = y;
    this.end = 0;
    return end > 0;
  }

  clear(): void {
    this.end = 0;
  }
}

/** Equals `Math.hypot`, which allocates memory: in a whirlwind this is asked a thousand times a frame. */
function lengthOf(dx: number, dy: number): number {
  const longer = Math.max(Math.abs(dx), Math.abs(dy));
  if (!longer) return 0;
  const across = dx / longer;
  const along = dy / longer;
  return longer * Math.sqrt(across * across + along * along);
}
