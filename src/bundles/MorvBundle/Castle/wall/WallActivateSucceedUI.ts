/*
 * Fills the shared skill notice with three rich texts in a fixed order, each bound under the name
 * that `WallActivateSucceedCmpt` uses for it.
 */
import { panel } from '#bundles/kit/Layout';
import { skillNotice } from '#bundles/screens/wall/pieces';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { WallActivateSucceedCmpt } from '#game/castle/wall/older/WallActivateSucceedCmpt';

export default panel(WallActivateSucceedCmpt, (ui) =>
  skillNotice(
    ui,
    'wall_skillActivated',
    ...(['attr1', 'attr2', 'desc'] as const).map((as) => ui.rich('', { as, color: '#ffffff', fontSize: 36 })),
  ),
);
