/*
 * Lays out the item cell that other screens reuse, as a deep stack of layers in drawing order:
 * halos, frame, icon, quality effects, corner marks, counts, captions and the received mask. Most
 * optional layers start hidden, and the component shows those that suit the item. Layers that
 * share a place are alternatives to one another.
 */
import { looping, loopingClip } from '#bundles/battle/wall/motion';
import { CELL, qualityEffects, rareGlow, rareStar, receivedMask } from '#bundles/kit/cellEffects';
import { newTag } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { legible } from '#bundles/kit/legible';
import { HIDDEN } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { miniIcons } from '#bundles/screens/items/pieces';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';

/**
 * Ten wider than the cell on each side, so a rim stays visible although the frame is drawn over
 * it.
 */
const HALO = { w: CELL.w + 20, h: CELL.h + 20, ...HIDDEN };
/**
 * The font size is also passed to `legible` for the row that holds both counts, so the two stay in
 * step.
 */
const COUNT = { look: 'light', fontSize: 34 } as const;
/** Below the cell. A second line ends above the next row of cells. */
const CAPTION = { ...fitted(176, 62, 28), lineHeight: 30, verticalAlign: 'top', y: -113, ...HIDDEN } as const;
/**
 * The zeros at the end hold the icon still between two wiggles, and equal first and last angles
 * let the loop repeat without a jump.
 */
const WIGGLE = loopingClip(1.4, { angle: [0, 12, -12, 9, -6, 0, 0, 0, 0, 0, 0] });
/**
 * Matched by index with the list from `qualityEffects`, so the order and length of the two must
 * agree.
 */
const EFFECTS = ['p_effect1', 'p_effect2', 'p_effect3', 'p_effect4', 'p_effect5'] as const;

/**
 * The wiggle turns the wrapper around the icon, so frame and counts stay upright. The counts are
 * anchored at their right end, so longer numbers grow to the left from x 70. `piece` and `bg2`
 * share a corner, and `itemName` and `tyoenode` share the caption's place, so showing both of a
 * pair would overlap them.
 */
export default panel(ItemCmpt, (ui) =>
  ui.tappable(
    { name: 'item', ...CELL, tap: 'onTap' },
    ui.sprite('kit/select', { node: 'cqselect', ...HALO }),
    ui.sprite('kit/select', { node: 'effect', ...HALO, with: [looping(1.2, { opacity: [255, 110, 255] })] }),
    ui.sprite('kit/rays', {
      node: 'effect2',
      w: 290,
      h: 290,
      ...HIDDEN,
      with: [looping(12, { angle: [0, 360] })],
    }),
    ui.sprite('kit/frame/1', { as: 'bg', ...CELL }),
    ui.sprite('kit/glow', { node: 'fg', w: 140, h: 140, opacity: 70 }),
    ui.use(rareGlow(ui), { node: 'rareBgEffect' }),
    ui.widget(FrameAnimation, { as: 'item_dd', defaultClip: WIGGLE }, [
      ui.sprite('', { as: 'icon', w: 120, h: 120, y: 4 }),
    ]),
    ...qualityEffects(ui).map((effect, i) => ui.use(effect, { node: EFFECTS[i] })),
    ui.use(rareStar(ui), { node: 'rareKuangEffect' }),
    ui.sprite('kit/icon/piece', { node: 'piece', w: 46, h: 46, x: -50, y: 50, ...HIDDEN }),
    ui.sprite(
      '',
      { as: 'bg2', w: 50, h: 50, x: -50, y: 50, ...HIDDEN },
      ui.sprite('', { as: 'iconEquip', w: 50, h: 50 }),
    ),
    miniIcons(ui, { node: 'miniIconsNode', y: 56 }),
    ui.row(
      { name: 'counts', x: 70, y: -52, anchor: [1, 0.5], with: [legible(COUNT.fontSize, 180)] },
      ui.text('', { as: 'num', ...COUNT }),
      ui.text('', { as: 'num2', ...COUNT, ...HIDDEN }),
    ),
    ui.text('', { as: 'itemName', ...CAPTION }),
    ui.text('', { as: 'tyoenode', ...CAPTION }),
    ui.sprite(
      'kit/mark',
      { node: 'extraNode', w: 118, h: 44, x: -22, y: 70, ...HIDDEN },
      ui.text('', { as: 'lab_extra', look: 'light', fontSize: 30, w: 108, y: 2 }),
    ),
    ui.use(receivedMask(ui), { name: 'select', node: 'select' }),
    newTag(ui, { node: 'red', x: 34, y: 64 }, 'item_open'),
  ),
);
