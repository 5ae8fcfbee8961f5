/*
 * Reads three separate lists out of one document about the city wall and keeps each in a map under
 * its own number. It does without the common table class, since that reads a single path. Skills
 * are nested: each skill row holds a further map of its levels. Until `init` has run, the maps are
 * empty and lookups give undefined.
 */
import type { JsonAsset } from '#engine/assets';
import { NumberUtil } from '#main/core/util/NumberUtil';
import { int, rowOf, text, texts } from '#main/legacy/template/tables/columns';
import { keyed, rowsAt } from '#main/legacy/template/tables/XmlTable';
import { asList } from '#main/tables/store/asList';
import type { Cells } from '#main/tables/store/TableRow';

/**
 * Spread into the rows for wall levels, skill levels and wall types, which all name their price in
 * the same three cells.
 */
const cost = { itemType: int('cons_type'), icon: int('cons_id'), value: int('cons_num') };

export class WallLevelExcelData extends rowOf({
  level: int(),
  hp: int(),
  /** Absent if the level unlocks no skill. */
  unLockSkillIndex: ({ skill_index }: Cells) =>
    (skill_index ?? '') === '' ? undefined : NumberUtil.stringToInt(skill_index),
  ...cost,
}) {}

export class WallSkillData extends rowOf({
  level: int(),
  skillID: int('skill_id'),
  validWallTypes: texts('valid_wall_types'),
  ...cost,
}) {}

export class WallSkillExcelData extends rowOf({
  skillIndex: int('skill_index'),
  des: text('desc'),
  // A skill with a single `skill_level` element is treated like one with several. The inner map is
  // keyed by level, so a price is found by skill index first and level second.
  wallSkillDataMap: ({ skill_level }: Cells) => keyed(asList(skill_level), WallSkillData, 'level'),
}) {}

export class WallTypeExcelData extends rowOf({
  wallType: int('type'),
  needWallLevel: int('need_wall_level'),
  des: text('desc'),
  ...cost,
}) {}

/** The wall's levels, skills and types. Each `init` replaces them. */
export class ExcelCityWall {
  static readonly Inst = new ExcelCityWall();

  private levels: ReadonlyMap<number, WallLevelExcelData> = new Map();
  private skills: ReadonlyMap<number, WallSkillExcelData> = new Map();
  private types: ReadonlyMap<number, WallTypeExcelData> = new Map();

  /**
   * Builds new maps instead of adding to the old ones, so a map fetched earlier keeps the former
   * rows. If a key repeats within a list, the last row wins.
   */
  init(asset: JsonAsset): void {
    this.levels = keyed(rowsAt(asset, 'city_wall/wall_level/level'), WallLevelExcelData, 'level');
    this.skills = keyed(rowsAt(asset, 'city_wall/wall_skill/skill'), WallSkillExcelData, 'skillIndex');
    this.types = keyed(rowsAt(asset, 'city_wall/wall_type/index'), WallTypeExcelData, 'wallType');
  }

  /**
   * The key is the wall's level, not its type.
   */
  getWallLevelExcelDataByWallType(level: number): WallLevelExcelData | undefined {
    return this.levels.get(level);
  }

  getWallLevelExcelDataMap(): ReadonlyMap<number, WallLevelExcelData> {
    return this.levels;
  }

  getWallSkillExcelDataMapBySKillIndex(index: number): WallSkillExcelData | undefined {
    return this.skills.get(index);
  }

  getWallSkillExcelDataMap(): ReadonlyMap<number, WallSkillExcelData> {
    return this.skills;
  }

  getWallTypeExcelDataMapByWallType(type: number): WallTypeExcelData | undefined {
    return this.types.get(type);
  }

  getWallTypeExcelDataMap(): ReadonlyMap<number, WallTypeExcelData> {
    return this.types;
  }
}
