/*
 * Maps buff ids to timed skills. `TeamraidCombatSystem.castTeamSkill` looks a buff up here, calls
 * `cast` and then asks `interval` for the delay, passing the same values to both. Most entries
 * borrow a hero skill through `teamSkill` and fire it from the wall's centre or at enemies it
 * finds; the others hurt enemies or the wall directly, or call `transmit` on the enemies. The
 * skill is created anew for a cast, so changes made to it here, such as emptied debuffs, are made
 * again each time.
 */
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { BuffValues } from '#game/modes/raid/enemyRules';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import type { SkillDefinition } from '#game/skills/defineSkill';
import { net } from '#game/skills/electromagneticNetwork/CElectromagneticNetworkCtrl';
import netSkill from '#game/skills/electromagneticNetwork/skill';
import { fireBall } from '#game/skills/fireBall/CFireBallCtrl';
import fireBallSkill from '#game/skills/fireBall/skill';
import frostNovaSkill from '#game/skills/frostNova/skill';
import meteorSkill from '#game/skills/meteor/skill';
import laserSkill from '#game/skills/pulsedLaser/skill';
import { EmBulletType } from '#game/skills/SkillConst';
import { tornado } from '#game/skills/tornado/CTornadoCtrl';
import tornadoSkill from '#game/skills/tornado/skill';
import { launch } from '#game/skills/volley';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { RaidRole } from '#main/net/contracts/raid';
import { LogicFormula } from '#main/player/formulas/LogicFormula';

interface TeamSkill {
  cast(values: BuffValues): void;
  /** Seconds until the next cast. */
  interval(values: BuffValues): number;
}

/**
 * Ball number `index` starts at x = -500 + 110 * index, so the ten balls span -500 to 490.
 */
const ROW = { balls: 10, left: -500, gap: 110, lead: 500 };
const METEORS = { count: 3, range: 3000 };
const NET = { seconds: 1, delay: 1.55 };
const RANGE = 2000;
const FULL_DAMAGE = 1000;
const TORNADO_SIZE = 4;
/**
 * Used both as an interval and as a hit count. As seconds it is about 115 days, so the tornado is
 * in effect cast once in a battle.
 */
const ENDLESS = 9_999_999;

/**
 * Wraps a cast whose delay is simply the buff's `val1`.
 */
const everyVal1 = (cast: TeamSkill['cast']): TeamSkill => ({ cast, interval: ({ val1 }) => val1 });

/** What the team buffs cast on their timer, by buff id. */
export const teamSkills: Readonly<Record<string, TeamSkill>> = {
  1007: everyVal1(throwFireRow),
  1008: everyVal1(dropMeteors),
  1009: everyVal1(() =>
    teamSkill(laserSkill).castSkillByTriggerOther(EmBulletType.XRayScanning, FULL_DAMAGE, wallCentre()),
  ),
  1011: everyVal1(spreadNet),
  1012: everyVal1(() => teamSkill(frostNovaSkill).castTeamBurst()),
  1013: everyVal1(({ val2 }) => {
    // A share of each enemy's own maximum: with `val2` 5, an enemy with 2000 maximum health is hit
    // for 100. The wall then loses the same percentage of its maximum.
    for (const enemy of livingEnemies()) enemy.beingHit((enemy.model.maxHP * val2) / 100, false, 0);
    hurtWall(val2);
  }),
  1015: { cast: ({ val2 }) => hurtWall(val2), interval: ({ val1 }) => (val1 ? 1 : 0) },
  1019: {
    cast: () => {
      for (const enemy of Combat.enemySystem.enemies) enemy.transmit();
    },
    interval: ({ val2 }) => val2,
  },
  1021: { cast: raiseTornado, interval: () => ENDLESS },
};

/** The owner's hero casts on both devices, with the attack of both players. */
function teamSkill<Ctrl extends CSkillCtrl>(skill: SkillDefinition<Ctrl>): Ctrl {
  const attack = LogicFormula.calculateTotalAttack() + LogicFormula.totalAttackOther;
  // The owner is `Combat.player` on the owner's device but `Combat.playerOther` on the partner's,
  // so the role decides which one casts.
  const caster = TeamRaidMgr.Instance.identity === RaidRole.Owner ? Combat.player : Combat.playerOther;
  return skill.create(1, attack, caster, Combat.combatSystem);
}

const wallCentre = () => ({ x: 0, y: Combat.getShootPosition(1).y });

const livingEnemies = () => Combat.enemySystem.enemies.filter((enemy) => !enemy.isDead());

function throwFireRow(): void {
  const skill = teamSkill(fireBallSkill);
  const { y } = wallCentre();
  launch(fireBall, ROW.balls, (index) => {
    const x = ROW.left + ROW.gap * index;
    return skill.createBullet(EmBulletType.FireballVolley, { from: { x, y }, to: { x, y: y + ROW.lead } });
  });
}

function dropMeteors(): void {
  const skill = teamSkill(meteorSkill);
  const targets: CEnemyCtrl[] = [];
  // `exclude` is the same array as `targets`, so each target pushed below is left out of the next
  // search. A copy would stay empty and exclude nothing.
  const search = { from: Combat.playerPosition, range: METEORS.range, vertical: true, exclude: targets };
  while (targets.length < METEORS.count) {
    const target = skill.findTarget(EmBulletType.Meteor, search);
    // With fewer than three enemies to find, the search ends early and only those found are passed
    // on.
    if (!target) break;
    targets.push(target);
  }
  skill.dropMeteors(EmBulletType.Meteor, targets);
}

function spreadNet(): void {
  const type = EmBulletType.ElectromagneticNetworkWallSkinSkill;
  const skill = teamSkill(netSkill);
  const from = wallCentre();
  const target = skill.findTarget(type, { from, range: RANGE, random: true });
  // With no enemy in range no net is launched, and its sound isn't played either.
  if (!target) return;
  const aim = () =>
    Object.assign(skill.createBullet(type, { from, target, delay: NET.delay }), { duration: NET.seconds });
  launch(net, 1, aim, { built: () => playEffect('S10') });
}

/** One huge tornado that never ends. It doesn't pull, or it would hold the last boss out of the heroes' reach. */
function raiseTornado(): void {
  const skill = teamSkill(tornadoSkill);
  skill.model.debuffs = [];
  const find = (isRandom: boolean) =>
    Combat.enemySystem.getEnemiesWithinAttackRange02(wallCentre(), skill, RANGE, [], isRandom);
  // The first search is random and also decides whether to launch at all.
  const chosen = find(true);
  if (!chosen) return;
  launch(tornado, 1, () => {
    // The chosen enemy may have died by the time the bullet is built, so a second, non-random
    // search replaces it. If that finds nobody, no bullet is returned.
    const target = chosen.isDead() ? find(false) : chosen;
    if (!target) return undefined;
    const storm = skill.createBullet(EmBulletType.Tornado, { from: target.getPosition(), target });
    storm.damageRangeRadius *= TORNADO_SIZE;
    storm.damageCount = ENDLESS;
    return storm;
  });
}

function hurtWall(percent: number): void {
  // Rounded down to a whole number: 3 percent of a 1005 wall is 30.15, so 30 is dealt.
  const damage = Math.floor((Combat.model.defensiveWallMaxHP * percent) / 100);
  Core.message.dispatchEvent('AttackDefensiveWall', { damage, closeCombat: true });
}
