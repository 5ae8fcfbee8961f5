/*
 * Shows a popup with an icon and a list of skills, handing `CombatSkillItemCmpt`'s layout to the
 * list's component as `itemPrefab`.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import combatSkillItem from '#bundles/MorvBundle/Fight/CombatSkillItem';
import { CombatSkillListCmpt } from '#game/battle_ui/skills/CombatSkillListCmpt';

/**
 * The title is blank because the component receives its label as `title`.
 */
export default panel(
  CombatSkillListCmpt,
  (ui) =>
    listPopup(
      ui,
      { title: '', titleLabel: { as: 'title' }, close: 'doClose', h: 1040, list: 'list' },
      ui.sprite('', { name: 'icon', as: 'icon', w: 128, h: 128, x: -330, y: 512 }),
    ),
  () => ({ itemPrefab: combatSkillItem }),
);
