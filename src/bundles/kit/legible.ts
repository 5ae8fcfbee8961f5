import { life } from '#bundles/scenes/Life';
import type { Part } from '#engine/layout';

/** The least size of type on a cell, as it appears on the screen: 11 pixels on a phone 390 pixels wide. */
const LEAST_SIZE = 30;

/**
 * Keeps a cell's small type legible where the cell is shown smaller: its node grows as far as the cell has shrunk,
 * up to `room` points wide.
 */
export const legible = (fontSize: number, room: number): Part =>
  life((node) => {
    const { c, d } = node.parent!.world;
    const wanted = LEAST_SIZE / fontSize / (Math.hypot(c, d) || 1);
    node.setScale(Math.max(1, Math.min(wanted, room / (node.width || room))));
  });
