/*
 * Builds the research shop popup around a single list, whose rows SkillResearchShopCmpt makes from
 * itemPrefab.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import itemPrefab from '#bundles/MorvBundle/Activity/skillResearch/skillResearchShopItem';
import { SkillResearchShopCmpt } from '#game/events/research/SkillResearchShopCmpt';

export default panel(
  SkillResearchShopCmpt,
  (ui) => listPopup(ui, { title: 'research_shop', close: 'doClose', list: 'list', h: 1230 }),
  () => ({ itemPrefab }),
);
