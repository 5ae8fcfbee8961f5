/*
 * Lays out the popup for choosing wall skills, with a tab and a scroll list each for the active
 * and the assisting ones. The lists lie on the same tray, and the component swaps them when a tab
 * changes.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { tabBar } from '#bundles/kit/tabBar';
import item from '#bundles/MorvBundle/Castle/wall/WallSkillSelectItem';
import { wallArt } from '#bundles/screens/wall/pieces';
import { WallSelectUINewCmpt } from '#game/castle/wall/skills/WallSelectUINewCmpt';

/**
 * Sizes the tray and both lists alike.
 */
const LIST = { w: 880, h: 1290 };

export default panel(
  WallSelectUINewCmpt,
  (ui) => {
    // `n` gives the list's names, and `kind` its icon and hint text.
    const list = (n: 1 | 2, kind: 'active' | 'assist') => {
      // The hint ends at 14 + 64 = 78, so a top padding of 96 starts the first row 18 below it.
      const flow = { gapY: 12, paddingTop: 96, paddingBottom: 16 };
      const hint = ui.row(
        { edges: { top: 14 }, h: 64, gapX: 12 },
        ui.sprite(wallArt(kind), square(54)),
        ui.label(`wall_${kind}Hint`, { color: '#d9d0f5', fontSize: 32, overflow: 'none' }),
      );
      // Only list 1 starts active, to match the first tab.
      return ui.scroll({ name: `list${n}`, list: `toggleList${n}`, ...LIST, flow, active: n === 1 }, hint);
    };
    // The tabs must keep the order of the lists: active first, then assist.
    return popup(ui, {
      title: 'wall_assembly',
      close: 'doClose',
      header: tabBar(ui, {
        change: 'onTapToggle',
        tabs: (['wall_active', 'wall_assist'] as const).map((text) => ({ text, in: 'tabs' })),
      }),
      body: [
        ui.sprite(wallArt('tray'), LIST, list(1, 'active'), list(2, 'assist')),
        ui.text('', { name: 'useNumLabel', as: 'useNumLabel', fontSize: 42 }),
      ],
    });
  },
  () => ({ itemNode: item }),
);
