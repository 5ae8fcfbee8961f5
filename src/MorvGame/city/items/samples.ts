/*
 * Lists sample contents with which each screen can be opened. The two tips bring their own `open`
 * function, which fills the component in `openTip`'s callback, while the panels only supply
 * parameters.
 */
import { CommonItemInfo } from '#game/city/items/CommonItemInfo';
import { CommonItemTips } from '#game/city/items/CommonItemTips';
import { openTip } from '#game/city/tips/openTip';
import { Item } from '#main/player/items/Item';
import { itemConfigs } from '#main/tables/initConfig';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

/**
 * Passes no count and sets no `place`, so the card shows the owned amount at its own position.
 */
const info = (id: string): ScreenSample => ({
  open: () => openTip(UIID.CommonItemInfo, (node) => node.getComponent(CommonItemInfo)!.showItem(id)),
});

export const samples: ScreenSamples = {
  CommonItemInfo: [Item.coins, 'FW1001', 'sk1001', Item.diamonds].map(info),
  CommonItemTips: {
    // The text is read on opening, so the tables needn't be loaded at import.
    open: () =>
      openTip(UIID.CommonItemTips, (node) =>
        node.getComponent(CommonItemTips)!.showItemTips(itemConfigs.GetConfig(Item.shards)!.desc!, 0, 0, 5),
      ),
  },
  CommonItemFrom: [{ params: () => Item.coins }, { params: () => Item.wallStones }],
  ItemBoxDetail: [
    { params: () => [Item.scrollChoices, true] },
    { params: () => [Item.orangeGems, false] },
    { params: () => ['EquipBox6', true] },
    { params: () => [Item.supplies, true] },
  ],
};
