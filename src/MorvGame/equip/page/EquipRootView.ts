/*
 * Builds the equipment page by adding the player and bag views to their nodes and handing their
 * controllers to the page's own controller. Panel changes arrive as messages and go straight to
 * that controller, which calls back here to mark the chosen plan.
 */
import { EquipRootCtrl } from '#game/equip/page/EquipRootCtrl';
import { PlanButtons } from '#game/equip/page/PlanButtons';
import { UIEquipBottomView } from '#game/equip/page/UIEquipBottomView';
import { UIPlayerView } from '#game/equip/page/UIPlayerView';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The equipment page: the hero or the lineup above, the tabbed bag below. */
export class EquipRootView extends BaseView {
  readonly ctrl = new EquipRootCtrl();
  private lineupPlans: PlanButtons;

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    ctrl.setUIPlayerCtrl(this.getNode('bg/UIPlayer')!.addComponent(UIPlayerView).ctrl);
    ctrl.setNodeLineup(this.getNode('bgLineup')!);
    BtnUtil.btnTween(this.getNode('bgLineup/BtnHelp')!, () => openPanel(UIe.Prefab.rule, 'Lineup'));
    this.lineupPlans = new PlanButtons(this.getNode('bgLineup/InlayScheme')!, (index) =>
      ctrl.setInlayScheme(index),
    );
    // The lineup node is already set here, as the handler needs it. Listening starts before the
    // bag view is added, so a panel change sent while it is being added is heard.
    Core.message.on(EEventName.equip_changepanel, ctrl.setLineupNodeActive, ctrl);
    ctrl.setUIGemstoneCtrl(this.getNode('UIBottom')!.addComponent(UIEquipBottomView).ctrl);
  }

  override onEnable(): void {
    // The first enable comes before `start`, so only later ones count as being shown again.
    if (this.isStarted) this.ctrl.viewOnShownAgain();
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    Core.message.off(EEventName.equip_changepanel, this.ctrl.setLineupNodeActive, this.ctrl);
  }

  setLineupScheme(plan: number): void {
    // A plan change is confirmed by a callback, which may come after the page is destroyed.
    if (this.isValid) this.lineupPlans.mark(plan);
  }
}
