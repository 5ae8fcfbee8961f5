import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The achievements of the monster guide. */
export class MonsterAchieve1Config extends ConfigsBase<'MonsterAchieve1'> {
  // Nothing calls the members below

  GetMonsterConfigs(monsterId: string | undefined): ConfigRow<'MonsterAchieve1'>[] {
    return this.GetArrConfig().filter((row) => concerns(row, monsterId));
  }

  GetMonsterConfig(monsterId: string | undefined, taskId: string | number): ConfigRow<'MonsterAchieve1'>[] {
    return this.GetMonsterConfigs(monsterId).filter((row) => looseEquals(row.taskID, taskId));
  }
}

/** A row with one monster matches all its map variants by id prefix; a longer list must match exactly. */
function concerns(row: ConfigRow<'MonsterAchieve1'>, monsterId: string | undefined): boolean {
  const monsters: string[] = row.Monster ?? [];
  if (monsterId === undefined) return false;
  return monsters.length === 1 ? monsterId.startsWith(String(monsters[0])) : monsters.includes(monsterId);
}
