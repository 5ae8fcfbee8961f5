/*
 * Builds one row for each entry in `skilldescs` of the skill whose id is in `_params`. The rows
 * run upward from level 1, and their locks reflect the player's level when the panel starts.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { WallSkillDescItemCmpt } from '#game/castle/wall/skills/WallSkillDescItemCmpt';
import { effectAt, showSkillPicture } from '#game/castle/wall/wallMarkup';
import { skillById, skillLevel, type WallSkill } from '#game/castle/wall/wallRules';
import { textByKey } from '#main/lang/textByKey';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists what a wall skill does at each level, and locks the levels that the player hasn't reached. */
export class WallSkillDescCmpt extends UICmpt {
  declare _params: string;
  icon: Sprite;
  kuang: Sprite;
  skillName: Label;
  list: Node;
  item: Prefab;

  override start(): void {
    const skill = skillById(this._params)!;
    showSkillPicture(skill, this.kuang, this.icon);
    this.skillName.string = skill.skillname;
    this.list.destroyAllChildren();
    for (let level = 1; level <= skill.skilldescs.length; level++) {
      const node = this.item.create();
      const row = node.getComponent(WallSkillDescItemCmpt)!;
      row.setDesc(String(level), describe(skill, level));
      // With the skill at level 3, row 3 is open, since 3 < 3 is false, and row 4 is locked. At
      // level 0 every row is locked.
      row.setState(skillLevel(skill.id) < level);
      this.list.addChild(node);
    }
  }
}

function describe(skill: WallSkill, level: number): string {
  // Level 1 is the activation, so its row joins the activate caption and the skill's name in place
  // of an effect.
  if (level === 1) return `${textByKey('fashion_tips_1')} ${skill.skillname}`;
  return effectAt(skill, level);
}
