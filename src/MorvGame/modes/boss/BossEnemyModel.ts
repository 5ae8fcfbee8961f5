import { CEnemyModel, type MonsterStats } from '#game/battle/enemies/CEnemyModel';
import type { Affixes } from '#game/battle/enemies/EnemySystem';
import { loneAffixes } from '#game/modes/boss/loneAffixes';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

/** The columns of a mode's boss row that replace the monster's own. */
export type BossRecord = Pick<MonsterStats, 'defense' | 'evasion' | 'attackDistance' | 'attackSpeed'>;

/** The monsters' figures are made for a crowd. Alone on the field, a boss has to be this much larger. */
const FIGURE_SCALE = 1.6;

/** A boss whose numbers come from its mode's tables rather than from the campaign's. */
export abstract class BossEnemyModel<Row extends BossRecord = BossRecord> extends CEnemyModel {
  private record: Row;

  /** Returns the rows that give the boss its look, its type, its pace and its own affixes. */
  protected abstract rowsOf(record: Row): { monster?: MMonsterExcelData; stats?: MonsterStats };

  /** Returns the affixes of one of the mode's buffs. */
  protected abstract affixesOf(buffId: string): Affixes | undefined;

  /** Returns false if the tables lack the boss. Unlike other monsters, no affix makes it invincible. */
  initPhantomMonster(hp: number, attack: number, record: Row): boolean {
    const { monster, stats } = this.rowsOf(record);
    if (!monster || !stats) {
      console.error('The boss has no monster row or no attributes', record);
      return false;
    }
    this.record = record;
    this._monster = monster;
    this._monsterData = stats;
    this.addBuffs(stats.debuffs);
    this.initStats(hp, attack);
    return true;
  }

  override init(): void {}

  override addBuffs(affixes: Affixes): void {
    super.addBuffs(loneAffixes(affixes));
  }

  setPhantomBuff(ids: readonly (string | number)[]): void {
    for (const id of ids) {
      const affixes = this.affixesOf(String(id));
      if (affixes) this.addBuffs(affixes);
      else console.error('The boss has an unknown buff', id);
    }
  }

  override get scale(): number {
    return 1;
  }

  override get figureScale(): number {
    return FIGURE_SCALE;
  }

  override get defense(): number {
    return this.record.defense;
  }

  override get evasion(): number {
    return this.record.evasion;
  }

  override get attackRange(): number {
    return this.record.attackDistance;
  }

  override get attackInterval(): number {
    return this.record.attackSpeed;
  }

  override isFly(): boolean {
    return this._monster.fly > 0;
  }
}
