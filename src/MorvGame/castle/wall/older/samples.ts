import { playUntil } from '#game/battle/sampleBattle';
import { WallCtrl } from '#game/castle/wall/older/WallCtrl';
import { WallModel } from '#game/castle/wall/older/WallModel';
import { WallUpgradeLevelUI } from '#game/castle/wall/older/WallUpgradeLevelUI';
import { WallView } from '#game/castle/wall/older/WallView';
import { WallNewCtrl } from '#game/castle/wall/WallNewCtrl';
import { Core } from '#main/core/Core';
import { RES } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

export async function openOlderPage(): Promise<void> {
  RES.getPrefabAsync('Castle/wall/OlderWallUI', (error, node) => {
    if (!node) throw error;
    const ctrl = new WallCtrl();
    ctrl.setModel(new WallModel());
    ctrl.setView(node.addComponent(WallView));
    Core.gui.popup.active = true;
    Core.gui.popup.addChild(node);
  });
  await playUntil(() => Core.gui.popup.getComponentInChildren(WallView));
}

export function openLevelPopup(): void {
  Core.gui.open(UIID.WallUpgradeLevelUI, null, {
    onAdded: (node) =>
      node.getComponent(WallUpgradeLevelUI)!.initData(() => new WallCtrl().reqUpgradeWallLevel()),
  });
}

export const samples: ScreenSamples = {
  'Castle/wall/OlderWallUI': { open: openOlderPage },
  WallUpgradeLevelUI: [
    { open: openLevelPopup },
    { open: () => new WallNewCtrl()._upgradeWallSkill('0', 'wallskill1302') },
  ],
};
