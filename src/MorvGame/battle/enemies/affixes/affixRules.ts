// What each affix does, and at which moment of its enemy's life.

import { Combat } from '#game/battle/Combat';
import { rollChance } from '#game/battle/enemies/affixes/CEnemyAttr';
import type { CEnemyBuff } from '#game/battle/enemies/CEnemyBuff';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Generation } from '#game/battle/enemies/CEnemyModel';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { StateStruct } from '#game/rules/debuffs/StateStruct';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { EmEnemyDebuff as Affix } from '#main/tables/monsters/EmEnemyDebuff';

/**
 * An affix has one moment in `rules`. The numbering starts at 0, so compare moments and don't test
 * them for truth.
 */
export enum Moment {
  StartOfWalk,
  /** After each step, unless the enemy is already sped up. */
  Walking,
  /**
   * `survive` raises this after the health has dropped, so a threshold is checked against what the
   * hit has left.
   */
  SurvivingHit,
  Frozen,
  /** Takes the place of the normal melee strike, whose damage the affix is given. */
  InsteadOfStrike,
  Strike,
  /**
   * Goes through `runAttackEndAffixes`, not `runAffixes`, because Debuff4002 is dealt with only
   * there.
   */
  AttackEnd,
  Death,
  Removal,
}

/** Returns whether the affix acted. `damage` is that of the hit or the strike, where there is one. */
type Rule = (enemy: CEnemyCtrl, affix: CEnemyBuff, damage: number) => boolean;
/**
 * An effect that doesn't say whether it acted. The wrappers below turn it into a `Rule` and give
 * that answer, on which `runAffix` decides whether to call `affixActed`.
 */
type Action = (...args: Parameters<Rule>) => void;

/** Real time, in milliseconds. */
const MULTI_STRIKE_GAP = 200;

const always =
  (action: Action): Rule =>
  (enemy, affix, damage) => {
    action(enemy, affix, damage);
    return true;
  };

const byChance = (action: Action): Rule => {
  const act = always(action);
  // A failed roll returns false, so the affix doesn't count as having acted and a wrapper around
  // it stays armed.
  return (enemy, affix, damage) => rollChance(affix.data.rate) && act(enemy, affix, damage);
};

/** Acts once, then not until a resurrection or the end of the timed state that it made. */
const untilRearmed =
  (rule: Rule): Rule =>
  (enemy, affix, damage) => {
    if (affix.trigger) return false;
    // The flag takes the rule's own answer, so an attempt that fails leaves the affix armed for
    // the next one.
    affix.trigger = rule(enemy, affix, damage);
    return affix.trigger;
  };

/** Acts once ever. A second time, after a resurrection, would add to a change that has outlasted the death. */
const onceEver =
  (action: Action): Rule =>
  (enemy, affix, damage) => {
    if (affix.triggerOnce) return false;
    // Set before the action, so the affix is already spent if the action leads back here.
    affix.triggerOnce = true;
    action(enemy, affix, damage);
    return true;
  };

/** Acts once ever, when the health falls to the share in the given parameter. */
const onceBelow =
  (threshold: 'hp' | 'hp1' | 'value', action: Action): Rule =>
  (enemy, affix, damage) => {
    const { currHP, maxHP } = enemy.model;
    // The threshold is a fraction and is itself included: with 0.3 and a maximum of 1000, the
    // affix acts at 300 health or less. Only `triggerOnce` is tested, so clearing `trigger`
    // doesn't rearm it.
    if (affix.triggerOnce || (currHP / maxHP) * 100 > 100 * affix.data[threshold]) return false;
    affix.trigger = true;
    affix.triggerOnce = true;
    action(enemy, affix, damage);
    return true;
  };

/**
 * Acts whenever the enemy has walked for the seconds in the given parameter. Each affix waits by itself, so one that
 * the mode adds doesn't hold up the monster's own.
 */
