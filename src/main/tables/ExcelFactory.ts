/*
 * Hands loaded configuration data to the shared reader object that understands it. Two lookup
 * records drive this: one maps table names to readers of row arrays, the other maps file names to
 * readers of whole JSON assets. The two static methods of ExcelFactory look a name up and call the
 * reader found. They differ when there is none: an unknown table is passed over silently, an
 * unknown file is logged. Neither catches errors, so an exception in a reader reaches the caller.
 */
import type { JsonAsset } from '#engine/assets';
import { ExcelMAbyssBoss } from '#main/tables/abyss/ExcelMAbyssBoss';
import { ExcelMAbyssBuffGrade } from '#main/tables/abyss/ExcelMAbyssBuffGrade';
import { ExcelMAbyssBuffLevel } from '#main/tables/abyss/ExcelMAbyssBuffLevel';
import { ExcelMAbyssLevels } from '#main/tables/abyss/ExcelMAbyssLevels';
import { ExcelMAbyssLevelWaves } from '#main/tables/abyss/ExcelMAbyssLevelWaves';
import { ExcelMAbyssVictoryNew } from '#main/tables/abyss/ExcelMAbyssVictoryNew';
import { ExcelMAbyssVictoryStreak } from '#main/tables/abyss/ExcelMAbyssVictoryStreak';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelBox } from '#main/tables/campaign/ExcelMLevelBox';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { ExcelMMapArea } from '#main/tables/campaign/ExcelMMapArea';
import { ExcelMMapFormer } from '#main/tables/campaign/ExcelMMapFormer';
import { ExcelMMapStory } from '#main/tables/campaign/ExcelMMapStory';
import { ExcelEquipAttribute } from '#main/tables/equipment/ExcelEquipAttribute';
import { ExcelEquipAttributeDesc } from '#main/tables/equipment/ExcelEquipAttributeDesc';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelEquipmentDefault } from '#main/tables/equipment/ExcelEquipmentDefault';
import { ExcelEquipSpecialAttribute } from '#main/tables/equipment/ExcelEquipSpecialAttribute';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { ExcelGemIcon } from '#main/tables/equipment/ExcelGemIcon';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';
import { ExcelGuide } from '#main/tables/guide/ExcelGuide';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';
import { ExcelMPlayerLevel } from '#main/tables/hero/ExcelMPlayerLevel';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { ExcelMMonsterBuff } from '#main/tables/monsters/ExcelMMonsterBuff';
import { ExcelMPhantomBuff } from '#main/tables/phantom/ExcelMPhantomBuff';
import { ExcelMPhantomBuff2 } from '#main/tables/phantom/ExcelMPhantomBuff2';
import { ExcelMPhantomDebuff } from '#main/tables/phantom/ExcelMPhantomDebuff';
import { ExcelMPhantomLevel } from '#main/tables/phantom/ExcelMPhantomLevel';
import { ExcelMPhantomMonster } from '#main/tables/phantom/ExcelMPhantomMonster';
import { ExcelMPhantomRewards } from '#main/tables/phantom/ExcelMPhantomRewards';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { ExcelMServerInfo } from '#main/tables/settings/ExcelMServerInfo';
import { ExcelMSound } from '#main/tables/settings/ExcelMSound';
import { ExcelAD } from '#main/tables/shop/ExcelAD';
import { ExcelMSkillDebuff } from '#main/tables/skills/ExcelMSkillDebuff';
import { ExcelMSkillProbability } from '#main/tables/skills/ExcelMSkillProbability';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { ExcelMSkillUpgradeConsumption } from '#main/tables/skills/ExcelMSkillUpgradeConsumption';
import { ExcelMSkillUpgradeEffect } from '#main/tables/skills/ExcelMSkillUpgradeEffect';
import { ExcelMSyntheticAtlas } from '#main/tables/skills/ExcelMSyntheticAtlas';
import { ExcelSkillPrefabs } from '#main/tables/skills/ExcelSkillPrefabs';
import type { AnyRow } from '#main/tables/store/TableRow';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';
import { ExcelWallSkillConsume } from '#main/tables/wall/ExcelWallSkillConsume';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { ExcelWallSkillUpgrade } from '#main/tables/wall/ExcelWallSkillUpgrade';
import { ExcelWallSkin } from '#main/tables/wall/ExcelWallSkin';
import { ExcelWallSkinSkill } from '#main/tables/wall/ExcelWallSkinSkill';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';

