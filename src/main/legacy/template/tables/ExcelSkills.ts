/*
 * Reads one row for each level of a skill and keeps, beside the usual list and map, the highest
 * level of each group. The id ties a group to its levels, so both the count in `init` and the
 * search for unlocked effects depend on how it is composed.
 */
import type { JsonAsset } from '#engine/assets';
import { NumberUtil } from '#main/core/util/NumberUtil';
import { idOf, real, rowOf } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';
import { ItemStruct } from '#main/player/older/ItemStruct';
import type { Cells } from '#main/tables/store/TableRow';

const LEVELS_A_GROUP = 1000;

/**
 * Makes the reader for one numbered condition: for 1 it combines "cons_id1", "cons_type1" and
 * "cons_num1" into one item.
 */
const condition = (n: number) => (row: Cells) => {
  const [id, type, num] = ['id', 'type', 'num'].map((part) =>
    NumberUtil.stringToFloat(row[`cons_${part}${n}`]),
  );
  return new ItemStruct(id, type, num, 0, 0);
};

export class SkillExcelData extends rowOf({
  /** The skill's group times 1000, plus its level from 0. */
  id: idOf('技能', 'skill_id'),
  condition1: condition(1),
  condition2: condition(2),
  injuryCoefficient: real('base_damage'),
  damageCalculation: real('grow_damage'),
  penetrate: real(),
  burial: real('cooldown'),
  unlockSkills: real('unlock_skills'),
  range: real(),
  damageCount: real('damage_count'),
  damageInterval: real('damage_interval'),
  catapult: real('jumping_count'),
}) {}

/** Each level of each skill. */
export class ExcelSkills extends XmlTable<SkillExcelData> {
  static readonly Inst = new ExcelSkills('skill/index', SkillExcelData, 'id', true);
  private readonly highest = new Map<number, number>();

  override init(asset: JsonAsset): void {
    // Each `init` adds to the list, so only the rows after this mark are counted; otherwise a
    // second document would count the first one's rows again.
    const known = this.list.length;
    super.init(asset);
    for (const { id } of this.list.slice(known)) {
      // Relies on groups of three digits: 101002 belongs to group 101.
      const group = Number(String(id).slice(0, 3));
      // Counts rows instead of reading the level from the id. Starting from -1, the rows 101000,
      // 101001 and 101002 give 2, which is the highest level only if levels run from 0 without
      // gaps or repeats.
      this.highest.set(group, (this.highest.get(group) ?? -1) + 1);
    }
  }

  getAllSkills(): readonly SkillExcelData[] {
    return this.list;
  }

  getAllSkillsMap(): ReadonlyMap<number, SkillExcelData> {
    return this.map;
  }

  getSkillExcelDataById(id: number): SkillExcelData | undefined {
    return this.map.get(id);
  }

  getSkillMaxLevel(group: number): number | undefined {
    return this.highest.get(group);
  }

  /** Returns the effects that a group has unlocked up to a level. */
  getUpgradeEffectIds(group: number, level: number): number[] {
    // Level 2 of group 101 looks up 101000, 101001 and 101002, both ends included. Missing rows
    // count as 0 and are dropped along with levels that unlock nothing.
    return Array.from(
      { length: level + 1 },
      (_, n) => this.map.get(group * LEVELS_A_GROUP + n)?.unlockSkills ?? 0,
    ).filter((effect) => effect > 0);
  }
}
