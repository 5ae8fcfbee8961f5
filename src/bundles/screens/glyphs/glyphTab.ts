/** The pieces of the glyph tab that the equipment page embeds. */
import { wave } from '#bundles/art/pen';
import { RISEN } from '#bundles/kit/colors';
import { type Layout, panel } from '#bundles/kit/Layout';
import type { EdgeDistances } from '#bundles/kit/options';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import { halo, moved } from '#bundles/scenes/staging';
import { sparks } from '#bundles/screens/glyphs/pieces';
import { shrine } from '#bundles/screens/glyphs/shrine';
import type { Piece } from '#engine/layout';
import { LineupSkillItem2Cmpt } from '#game/hero/glyphs/LineupSkillItem2Cmpt';

/**
 * The value is compared with '1', joined into node names and turned into a number for the halo's
 * phase, so it has to stay a string of digits.
 */
type SlotType = LineupSkillItem2Cmpt['type'];

/** How far the slot bar reaches above and below the list's top edge. */
const BAR = { above: 104, below: 122 };

/**
 * Only the last character counts: '1' gets the gold-rimmed socket, '2' and '3' the plain one.
 */
const socketOf = (type: SlotType) =>
  type.endsWith('1') ? 'MorvBundle/lineup/socketFirst' : 'MorvBundle/lineup/socket';

/**
 * The closing callback hands the slot type to the component. The strings after "as" and "tap" and
 * the first argument of sparks name members of LineupSkillItem2Cmpt, so they must be renamed
 * together with it.
 */
const standingStone = (type: SlotType): Layout =>
  panel(
    LineupSkillItem2Cmpt,
    (ui) => {
      const isFirst = type === '1';
      // The phase is a third per slot, 0.33, 0.67 and 1, so the three halos don't swell in step.
      const shimmer = (time: number) => ({
        sx: 1.9,
        sy: 1.9,
        y: -36,
        alpha: 0.7 + 0.25 * wave(time / 3, +type / 3),
      });
      // The icon and both texts start empty. The icon shares the socket's centre, and its 152
      // inside 184 leaves 16 free on each side.
      return ui.tappable(
        { name: `glyphSlot${type}`, picture: 'MorvBundle/lineup/monolith', w: 340, h: 500, tap: 'onTap' },
        moved(shimmer, halo(isFirst ? '#ffd86a' : '#7fe6ff')),
        ui.sprite(socketOf(type), { name: 'socket', y: 36, w: 184, h: 184 }),
        ui.sprite('', { name: 'icon', as: 'icon', y: 36, w: 152, h: 152 }),
        ui.sprite(
          isFirst ? 'kit/button/gold' : 'kit/button/blue',
          { name: 'role', y: 176, w: 260, h: 76 },
          ui.label(isFirst ? 'glyphFirstSlot' : 'glyphExtraSlot', { ...oneLine(236, 34), y: 4 }),
        ),
        ui.text('', { ...oneLine(236, 36), name: 'name', as: 'nameLabel', y: -92 }),
        ui.text('', { ...oneLine(236, 34), name: 'bonus', as: 'bonusLabel', y: -140, color: RISEN }),
        sparks(ui, 'sparks', 0, 36),
      );
    },
    () => ({ type }),
  );

/** The three slots of the active plan, in a scene of 1080 × 900. */
export function glyphWall<C>(ui: Ui<C>): Piece {
  // The blocker reaches 230 above the scene, as far as the painted sky. The side stones end 186
  // from the middle (336 - 170 × 0.88) and the central one reaches 177, so they stay about 9
  // apart.
  return ui.node(
    { name: 'glyphWall', w: 1080, h: 900, edges: { top: 0 } },
    ui.blocker({ edges: { left: 0, right: 0, top: -230, bottom: 0 } }),
    shrine(ui),
    ui.use(standingStone('2'), { x: -336, y: -92, scale: 0.88 }),
    ui.use(standingStone('3'), { x: 336, y: -92, scale: 0.88 }),
    ui.use(standingStone('1'), { y: -26, scale: 1.04 }),
  );
}

/** The glyph list, inside the given edges. It leaves room for the slot bar, which code adds. */
export function lineupScroll<C>(ui: Ui<C>, edges: EdgeDistances): Piece {
  // It starts inactive, so code has to switch it on. The top edge must follow the spread, or the
  // caller's value would replace the sum: a top of 50 becomes 154, and none at all counts as 0.
  return ui.scroll({
    name: 'lineupScroll',
    picture: 'MorvBundle/Equip/lining',
    w: 1020,
    h: 600,
    active: false,
    edges: { ...edges, top: (edges.top ?? 0) + BAR.above },
    flow: { paddingTop: BAR.below, paddingBottom: 10 },
  });
}
