/*
 * Lays out one task row for `MjTaskItemCmpt`: an icon and rich text above, and rewards, a progress
 * bar and a claim button on the glass strip below. The reward cells are not built here; the row is
 * left empty and the shared item prefab is supplied beside the layout.
 */
import { prefabAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { bookArt } from '#bundles/screens/castle/pieces';
import { MjTaskItemCmpt } from '#game/castle/book/atlas/MjTaskItemCmpt';

/**
 * Shared by the claim button and the done stamp, so the stamp appears exactly where the button
 * was.
 */
const CLAIM = { x: 306, y: -56 };

/**
 * The red point at 408, -14 sits on the button's top right corner, which is 306 + 105 = 411 and
 * -56 + 44 = -12. Move it along with `CLAIM`.
 */
export default panel(
  MjTaskItemCmpt,
  (ui) =>
    ui.sprite(
      bookArt('line'),
      { w: 872, h: 250 },
      ui.sprite(bookArt('glass'), { w: 844, h: 120, y: -56 }),
      ui.sprite('', { name: 'icon', as: 'icon', w: 104, h: 104, x: -364, y: 62 }),
      ui.rich('', {
        name: 'label',
        as: 'label',
        color: '#ffffff',
        fontSize: 34,
        lineHeight: 44,
        maxWidth: 700,
        x: -294,
        y: 60,
        anchor: FROM_LEFT,
      }),
      ui.row({ name: 'itemList', node: 'itemList', x: -414, y: -56, h: 100, gapX: 12, anchor: FROM_LEFT }),
      ui.bar(
        { name: 'progress', as: 'progress', w: 340, h: 42, x: 0, y: -56 },
        ui.text('', { name: 'Label', as: 'progressLabel', look: 'light', fontSize: 30 }),
      ),
      ui.button('Claim', {
        name: 'btn',
        as: 'btn',
        tap: 'onTap',
        tone: 'green',
        ...CLAIM,
        w: 210,
        h: 88,
        caption: { as: 'btnLabel' },
      }),
      ui.sprite('kit/stamp/done', { name: 'finish', node: 'finish', ...CLAIM, w: 96, h: 96 }),
      redPoint(ui, { node: 'red', x: 408, y: -14 }),
    ),
  () => ({ itemPrefab: prefabAt('MorvBundle/Base/item') }),
);
