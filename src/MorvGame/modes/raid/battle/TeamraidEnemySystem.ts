import type { Point } from '#engine/Matrix';
import type { CombatModel } from '#game/battle/CombatModel';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { Affixes } from '#game/battle/enemies/EnemySystem';
import { WaveEnemySystem, type WaveRow } from '#game/modes/campaign/WaveEnemySystem';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { teamRaidLevelsConfigs, teamRaidWavesConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';

/**
 * Whole percentages of health: one number for each boss, under "101" to "103", and a list for the other
 * enemies of each wave, under its number.
 */
export type HealthReport = Record<string, number | number[]>;

const SLOTS = [1, 2, 3] as const;
const BOSS_KEYS = 100;
const GRAVEYARD = 1010;
/** A gravestone has this monster's row, and a look of its own. */
const GRAVESTONE_MONSTER = 101;

const share = ({ model }: CEnemyCtrl) => model.currHP / model.maxHP;
const percentOf = (enemy: CEnemyCtrl) => Math.floor(share(enemy) * 100);

/** Sends a raid's waves with the monsters that its room has drawn, and keeps them in step with the partner's. */
export class TeamraidEnemySystem extends WaveEnemySystem {
  constructor(model: CombatModel) {
    super(model, teamRaidLevelsConfigs.GetConfig(model.level));
  }

  get gravestones(): CEnemyCtrl[] {
    return this._enemies.filter(({ model }) => model.isGravestone);
  }

  override get waveMonsters(): readonly number[] {
    return SLOTS.map((slot) => TeamRaidMgr.Instance[`monster${slot}`]);
  }

  override get buffsData(): Affixes {
    return TeamRaidMgr.Instance.createBuff();
  }

  override addGravestone(position: Point): void {
    const hits = TeamRaidMgr.Instance.getBuffType(GRAVEYARD, 2);
    const row = ExcelMMonster.Inst.getDataByListIdAndMap(GRAVESTONE_MONSTER, this._levelInfo.map);
    if (row) this.recoveredEnemySoldiers(hits, hits, 0, position, this._currWave, row, [], 0, true);
  }

  /** Gravestones never harm the wall, so nobody has to clear them. */
  protected override get isFieldWon(): boolean {
    return this.enemyCount === this.gravestones.length;
  }

  /** The lists begin with the healthiest, since the partner's enemies are lowered place by place. */
  getEliteMonsterHp(): HealthReport {
    const report: HealthReport = Object.fromEntries(SLOTS.map((slot) => [BOSS_KEYS + slot, 100]));
    const { bosses, waves } = this.livingByKey();
    for (const [key, boss] of bosses) report[key] = percentOf(boss);
    for (const [wave, enemies] of waves) {
      const percentages = enemies.map(percentOf).filter((percent) => percent > 0);
      if (percentages.length) report[wave] = percentages.sort((a, b) => b - a);
    }
    return report;
  }

  /** Only ever lowers health, and never to 0: each side makes its own kills. */
  setEliteMonsterHp(partner: Readonly<Record<string, unknown>>): void {
    const { bosses, waves } = this.livingByKey();
    for (const [key, boss] of bosses) lower(boss, partner[key], 0);
    for (const [wave, enemies] of waves) {
      const reported = partner[wave];
      if (!Array.isArray(reported)) continue;
      enemies.sort((a, b) => share(b) - share(a));
      for (const [place, enemy] of enemies.entries()) lower(enemy, reported[place], 1);
    }
  }

  protected countWaves(): number {
    return teamRaidWavesConfigs.getWaves(this._level);
  }

  /** The table's rows name slots, which the room fills. */
  protected waveRow(wave: number): WaveRow | undefined {
    const id = `${this._level}_${wave}`;
    const row = teamRaidWavesConfigs.GetConfig(id);
    if (!row) return undefined;
    const raid = TeamRaidMgr.Instance;
    const bossIndex = SLOTS.find((slot) => slot === row.boss);
    const getOneMonsterId = () => {
      const drawn = teamRaidWavesConfigs.getOneMonsterId(id);
      const slot = SLOTS.find((each) => drawn === `monster${each}`);
      return slot ? raid[`monster${slot}`] : 0;
    };
    return { ...row, boss: bossIndex ? raid[`boss${bossIndex}`] : 0, bossIndex, getOneMonsterId };
  }

  private livingByKey() {
    const bosses = new Map<number, CEnemyCtrl>();
    const waves = new Map<number, CEnemyCtrl[]>();
    for (const enemy of this._enemies) {
      const { bossIndex, isGravestone } = enemy.model;
      if (isGravestone || enemy.isDead()) continue;
      if (bossIndex) bosses.set(BOSS_KEYS + bossIndex, enemy);
      else waves.set(enemy.combatWave, [...(waves.get(enemy.combatWave) ?? []), enemy]);
    }
    return { bosses, waves };
  }
}

function lower(enemy: CEnemyCtrl, percent: unknown, least: number): void {
  if (typeof percent !== 'number' || !Number.isInteger(percent)) return;
  if (percent < least || percent >= percentOf(enemy)) return;
  const { model, view } = enemy;
  model.restoreHP(Math.min(model.currHP, (model.maxHP * percent) / 100 || 1));
  view?.updateHPBar(model.currHP, model.maxHP);
}
