/*
 * Describes the reward popup of `RewardPopCmpt`: a title, a scrolling grid of cells, a notice, a
 * confirm button and a help icon, together with the prefabs it is given. `POP_GRID` sets the
 * grid's measures.
 */
import { prefabAt } from '#bundles/kit/art';
import { CELL } from '#bundles/kit/cellEffects';
import { type Layout, panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { POP_GRID, RewardPopCmpt } from '#game/city/rewards/RewardPopCmpt';

const { columns, cellWidth, rowHeight, rows, top, cellScale } = POP_GRID;
/**
 * This one side serves for both width and height, so the spacing is right only for square cells.
 */
const SIDE = CELL.w * cellScale;

/** The panel of `RewardPopCmpt`; `outside` handles a tap beside it. */
export function rewardPanel(outside: 'onTap' | 'doClose'): Layout {
  // Gaps are what remains of a grid step after the scaled cell, so columns repeat every
  // `cellWidth` and rows every `rowHeight`. The bottom padding below equals one row gap, which
  // makes `rows` rows fill the window's height exactly.
  const flow = {
    direction: 'grid',
    columns,
    gapX: cellWidth - SIDE,
    gapY: rowHeight - SIDE,
    fromStart: false,
  } as const;
  // Only closing follows `outside`; the confirm button calls `onTap` in either case.
  return panel(
    RewardPopCmpt,
    (ui) =>
      popup(
        ui,
        {
          w: 820,
          title: '',
          titleLabel: { as: 'titleStr' },
          close: outside,
          body: [
            ui.column(
              { picture: 'kit/panel/inset', paddingTop: 20, paddingBottom: 20 },
              ui.scroll({
                as: 'list',
                list: 'list1',
                w: columns * cellWidth,
                h: rows * rowHeight + top,
                flow: { ...flow, paddingTop: top, paddingBottom: rowHeight - SIDE },
              }),
            ),
            ui.text('', { as: 'noticlabel', look: 'faint', fontSize: 32 }),
            ui.button('sure', { node: 'btnNode', w: 340, tap: 'onTap', caption: { as: 'btnlabel' } }),
          ],
        },
        ui.tappable({
          node: 'helpIcon',
          picture: 'kit/icon/help',
          w: 64,
          h: 64,
          edges: { left: 24, top: 20 },
          tap: 'onHelp',
        }),
      ),
    () => ({
      itemPrefab: prefabAt('MorvBundle/Base/item'),
      headMPrefab: prefabAt('MorvBundle/acom/playerHeadM'),
      heroHeadPrefab: prefabAt('MorvBundle/Hero/heroHead'),
    }),
  );
}
