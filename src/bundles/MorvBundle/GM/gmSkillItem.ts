import { panel } from '#bundles/kit/Layout';
import { toolButton, toolField } from '#bundles/MorvBundle/GM/pieces';
import { GmSkillItemCmpt } from '#game/gm/skills/GmSkillItemCmpt';
import { type FigureName, skillFigures } from '#game/gm/skills/skillFigures';

/** A skill with all its figures. */
export default panel(GmSkillItemCmpt, (ui) =>
  ui.column(
    { w: 1004, gapY: 8 },
    ui.row(
      {},
      ui.text('', { as: 'nameLabel', grow: 1, align: 'left', fontSize: 32 }),
      toolButton(ui, 'gmskill_cards', { w: 180, h: 60, tone: 'gold', tap: 'cardPool' }),
    ),
    ui.grid(
      { gapX: 12, gapY: 8 },
      ...(Object.keys(skillFigures) as FigureName[]).map((name) =>
        ui.row(
          { gapX: 6 },
          toolField(ui, '', { name, in: 'figures', w: 130, h: 56, fontSize: 28 }),
          toolButton(ui, `gmskill_${name}`, { w: 186, h: 56, tap: 'gmTap', data: name }),
        ),
      ),
    ),
  ),
);
