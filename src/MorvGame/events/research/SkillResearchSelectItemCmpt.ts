/*
 * Draws one skill in the target list with its name, level and background, and passes a tap to the
 * callback its owner supplied. The owner switches the picked mark, so the cell holds no selection
 * state.
 */
import type { SpriteFrame } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { levelOf } from '#game/events/research/researchRules';
import { frameIndexOf, SkillDisplay, skillNameOf } from '#game/events/research/SkillDisplay';
import { lang } from '#main/lang/Language';

/** A skill on offer as the research target. */
export class SkillResearchSelectItemCmpt extends SkillDisplay {
  declare _params: number;
  nameLabel: Label;
  levelLabel: Label;
  bg: Sprite;
  bgs: SpriteFrame[];
  picked: Node;

  override start(): void {
    const skillId = this._params;
    const level = levelOf(skillId);
    this.nameLabel.string = skillNameOf(skillId);
    this.levelLabel.string = level ? lang.format('Lv', { val: level }) : lang.format('research_locked');
    // The index comes from the skill, so the order of bgs must match what frameIndexOf returns.
    this.bg.frame = this.bgs[frameIndexOf(skillId)];
    this.showSkill(skillId);
  }

  onTap(): void {
    this.fun?.call(this.target, this._params);
  }
}
