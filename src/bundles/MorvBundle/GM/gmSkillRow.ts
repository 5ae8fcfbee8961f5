/*
 * Shows a skill's name, two editable figures and the cards button, on the same component as the
 * full item.
 */
import { panel } from '#bundles/kit/Layout';
import { toolButton, toolField } from '#bundles/MorvBundle/GM/pieces';
import { GmSkillItemCmpt } from '#game/gm/skills/GmSkillItemCmpt';
import type { FigureName } from '#game/gm/skills/skillFigures';

/** A skill in one line. */
export default panel(GmSkillItemCmpt, (ui) => {
  // Returns a field and its button as a pair to spread into the row. Both carry the same figure
  // name, which gmTap receives as data.
  const figure = (name: FigureName, text: 'gmskill_setCooldown' | 'gmskill_setSpeed') => [
    toolField(ui, '', { name, in: 'figures', w: 110, fontSize: 28 }),
    toolButton(ui, text, { w: 150, h: 60, tap: 'gmTap', data: name }),
  ];
  // The fixed parts and five gaps take 720 of the 1004, so the name has 284 left.
  return ui.row(
    { w: 1004, gapX: 10 },
    ui.text('', { as: 'nameLabel', grow: 1, align: 'left', fontSize: 28 }),
    ...figure('maxCD', 'gmskill_setCooldown'),
    ...figure('moveSpeed', 'gmskill_setSpeed'),
    toolButton(ui, 'gmskill_cards', { w: 150, h: 60, tone: 'gold', tap: 'cardPool' }),
  );
});
