/*
 * Draws the milestone board for ShopFreeCentCmpt: a progress bar with marks, an empty strip above
 * it for reward boxes, and a countdown row. The component gets the item prefab for the boxes.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import { shopArt } from '#bundles/screens/shop/pieces';
import { ShopFreeCentCmpt } from '#game/shop/page/ShopFreeCentCmpt';

/**
 * Exported so a host can reserve the same area; the board picture is 540 high and reaches beyond
 * it.
 */
export const MILESTONES = { w: 1060, h: 460 };
/**
 * Boxes, bar and marks share this span, -315 to 435, so they line up. The star ends at -337, just
 * left of it.
 */
const BAR = { w: 750, x: 60 };
/**
 * Gives boxLabels five entries, in order; the marks get no x here.
 */
const MARKS = 5;

export default panel(
  ShopFreeCentCmpt,
  (ui) =>
    ui.node(
      MILESTONES,
      ui.sprite(shopArt('board'), { node: 'bg', w: MILESTONES.w, h: 540, edges: { top: -10 } }),
      ui.label('mzlj', { ...oneLine(900, 46), look: 'gold', y: 176 }),
      ui.label('freeBuyAdvText', { ...oneLine(940, 30), y: 120 }),
      ui.node({ node: 'boxs', ...BAR, h: 130, y: 10 }),
      ui.bar({ as: 'progress', tone: 'gold', ...BAR, h: 36, y: -98 }),
      ui.node(
        { name: 'marks', ...BAR, h: 50, y: -98 },
        ...Array.from({ length: MARKS }, () =>
          ui.sprite('kit/pill', { w: 80, h: 54 }, ui.text('', { in: 'boxLabels', ...oneLine(68, 30) })),
        ),
      ),
      ui.sprite('kit/star', { ...square(150), x: -412, y: -10 }),
      ui.text('', { as: 'progressLabel', ...oneLine(90, 50), look: 'title', x: -412, y: -16 }),
      ui.label('buyNumber', { ...oneLine(190, 30), x: -412, y: -102 }),
      ui.row(
        { h: 50, y: -182, gapX: 10 },
        ui.sprite('ui/Workshop/clock', square(46)),
        ui.label('zzdjs:', { look: 'light', fontSize: 32 }),
        ui.text('', { as: 'status', look: 'gold', fontSize: 32 }),
      ),
    ),
  () => ({ itemPrefab: item }),
);
