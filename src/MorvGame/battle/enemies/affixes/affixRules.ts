// The affixes that act through an enemy's own life: one table for each moment, keyed by affix id.

import { Combat } from '#game/battle/Combat';
import { rollChance } from '#game/battle/enemies/affixes/CEnemyAttr';
import { EmEnemyDebuff as Affix } from '#game/battle/enemies/affixes/EmEnemyDebuff';
import type { CEnemyBuff } from '#game/battle/enemies/CEnemyBuff';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Generation } from '#game/battle/enemies/CEnemyModel';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { StateStruct } from '#game/rules/debuffs/StateStruct';
import { GameSpeed } from '#main/core/time/GameSpeed';

/** Returns whether the affix acted. `damage` is that of the hit or the strike, where there is one. */
type Rule = (enemy: CEnemyCtrl, affix: CEnemyBuff, damage: number) => boolean;
type Rules = Readonly<Partial<Record<Affix, Rule>>>;
type Action = (...args: Parameters<Rule>) => void;

/** Real time, in milliseconds. */
const MULTI_STRIKE_GAP = 200;

/** Runs the enemy's affixes of one moment, in their order. */
export function runAffixes(rules: Rules, enemy: CEnemyCtrl, damage = 0): void {
  for (const affix of enemy.model.buffs) runAffix(rules, enemy, affix, damage);
}

export function runAffix(rules: Rules, enemy: CEnemyCtrl, affix: CEnemyBuff, damage = 0): boolean {
  const id: Affix = affix.data.id;
  const acted = rules[id]?.(enemy, affix, damage) ?? false;
  if (acted) enemy.affixActed(id);
  return acted;
}

const always =
  (action: Action): Rule =>
  (enemy, affix, damage) => {
    action(enemy, affix, damage);
    return true;
  };

const byChance = (action: Action): Rule => {
  const act = always(action);
  return (enemy, affix, damage) => rollChance(affix.data.rate) && act(enemy, affix, damage);
};

/** Acts once, then not until a resurrection or the end of the timed state that it made. */
const untilRearmed =
  (rule: Rule): Rule =>
  (enemy, affix, damage) => {
    if (affix.trigger) return false;
    affix.trigger = rule(enemy, affix, damage);
    return affix.trigger;
  };

/** Acts once ever, when the health falls to the share in the given parameter. */
const onceBelow =
  (threshold: 'hp' | 'hp1' | 'value', action: Action): Rule =>
  (enemy, affix, damage) => {
    const { currHP, maxHP } = enemy.model;
    if (affix.triggerOnce || (currHP / maxHP) * 100 > 100 * affix.data[threshold]) return false;
    affix.trigger = true;
    affix.triggerOnce = true;
    action(enemy, affix, damage);
    return true;
  };

/** Acts whenever the enemy has walked for the seconds in the given parameter. */
const every =
  (period: 'time' | 'time1', action: Action): Rule =>
  (enemy, affix, damage) => {
    if (enemy.walk.timeDuration < affix.data[period]) return false;
    enemy.walk.timeDuration = 0;
    action(enemy, affix, damage);
    return true;
  };

function addState(
  enemy: CEnemyCtrl,
  affix: CEnemyBuff,
  type: State,
  time: number,
  value = 0,
  tick = 0,
): void {
  const state = new StateStruct(type, time, value, tick);
  state.buffIndex = affix.idx;
  enemy.states.add(state);
}

function summon(enemy: CEnemyCtrl, monster: number, count: number): void {
  enemy.startSummon();
  Combat.enemySystem.spawnOffspringSoon(enemy, count, monster, Generation.Summoned);
}

const raiseShield: Action = (enemy, affix) => addState(enemy, affix, State.Shield, 0, affix.data.value);

const dash: Action = (enemy, affix) =>
  addState(enemy, affix, State.SpeedUp, affix.data.time, affix.data.speed);

const neighboursOf = (enemy: CEnemyCtrl, { data }: CEnemyBuff) =>
  Combat.enemySystem.getEnemiesWithinRange(enemy.getPosition(), data.range);

