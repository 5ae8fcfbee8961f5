/*
 * Opens the two star popups, giving each view a new controller and the outfit to show, which one
 * takes as a table row and the other as an id.
 */
import { FashionUpgradeStarCtrl } from '#game/hero/fashion/FashionUpgradeStarCtrl';
import { FashionUpgradeStarUI } from '#game/hero/fashion/FashionUpgradeStarUI';
import type { Fashion } from '#game/hero/fashion/fashionRules';
import { SkillUpgradeStarDetailCtrl } from '#game/hero/fashion/SkillUpgradeStarDetailCtrl';
import { SkillUpgradeStarDetailView } from '#game/hero/fashion/SkillUpgradeStarDetailView';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

export function openStarUp(fashion: Fashion): void {
  openPopup(UIID.UpgradeFashionStar, FashionUpgradeStarUI, (view) => {
    const ctrl = new FashionUpgradeStarCtrl();
    ctrl.setModel(fashion);
    ctrl.setView(view);
  });
}

export function openStarDetails(skinId: string): void {
  openPopup(UIID.SkillUpgradeStarDetail, SkillUpgradeStarDetailView, (view) => {
    const ctrl = new SkillUpgradeStarDetailCtrl();
    ctrl.setView(view);
    // Must run before the view's start, which draws the title from this outfit.
    ctrl.setData(skinId);
  });
}
