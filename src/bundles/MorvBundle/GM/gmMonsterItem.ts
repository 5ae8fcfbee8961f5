/*
 * Lays out one monster's row: its name, four figures, a field for the count and the button that
 * calls onSpawn.
 */
import { panel } from '#bundles/kit/Layout';
import { toolButton, toolField } from '#bundles/MorvBundle/GM/pieces';
import { GmMonsterItemCmpt } from '#game/gm/GmMonsterItemCmpt';

/** The widths of a row, which the panel's headings share. */
export const COLUMNS = [170, 170, 130, 150, 130, 190];
/**
 * `figures` starts at the second width, so 'hp' gets 170 and 'total' 130; the last 190 spans
 * field, gap and button (70 + 10 + 110).
 */
const [first, ...figures] = COLUMNS;

export default panel(GmMonsterItemCmpt, (ui) =>
  ui.row(
    { gapX: 10, h: 72 },
    ui.text('', { as: 'monsterID', w: first, align: 'left', fontSize: 30 }),
    ...(['hp', 'speed', 'attack', 'total'] as const).map((as, i) =>
      ui.text('', { as, w: figures[i], fontSize: 30 }),
    ),
    toolField(ui, '1', { as: 'spawnCount', w: 70, maxLength: 3 }),
    toolButton(ui, 'gm_spawn', { w: 110, h: 64, tone: 'green', tap: 'onSpawn' }),
  ),
);