export const onStartOfWalk: Rules = {
  [Affix.Debuff2009]: untilRearmed(always(raiseShield)),
  [Affix.Debuff3001]: untilRearmed(
    always(({ model }, { data }) => model.setMaxHP(model.maxHP * (1 + data.hp))),
  ),
  [Affix.Debuff3012]: untilRearmed(
    always(({ model }, { data }) => model.setSpeed(model.speed * (1 + data.speed))),
  ),
};

/** After each step, unless the enemy is already sped up. */
export const onWalking: Rules = {
  [Affix.Debuff2003]: (enemy, affix) => {
    if (enemy.walk.moveDistance < affix.data.range) return false;
    enemy.walk.moveDistance = 0;
    if (!rollChance(affix.data.rate)) return false;
    dash(enemy, affix, 0);
    return true;
  },
  [Affix.Debuff2015]: onceBelow('hp', (enemy, affix) =>
    addState(enemy, affix, State.SpeedUp, affix.data.time, affix.data.value),
  ),
  [Affix.Debuff2017]: every('time', (enemy, { data }) => summon(enemy, data.monster, 1)),
  [Affix.Debuff2019]: every('time1', (enemy, affix) =>
    addState(enemy, affix, State.SpeedUp, affix.data.time2, affix.data.value),
  ),
  [Affix.Debuff2020]: every('time', (enemy, { data }) => summon(enemy, data.monster, data.value)),
  [Affix.Debuff3004]: (enemy, affix) => {
    if (affix.count > 0) return false;
    affix.count++;
    dash(enemy, affix, 0);
    return true;
  },
};

const shieldByChance = untilRearmed(byChance(raiseShield));

const regenerateWhenHurt = onceBelow('hp', (enemy, affix) =>
  addState(enemy, affix, State.ContinuousRecovery02, 0, affix.data.value, affix.data.time),
);

export const onSurvivingHit: Rules = {
  [Affix.Debuff2002]: onceBelow('hp1', (enemy, affix) => {
    const { hp2, time1, time2 } = affix.data;
    addState(enemy, affix, State.Stillness, time1);
    addState(enemy, affix, State.ContinuousRecovery01, time1, hp2 / time1, time2);
  }),
  [Affix.Debuff2014]: onceBelow('hp', (enemy, affix) => {
    addState(enemy, affix, State.ImmuneToNegativeStates, affix.data.time);
    addState(enemy, affix, State.ImmunityToDamage, affix.data.time);
  }),
  [Affix.Debuff2018]: onceBelow('hp', (enemy, { data }) => summon(enemy, data.monster, data.value)),
  [Affix.Debuff2025]: untilRearmed(
    always((enemy, affix) => {
      const { hp, time1, time2 } = affix.data;
      addState(enemy, affix, State.ContinuousRecovery01, time1, hp, time2);
    }),
  ),
  [Affix.Debuff2026]: untilRearmed(
    always((enemy, { data }) => {
      enemy.startSummon();
      Combat.enemySystem.doSpawnSplitEnemy(enemy, data.value, data.monster, Generation.Summoned);
    }),
  ),
  [Affix.Debuff2027]: shieldByChance,
  [Affix.Debuff2030]: regenerateWhenHurt,
  [Affix.Debuff3006]: shieldByChance,
  [Affix.Debuff3007]: byChance((enemy, affix, damage) => {
    enemy.heal(damage * affix.data.value);
    addState(enemy, affix, State.ContinuousRecovery03, 1);
  }),
  [Affix.Debuff3008]: onceBelow('value', (enemy, affix) =>
    addState(enemy, affix, State.DeepFreeze, affix.data.time),
  ),
  [Affix.Debuff3009]: (enemy, affix) => {
    const { time, value, number } = affix.data;
    const state = enemy.getDebuff(State.DamageReduction);
    if (!state) {
      addState(enemy, affix, State.DamageReduction, time, value);
      return true;
    }
    state.duration = time;
    state.value = value;
    state.numberOfStacks = Math.min(number, state.numberOfStacks + 1);
    return false;
  },
  [Affix.Debuff3011]: regenerateWhenHurt,
};

