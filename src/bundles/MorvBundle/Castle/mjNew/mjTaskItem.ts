import { prefabAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/screens/castle/pieces';
import { MjTaskItemCmpt } from '#game/castle/book/atlas/MjTaskItemCmpt';

const CLAIM = { x: 312, y: -52 };

export default panel(
  MjTaskItemCmpt,
  (ui) =>
    ui.sprite(
      'kit/panel/row',
      { w: 872, h: 250 },
      ui.sprite('MorvBundle/Castle/book/line', { w: 844, h: 108, y: 58 }),
      ui.sprite('', { name: 'icon', as: 'icon', w: 116, h: 116, x: -368, y: 62 }),
      ui.rich('', {
        name: 'label',
        as: 'label',
        color: '#ffffff',
        fontSize: 32,
        lineHeight: 42,
        maxWidth: 700,
        x: -294,
        y: 60,
        anchor: FROM_LEFT,
      }),
      ui.row({ name: 'itemList', node: 'itemList', x: -414, y: -60, h: 100, gapX: 12, anchor: FROM_LEFT }),
      ui.bar(
        { name: 'progress', as: 'progress', w: 340, h: 42, x: 0, y: -58 },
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