/**
 * Array.isArray proves only that the rows are an array. What the array contains is not checked
 * before a reader gets it, so a malformed row first shows up inside the reader.
 */
type RowReader = (rows: readonly AnyRow[]) => void;

/** Tables with a typed reader, by name. */
const TABLES: Readonly<Record<string, RowReader>> = {
  // Each entry is a function so that Inst is looked up when a table arrives, not while this record
  // is built. It also calls the method on its object; a bare reference to parsingJsonData would
  // lose its `this`.
  Config: (rows) => ExcelMConfig.Inst.parsingJsonData(rows),
  // The key is the name of the table, which may differ from that of the class: Levels goes to
  // ExcelMLevel here, and MonsterList to ExcelMMonster further down.
  Levels: (rows) => ExcelMLevel.Inst.parsingJsonData(rows),
  LevelBox: (rows) => ExcelMLevelBox.Inst.parsingJsonData(rows),
  LevelWaves: (rows) => ExcelMLevelWave.Inst.parsingJsonData(rows),
  Area: (rows) => ExcelMMapArea.Inst.parsingJsonData(rows),
  Former: (rows) => ExcelMMapFormer.Inst.parsingJsonData(rows),
  Story: (rows) => ExcelMMapStory.Inst.parsingJsonData(rows),
  MonsterList: (rows) => ExcelMMonster.Inst.parsingJsonData(rows),
  MonsterAttributes: (rows) => ExcelMMonsterAttributes.Inst.parsingJsonData(rows),
  MonsterBuff: (rows) => ExcelMMonsterBuff.Inst.parsingJsonData(rows),
  AbyssLevels: (rows) => ExcelMAbyssLevels.Inst.parsingJsonData(rows),
  AbyssBoss: (rows) => ExcelMAbyssBoss.Inst.parsingJsonData(rows),
  AbyssVictoryNew: (rows) => ExcelMAbyssVictoryNew.Inst.parsingJsonData(rows),
  AbyssVictoryStreak: (rows) => ExcelMAbyssVictoryStreak.Inst.parsingJsonData(rows),
  AbyssLevelWaves: (rows) => ExcelMAbyssLevelWaves.Inst.parsingJsonData(rows),
  AbyssBuffLevel: (rows) => ExcelMAbyssBuffLevel.Inst.parsingJsonData(rows),
  AbyssBuffGrade: (rows) => ExcelMAbyssBuffGrade.Inst.parsingJsonData(rows),
  // The spelling and the small letters of these keys are part of the lookup. Under the name
  // "phantombuff" a table would find no reader and be skipped without a message, so a key may
  // change only together with the name that is passed in.
  phatommonster: (rows) => ExcelMPhantomMonster.Inst.parsingJsonData(rows),
  phatombuff: (rows) => ExcelMPhantomBuff.Inst.parsingJsonData(rows),
  phatombuff2: (rows) => ExcelMPhantomBuff2.Inst.parsingJsonData(rows),
  phatomdebuff: (rows) => ExcelMPhantomDebuff.Inst.parsingJsonData(rows),
  phatomlevels: (rows) => ExcelMPhantomLevel.Inst.parsingJsonData(rows),
  phatomrewards: (rows) => ExcelMPhantomRewards.Inst.parsingJsonData(rows),
  Skill: (rows) => ExcelMSkills.Inst.parsingJsonData(rows),
  SkillDebuff: (rows) => ExcelMSkillDebuff.Inst.parsingJsonData(rows),
  // The small p matters: "SkillProbability" would not match this key.
  Skillprobability: (rows) => ExcelMSkillProbability.Inst.parsingJsonData(rows),
  SkillUnlock: (rows) => ExcelMSkillUnlock.Inst.parsingJsonData(rows),
  SkillUpgrade: (rows) => ExcelMSkillUpgrade.Inst.parsingJsonData(rows),
  SkillUpgradeConsumption: (rows) => ExcelMSkillUpgradeConsumption.Inst.parsingJsonData(rows),
  SkillUpgradeEffect: (rows) => ExcelMSkillUpgradeEffect.Inst.parsingJsonData(rows),
  SkillStrengthen: (rows) => ExcelMSkillStrengthen.Inst.parsingJsonData(rows),
  SyntheticAtlas: (rows) => ExcelMSyntheticAtlas.Inst.parsingJsonData(rows),
  SkinSkill: (rows) => ExcelMSkinSkill.Inst.parsingJsonData(rows),
  // This group goes through init. In ExcelEquipment, ExcelEquipmentDefault, ExcelEquipAttribute
  // and ExcelEquipSpecialAttribute that method just passes the rows on to parsingJsonData, so the
  // result is the same as with a direct call.
  Equipment: (rows) => ExcelEquipment.Inst.init(rows),
  EquipmentDefault: (rows) => ExcelEquipmentDefault.Inst.init(rows),
  EquipUpgrade: (rows) => ExcelEquipUpgrade.Inst.init(rows),
  EquipAttribute: (rows) => ExcelEquipAttribute.Inst.init(rows),
  EquipAttributeDesc: (rows) => ExcelEquipAttributeDesc.Inst.init(rows),
  EquipSpecialAttribute: (rows) => ExcelEquipSpecialAttribute.Inst.init(rows),
  Gem: (rows) => ExcelGems.Inst.init(rows),
  GemIcon: (rows) => ExcelGemIcon.Inst.init(rows),
  Item: (rows) => ExcelMItem.Inst.parsingJsonData(rows),
  PlayerHead: (rows) => ExcelMPlayerHead.Inst.parsingJsonData(rows),
  PlayerLevel: (rows) => ExcelMPlayerLevel.Inst.parsingJsonData(rows),
  PlayerSkin: (rows) => ExcelMPlayerSkin.Inst.parsingJsonData(rows),
  PlayerTitle: (rows) => ExcelMPlayerTitle.Inst.parsingJsonData(rows),
  Ad: (rows) => ExcelAD.Inst.parsingJsonData(rows),
  ServerInfo: (rows) => ExcelMServerInfo.Inst.parsingJsonData(rows),
  MusicSound: (rows) => ExcelMSound.Inst.parsingJsonData(rows),
  WallUpgrade: (rows) => ExcelWallUpgrade.Inst.parsingJsonData(rows),
  // The reader is ExcelWallSkillNew, though the table is called plain WallSkill.
  WallSkill: (rows) => ExcelWallSkillNew.Inst.parsingJsonData(rows),
  WallSkillConsume: (rows) => ExcelWallSkillConsume.Inst.parsingJsonData(rows),
  WallSkillUpgrade: (rows) => ExcelWallSkillUpgrade.Inst.parsingJsonData(rows),
  WallSkin: (rows) => ExcelWallSkin.Inst.parsingJsonData(rows),
  WallSkinSkill: (rows) => ExcelWallSkinSkill.Inst.parsingJsonData(rows),
  CircleRunes: (rows) => ExcelMCircleRunes.Inst.parsingJsonData(rows),
  CircleLevel: (rows) => ExcelMCircleLevel.Inst.parsingJsonData(rows),
};