export const onFrozen: Rules = {
  [Affix.Debuff2023]: (enemy, affix) => {
    if (enemy.hasDebuff(State.ContinuousRecovery02)) return false;
    addState(enemy, affix, State.ContinuousRecovery02, 0, affix.data.hp, affix.data.time2);
    return true;
  },
};

/** These take the place of the normal melee strike, whose damage they are given. */
export const insteadOfStrike: Rules = {
  [Affix.Debuff2010]: always((enemy, { data }, damage) => {
    const { uniqueId } = enemy;
    for (let hit = 0; hit < data.value; hit++) {
      const delay = (MULTI_STRIKE_GAP * hit) / GameSpeed.Inst.timeScale;
      Combat.enemySystem.later(delay, () => enemy.hitWall(damage, uniqueId));
    }
  }),
  [Affix.Debuff2028]: always((enemy, _affix, damage) =>
    enemy.hitWall((damage * enemy.model.currHP) / enemy.model.maxHP),
  ),
};

export const onStrike: Rules = {
  [Affix.Debuff2032]: always((_enemy, { data }, damage) =>
    Combat.model.decreaseDefensiveWallMaxHP(damage * data.value),
  ),
};

/** Uses up the hits that the wall is immune to. Returns how many were left before. */
function breakWallImmunity({ data }: CEnemyBuff): number {
  const { model, triggerSystem } = Combat;
  const left = triggerSystem.getDefensiveWallInjuryImmunity() - model.defensiveWallNumberOfAttacks;
  model.addDefensiveWallNumberOfAttacks(Math.min(left, data.value));
  return left;
}

const wearWall = (share: number) => Combat.model.decreaseDefensiveWallMaxHP(share * Combat.model.saveMax);

const onAttackEnd: Rules = {
  [Affix.Debuff2024]: (enemy, affix) => {
    if (++affix.count < affix.data.value) {
      enemy.attackAgain();
      return false;
    }
    affix.count = 0;
    return true;
  },
  [Affix.Debuff2029]: always((enemy) => {
    enemy.hitWall(enemy.model.attack * enemy.getWeakRate());
    enemy.beingHit(enemy.model.currHP, false, Affix.Debuff2029);
  }),
  [Affix.Debuff2031]: untilRearmed(always((_enemy, { data }) => wearWall(data.value))),
};

/** Runs the affixes of an attack's end. Breaking the wall's immunity takes the place of the remaining ones. */
export function runAttackEndAffixes(enemy: CEnemyCtrl): void {
  for (const affix of enemy.model.buffs) {
    runAffix(onAttackEnd, enemy, affix);
    if (affix.data.id !== Affix.Debuff4002 || affix.trigger) continue;
    affix.trigger = true;
    enemy.affixActed(Affix.Debuff4002);
    if (breakWallImmunity(affix) > 0) return;
    wearWall(affix.data.rate);
  }
}

export const onDeath: Rules = {
  [Affix.Debuff3002]: (enemy, affix) => {
    if (enemy.model.enemyGenerationType !== Generation.Wave || affix.count >= affix.data.value) return false;
    affix.count++;
    enemy.awaitResurrection();
    return true;
  },
  [Affix.Debuff3005]: byChance((enemy, affix) => {
    for (const neighbour of neighboursOf(enemy, affix)) neighbour.addShield(affix.data.value);
  }),
  [Affix.Debuff3010]: byChance((enemy, affix) => {
    for (const neighbour of neighboursOf(enemy, affix))
      neighbour.recovery(enemy.model.attack * affix.data.value);
  }),
};

export const onRemoval: Rules = {
  [Affix.Debuff2001]: (enemy, { data }) => {
    if (enemy.model.enemyGenerationType !== Generation.Wave) return false;
    Combat.enemySystem.spawnOffspringSoon(enemy, data.count, data.monster, Generation.Split);
    return true;
  },
};
