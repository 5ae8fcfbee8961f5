/*
 * Lays out the star popup of a circle: an empty column for the star rows, a caption with the
 * price, and one button. Title, caption, price and button text start empty and are bound to fields
 * of CircleStarCmpt.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import item from '#bundles/MorvBundle/Base/item';
import circleStarItem from '#bundles/MorvBundle/Circle/CircleStarItem';
import { CircleStarCmpt } from '#game/hero/circle/CircleStarCmpt';

/**
 * The rows are not part of the tree; the component receives their template as `rowPrefab`.
 */
export default panel(
  CircleStarCmpt,
  (ui) =>
    popup(ui, {
      title: '',
      titleLabel: { as: 'title' },
      close: 'doClose',
      body: [
        ui.column({ name: 'list', node: 'list', gapY: 14 }),
        ui.text('', { as: 'priceCaption', fontSize: 38 }),
        ui.row(
          { picture: 'kit/pill', h: 104, gapX: 8, paddingRight: 40 },
          ui.use(item, { as: 'item', scale: 0.8 }),
          ui.rich('', { name: 'count', as: 'priceLabel', look: 'light', fontSize: 48, maxWidth: 0 }),
        ),
      ],
      footer: ui.button('', { tone: 'green', w: 380, tap: 'onTap', caption: { as: 'buttonLabel' } }),
    }),
  () => ({ rowPrefab: circleStarItem }),
);
