/*
 * Lays out a tool panel for monsters: a table with a header row, three fields that override
 * figures and a form that spawns monsters by id. The component gets the row layout as `itemPrefab`
 * and the table as `list`. Header and rows take their widths from the same `COLUMNS`, which keeps
 * them aligned.
 */
import { panel } from '#bundles/kit/Layout';
import item, { COLUMNS } from '#bundles/MorvBundle/GM/gmMonsterItem';
import { labelledField, toolButton, toolField, toolPanel } from '#bundles/MorvBundle/GM/pieces';
import { GmMonsterCmpt } from '#game/gm/GmMonsterCmpt';

/**
 * Matched to `COLUMNS` by index, so the two must keep the same order. `undefined` marks a column
 * without a caption.
 */
const HEADS = [undefined, 'gm_hp', 'gm_speedY', 'gm_damage', 'gm_perWave', 'gm_spawnNow'] as const;

export default panel(
  GmMonsterCmpt,
  (ui) => {
    // `data` names the field within `overrides` and is also passed to `onOverride`, so one handler
    // can tell the three apart.
    const override = (caption: 'gm_hp' | 'gm_speedY' | 'gm_damage', data: string) =>
      labelledField(ui, caption, { name: data, in: 'overrides', onEnded: { method: 'onOverride', data } });
    // The header is already a child of `list`, so clearing all its children would remove the
    // captions too. A column without a caption still gets an empty node of its width, or the later
    // captions would slide left. The count takes at most three characters, so 999 is the largest.
    return toolPanel(
      ui,
      { title: 'gm_monsterTitle', close: 'doClose' },
      ui.column(
        { node: 'list', gapY: 6 },
        ui.row(
          { gapX: 10 },
          ...HEADS.map((key, i) =>
            key
              ? ui.label(key, { w: COLUMNS[i], fontSize: 28, look: 'faint' })
              : ui.node({ w: COLUMNS[i], h: 30 }),
          ),
        ),
      ),
      ui.row(
        { gapX: 16 },
        ui.label('gm_override', { w: 230, align: 'left', fontSize: 28 }),
        override('gm_hp', 'monsterHP'),
        override('gm_speedY', 'monsterSpeed'),
        override('gm_damage', 'monsterDamage'),
      ),
      ui.row(
        { gapX: 16 },
        ui.label('gm_spawnById', { w: 230, align: 'left', fontSize: 28 }),
        toolField(ui, 'monsterId', { as: 'monsId', w: 220 }),
        toolField(ui, 'count', { as: 'monsCount', w: 130, maxLength: 3 }),
        toolButton(ui, 'gm_spawn', { w: 150, tone: 'green', tap: 'onAdd' }),
      ),
    );
  },
  () => ({ itemPrefab: item }),
);
