/*
 * Passes a skill's reach to its view. The distance comes from the skill's model and the shape from
 * the row that the skill system returns, so nothing is drawn unless both are found.
 */
import { Combat } from '#game/battle/Combat';
import type { RangeMarkersView } from '#game/battle/hero/RangeMarkersView';
import { EmBulletType } from '#game/skills/SkillConst';

/** Shows how far a taken skill reaches. */
export class RangeMarkersCtrl {
  constructor(private readonly view: RangeMarkersView) {}

  showSkillAttackRange(skillId: number): void {
    const row = Combat.skillSystem.getSkillOriginalAttackDistance(skillId);
    const skill = Combat.skillSystem.getSkillById(skillId);
    if (!row || !skill) return;
    this.view.showSkillAttackRange(skill.model.getAttackRange(EmBulletType.Unknown), row.rangeType);
  }

  doDestroy(): void {
    this.view.destroy();
  }

  // Nothing calls the members below

  hideSkillAttackRange(): void {
    this.view.hideSkillAttackRange();
  }
}
