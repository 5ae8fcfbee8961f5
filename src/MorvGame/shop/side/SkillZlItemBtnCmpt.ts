/*
 * Shows a skill's icon and lock, and passes a tap to the owner's callback unless the skill is
 * locked. `show` clears the selection, so the chosen tab has to be marked after it.
 */
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { showSkillIcon } from '#game/hero/growthViews';
import { isSkillOpen } from '#game/shop/side/skillPacks';
import { UICmpt } from '#main/ui/UICmpt';

/** A skill's tab in the shop of skill packs. */
export class SkillZlItemBtnCmpt extends UICmpt {
  declare _params: number;
  icon: Sprite;
  select: Node;
  lock: Node;

  get Id(): number {
    return this._params;
  }

  override start(): void {
    this.show();
  }

  show(): void {
    this.select.active = false;
    this.lock.active = !isSkillOpen(this.Id);
    showSkillIcon(this.icon, this.Id);
  }

  onTap(): void {
    // The lock is as fresh as the last `show`.
    if (!this.lock.active) this.fun?.call(this.target);
  }
}
