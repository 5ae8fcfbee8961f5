/*
 * Fills the shared skill notice with the old and new level, two attribute comparisons and a
 * description.
 */
import { panel } from '#bundles/kit/Layout';
import { bookArt } from '#bundles/screens/castle/pieces';
import { BRIGHT, comparison, nextArrow, skillNotice } from '#bundles/screens/wall/pieces';
import { WallSkillLevelUpPropCmpt } from '#game/castle/wall/skills/WallSkillLevelUpPropCmpt';

const LEVEL = { fontSize: 64, w: 220, h: 84 };

/**
 * The loop forms the bound names from n: 1 gives `attr1`, `value10` and `value11`, and 2 gives
 * `attr2`, `value20` and `value21`. The last digit is 0 for the old value and 1 for the new.
 */
export default panel(WallSkillLevelUpPropCmpt, (ui) =>
  skillNotice(
    ui,
    'wall_skillRaised',
    ui.row(
      { gapX: 10 },
      ui.text('', { as: 'lv0', look: 'light', ...LEVEL }),
      nextArrow(76),
      ui.text('', { as: 'lv1', ...BRIGHT, ...LEVEL }),
    ),
    ...([1, 2] as const).map((n) =>
      comparison(
        ui,
        bookArt('line'),
        { as: `attr${n}`, look: 'light' },
        { as: `value${n}0`, look: 'light' },
        { as: `value${n}1`, ...BRIGHT },
      ),
    ),
    ui.rich('', { as: 'desc', color: '#ffffff', fontSize: 34, lineHeight: 46 }),
  ),
);
