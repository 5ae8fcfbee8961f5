import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { isSkillCard } from '#game/battle/cards/cardRules';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { allSkills } from '#game/skills/allSkills';
import { Core } from '#main/core/Core';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import type { MLevelWaveExcelData } from '#main/tables/campaign/MLevelWaveExcelData';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { holdWaves, takeCards } from '../../battle/staging';

export const LAST_LEVEL = 70;

const LAST_WAVES = 3;
/** The most monsters that a battle of the last levels shows at once, in the median of many. */
const CROWD = 75;
const DEATHS_A_SECOND = 3;
const ENDLESS_HP = 1e12;
const ATTACK = 10;
const SLOTS = 5;

/** All skills, in sets of five. */
export function loadouts(): number[][] {
  const ids = [...allSkills.keys()].sort((a, b) => a - b);
  return Array.from({ length: Math.ceil(ids.length / SLOTS) }, (_, i) =>
    ids.slice(i * SLOTS, (i + 1) * SLOTS),
  );
}

/** Takes away the starting skills that are not in the loadout. */
export function keepOnly(skills: readonly number[]): void {
  for (const { id } of [...Combat.skillSystem.getAllSkills()])
    if (!skills.includes(id)) Combat.skillSystem.forgetSkill(id);
}

/** Takes the skills' cards until none is on offer, which is several times the picks of a battle. */
export function takeEveryCard(skills: readonly number[]): void {
  const isWanted = (id: number) => {
    const { skillOptionsCount, primordialActiveSkill } = ExcelMSkillStrengthen.Inst.getDataById(id)!;
    return !isSkillCard(id) && skillOptionsCount >= 0 && skills.includes(primordialActiveSkill[0]);
  };
  for (;;) {
    Combat.cardSystem.createCardPool();
    const card = Combat.cardSystem.cardPool.find(isWanted);
    if (!card) return;
    takeCards([card]);
  }
}

/**
 * Holds the running level at its worst: the monsters of its last waves crowd the field. They die at a fixed rate and
 * are replaced, so the load doesn't depend on how strong the skills are.
 */
export class Siege {
  private readonly waves: MLevelWaveExcelData[];
  private readonly doomed = new WeakSet<CEnemyCtrl>();
  private deathsDue = 0;
  private sent = 0;

  constructor() {
    holdWaves();
    // With all cards taken, the wheel that a slain leader earns would open empty and close at once.
    Combat.uiRootCtrl.showCardWheelUI = () => Combat.combatSystem.playResume();
    const { level } = Combat.model;
    const last = ExcelMLevelWave.Inst.getTotalWavesInLevel(level);
    this.waves = Array.from(
      { length: LAST_WAVES },
      (_, i) => ExcelMLevelWave.Inst.getDataById(level, last - i)!,
    );
    for (const { boss } of this.waves) if (boss) this.send(boss);
  }

  /** Call before each frame, with its game time. */
  step(dt: number): void {
    const { combatSystem, enemySystem, model } = Combat;
    if (combatSystem.state !== CombatState.InBattle) throw new Error('The siege was interrupted');
    if (model.getRemainHPercentage() < 50)
      Core.message.dispatchEvent('WallGSet', { hp: model.defensiveWallMaxHP, shield: 0 });
    if (enemySystem.enemies.length < CROWD) this.send(this.waves[this.sent++ % LAST_WAVES].getOneMonsterId());
    for (this.deathsDue += DEATHS_A_SECOND * dt; this.deathsDue >= 1; this.deathsDue--) this.doomOldest();
  }

  private send(listId: number): void {
    const row = ExcelMMonster.Inst.getDataByListIdAndMap(listId, Combat.model.levelExcelData!.map)!;
    Combat.enemySystem.addEnemyType02(ENDLESS_HP, ATTACK, row);
  }

  /** The next hit kills it, with all that follows from a kill. */
  private doomOldest(): void {
    const enemy = Combat.enemySystem.enemies.find((one) => !this.doomed.has(one) && !one.model.isBoss());
    if (!enemy) return;
    this.doomed.add(enemy);
    enemy.model.restoreHP(1);
  }
}
