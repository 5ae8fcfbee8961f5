/*
 * Decides by name which table reads which data. Whole JSON documents go through
 * `excelConfigFactory`, which looks at the asset's name, and lists of rows that are already parsed
 * go through `jsonToClassFactory`. The tables keep the results themselves; nothing is stored here.
 * The two routes differ for unknown names: the first reports them, the second ignores them.
 */
import type { JsonAsset } from '#engine/assets';
import { ExcelLevels } from '#main/legacy/template/tables/ExcelLevel';
import { ExcelOriginalSkills } from '#main/legacy/template/tables/ExcelOriginalSkills';
import { ExcelSkillCards } from '#main/legacy/template/tables/ExcelSkillCard';
import { ExcelSkillDebuffs } from '#main/legacy/template/tables/ExcelSkillDebuffs';
import { ExcelSkills } from '#main/legacy/template/tables/ExcelSkills';
import { ExcelSkillUnlocks } from '#main/legacy/template/tables/ExcelSkillUnlocks';
import { fillEquipments, fillGemstones } from '#main/legacy/template/tables/fillOlderTables';
import { ExcelEquipAttribute } from '#main/tables/equipment/ExcelEquipAttribute';
import { ExcelEquipAttributeDesc } from '#main/tables/equipment/ExcelEquipAttributeDesc';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelEquipmentDefault } from '#main/tables/equipment/ExcelEquipmentDefault';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import type { AnyRow } from '#main/tables/store/TableRow';

export { JsonConfigName } from '#main/tables/equipment/JsonConfigName';

/**
 * The keys are asset names and must match them exactly. A new document needs an entry here, or in
 * `UNREAD_FILES` if it is to be passed over without an error.
 */
const FILES: Readonly<Record<string, (asset: JsonAsset) => void>> = {
  skill: (asset) => ExcelSkills.Inst.init(asset),
  skill_strengthen: (asset) => ExcelSkillCards.Inst.init(asset),
  skill_debuff: (asset) => ExcelSkillDebuffs.Inst.init(asset),
  skill_unlock: (asset) => ExcelSkillUnlocks.Inst.init(asset),
  original_skills: (asset) => ExcelOriginalSkills.Inst.init(asset),
  level: (asset) => ExcelLevels.Inst.init(asset),
  jewel: fillGemstones,
  hero_equipment: fillEquipments,
};

/**
 * Documents that may arrive but are not handed to any table from here. Listing them keeps the
 * error below for names that are really unknown.
 */
const UNREAD_FILES = [
  'skill_upgrade',
  'exchange_item',
  'skill_research',
  'level_star_award',
  'level_wave',
  'monster',
  'avatar',
  'user_exp',
  'fashion',
  'defaultconfig',
  'attr_index',
  'city_wall',
  'trigger',
  'ad_list',
  'workshop',
  'skill_prefab',
];

const TABLES: Readonly<Record<string, (rows: readonly AnyRow[]) => void>> = {
  Equipment: (rows) => ExcelEquipment.Inst.init(rows),
  EquipmentDefault: (rows) => ExcelEquipmentDefault.Inst.init(rows),
  EquipUpgrade: (rows) => ExcelEquipUpgrade.Inst.init(rows),
  EquipAttribute: (rows) => ExcelEquipAttribute.Inst.init(rows),
  EquipAttributeDesc: (rows) => ExcelEquipAttributeDesc.Inst.init(rows),
};

/** Routes the older template's data files and a few static data tables to their readers. */
export class ExcelFactory {
  static readonly Inst = new ExcelFactory();

  static jsonToClassFactory(name: string, rows: readonly AnyRow[]): void {
    // `hasOwn` ignores what objects inherit: a plain lookup of "toString" would find a function
    // and call it.
    if (Object.hasOwn(TABLES, name)) TABLES[name](rows);
  }

  excelConfigFactory(asset: JsonAsset): void {
    // An asset named "skill" fills `ExcelSkills`, "monster" is passed over in silence, and a name
    // in neither list is logged. Reading the same document twice adds its rows twice in tables
    // that extend `XmlTable`.
    if (Object.hasOwn(FILES, asset.name)) FILES[asset.name](asset);
    else if (!UNREAD_FILES.includes(asset.name)) console.error(`未解析的配置表: ${asset.name}!`);
  }
}
