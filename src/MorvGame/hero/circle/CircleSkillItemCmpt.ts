/*
 * Draws one rune of the skills tab when it starts, gray and locked at star 0, and hands taps to
 * its creator.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { type Rune, starOf } from '#game/hero/circle/circleRules';
import { showSkillIcon } from '#game/hero/growthViews';
import { UICmpt } from '#main/ui/UICmpt';

/** A rune that can be placed in a slot. */
export class CircleSkillItemCmpt extends UICmpt {
  declare _params: Rune;
  icon: Sprite;
  lock: Node;
  nameLabel: Label;

  override start(): void {
    const rune = this._params;
    this.lock.active = starOf(rune) === 0;
    this.icon.grayscale = this.lock.active;
    this.nameLabel.string = rune.name;
    showSkillIcon(this.icon, rune.skill);
  }

  onTap(): void {
    // Locked runes report taps too, and `CircleMainCmpt` answers those with a toast.
    this.fun?.call(this.target, this._params);
  }
}
