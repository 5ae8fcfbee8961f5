/*
 * Lays out the forge: tabs, a row of equipment slots, an anvil and three sheets stacked in one
 * area. The tabs and sheets follow the same order of enhance, wash and quality, and the first
 * sheet is the one active at the start. EquipUpgradeCmpt gets the tab changes and slot taps and
 * reaches the parts through its fields.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { tabBar } from '#bundles/kit/tabBar';
import type { Ui } from '#bundles/kit/Ui';
import equipItem from '#bundles/MorvBundle/Common/EquipItem';
import { equipSlot } from '#bundles/screens/equip/equipSlot';
import { anvil, levelSheet, qualitySheet, SHEET_SIZE, washSheet } from '#bundles/screens/equip/forge';
import type { Piece } from '#engine/layout';
import { EquipUpgradeCmpt } from '#game/equip/upgrade/EquipUpgradeCmpt';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';

type Make = Ui<EquipUpgradeCmpt>;

/**
 * The slot number travels as a string in data, so the tap handler receives text. Slot 1 starts
 * checked, in line with a toggle group's single choice. The check mark is 148 wide on a 134 wide
 * toggle, so it shows 7 beyond the edge on either side.
 */
const slotToggle = (ui: Make, slot: number): Piece =>
  ui.toggle(
    '',
    {
      name: `slot${slot}`,
      picture: undefined,
      w: 134,
      h: 134,
      in: 'slotToggles',
      tap: 'onTapToggle',
      data: `${slot}`,
      checked: slot === 1,
    },
    ui.sprite(
      'kit/select',
      { name: 'Checkmark', w: 148, h: 148 },
      ui.sprite('MorvBundle/Equip/pointer', { y: -78, angle: -90, w: 44, h: 44 }),
    ),
    equipSlot(ui, { nodeIn: 'slotNodes', scale: 0.84 }),
  );

/**
 * The slot row has space for six toggles: 6 * 134 + 5 * 15 = 879 of 880. The single piece cell
 * lies in the same holder and starts hidden, as an alternative to the row.
 */
export default panel(EquipUpgradeCmpt, (ui) =>
  popup(ui, {
    title: 'forgeTitle',
    close: 'doClose',
    closeOutside: false,
    header: tabBar(ui, {
      change: 'changePanle',
      tabs: (['forgeEnhance', 'forgeWash', 'forgeQuality'] as const).map((text) => ({
        text,
        in: 'tabs',
        badge: { nodeIn: 'tabBadges' },
      })),
    }),
    body: [
      ui.node(
        { name: 'pieces', w: 880, h: 140 },
        ui.toggleGroup(
          { node: 'slotRow', w: 880, h: 140, gap: 15 },
          ...EQUIP_SLOTS.map((slot) => slotToggle(ui, slot)),
        ),
        ui.use(equipItem, { node: 'pieceCell', scale: 0.88, active: false }),
      ),
      ui.use(anvil, { as: 'anvil' }),
      ui.node(
        { name: 'sheets', ...SHEET_SIZE },
        ui.use(levelSheet(ui), { as: 'levelSheet' }),
        ui.use(washSheet(ui), { as: 'washSheet', active: false }),
        ui.use(qualitySheet(ui), { as: 'qualitySheet', active: false }),
      ),
    ],
  }),
);