const every =
  (period: 'time' | 'time1', action: Action): Rule =>
  (enemy, affix, damage) => {
    if (!affix.hasWaited(enemy.walk, 'seconds', affix.data[period])) return false;
    // The new wait begins before the action, so the next period counts from this moment.
    affix.waitAnew(enemy.walk);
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
  // Marks the state as this affix's own. `pastOf` stores a state under the affix with the same
  // `idx`, so an unmarked one would be missing after a battle is resumed.
  state.buffIndex = affix.idx;
  enemy.states.add(state);
}

/**
 * The offspring are marked as summoned. Splitting and rising again both ask for `Generation.Wave`,
 * so summoned monsters do neither, even if they have those affixes.
 */
function summon(enemy: CEnemyCtrl, monster: number, count: number): void {
  enemy.startSummon();
  Combat.enemySystem.spawnOffspringSoon(enemy, count, monster, Generation.Summoned);
}

/**
 * The value is a number of hits, not of health: `spendShieldCharge` takes one off for each hit, so
 * 3 swallows three hits.
 */
const raiseShield: Action = (enemy, affix) => addState(enemy, affix, State.Shield, 0, affix.data.value);

const dash: Action = (enemy, affix) =>
  addState(enemy, affix, State.SpeedUp, affix.data.time, affix.data.speed);

const neighboursOf = (enemy: CEnemyCtrl, { data }: CEnemyBuff) =>
  Combat.enemySystem.getEnemiesWithinRange(enemy.getPosition(), data.range);

/** A monster may have an affix itself and get it from the mode as well. */
const strongestOfItsKind = ({ model }: CEnemyCtrl, { data }: CEnemyBuff) =>
  model.buffs
    .filter((other) => other.data.id === data.id)
    .reduce((best, other) => (other.data.value > best.data.value ? other : best));

/**
 * Each hit that the enemy survives rolls again until a shield comes up. Two affixes can share this
 * rule because the flag lies on the affix, not in the closure.
 */
const shieldByChance = untilRearmed(byChance(raiseShield));

/**
 * `data.time` goes in as the tick here, while the duration is 0. `hp` is the threshold and `value`
 * the strength.
 */
const regenerateWhenHurt = onceBelow('hp', (enemy, affix) =>
  addState(enemy, affix, State.ContinuousRecovery02, 0, affix.data.value, affix.data.time),
);

/**
 * `count` is the number of rises already used: with a value of 2 it passes at 0 and 1 and fails at
 * 2.
 */
const canRise = ({ model }: CEnemyCtrl, { count, data }: CEnemyBuff) =>
  model.enemyGenerationType === Generation.Wave && count < data.value;

/**
 * Turns a share into points, which `decreaseDefensiveWallMaxHP` takes: 0.05 of a `saveMax` of 2000
 * is 100.
 */
const wearWall = (share: number) => Combat.model.decreaseDefensiveWallMaxHP(share * Combat.model.saveMax);

interface AffixRule {
  moment: Moment;
  act: Rule;
}

const on = (moment: Moment, act: Rule): AffixRule => ({ moment, act });

/** `CEnemyAttr` has the rule, for the moment when a hit or a debuff asks for it. */
const whenAsked = null;

/**
 * One table serves all enemies, so a rule must keep its memory on the affix (`trigger`,
 * `triggerOnce`, `count`) and not in a closure. Null means that `runAffix` does nothing for that
 * affix.
 */
