import { Combat } from '#game/battle/Combat';
import type { CSkillModel } from '#game/skills/CSkillModel';

interface Figure {
  read(skill: CSkillModel): number;
  write(skill: CSkillModel, value: number): void;
}

/** A field that nothing but the skill itself changes in normal play. */
const own = (field: string): Figure => ({
  read: (skill) => Reflect.get(skill, field),
  write: (skill, value) => Reflect.set(skill, field, value),
});

/** The numbers of a skill that developers can change during a battle. */
export const skillFigures = {
  maxCD: {
    read: (skill) => skill.maxCD,
    write(skill, seconds) {
      skill.gmCD = seconds;
    },
  },
  curCD: { read: (skill) => skill.cd, write: (skill, seconds) => skill.setCurrCD(seconds) },
  damage: own('_damage'),
  continuousDamage: own('_continuousDamage'),
  rangeDamageValue: own('_rangeDamageValue'),
  penetrationCount: own('_penetrationCount'),
  damageRangeRadius: own('_damageRangeRadius'),
  damageCount: own('_damageCount'),
  damageInterval: own('_damageInterval'),
  catapult: own('_catapult'),
  moveSpeed: own('_moveSpeed'),
  attackRange: own('_attackRange'),
  /** The number of ticks times the seconds between them. Writing it changes that number. */
  duration: {
    read: (skill) => skill.getDamageCount() * skill.getDamageInterval(),
    write(skill, seconds) {
      const interval = skill.getDamageInterval();
      if (interval > 0) Reflect.set(skill, '_damageCount', seconds / interval);
    },
  },
  bulletCount: own('_bulletCount'),
  dealt: {
    read: ({ id }) => Combat.model.combatData.skillDamage.get(id)!.total,
    write({ id }, total) {
      Combat.model.combatData.skillDamage.get(id)!.total = total;
    },
  },
} satisfies Record<string, Figure>;

export type FigureName = keyof typeof skillFigures;
