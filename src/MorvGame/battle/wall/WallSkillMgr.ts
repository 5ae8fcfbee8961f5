/*
 * Answers blows against the wall with skills that fire by themselves. The wall's message leads to
 * four casts, each of which looks up its record and gives up without a charge. Frost swords and
 * grenades pay one charge up front for the whole cast, while tanks and nets go through
 * `throwAtEnemies` and pay per throw. Attack and level values are read when the cast begins, so
 * later throws of a series use the same ones.
 */
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { valuesOf, type WallSkillRecord } from '#game/battle/wall/charges';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { createWallNet } from '#game/skills/electromagneticNetwork/wallNet';
import { throwWallGrenade } from '#game/skills/grenade/wallGrenade';
import { castFrostSwords } from '#game/skills/iceCone/frostSwords';
import { createWallTanks, sendWallTanks } from '#game/skills/rollingWood/wallTanks';
import { Core } from '#main/core/Core';
import { LogicFormula } from '#main/player/formulas/LogicFormula';

/** From the hero. */
const REACH = 400;
const TANK_INTERVAL_MS = 500;
const NET_INTERVAL_MS = 1000;
const NET_DELAY = 0.2;

/** Fires the four wall skills that have no button, whenever an enemy strikes the wall and they have a charge. */
export class WallSkillMgr {
  static readonly Instance = new WallSkillMgr();

  Init(): void {
    // Removing the listener first keeps a repeated `Init` from firing the skills twice per blow.
    Core.message.off('OnEnemyWalkIntoWall', this.enemyWalkIntoWall, this);
    Core.message.on('OnEnemyWalkIntoWall', this.enemyWalkIntoWall, this);
  }

  enemyWalkIntoWall(): void {
    if (!Combat.skillSystem?.isRunning) return;
    this.skillType5();
    this.skillType8();
    this.skillType4();
    this.skillType10();
  }

  /** Tanks. */
  skillType5(): void {
    const record = charged('wallskill3301');
    if (!record) return;
    const values = valuesOf(record);
    const skill = createWallTanks(LogicFormula.calculateTotalAttack(), values);
    // A missing or zero count still gives one throw.
    throwAtEnemies(record, skill, values[6] || 1, TANK_INTERVAL_MS, (enemy) =>
      sendWallTanks(skill, values, enemy.getPosition().x),
    );
  }

  /** Frost swords. */
  skillType8(): void {
    const record = charged('wallskill3401');
    if (!record) return;
    record.initialquantity--;
    castFrostSwords(LogicFormula.calculateTotalAttack(), valuesOf(record));
  }

  /** Nets. */
  skillType4(): void {
    const record = charged('wallskill3402');
    if (!record) return;
    const values = valuesOf(record);
    const skill = createWallNet(LogicFormula.calculateTotalAttack(), values);
    throwAtEnemies(record, skill, values[5] || 1, NET_INTERVAL_MS, (target) =>
      skill.spreadNet({ from: Combat.playerPosition, target, delay: NET_DELAY }),
    );
  }

  /** Grenades, at the enemies closest to the wall. */
  skillType10(): void {
    const record = charged('wallskill3501');
    if (!record) return;
    // Paid before the search for targets, so the charge is spent even if no enemy is found.
    record.initialquantity--;
    const values = valuesOf(record);
    const attack = LogicFormula.calculateTotalAttack();
    const targets: CEnemyCtrl[] = [];
    // The list of targets also serves as the exclusion list, so each grenade gets another enemy,
    // and the volley ends early when none is left. A missing count throws nothing.
    while (targets.length < (values[5] ?? 0)) {
      const enemy = Combat.enemySystem.getClosestEnemy(targets);
      if (!enemy) return;
      targets.push(enemy);
      throwWallGrenade(attack, values, Combat.playerPosition, enemy);
    }
  }
}

function charged(id: string): WallSkillRecord | undefined {
  // Throws in a series can push the charges below 0, so the skill stays silent until refills bring
  // them above 0 again.
  const record = Combat.combatWall?.skills[id];
  return record && record.initialquantity > 0 ? record : undefined;
}

/**
 * Throws in real time, each time at another random enemy near the hero. Every throw that finds one spends a
 * charge, even below 0.
 */
function throwAtEnemies(
  record: WallSkillRecord,
  skill: CSkillCtrl,
  count: number,
  intervalMs: number,
  cast: (enemy: CEnemyCtrl) => void,
): void {
  // Kept so that a timer left over from this battle can tell when another skill system has taken
  // over.
  const { skillSystem } = Combat;
  const exclude: CEnemyCtrl[] = [];
  const throwOnce = () => {
    if (!skillSystem.isRunning || skillSystem !== Combat.skillSystem) return;
    const enemy = skill.findTarget(undefined, { range: REACH, exclude, random: true });
    // A throw without a target costs nothing, and the later ones still search.
    if (!enemy) return;
    exclude.push(enemy);
    record.initialquantity--;
    cast(enemy);
  };
  // Three throws at 500 ms start after 0, 500 and 1000 ms. The charge was checked once beforehand,
  // so a skill with 1 charge can end at -2.
  for (let i = 0; i < count; i++) setTimeout(throwOnce, i * intervalMs);
}
