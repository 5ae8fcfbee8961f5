import type { CombatSystem } from '#game/battle/CombatSystem';
import type { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import type { CSkillModel } from '#game/skills/CSkillModel';
import type { EmSkillGroup } from '#game/skills/SkillConst';

export interface SkillDefinition<Ctrl extends CSkillCtrl = CSkillCtrl> {
  readonly id: EmSkillGroup;
  /** Builds the skill's model and controller. No skill system holds the result. */
  create(level: number, attack: number, player: CPlayerCtrl, combatSystem: CombatSystem): Ctrl;
}

/** The default export of a skill folder's `skill.ts`. */
export function defineSkill<Model extends CSkillModel, Ctrl extends CSkillCtrl>(
  id: EmSkillGroup,
  ModelClass: new (id: number, level: number, attack: number) => Model,
  CtrlClass: new (model: Model, player: CPlayerCtrl, combatSystem: CombatSystem) => Ctrl,
): SkillDefinition<Ctrl> {
  return {
    id,
    create: (level, attack, player, combatSystem) =>
      new CtrlClass(new ModelClass(id, level, attack), player, combatSystem),
  };
}
