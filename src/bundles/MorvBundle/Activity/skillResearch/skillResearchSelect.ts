/*
 * Builds the popup for choosing a skill, with a preview on top, a description and a grid of skill
 * cards. The component fills the grid from itemPrefab, and onConfirm is reached from the footer
 * button.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import itemPrefab from '#bundles/MorvBundle/Activity/skillResearch/skillResearchSelectItem';
import { art, byType, skillDisplay } from '#bundles/screens/research/pieces';
import { SkillResearchSelectCmpt } from '#game/events/research/SkillResearchSelectCmpt';

/**
 * The grid is one card high and fits four across: 4 * 206 + 3 * 16 = 872 of 880. A fifth card
 * would not fit.
 */
export default panel(
  SkillResearchSelectCmpt,
  (ui) =>
    popup(ui, {
      title: 'srt5',
      close: 'doClose',
      closeOutside: false,
      body: [
        ui.node(
          { w: 880, h: 320, picture: art('glass') },
          turningRays(ui, 310, { color: '#5cf2d0', glow: true }),
          ui.sprite('kit/icon/help', square(130)),
          skillDisplay(ui, { scale: 1.25 }),
        ),
        ui.rich('', { as: 'info', look: 'ink', fontSize: 32, maxWidth: 860, h: 130 }),
        ui.grid({ node: 'list', w: 880, h: 320, gapX: 16, gapY: 16 }),
      ],
      footer: ui.button('sure', { name: 'confirm', tap: 'onConfirm' }),
    }),
  () => ({ itemPrefab, skillBgs: byType('frame') }),
);
