import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { getBuffType } from '#game/battle/teamRaid';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { EmBulletType } from '#game/skills/SkillConst';
import { MathUtils } from '#main/core/util/MathUtils';
import { SPlayer } from '#main/player/SPlayer';

/** `damage` is not rounded. `crit` is null for a hit on an invincible enemy. */
export interface Damage {
  damage: number;
  crit: boolean | null;
}

/** The team buffs that change the damage of skills. */
enum TeamBuff {
  WeakerCriticals = 1007,
  DamageCap = 1014,
  UnsteadyDamage = 1021,
}

/** The outfit skill that raises all skill damage while it is active. */
const RAGE = '1001';

const DAMAGE_WITHOUT_SKILL = 10;

/** Returns the damage of a projectile's hit. Any extra damage from triggers is dealt here, as a separate hit. */
export function skillDamage(bullet: CBulletCtrl, target: CEnemyCtrl): Damage {
  const { skill } = bullet.model;
  const other = !!skill?.other;
  const crit = rollCritical(target, other);
  if (!skill) return { damage: DAMAGE_WITHOUT_SKILL, crit: false };
  if (target.model.isGravestone) return { damage: 1, crit: false };
  if (target.model.invincible) return { damage: 0, crit: null };

  const { triggerSystem, model } = Combat;
  skill.addHitEnemy(bullet.bulletType, target);
  let addition = triggerSystem.getDamageAddition(skill, target);
  if (getBuffType(TeamBuff.UnsteadyDamage, 4)) addition += MathUtils.makeRandomInt(100, -100);
  let damage = skill.calcSkillDamage(bullet, target, addition, crit, heroOf(other).criticalStrikeValue);

  const attack = other ? model.attackOther : model.attack;
  const extra = triggerSystem.getAdditionalAdditionsDamage(skill, target, attack, crit);
  if (extra > 0) skill.model.hurt(target, extra);

  if (crit) {
    damage *= 1 - getBuffType(TeamBuff.WeakerCriticals, 2) / 100;
    damage *= 1 + triggerSystem.getDamageAdditionFD(skill) / 1000;
  }
  const cap = getBuffType(TeamBuff.DamageCap, 2);
  if (cap) damage = Math.min(damage, (target.model.maxHP * cap) / 100);
  damage *= 1 + (SPlayer.Inst.hSkin.inSkill(RAGE)?.value[0] ?? 0) / 100;
  return { damage, crit };
}

/** Returns the damage of one tick of a debuff. Team buffs and outfit skills don't apply. */
export function debuffDamage(debuff: CDebuffCtrl, bulletType: EmBulletType, target: CEnemyCtrl): Damage {
  const { skill } = debuff.model;
  const crit = rollCritical(target, skill.other);
  skill.addHitEnemy(bulletType, target);
  const addition = Combat.triggerSystem.getDamageAddition(skill, target, debuff);
  const { criticalStrikeValue } = heroOf(skill.other);
  return { damage: skill.calcDebuffDamage(debuff, target, addition, crit, criticalStrikeValue), crit };
}

const heroOf = (other: boolean) => (other ? Combat.playerOther : Combat.player).model;

function rollCritical(target: CEnemyCtrl, other: boolean): boolean {
  return heroOf(other).checkCriticalStrike(Combat.triggerSystem.checkCriticalStrike(target, other));
}