const rules: Readonly<Record<Affix, AffixRule | null>> = {
  [Affix.Debuff1001]: whenAsked,
  [Affix.Debuff1002]: whenAsked,
  [Affix.Debuff2001]: on(Moment.Removal, (enemy, { data }) => {
    // Offspring are marked `Generation.Split`, so this test also stops them from splitting
    // further.
    if (enemy.model.enemyGenerationType !== Generation.Wave) return false;
    Combat.enemySystem.spawnOffspringSoon(enemy, data.count, data.monster, Generation.Split);
    return true;
  }),
  [Affix.Debuff2002]: on(
    Moment.SurvivingHit,
    onceBelow('hp1', (enemy, affix) => {
      // The share `hp2` is spread over `time1`: 0.5 over 5 gives a value of 0.1, with `time2` as
      // the tick. Standing still and recovering get the same duration, and while either lasts
      // `survive` sets off no affixes.
      const { hp2, time1, time2 } = affix.data;
      addState(enemy, affix, State.Stillness, time1);
      addState(enemy, affix, State.ContinuousRecovery01, time1, hp2 / time1, time2);
    }),
  ),
  [Affix.Debuff2003]: on(Moment.Walking, (enemy, affix) => {
    if (!affix.hasWaited(enemy.walk, 'points', affix.data.range)) return false;
    // The wait restarts before the roll, so a failed roll costs another full stretch of walking
    // instead of being repeated at the next step.
    affix.waitAnew(enemy.walk);
    if (!rollChance(affix.data.rate)) return false;
    dash(enemy, affix, 0);
    return true;
  }),
  [Affix.Debuff2004]: whenAsked,
  [Affix.Debuff2005]: whenAsked,
  [Affix.Debuff2006]: whenAsked,
  [Affix.Debuff2007]: whenAsked,
  [Affix.Debuff2008]: whenAsked,
  [Affix.Debuff2009]: on(Moment.StartOfWalk, untilRearmed(always(raiseShield))),
  [Affix.Debuff2010]: on(Moment.InsteadOfStrike, (enemy, affix, damage) => {
    // The rule runs for each copy of the affix, so without this test two copies would both deal
    // their strikes. Between equal values the earlier copy wins.
    if (affix !== strongestOfItsKind(enemy, affix)) return false;
    // Read now and handed to the delayed strikes, so that `hitWall` gets the id of the enemy that
    // began them.
    const { uniqueId } = enemy;
    for (let hit = 0; hit < affix.data.value; hit++) {
      // Dividing by the time scale keeps the rhythm in step with the game: at double speed, three
      // strikes land after 0, 100 and 200 ms.
      const delay = (MULTI_STRIKE_GAP * hit) / GameSpeed.Inst.timeScale;
      Combat.enemySystem.later(delay, () => enemy.hitWall(damage, uniqueId));
    }
    return true;
  }),
  [Affix.Debuff2011]: whenAsked,
  [Affix.Debuff2012]: whenAsked,
  [Affix.Debuff2013]: whenAsked,
  [Affix.Debuff2014]: on(
    Moment.SurvivingHit,
    onceBelow('hp', (enemy, affix) => {
      addState(enemy, affix, State.ImmuneToNegativeStates, affix.data.time);
      addState(enemy, affix, State.ImmunityToDamage, affix.data.time);
    }),
  ),
  [Affix.Debuff2015]: on(
    Moment.Walking,
    onceBelow('hp', (enemy, affix) =>
      addState(enemy, affix, State.SpeedUp, affix.data.time, affix.data.value),
    ),
  ),
  [Affix.Debuff2016]: whenAsked,
  [Affix.Debuff2017]: on(
    Moment.Walking,
    every('time', (enemy, { data }) => summon(enemy, data.monster, 1)),
  ),
  [Affix.Debuff2018]: on(
    Moment.SurvivingHit,
    onceBelow('hp', (enemy, { data }) => summon(enemy, data.monster, data.value)),
  ),
  [Affix.Debuff2019]: on(
    Moment.Walking,
    every('time1', (enemy, affix) =>
      addState(enemy, affix, State.SpeedUp, affix.data.time2, affix.data.value),
    ),
  ),
  [Affix.Debuff2020]: on(
    Moment.Walking,
    every('time', (enemy, { data }) => summon(enemy, data.monster, data.value)),
  ),
  [Affix.Debuff2021]: whenAsked,
  [Affix.Debuff2022]: null,
  [Affix.Debuff2023]: on(Moment.Frozen, (enemy, affix) => {
    // Leaves a running regeneration alone, so repeated freezing doesn't add another. One made by a
    // different affix, such as Debuff2030, counts as well.
    if (enemy.hasDebuff(State.ContinuousRecovery02)) return false;
    addState(enemy, affix, State.ContinuousRecovery02, 0, affix.data.hp, affix.data.time2);
    return true;
  }),
  [Affix.Debuff2024]: on(Moment.AttackEnd, (enemy, affix) => {
    // With a value of 3, the first two attack ends ask for another attack and the third completes
    // the round. Only that one returns true, so the affix is reported once per round.
    if (++affix.count < affix.data.value) {
      enemy.attackAgain();
      return false;
    }
    affix.count = 0;
    return true;
  }),
  [Affix.Debuff2025]: on(
    Moment.SurvivingHit,
    untilRearmed(
      always((enemy, affix) => {
        // Unlike in Debuff2002, the share isn't divided by the duration before it becomes the
        // state's value.
        const { hp, time1, time2 } = affix.data;
        addState(enemy, affix, State.ContinuousRecovery01, time1, hp, time2);
      }),
    ),
  ),
  [Affix.Debuff2026]: on(
    Moment.SurvivingHit,
    untilRearmed(
      always((enemy, { data }) => {
        // No timed state is made here, so only a resurrection rearms this affix.
        enemy.startSummon();
        Combat.enemySystem.doSpawnSplitEnemy(enemy, data.value, data.monster, Generation.Summoned);
      }),
    ),
  ),
  [Affix.Debuff2027]: on(Moment.SurvivingHit, shieldByChance),
  [Affix.Debuff2028]: on(
    Moment.InsteadOfStrike,
    always((enemy, _affix, damage) => enemy.hitWall((damage * enemy.model.currHP) / enemy.model.maxHP)),
  ),
  [Affix.Debuff2029]: on(
    Moment.AttackEnd,
    always((enemy) => {
      // The wall is hit first, while the enemy is still alive. Then the enemy takes its whole
      // remaining health as damage, with the affix as the skill id. `takeHit` looks for that id to
      // bypass shield, invincibility and damage reduction, any of which could leave it alive.
      enemy.hitWall(enemy.model.attack * enemy.getWeakRate());
      enemy.beingHit(enemy.model.currHP, false, Affix.Debuff2029);
    }),
  ),
  [Affix.Debuff2030]: on(Moment.SurvivingHit, regenerateWhenHurt),
  [Affix.Debuff2031]: on(Moment.AttackEnd, untilRearmed(always((_enemy, { data }) => wearWall(data.value)))),
  [Affix.Debuff2032]: on(
    Moment.Strike,
    always((_enemy, { data }, damage) => Combat.model.decreaseDefensiveWallMaxHP(damage * data.value)),
  ),
  [Affix.Debuff3001]: on(
    Moment.StartOfWalk,
    onceEver(({ model }, { data }) => model.setMaxHP(model.maxHP * (1 + data.hp))),
  ),
  [Affix.Debuff3002]: on(Moment.Death, (enemy, affix) => {
    if (!canRise(enemy, affix)) return false;
    // Counted at death, not at rising, so a battle stored during the wait already includes this
    // rise.
    affix.count++;
    enemy.awaitResurrection();
    return true;
  }),
  [Affix.Debuff3003]: whenAsked,
  [Affix.Debuff3004]: on(Moment.Walking, (enemy, affix) => {
    // `count` serves as a flag here. It is stored in the record, so a restored enemy doesn't
    // charge a second time.
    if (affix.count > 0) return false;
    affix.count++;
    dash(enemy, affix, 0);
    return true;
  }),
  [Affix.Debuff3005]: on(
    Moment.Death,
    byChance((enemy, affix) => {
      for (const neighbour of neighboursOf(enemy, affix)) neighbour.addShield(affix.data.value);
    }),
  ),
  [Affix.Debuff3006]: on(Moment.SurvivingHit, shieldByChance),
  [Affix.Debuff3007]: on(
    Moment.SurvivingHit,
    byChance((enemy, affix, damage) => {
      // `damage` is what the hit really dealt after reductions: 50 with a value of 0.2 heals 10.
      // The state below gets no value or tick of its own.
      enemy.heal(damage * affix.data.value);
      addState(enemy, affix, State.ContinuousRecovery03, 1);
    }),
  ),
  [Affix.Debuff3008]: on(
    Moment.SurvivingHit,
    onceBelow('value', (enemy, affix) => addState(enemy, affix, State.DeepFreeze, affix.data.time)),
  ),
  [Affix.Debuff3009]: on(Moment.SurvivingHit, (enemy, affix) => {
    // The first hit makes the state. Later ones renew its duration and add a stack, up to
    // `number`, and return false so that the word doesn't float again for each stack.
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
  }),
  [Affix.Debuff3010]: on(
    Moment.Death,
    byChance((enemy, affix) => {
      for (const neighbour of neighboursOf(enemy, affix))
        neighbour.recovery(enemy.model.attack * affix.data.value);
    }),
  ),
  [Affix.Debuff3011]: on(Moment.SurvivingHit, regenerateWhenHurt),
  [Affix.Debuff3012]: on(
    Moment.StartOfWalk,
    onceEver(({ model }, { data }) => model.setSpeed(model.ownSpeed * (1 + data.speed))),
  ),
  /** `CEnemyModel.invincible` */
  [Affix.Debuff4001]: null,
  /** `runAttackEndAffixes` */
  [Affix.Debuff4002]: null,
};

