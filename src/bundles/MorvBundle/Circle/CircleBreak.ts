/*
 * Lays out the breakthrough popup of a circle: its look with a star label and ten star marks on
 * top, the current and the next tier side by side below, then the price and the upgrade button.
 * The texts start empty and are bound to fields of CircleBreakCmpt, and taps go back to its
 * doClose and onTapUpgrade.
 */
import { RISEN } from '#bundles/kit/colors';
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import { circleLook, priceRow, starMarks } from '#bundles/screens/circle/pieces';
import { sparks } from '#bundles/screens/glyphs/pieces';
import { CircleBreakCmpt } from '#game/hero/circle/CircleBreakCmpt';

/**
 * The `lines` argument is used twice, as the node name and as the binding that collects the three
 * texts. They are created from top to bottom, at 24, -30 and -84.
 */
const tier = (ui: Ui<CircleBreakCmpt>, lines: 'tierNow' | 'tierNext') => {
  const isNext = lines === 'tierNext';
  return ui.sprite(
    isNext ? 'MorvBundle/Circle/bubble' : 'MorvBundle/Circle/card',
    { name: lines, w: 400, h: 280 },
    ui.label(isNext ? 'circleTierNext' : 'circleTierNow', { ...oneLine(360, 38), y: 90, color: '#ffdc78' }),
    ...[24, -30, -84].map((y) =>
      ui.text('', { ...oneLine(366, 34), in: lines, y, color: isNext ? RISEN : '#ffffff' }),
    ),
  );
};

/**
 * The tier row needs 400 + 10 + 56 + 10 + 400 = 876 units, so widening a tier also widens the
 * body.
 */
export default panel(CircleBreakCmpt, (ui) =>
  popup(ui, {
    title: 'breakThrough',
    close: 'doClose',
    header: ui.sprite(
      'MorvBundle/Circle/panel',
      { w: 880, h: 620 },
      circleLook(ui, { as: 'look', w: 420, y: 70 }),
      ui.text('', { ...oneLine(240, 52), as: 'starLabel', y: 70, outlineWidth: 8 }),
      starMarks(ui, 'stars', 70, { count: 10, y: -236 }),
      sparks(ui, 'sparks', 0, 70),
    ),
    body: [
      ui.row(
        { gapX: 10 },
        tier(ui, 'tierNow'),
        ui.sprite('MorvBundle/lineup/next', { w: 56, h: 56 }),
        tier(ui, 'tierNext'),
      ),
      priceRow(ui, 'priceIcon', 'priceLabel', { node: 'price' }),
    ],
    footer: ui.button('breakThrough', { node: 'button', w: 420, tap: 'onTapUpgrade' }),
  }),
);
