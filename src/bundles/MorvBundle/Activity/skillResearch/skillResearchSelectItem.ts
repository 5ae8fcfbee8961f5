/*
 * Lays out one selectable skill card, all of it tappable, with the skill, its name and its level.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { fitted, oneLine } from '#bundles/kit/texts';
import { art, byType, skillDisplay } from '#bundles/screens/research/pieces';
import { SkillResearchSelectItemCmpt } from '#game/events/research/SkillResearchSelectItemCmpt';

const CARD = { w: 206, h: 320 } as const;

/**
 * The background starts as card1, and bgs supplies the card frames by type for swapping it. The
 * picked stamp starts hidden, so a new card looks unselected.
 */
export default panel(
  SkillResearchSelectItemCmpt,
  (ui) =>
    ui.tappable(
      { name: 'skill', tap: 'onTap', ...CARD },
      ui.sprite(art('card1'), { as: 'bg', ...CARD }),
      skillDisplay(ui, { y: 62, scale: 0.9 }),
      ui.text('', { as: 'nameLabel', y: -60, ...fitted(190, 76, 32), lineHeight: 36, wrap: true }),
      ui.text('', { as: 'levelLabel', y: -122, ...oneLine(180, 30), look: 'gold' }),
      ui.sprite('kit/stamp/done', { node: 'picked', x: 72, y: 130, ...square(80), ...HIDDEN }),
    ),
  () => ({ skillBgs: byType('frame'), bgs: byType('card') }),
);
