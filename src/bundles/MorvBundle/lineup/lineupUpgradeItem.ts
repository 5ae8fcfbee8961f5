/*
 * Lays out one level's row in the glyph upgrade list: stars on the left, effect text on the right.
 */
import { panel } from '#bundles/kit/Layout';
import { levelStars } from '#bundles/screens/glyphs/pieces';
import { LineupUpgradeItemCmpt } from '#game/hero/glyphs/LineupUpgradeItemCmpt';

/**
 * The star plate ends at x -170 and the text starts at -145. The height of 138 is repeated as
 * `ROW_HEIGHT` in the upgrade popup, so change both together.
 */
export default panel(LineupUpgradeItemCmpt, (ui) =>
  ui.node(
    { w: 860, h: 138 },
    ui.sprite('MorvBundle/lineup/row', { name: 'bg', as: 'bg', w: 860, h: 138 }),
    ui.sprite('kit/pill', { name: 'starPlate', x: -290, y: 2, w: 240, h: 68 }, levelStars(ui, 'star', 42)),
    ui.rich('', {
      name: 'desc',
      as: 'desc',
      look: 'light',
      fontSize: 34,
      x: 130,
      y: 3,
      w: 550,
      align: 'left',
    }),
  ),
);
