/*
 * Makes the two marks of a list cell, both inactive at first, and returns them unplaced, so that
 * the caller decides where they go in its own tree.
 */
import { Ui } from '#bundles/kit/Ui';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';

export const HEAD = { w: 134, h: 134 } as const;

/**
 * The caller's component must have these fields, because the marks are bound to them by name.
 */
interface Marks {
  select: Node;
  ycd: Node;
  ycd_ts: Sprite;
}

/** The hidden marks of an avatar or a frame in a list. */
export function headMarks<C extends Marks>(own: Ui<C>) {
  const ui = Ui.sharing<Marks, C>(own);
  return {
    select: ui.sprite('kit/select', { node: 'select', w: HEAD.w + 20, h: HEAD.h + 20, active: false }),
    inUse: ui.sprite(
      'kit/button/green',
      { node: 'ycd', as: 'ycd_ts', w: 116, h: 44, y: -50, active: false },
      ui.label('item_inUse', { look: 'light', fontSize: 24, y: 3 }),
    ),
  };
}
