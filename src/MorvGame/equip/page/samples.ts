import { EChooseCellType } from '#game/equip/EChooseCellType';
import { openTotalAttributes } from '#game/equip/page/TotalAttributesUI';
import { Morv } from '#main/player/Morv';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const { Equip, Gemstone, Lineup, Bag } = EChooseCellType;

export const samples: ScreenSamples = {
  'Equip/EquipUI': [Equip, Gemstone, Lineup, Bag].map((tab) => ({
    open() {
      UIMgrCmpt.Instance.LeaveBattlePanelIndex = tab;
      Morv.mainUICtrl.showCenterNode(EUIName.Equip);
    },
    close: () => Morv.mainUICtrl.showCenterNode(EUIName.MainCity),
  })),
  TotalAttrsUI: { open: openTotalAttributes },
};
