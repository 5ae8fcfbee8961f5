import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { random } from '#engine/random';
import { SECTOR, slotAt } from '#game/events/research/researchRules';

const FIVE_LAPS = 1800;

/** Returns an angle somewhere inside a slot's sector. */
export const angleIn = (slot: number): number => SECTOR * (random() - slot - 0.5);

/** Turns the pointer fast and then slowly to a slot, reporting each slot that it enters. */
export function spinPointer(
  pointer: Node,
  slot: number,
  onSlot: (slot: number) => void,
  done: () => void,
): void {
  const rest = angleIn(slot) - FIVE_LAPS;
  const midway = 360 * random() - FIVE_LAPS;
  let shown = -1;
  const onUpdate = () => {
    const now = slotAt(pointer.angle);
    if (now !== shown) onSlot(now);
    shown = now;
  };
  tween(pointer)
    .to(2, { angle: midway }, { onUpdate })
    .to(1, { angle: rest }, { onUpdate })
    .call(() => {
      pointer.angle %= 360;
      done();
    })
    .start();
}
