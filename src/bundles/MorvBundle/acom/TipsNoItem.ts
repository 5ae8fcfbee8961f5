import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import item from '#bundles/MorvBundle/Base/item';
import { TipsNoItemCmpt } from '#game/city/tips/TipsNoItemCmpt';

/** Shown when the player lacks an item; the button leads to its source. */
export default panel(TipsNoItemCmpt, (ui) =>
  tip(ui, {
    title: 'tip',
    close: 'doClose',
    body: ui.column(
      { gapY: 20 },
      ui.use(item, { as: 'cell' }),
      ui.text('', { as: 'label', fontSize: 42 }),
      ui.text('', { as: 'sourceLabel', look: 'faint', fontSize: 32 }),
    ),
    confirm: { text: 'gotobuy', w: 360, tone: 'green', tap: 'onTapGoto', caption: { as: 'buttonLabel' } },
  }),
);
