/** The frame that the wall page and its older form share. */
import { WALL } from '#bundles/icons/wallSkins';
import { redPoint } from '#bundles/kit/itemCell';
import type { Fields } from '#bundles/kit/options';
import { square, WHOLE } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import { bushes, MEADOW_HEIGHT, meadow, WALL_FOOT } from '#bundles/screens/wall/meadow';
import { wallArt } from '#bundles/screens/wall/pieces';
import type { Piece, Place } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';

/**
 * Enters both the top of the rack and the beam's own position, so the beam still ends where the
 * rack begins when this changes.
 */
const BEAM_HEIGHT = 164;
/**
 * 900 - 14 + 164 = 1050 below the top of the page. The beam starts 14 above the meadow's lower
 * edge and so covers it.
 */
const RACK_TOP = MEADOW_HEIGHT - 14 + BEAM_HEIGHT;
/** The middle of the beam that carries the prices and the upgrade button. */
export const BEAM_Y = -(RACK_TOP - BEAM_HEIGHT / 2);
/**
 * 60 below the beam's lower edge, at -1110.
 */
export const HEADING_Y = -RACK_TOP - 60;

/**
 * What differs between the pages; `wallPage` fixes the rest.
 */
export interface WallPage {
  /** Children of "topBg/buildNode". */
  header: Piece[];
  /** Further children of "topBg". */
  top?: Piece[];
  /**
   * Handed to the scroll area as its arrangement of cells.
   */
  flow: Fields<Flow>;
  /**
   * Goes into the page inactive under the name "buildCell", beside the scroll area and not inside
   * it.
   */
  cell: Piece;
}

/**
 * `place` has no default, as the button has no position of its own, and it overrides the settings
 * above it. The red point sticks out 8 past the corner.
 */
export const upgradeButton = (ui: BareUi, place: Place): Piece =>
  ui.button(
    'wall_upgrade',
    {
      name: 'upgradeBtn',
      tone: 'green',
      w: 290,
      h: 130,
      size: 52,
      caption: { name: 'TitleLabel' },
      ...place,
    },
    redPoint(ui, { edges: { right: -8, top: -8 } }),
  );

/**
 * `HEADING_Y` counts from the top of the page, so the button belongs in "topBg" or in a node at
 * the same origin. The icon ends at x = -36 and the label starts at -34, so a wider label would
 * run under it.
 */
export const headingButton = (ui: BareUi, name: string, x: number, icon: Piece, label: Piece): Piece =>
  ui.tappable(
    { name, picture: 'kit/button/blue', x, y: HEADING_Y, w: 236, h: 84 },
    ui.use(icon, { ...square(84), x: -78, y: 12 }),
    ui.use(label, { x: 36, y: 4, w: 140, h: 60 }),
    redPoint(ui, { x: 108, y: 34 }),
  );

/**
 * Keeps a heading on one line and shrinks it to its box, since translations differ in length.
 */
export const HEADING_TEXT = { look: 'light', fontSize: 36, wrap: false, overflow: 'shrink' } as const;

/**
 * The rack comes before "topBg", so the beam covers the 10 units by which the rack reaches up
 * under it.
 */
export function wallPage(ui: BareUi, { header, top = [], flow, cell }: WallPage): Piece {
  // "topBg" has no height and hangs on the upper edge, which makes each negative y in it a
  // distance from the top. Its order matters: meadow, wall, bushes before the wall's foot, then
  // the beam. The wall is anchored at its lower edge and thus stands on `WALL_FOOT` whatever its
  // height.
  return ui.node(
    WHOLE,
    ui.sprite(
      wallArt('rack'),
      { name: 'bottomBg', w: 1080, h: 700, edges: { top: RACK_TOP - 10, bottom: 0 } },
      ui.node(
        { name: 'bg', w: 1080, h: 700, edges: 'all' },
        ui.text('', {
          name: 'Label',
          look: 'gold',
          fontSize: 40,
          align: 'left',
          w: 500,
          h: 60,
          edges: { top: 38, left: 32 },
        }),
        ui.sprite(wallArt('tray'), { w: 1044, h: 600, edges: { top: 128, bottom: -30 } }),
        ui.scroll({ name: 'scroll', w: 1030, h: 560, edges: { top: 132, bottom: 0 }, flow }),
      ),
    ),
    ui.node(
      { name: 'topBg', w: 1080, h: 0, edges: { top: 0 } },
      meadow(ui),
      ui.sprite('', { name: 'wall', ...WALL, y: -WALL_FOOT, anchor: [0.5, 0] }),
      ...bushes(ui),
      ui.sprite(wallArt('beam'), { w: 1130, h: BEAM_HEIGHT, y: BEAM_Y }),
      ui.node({ name: 'buildNode' }, ...header),
      headingButton(ui, 'waiGuanBtn', 404, ui.sprite(wallArt('assemble')), ui.label('sz', HEADING_TEXT)),
      ...top,
    ),
    ui.use(cell, { name: 'buildCell', active: false }),
  );
}
