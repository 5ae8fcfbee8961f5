/*
 * Draws one skill with its name, effect and picture, greyed and locked if the player doesn't own
 * it. It draws itself once, on start. The `select` mark is switched by the pop-up, which refreshes
 * it after each slot change.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { effectAt, showSkillPicture } from '#game/castle/wall/wallMarkup';
import { skillLevel, type WallSkill } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { UICell } from '#main/ui/UICell';

/** A skill in the assembly pop-up. Its parameters are the skill, the choose action and that action's owner. */
export class WallSkillSelectItemCmpt extends UICell {
  declare _params: WallSkill;
  bg: Sprite;
  select: Node;
  icon: Sprite;
  lock: Node;
  nameLabel: Label;
  effectLabel: Label;

  get config(): WallSkill {
    return this._params;
  }

  override start(): void {
    this.show();
  }

  show(): void {
    const isOwned = skillLevel(this.config.id) > 0;
    this.nameLabel.string = this.config.skillname;
    this.nameLabel.color = isOwned ? '#ffffff' : '#969696';
    // A skill that isn't owned is at level 0, and `Math.max` makes it show the effect of level 1.
    this.effectLabel.string = effectAt(this.config, Math.max(1, skillLevel(this.config.id)));
    this.lock.active = !isOwned;
    showSkillPicture(this.config, this.bg, this.icon);
    for (const sprite of [this.bg, this.icon]) Utils.setGray(sprite, !isOwned);
  }

  onTap(): void {
    // Only an owned skill gets through, so the pop-up's `choose` doesn't check the level itself.
    if (skillLevel(this.config.id) > 0) this.fun?.call(this.target, this.config);
    else Core.gui.toast(lang.format('zwjh'));
  }
}
