/*
 * Builds the popup for `MjNewUICmpt`, with a hint and two tabs above a list. The list asks
 * `onListRender` to fill its rows, and the last argument of `panel` supplies `mjTaskItem` as the
 * row prefab.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { tabBar } from '#bundles/kit/tabBar';
import mjTaskItem from '#bundles/MorvBundle/Castle/mjNew/mjTaskItem';
import { MjNewUICmpt } from '#game/castle/book/atlas/MjNewUICmpt';

export default panel(
  MjNewUICmpt,
  (ui) =>
    popup(ui, {
      title: 'bookScripts',
      close: 'doClose',
      h: 1620,
      header: [
        ui.label('bookScriptsHint', { look: 'faint', fontSize: 32 }),
        tabBar(ui, {
          change: 'onTap',
          tabs: [
            { text: 'gmSkill', badge: { nodeIn: 'reds' } },
            { text: 'zjSkill', badge: { nodeIn: 'reds' } },
          ],
        }),
      ],
      body: ui.list({ name: 'list', as: 'list', gapY: 16, margin: 8, onRender: { method: 'onListRender' } }),
    }),
  () => ({ itemPrefab: mjTaskItem }),
);
