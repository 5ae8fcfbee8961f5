import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { showSkillIcon } from '#game/hero/growthViews';
import { skillIsUnlocked } from '#main/core/common/CommonFunctionEx';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { UICmpt } from '#main/ui/UICmpt';

/** Whether the player's level has unlocked a skill, and so its packs. */
export const isSkillOpen = (skill: number): boolean =>
  skillIsUnlocked(ExcelMSkillUnlock.Inst.getDataByUnlockSkills(skill)?.level ?? 0);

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
    if (!this.lock.active) this.fun?.call(this.target);
  }
}
