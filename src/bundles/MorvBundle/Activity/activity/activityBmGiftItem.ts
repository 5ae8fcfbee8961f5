/*
 * Draws one gift pack as a wide row, with the name and the reward cells on the left and the
 * purchase controls on the right. The paid button, the free button and the sold-out stamp lie on
 * the same spot, so ActivityBmGiftItemCmpt must show just one of them at a time. Only the stamp
 * starts hidden.
 */
import { frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, HIDDEN } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { PACK_ROW } from '#bundles/screens/tasks/pageArt';
import { cellRow } from '#bundles/screens/tasks/rows';
import { ActivityBmGiftItemCmpt } from '#game/activity/welfare/ActivityBmGiftItemCmpt';

/**
 * Shared so that the three stay aligned. The stamp sets its own height of 84 after the spread,
 * which overrides 104.
 */
const BUTTON = { x: 300, y: -6, w: 230, h: 104 };

/**
 * bgArr[n] is the picture pack{n}, for n from 0 to 3. The row shows pack0 until the component
 * picks another.
 */
export default panel(
  ActivityBmGiftItemCmpt,
  (ui) =>
    ui.node(
      PACK_ROW,
      ui.sprite('MorvBundle/Tasks/pack0', { as: 'bg', ...PACK_ROW }),
      ui.text('', {
        as: 'itemName',
        x: -408,
        y: 80,
        anchor: FROM_LEFT,
        align: 'left',
        ...oneLine(520, 40),
        outlineWidth: 6,
      }),
      cellRow(ui, { node: 'itemlist', x: -408, y: -24, anchor: FROM_LEFT, scale: 0.86 }),
      ui.button('', { node: 'btn', tap: 'onUseItem', ...BUTTON, caption: { as: 'btnLabel' } }),
      ui.button(
        'welfare_free',
        { node: 'freebtn', tap: 'onPick', tone: 'green', ...BUTTON },
        redPoint(ui, { x: 104, y: 44, active: true }),
      ),
      ui.sprite('', { as: 'soldout', ...BUTTON, h: 84, angle: 6, ...HIDDEN }),
      ui.node(
        { node: 'adv', x: 366, y: 86, w: 124, h: 52, angle: -8, picture: 'kit/mark' },
        ui.text('', { as: 'fbValue', y: 2, ...oneLine(108, 32) }),
      ),
    ),
  () => ({ bgArr: [0, 1, 2, 3].map((style) => frameAt(`MorvBundle/Tasks/pack${style}`)) }),
);
