/*
 * Holds the view, controllers and lineup node of the equipment page and passes calls between them.
 * The fields start unset, so the setters must run before the members that use them. A plan change
 * goes out through `LineupMgr`, and the page follows only once its callback runs.
 */
import type { Node } from '#engine/Node';
import { passesGate } from '#game/city/gates/passesGate';
import type { EquipRootView } from '#game/equip/page/EquipRootView';
import type { UIEquipBottomCtrl } from '#game/equip/page/UIEquipBottomCtrl';
import type { UIPlayerCtrl } from '#game/equip/page/UIPlayerCtrl';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { Core } from '#main/core/Core';
import { planUnlockLevel } from '#main/player/equipment/planUnlockLevel';
import { EUIName } from '#main/ui/UIConst';

/** Joins the parts of the equipment page, and switches lineup plans. */
export class EquipRootCtrl {
  readonly uiName = EUIName.Equip;
  bottomCtrl: UIEquipBottomCtrl;
  private view: EquipRootView;
  private playerCtrl: UIPlayerCtrl;
  private lineupNode: Node;

  get node(): Node {
    return this.view.node;
  }

  setView(view: EquipRootView): void {
    this.view = view;
  }

  setUIPlayerCtrl(ctrl: UIPlayerCtrl): void {
    this.playerCtrl = ctrl;
  }

  setUIGemstoneCtrl(ctrl: UIEquipBottomCtrl): void {
    this.bottomCtrl = ctrl;
  }

  setNodeLineup(node: Node): void {
    this.lineupNode = node;
  }

  /**
   * Runs as a message listener, hence the unused event name in front. The mark is renewed on
   * showing, so it follows a plan changed while the area was hidden.
   */
  setLineupNodeActive(_event: string, visible: boolean): void {
    this.lineupNode.active = visible;
    if (visible) this.markLineupPlan();
  }

  viewOnStart(): void {
    this.markLineupPlan();
  }

  /** A title gained meanwhile may have opened a socket. */
  viewOnShownAgain(): void {
    this.playerCtrl.updateGemSlot();
  }

  hide(): void {
    this.node.active = false;
  }

  /** Switches to the lineup plan with this index, from 0. */
  setInlayScheme(index: number): void {
    // Buttons count from 0 and plans from 1, so index 2 asks for plan 3, sent as "3".
    const plan = index + 1;
    if (!passesGate(planUnlockLevel(plan))) return;
    // The mark and the `updateLineup` event wait for the callback, so until then the page still
    // shows the old plan.
    LineupMgr.Instance.sendChangePlan(String(plan), () => {
      this.markLineupPlan();
      Core.message.dispatchEvent('updateLineup');
    });
  }

  private markLineupPlan(): void {
    this.view.setLineupScheme(Number(LineupMgr.Instance.planId));
  }

  // Nothing calls the members below

  hasView(): boolean {
    return !!this.view?.isValid;
  }

  getUiPlayerCtrl(): UIPlayerCtrl {
    return this.playerCtrl;
  }
}
