/*
 * Opens the older wall screens as samples. The page is assembled by hand from controller, model
 * and view, the level pop-up goes through `Core.gui`, and the activation notice is opened as a
 * panel and then filled. Prefabs arrive later, so the page and the notice wait with `playUntil`
 * until their component is in the tree.
 */
import { stage } from '#engine/Stage';
import { playUntil } from '#game/battle/sampleBattle';
import { WallActivateSucceedCmpt } from '#game/castle/wall/older/WallActivateSucceedCmpt';
import { WallCtrl } from '#game/castle/wall/older/WallCtrl';
import { WallModel } from '#game/castle/wall/older/WallModel';
import { WallUpgradeLevelUI } from '#game/castle/wall/older/WallUpgradeLevelUI';
import { WallView } from '#game/castle/wall/older/WallView';
import { attributeNames, ICE_TRAP } from '#game/castle/wall/samples';
import { WallNewCtrl } from '#game/castle/wall/WallNewCtrl';
import { showSkillPicture, withGreenValues } from '#game/castle/wall/wallMarkup';
import { skillById } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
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
    // The pop-up has no buttons or texts until `initData` runs, so its level-up action is handed
    // over as soon as the node is added.
    onAdded: (node) =>
      node.getComponent(WallUpgradeLevelUI)!.initData(() => new WallCtrl().reqUpgradeWallLevel()),
  });
}

async function openActivation(): Promise<void> {
  const skill = skillById(ICE_TRAP)!;
  // Searches again on each call, because the component doesn't exist until the panel has been
  // added.
  const shown = () => stage.root.getComponentInChildren(WallActivateSucceedCmpt)!;
  openPanel(UIe.Prefab.WallActivateSucceedUI);
  await playUntil(shown);
  const [attack, health] = attributeNames(skill);
  // Uses the values of level 1, the level that an activation brings.
  const desc = withGreenValues(skill.skilldesc1, skill.getForamt(1));
  shown().onShow(skill.skillname, `${attack} +4`, `${health} +50`, desc);
  showSkillPicture(skill, shown().kuang, shown().icon);
}

export const samples: ScreenSamples = {
  WallActivateSucceedUI: { open: openActivation },
  'Castle/wall/OlderWallUI': { open: openOlderPage },
  WallUpgradeLevelUI: [
    { open: openLevelPopup },
    { open: () => new WallNewCtrl()._upgradeWallSkill('0', 'wallskill1302') },
  ],
};
