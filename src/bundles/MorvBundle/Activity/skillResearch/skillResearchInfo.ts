/*
 * Builds the research information popup, with tabs for the odds and the rules over one shared
 * list. Both tabs report to onTap, and the component gets two row prefabs to fill the list with.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { tabBar } from '#bundles/kit/tabBar';
import paragraphPrefab from '#bundles/MorvBundle/Activity/skillResearch/skillResearchParagraph';
import ratePrefab from '#bundles/MorvBundle/Activity/skillResearch/skillResearchRate';
import { SkillResearchInfoCmpt } from '#game/events/research/SkillResearchInfoCmpt';

/**
 * The footer note has its own node handle, so it can be switched apart from the list.
 */
export default panel(
  SkillResearchInfoCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'research_title',
      close: 'doClose',
      h: 1260,
      header: tabBar(ui, { change: 'onTap', tabs: [{ text: 'research_odds' }, { text: 'research_rules' }] }),
      list: 'list',
      footer: ui.label('research_odds_note', {
        node: 'oddsNote',
        w: 860,
        h: 50,
        look: 'faint',
        fontSize: 32,
        wrap: false,
      }),
    }),
  () => ({ ratePrefab, paragraphPrefab }),
);
