import { CommonItemInfo } from '#game/city/items/CommonItemInfo';
import { CommonItemTips } from '#game/city/items/CommonItemTips';
import { openTip } from '#game/city/tips/openTip';
import { itemConfigs } from '#main/tables/initConfig';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

const info = (id: string): ScreenSample => ({
  open: () => openTip(UIID.CommonItemInfo, (node) => node.getComponent(CommonItemInfo)!.showItem(id)),
});

export const samples: ScreenSamples = {
  CommonItemInfo: ['10002', 'FW1001', 'sk1001', '10001'].map(info),
  CommonItemTips: {
    open: () =>
      openTip(UIID.CommonItemTips, (node) =>
        node.getComponent(CommonItemTips)!.showItemTips(itemConfigs.GetConfig('EqptShard')!.desc!, 0, 0, 5),
      ),
  },
  CommonItemFrom: [{ params: () => '10002' }, { params: () => 'wallup' }],
  ItemBoxDetail: [
    { params: () => ['ScrollChoice', true] },
    { params: () => ['5000000', false] },
    { params: () => ['EquipBox6', true] },
    { params: () => ['SupplyBox', true] },
  ],
};
