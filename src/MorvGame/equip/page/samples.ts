/*
 * Brings equipment screens up on request and takes them down again. The page samples go through
 * onTab, which picks a tab, shows the page and may then open a panel over it. Its close undoes
 * this by closing a replacement mask, if one is up, and going back to the main city.
 */
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { openTotalAttributes } from '#game/equip/page/TotalAttributesUI';
import { EquipReplaceMaskCmpt } from '#game/equip/upgrade/EquipReplaceMaskCmpt';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { Morv } from '#main/player/Morv';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const { Equip, Gemstone, Lineup, Bag } = EChooseCellType;

/**
 * The tab index is written before the page is asked for, and `then` runs last, so its panel is
 * opened after the page.
 */
export const onTab = (tab: EChooseCellType, then?: () => void): ScreenSample => ({
  open() {
    UIMgrCmpt.Instance.LeaveBattlePanelIndex = tab;
    Morv.mainUICtrl.showCenterNode(EUIName.Equip);
    then?.();
  },
  close() {
    Core.gui.popup.getComponentInChildren(EquipReplaceMaskCmpt)?.doClose();
    Morv.mainUICtrl.showCenterNode(EUIName.MainCity);
  },
});

/**
 * The questions are functions, so lang.format runs when a sample opens and not while this module
 * loads.
 */
export const samples: ScreenSamples = {
  'Equip/EquipUI': [Equip, Gemstone, Lineup, Bag].map((tab) => onTab(tab)),
  TotalAttrsUI: { open: openTotalAttributes },
  EquipReplaceMask2: [() => null, () => lang.format('chooseGlyphSlot')].map((question) =>
    onTab(Lineup, () => openPanel(UIe.Prefab.EquipReplaceMask2, question(), LayerType.PopUp2)),
  ),
};
