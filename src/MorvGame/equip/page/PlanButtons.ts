/*
 * Connects a row of plan buttons to one tap callback and redraws their highlight and lock on
 * request. Taps are reported for locked plans too, so the receiver has to check the gate.
 */
import type { Node } from '#engine/Node';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { PLANS } from '#main/player/equipment/EquipConst';
import { planUnlockLevel } from '#main/player/equipment/planUnlockLevel';
import { hasPassed } from '#main/player/progress/highestPassedLevel';

/** The buttons "Button_1" to "Button_3" of a row of plans. */
export class PlanButtons {
  private readonly buttons: Node[];

  /** `onTap` receives the button's index, from 0. */
  constructor(row: Node, onTap: (index: number) => void) {
    this.buttons = PLANS.map((plan) => row.getChildByName(`Button_${plan}`)!);
    for (const [index, button] of this.buttons.entries()) BtnUtil.btnTween(button, () => onTap(index));
  }

  /**
   * Takes a plan number from 1, unlike `onTap`, which gives an index from 0. Locks are worked out
   * again on each call, so a level passed since then shows at the next mark.
   */
  mark(chosen: number): void {
    for (const [index, button] of this.buttons.entries()) {
      const plan = index + 1;
      button.getChildByName('choose')!.active = plan === chosen;
      button.getChildByName('lock')!.active = !hasPassed(planUnlockLevel(plan));
      ViewUtil.setLabelColor(button.getChildByName('lab')!, plan === chosen ? '#bf5419' : '#ffffff');
    }
  }
}
