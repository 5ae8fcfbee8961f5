import { CELL, CELL_COUNT } from '#bundles/kit/cellEffects';
import { upArrow } from '#bundles/kit/itemCell';
import { HIDDEN } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** The count of a piece or gem, on a soft shadow. */
export function cellCount<C>(ui: Ui<C>): Piece[] {
  return [
    ui.sprite('kit/glow', { name: 'countBg', x: 48, y: -50, w: 62, h: 54, color: '#1b173090', ...HIDDEN }),
    ui.text('', { name: 'count', ...CELL_COUNT }),
  ];
}

/** The badge of the slot that a piece or gem fits. */
export function slotBadge<C>(ui: Ui<C>, y: number): Piece {
  return ui.node({ name: 'posBg', x: -52, y, ...HIDDEN }, ui.sprite('', { name: 'pos', w: 52, h: 52 }));
}

/** A lock that toggles. Its touch area is larger than its picture. */
export function lockButton<C>(
  ui: Ui<C>,
  place: { x: number; y: number; active?: boolean; scale?: number },
): Piece {
  return ui.node(
    { name: 'BtnLock', w: 64, h: 64, ...HIDDEN, ...place },
    ui.sprite('ui/Equip/Locked', { name: 'lockSp', w: 46, h: 46 }),
    ui.sprite('ui/Equip/Unlock', { name: 'unLockSp', w: 46, h: 46, ...HIDDEN }),
  );
}

/** The marks "use", "arrow" and "choose". */
export function cellMarks<C>(ui: Ui<C>): Piece[] {
  return [
    ui.sprite(
      'MorvBundle/Gems/tag',
      { name: 'use', w: 132, h: 36, y: -12, ...HIDDEN },
      ui.label('gem_in_use', { name: 'Label', look: 'light', fontSize: 28, w: 124 }),
    ),
    upArrow(ui, { name: 'arrow', x: 54, y: 8 }),
    ui.sprite(
      'MorvBundle/Gems/chosen',
      { name: 'choose', ...CELL, ...HIDDEN },
      ui.sprite('kit/stamp/done', { w: 64, h: 64, x: 46, y: 4 }),
    ),
  ];
}