/** Data files of the "excel" bundle, by name. */
const FILES: Readonly<Record<string, (asset: JsonAsset) => void>> = {
  // These readers get the whole asset rather than an array of rows, so taking the data out of it
  // is their own task.
  trigger: (asset) => ExcelTriggers.Inst.init(asset),
  skill_prefab: (asset) => ExcelSkillPrefabs.Inst.init(asset),
  guide: (asset) => ExcelGuide.Inst.init(asset),
};

/** Routes each static data table and data file to its reader. */
export class ExcelFactory {
  /**
   * Derived from the record, so a new entry in TABLES appears here without further work. The names
   * keep the order of the entries, from Config to CircleLevel. The field is filled as soon as the
   * class is defined, so TABLES has to stay above the class; otherwise loading the module would
   * throw a ReferenceError.
   */
  static readonly tableNames: readonly string[] = Object.keys(TABLES);

  /** Ignores tables without a typed reader; untyped tables read from the store directly. */
  static jsonToClassFactory(name: string, rows: unknown): void {
    // Object.hasOwn accepts only the record's own entries. A plain lookup of a name such as
    // "toString" would find the function that every object inherits and call it as a reader. Rows
    // that are not an array, null included, are dropped without a message, while an empty array
    // still reaches its reader.
    if (Object.hasOwn(TABLES, name) && Array.isArray(rows)) TABLES[name](rows);
  }

  /**
   * The name of the asset alone decides the reader: "guide" goes to ExcelGuide, whereas "Guide"
   * ends in the error message.
   */
  static excelConfigFactory(asset: JsonAsset): void {
    // A file without a reader is only logged and not thrown, so the caller carries on and gets no
    // sign of it.
    if (Object.hasOwn(FILES, asset.name)) FILES[asset.name](asset);
    else console.error(`未解析的配置表: ${asset.name}!`);
  }
}
