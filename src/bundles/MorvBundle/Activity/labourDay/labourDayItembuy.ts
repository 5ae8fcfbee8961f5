/*
 * Builds the treasure event's exchange popup: a pitch line and the crystal balance above a
 * three-column list of labourDayShopItem cards.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { oneLine } from '#bundles/kit/texts';
import labourDayShopItem from '#bundles/MorvBundle/Activity/labourDay/labourDayShopItem';
import { holding } from '#bundles/screens/fairs/page';
import { LabourDayItembuyCmpt } from '#game/events/treasure/LabourDayItembuyCmpt';
import { Item } from '#main/player/items/Item';

/**
 * The pitch is 610 wide around x -130, so it ends at 175 and leaves the right side of the header
 * to the balance at 320.
 */
export default panel(
  LabourDayItembuyCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'dhsd',
      close: 'doClose',
      h: 1150,
      header: ui.node(
        { w: 880, h: 80 },
        ui.label('treasure_store_pitch', { x: -130, ...oneLine(610, 32), look: 'ink', align: 'left' }),
        holding(ui, Item.crystals, { as: 'item2Num' }, { x: 320 }),
      ),
      list: 'list',
      columns: 3,
    }),
  () => ({ itemPrefab: labourDayShopItem }),
);
