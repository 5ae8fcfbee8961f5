import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { showSkillIcon } from '#game/hero/growthViews';
import { skillIsUnlocked } from '#main/core/common/CommonFunctionEx';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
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
    this.lock.active = !skillIsUnlocked(ExcelMSkillUnlock.Inst.getDataByUnlockSkills(this.Id)?.level ?? 0);
    showSkillIcon(this.icon, this.Id);
  }

  onTap(): void {
    if (!this.lock.active) this.fun?.call(this.target);
  }
}
