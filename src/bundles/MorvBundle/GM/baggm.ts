/*
 * Lets a tester browse items and add some to the bag. Two filter boxes narrow a five-column list,
 * the row beneath shows the chosen item's id and a checkbox, and the footer takes a count and adds
 * the item. Everything typed or tapped goes to methods of `BaggmCmpt`.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import item from '#bundles/MorvBundle/Base/item';
import { BaggmCmpt } from '#game/gm/bag/BaggmCmpt';
import { lang } from '#main/lang/Language';

const FIELD = { h: 72, fontSize: 32 };

export default panel(BaggmCmpt, (ui) => {
  // `field` is both the node's name and the component field it fills. Both boxes call
  // `textChange`, and equal `grow` shares the free width between them.
  const filter = (text: 'bag_id' | 'bag_name', field: 'selectEdit' | 'selectNameEdit') =>
    ui.editBox(lang.format(text), {
      name: field,
      as: field,
      ...FIELD,
      grow: 1,
      onChanged: { method: 'textChange' },
    });
  // `closeOutside: false` keeps a stray tap beside the popup from closing it.
  return popup(ui, {
    title: 'bag_title',
    close: 'doClose',
    closeOutside: false,
    h: 1500,
    header: ui.row(
      { gapX: 16 },
      ui.label('bag_filter'),
      filter('bag_id', 'selectEdit'),
      filter('bag_name', 'selectNameEdit'),
    ),
    body: [
      ui.list(
        { as: 'list', columns: 5, gapX: 20, gapY: 20, margin: 12, onRender: { method: 'onRender' } },
        item,
      ),
      ui.row(
        { gapX: 16, h: 60 },
        ui.text('', { name: 'itemId', as: 'itemId', grow: 1, align: 'left' }),
        ui.checkbox('bag_showRewards', { as: 'toggle', checked: true }),
      ),
    ],
    footer: [
      ui.editBox(lang.format('bag_count'), {
        name: 'itemCount',
        as: 'itemCount',
        w: 300,
        h: 96,
        fontSize: 40,
        align: 'center',
        inputMode: 'number',
      }),
      ui.button('bag_add', { tone: 'green', tap: 'addItem' }),
    ],
  });
});
