// What a hit does to an enemy, and what its kill sets off.

import { Combat } from '#game/battle/Combat';
import { FloatColor } from '#game/battle/effects/FloatColor';
import { Moment, runAffixes } from '#game/battle/enemies/affixes/affixRules';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { playHitSound } from '#game/battle/enemies/enemySounds';
import { getBuffType } from '#game/battle/teamRaid';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { rolls } from '#game/skills/chance';
import { EmSkillGroup, OriginalSkillIds } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import { EmEnemyDebuff } from '#main/tables/monsters/EmEnemyDebuff';

const RaidBuff = { HealOnKill: 1015, Scatter: 1019 } as const;
const SKIN_SKILL_HEAL_ON_KILL = '1002';

/** While an enemy is in one of these states, a hit sets off none of its affixes. */
const SUPPRESS_AFFIXES = [
  State.ContinuousRecovery01,
  State.ContinuousRecovery02,
  State.Stillness,
  State.ImmuneToNegativeStates,
  State.ImmunityToDamage,
  State.DeepFreeze,
];

/**
 * The order matters: a shield swallows the hit first, then invincibility or a lack of damage ends
 * it, and only then is health lost. `crit` is null for a dodged hit, which is how a hit without
 * damage shows "dodge" instead of "immune".
 */
export function takeHit(enemy: CEnemyCtrl, damage: number, crit: boolean | null, skillId: number): void {
  const { model } = enemy;
  const isSelfDestruct = skillId === EmEnemyDebuff.Debuff2029;
  if (!isSelfDestruct && spendShieldCharge(enemy)) return;
  const isUntouchable = model.invincible && !isSelfDestruct;
  if (isUntouchable || damage <= 0) {
    enemy.floatWord(isUntouchable || crit === null ? 'combat_floating_dodge' : 'combat_floating_immune');
    return;
  }

  // Reductions leave at least 1 damage. A self-destruct isn't reduced, since it has to take
  // exactly the health that remains.
  const dealt = isSelfDestruct ? damage : Math.max(1, reduce(enemy, damage));
  // Comes before the report and the check for death, which both read the new health.
  model.hurt(dealt);
  if (crit) enemy.floatNumber(dealt, FloatColor.yellow, true);
  else if (!isSelfDestruct) enemy.floatNumber(dealt, FloatColor.white);
  playHitSound(!!crit);
  reportDamage(enemy, dealt);

  if (model.dead) countKill(enemy, skillId);
  else survive(enemy, dealt, skillId);
}

function spendShieldCharge(enemy: CEnemyCtrl): boolean {
  if (!enemy.states.has(State.Shield)) return false;
  for (const state of enemy.states.all) {
    // A shield with no charges left is passed over, so the hit takes one from the next shield.
    // Only one charge is spent per hit, however many shields there are.
    if (state.type !== State.Shield || state.value <= 0) continue;
    state.value--;
    enemy.effects.rippleShield();
    return true;
  }
  return false;
}

function reduce(enemy: CEnemyCtrl, damage: number): number {
  let rest = damage;
  if (!enemy.states.has(State.DamageReduction)) return rest;
  for (const { type, value, numberOfStacks } of enemy.states.all) {
    // Stacks add up within a state, while separate states multiply: 100 damage with 0.1 in 3
    // stacks becomes 70, and a further state of 0.2 makes it 56.
    if (type === State.DamageReduction) rest *= 1 - value * numberOfStacks;
  }
  return rest;
}

function reportDamage({ model, view }: CEnemyCtrl, damage: number): void {
  const { isPhantom, isMorv } = Combat.model;
  if (model.isBoss() || model.isElite()) Combat.model.addBossHarm(damage);
  // Without a view only the display is skipped. The harm to a boss or elite has already been
  // counted.
  if (!view) return;
  view.updateHPBar(model.currHP, model.maxHP);
  if (isPhantom || isMorv)
    Core.message.dispatchEvent('EnemyHPUpdate', { curr: model.currHP, max: model.maxHP });
}

function countKill(enemy: CEnemyCtrl, skillId: number): void {
  // `isAddDead` lets a kill count once. It is stored with the enemy, so a resumed battle doesn't
  // count it again.
  if (!enemy.isDead() || enemy.isAddDead) return;
  enemy.isAddDead = true;
  const { model } = Combat;
  const { combatData } = model;
  combatData.killNum++;
  // Kills without a positive skill id count only in the total.
  if (skillId > 0) (combatData.skillStat[skillId] ??= { killNum: 0, upNum: 0 }).killNum++;
  Combat.triggerSystem.oneEnemyDead(enemy);

  const skinHeal = SPlayer.Inst.hSkin?.inSkill(SKIN_SKILL_HEAL_ON_KILL)?.value[0];
  if (skinHeal) model.defensiveWallRestoreHP01(skinHeal);
  const raidHeal = getBuffType(RaidBuff.HealOnKill);
  // The raid buff is a percentage of the wall's maximum, rounded down: 5 with 2000 restores 100.
  // The skin's value above is used as it is.
  if (raidHeal) model.defensiveWallRestoreHP01(Math.floor((model.defensiveWallMaxHP * raidHeal) / 100));
}

function survive(enemy: CEnemyCtrl, damage: number, skillId: number): void {
  enemy.view?.flashingDueToAttack();
  // The affixes get the damage dealt, not the damage that came in.
  if (!enemy.states.hasAny(SUPPRESS_AFFIXES)) runAffixes(Moment.SurvivingHit, enemy, damage);
  conductLightning(enemy, skillId);
  if (Combat.triggerSystem.teleportBackToBirthPoint(enemy) && !enemy.immuneDebuff(Debuff.knockBack))
    enemy.returnToSpawn();
  const scatterPercent = getBuffType(RaidBuff.Scatter);
  if (scatterPercent && rolls(10 * scatterPercent)) enemy.transmit();
}

/** Another skill's hit makes the lightning chain strike again from each paralysis that it laid. */
function conductLightning(enemy: CEnemyCtrl, skillId: number): void {
  const chainId = EmSkillGroup.LightningChain;
  // The chain's own hits are left out, or each would set off the next without end.
  if (!enemy.hasDebuff(State.Paralysis) || skillId === chainId || !OriginalSkillIds.includes(skillId)) return;
  // A paralysis keeps in `value` the skill that laid it. `filter` makes a new array, so a cast
  // that changes the enemy's states doesn't disturb the loop.
  const chains = enemy.states.all.filter(({ type, value }) => type === State.Paralysis && value === chainId);
  for (const { other } of chains)
    Combat.getSkillSystem(other).getSkillById(chainId)?.castSkillByEnemyInjured(enemy);
}