/** Whether the enemy rises again if it dies now. */
export const willRise = (enemy: CEnemyCtrl): boolean =>
  enemy.model.buffs.some((affix) => affix.data.id === Affix.Debuff3002 && canRise(enemy, affix));

/** Runs the enemy's affixes of one moment, in their order. */
export function runAffixes(moment: Moment, enemy: CEnemyCtrl, damage = 0): void {
  // An affix that acts doesn't hold back the ones after it.
  for (const affix of enemy.model.buffs) runAffix(moment, enemy, affix, damage);
}

export function runAffix(moment: Moment, enemy: CEnemyCtrl, affix: CEnemyBuff, damage = 0): boolean {
  const { id } = affix.data;
  const rule = rules[id];
  // The moment is tested first, because `act` may use up a flag or a count. A null rule yields
  // undefined, which equals no moment, not even the one numbered 0.
  if (rule?.moment !== moment || !rule.act(enemy, affix, damage)) return false;
  enemy.affixActed(id);
  return true;
}

/** Uses up the hits that the wall is immune to. Returns how many were left before. */
function breakWallImmunity({ data }: CEnemyBuff): number {
  const { model, triggerSystem } = Combat;
  // With immunity to 5 hits and 2 already counted, 3 are left. A value of 2 then uses up two of
  // them, and 3 is returned.
  const left = triggerSystem.getDefensiveWallInjuryImmunity() - model.defensiveWallNumberOfAttacks;
  model.addDefensiveWallNumberOfAttacks(Math.min(left, data.value));
  return left;
}

/** Runs the affixes of an attack's end. Breaking the wall's immunity takes the place of the remaining ones. */
export function runAttackEndAffixes(enemy: CEnemyCtrl): void {
  for (const affix of enemy.model.buffs) {
    runAffix(Moment.AttackEnd, enemy, affix);
    // Debuff4002 has no rule in the table, so the call above does nothing for it and it is handled
    // from here on. `trigger` keeps it from acting at every attack.
    if (affix.data.id !== Affix.Debuff4002 || affix.trigger) continue;
    affix.trigger = true;
    enemy.affixActed(Affix.Debuff4002);
    // The wall's maximum is worn down only if no immunity was left. Otherwise this attack went
    // into the immunity, and the loop ends.
    if (breakWallImmunity(affix) > 0) return;
    wearWall(affix.data.rate);
  }
}
