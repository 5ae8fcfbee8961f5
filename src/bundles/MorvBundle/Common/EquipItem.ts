/*
 * Builds the cell for a piece of equipment, with picture and frame inside `Item` and the effects,
 * marks, lock and red point around it.
 */
import { CELL, qualityEffects } from '#bundles/kit/cellEffects';
import { redPoint } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import { legible } from '#bundles/kit/legible';
import { cellCount, cellMarks, lockButton, slotBadge } from '#bundles/screens/gems/cellMarks';

/**
 * Changing `Item` leaves the effects and marks alone, since they are its siblings. The grade is
 * anchored on the left, so it grows rightwards from x -67.
 */
export default bare((ui) =>
  ui.node(
    CELL,
    ui.node(
      { name: 'Item', ...CELL },
      ui.sprite('kit/frame/1', { name: 'quality', ...CELL }),
      ui.sprite('', { name: 'Frame', w: 120, h: 120 }),
      ui.text('', {
        name: 'grade',
        look: 'light',
        fontSize: 30,
        x: -67,
        y: 54,
        w: 130,
        anchor: [0, 0.5],
        with: [legible(30, 180)],
      }),
      slotBadge(ui, -50),
      ...cellCount(ui),
    ),
    ...qualityEffects(ui),
    ...cellMarks(ui),
    lockButton(ui, { x: 54, y: 54 }),
    redPoint(ui, { x: 70, y: 70 }),
  ),
);
