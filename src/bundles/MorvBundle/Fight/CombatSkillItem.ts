/*
 * Lays out one skill as a title over a description, both blank until `CombatSkillItemCmpt` fills
 * them through its fields.
 */
import { panel } from '#bundles/kit/Layout';
import { CombatSkillItemCmpt } from '#game/battle_ui/skills/CombatSkillItemCmpt';

const PADDING = { paddingLeft: 32, paddingRight: 32, paddingTop: 20, paddingBottom: 26 };

/**
 * With 32 of padding on each side, 808 of the 872 remain for the text.
 */
export default panel(CombatSkillItemCmpt, (ui) =>
  ui.column(
    { w: 872, picture: 'kit/panel/row', align: 'start', gapY: 6, ...PADDING },
    ui.text('', { name: 'title', as: 'title', fontSize: 40 }),
    ui.text('', { name: 'desc', as: 'desc', look: 'faint', fontSize: 34 }),
  ),
);
