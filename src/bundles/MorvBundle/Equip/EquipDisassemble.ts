/*
 * Lays out the dismantling dialog: the anvil and the resulting item on top, two filter buttons
 * under them, then the tray of equipment and the red button. Taps go to methods of
 * EquipDisassembleCmpt, and the nodes it fills are bound to its fields. The two filter lists are
 * added to the popup itself, outside its header, so that they can hang over the tray.
 */
import { panel } from '#bundles/kit/Layout';
import type { FieldFor, TapMethod, TextOptions } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { nextArrow } from '#bundles/screens/equip/pieces';
import { breakingAnvil, tray } from '#bundles/screens/gems/workbench';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';
import { EquipDisassembleCmpt } from '#game/equip/merge/EquipDisassembleCmpt';
import { EquipFilterItemCmpt } from '#game/equip/merge/EquipFilterItemCmpt';

type C = EquipDisassembleCmpt;

/**
 * Used by the buttons and their lists alike, so that a list is exactly as wide as the button above
 * it.
 */
const FILTER = { w: 330, h: 84 };
/**
 * With a width of 330 the buttons span -235 to 95 and 110 to 440. That leaves 15 between them and
 * ends flush with the 880 wide row.
 */
const GRADE_X = -70;
const QUALITY_X = 275;
/** The lower edge of the filter buttons. */
const DROP_Y = 232;

/**
 * One choice in a filter list. It is not placed in the tree below but handed to panel by the last
 * argument, for the component to make rows from.
 */
const filterItem = panel(EquipFilterItemCmpt, (ui) =>
  ui.tappable(
    { name: 'filterItem', w: FILTER.w - 20, h: 76, tap: 'onTap' },
    ui.sprite('kit/button/gold', { name: 'select', w: FILTER.w - 20, h: 72, active: false }),
    ui.text('', { as: 'lab', ...fitted(FILTER.w - 40, 60, 30), y: 3 }),
  ),
);

/**
 * The caption options are spread last, so they can override the text's defaults as well as bind
 * its field. The text is shifted by -20 and ends at 110, clear of the arrow that starts at 118.
 */
function filterButton(ui: Ui<C>, x: number, tap: TapMethod<C>, caption: TextOptions<C>): Piece {
  return ui.button(
    '',
    { tone: 'blue', x, ...FILTER, tap },
    ui.text('', { ...fitted(260, 64, 30), x: -20, y: 4, ...caption }),
    ui.sprite('MorvBundle/Gems/drop', { x: 134, y: 3, w: 32, h: 32 }),
  );
}

/**
 * The outer node is what gets shown and hidden, while the inner column takes the rows. Anchoring
 * the column at its top edge pins that edge to DROP_Y, so added rows extend it downwards.
 */
function dropDown(ui: Ui<C>, x: number, list: FieldFor<C, Node>, rows: FieldFor<C, Node>): Piece {
  return ui.node(
    { name: list, node: list, x, y: DROP_Y, active: false },
    ui.column({
      name: rows,
      node: rows,
      picture: 'kit/panel/dark',
      w: FILTER.w,
      anchor: [0.5, 1],
      padding: 14,
      gapY: 0,
    }),
  );
}

/**
 * DROP_Y is a fixed height in the popup, while the filter buttons are placed by the header's flow.
 * A change to the slate's height or to h therefore needs a matching change of DROP_Y.
 */
export default panel(
  EquipDisassembleCmpt,
  (ui) =>
    popup(
      ui,
      {
        title: 'dismantle_title',
        close: 'doClose',
        closeOutside: false,
        h: 1460,
        header: [
          ui.node(
            { picture: 'MorvBundle/Equip/slate', w: 880, h: 290 },
            breakingAnvil(ui, -190),
            nextArrow(ui, { x: 50, scale: 1.4 }),
            ui.label('分解获得', { ...fitted(340, 44, 32), look: 'gold', x: 250, y: 96 }),
            ui.use(item, { as: 'item', x: 250, y: -24 }),
          ),
          ui.node(
            { w: 880, h: FILTER.h },
            ui.label('dismantle_preselect', { x: -345, w: 190, h: 70, fontSize: 30 }),
            filterButton(ui, GRADE_X, 'onTapGrade', { as: 'curSelectGrade' }),
            filterButton(ui, QUALITY_X, 'onTapQuality', { as: 'curSelectQuality' }),
          ),
        ],
        body: tray(
          ui,
          { name: 'equips', node: 'equips' },
          ui.label('暂无可分解装备', { name: 'empty', ...fitted(800, 60, 38), active: false }),
        ),
        footer: ui.button('分解', { tone: 'red', w: 400, h: 120, tap: 'onTapDecompose' }),
      },
      dropDown(ui, GRADE_X, 'gradeListNode', 'gradeContent'),
      dropDown(ui, QUALITY_X, 'qualityListNode', 'qualityContent'),
    ),
  () => ({ filterItem }),
);
