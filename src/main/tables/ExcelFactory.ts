import type { JsonAsset } from '#engine/assets';
import { ExcelAD } from '#main/tables/ExcelAD';
import { ExcelEquipAttribute } from '#main/tables/ExcelEquipAttribute';
import { ExcelEquipAttributeDesc } from '#main/tables/ExcelEquipAttributeDesc';
import { ExcelEquipment } from '#main/tables/ExcelEquipment';
import { ExcelEquipmentDefault } from '#main/tables/ExcelEquipmentDefault';
import { ExcelEquipSpecialAttribute } from '#main/tables/ExcelEquipSpecialAttribute';
import { ExcelEquipUpgrade } from '#main/tables/ExcelEquipUpgrade';
import { ExcelGemIcon } from '#main/tables/ExcelGemIcon';
import { ExcelGems } from '#main/tables/ExcelGems';
import { ExcelGuide } from '#main/tables/ExcelGuide';
import { ExcelMAbyssBoss } from '#main/tables/ExcelMAbyssBoss';
import { ExcelMAbyssBuffGrade } from '#main/tables/ExcelMAbyssBuffGrade';
import { ExcelMAbyssBuffLevel } from '#main/tables/ExcelMAbyssBuffLevel';
import { ExcelMAbyssLevels } from '#main/tables/ExcelMAbyssLevels';
import { ExcelMAbyssLevelWaves } from '#main/tables/ExcelMAbyssLevelWaves';
import { ExcelMAbyssVictoryNew } from '#main/tables/ExcelMAbyssVictoryNew';
import { ExcelMAbyssVictoryStreak } from '#main/tables/ExcelMAbyssVictoryStreak';
import { ExcelMCircleLevel } from '#main/tables/ExcelMCircleLevel';
import { ExcelMCircleRunes } from '#main/tables/ExcelMCircleRunes';
import { ExcelMConfig } from '#main/tables/ExcelMConfig';
import { ExcelMItem } from '#main/tables/ExcelMItem';
import { ExcelMLevel } from '#main/tables/ExcelMLevel';
import { ExcelMLevelBox } from '#main/tables/ExcelMLevelBox';
import { ExcelMLevelWave } from '#main/tables/ExcelMLevelWave';
import { ExcelMMapArea } from '#main/tables/ExcelMMapArea';
import { ExcelMMapFormer } from '#main/tables/ExcelMMapFormer';
import { ExcelMMapStory } from '#main/tables/ExcelMMapStory';
import { ExcelMMonster } from '#main/tables/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/ExcelMMonsterAttributes';
import { ExcelMMonsterBuff } from '#main/tables/ExcelMMonsterBuff';
import { ExcelMPhantomBuff } from '#main/tables/ExcelMPhantomBuff';
import { ExcelMPhantomBuff2 } from '#main/tables/ExcelMPhantomBuff2';
import { ExcelMPhantomDebuff } from '#main/tables/ExcelMPhantomDebuff';
import { ExcelMPhantomLevel } from '#main/tables/ExcelMPhantomLevel';
import { ExcelMPhantomMonster } from '#main/tables/ExcelMPhantomMonster';
import { ExcelMPhantomRewards } from '#main/tables/ExcelMPhantomRewards';
import { ExcelMPlayerHead } from '#main/tables/ExcelMPlayerHead';
import { ExcelMPlayerLevel } from '#main/tables/ExcelMPlayerLevel';
import { ExcelMPlayerSkin } from '#main/tables/ExcelMPlayerSkin';
import { ExcelMPlayerTitle } from '#main/tables/ExcelMPlayerTitle';
import { ExcelMServerInfo } from '#main/tables/ExcelMServerInfo';
import { ExcelMSkillDebuff } from '#main/tables/ExcelMSkillDebuff';
import { ExcelMSkillProbability } from '#main/tables/ExcelMSkillProbability';
import { ExcelMSkillStrengthen } from '#main/tables/ExcelMSkillStrengthen';
import { ExcelMSkills } from '#main/tables/ExcelMSkills';
import { ExcelMSkillUnlock } from '#main/tables/ExcelMSkillUnlock';
import { ExcelMSkillUpgrade } from '#main/tables/ExcelMSkillUpgrade';
import { ExcelMSkillUpgradeConsumption } from '#main/tables/ExcelMSkillUpgradeConsumption';
import { ExcelMSkillUpgradeEffect } from '#main/tables/ExcelMSkillUpgradeEffect';
import { ExcelMSkinSkill } from '#main/tables/ExcelMSkinSkill';
import { ExcelMSound } from '#main/tables/ExcelMSound';
import { ExcelMSyntheticAtlas } from '#main/tables/ExcelMSyntheticAtlas';
import { ExcelSkillPrefabs } from '#main/tables/ExcelSkillPrefabs';
import { ExcelTriggers } from '#main/tables/ExcelTriggers';
import { ExcelWallSkillConsume } from '#main/tables/ExcelWallSkillConsume';
import { ExcelWallSkillNew } from '#main/tables/ExcelWallSkillNew';
import { ExcelWallSkillUpgrade } from '#main/tables/ExcelWallSkillUpgrade';
import { ExcelWallSkin } from '#main/tables/ExcelWallSkin';
import { ExcelWallSkinSkill } from '#main/tables/ExcelWallSkinSkill';
import { ExcelWallUpgrade } from '#main/tables/ExcelWallUpgrade';
import type { TableRow } from '#main/tables/TableRow';

type RowReader = (rows: readonly TableRow[]) => void;

/** Tables with a typed reader, by name. */
const TABLES: Readonly<Record<string, RowReader>> = {
  Config: (rows) => ExcelMConfig.Inst.parsingJsonData(rows),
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
  phatommonster: (rows) => ExcelMPhantomMonster.Inst.parsingJsonData(rows),
  phatombuff: (rows) => ExcelMPhantomBuff.Inst.parsingJsonData(rows),
  phatombuff2: (rows) => ExcelMPhantomBuff2.Inst.parsingJsonData(rows),
  phatomdebuff: (rows) => ExcelMPhantomDebuff.Inst.parsingJsonData(rows),
  phatomlevels: (rows) => ExcelMPhantomLevel.Inst.parsingJsonData(rows),
  phatomrewards: (rows) => ExcelMPhantomRewards.Inst.parsingJsonData(rows),
  Skill: (rows) => ExcelMSkills.Inst.parsingJsonData(rows),
  SkillDebuff: (rows) => ExcelMSkillDebuff.Inst.parsingJsonData(rows),
  Skillprobability: (rows) => ExcelMSkillProbability.Inst.parsingJsonData(rows),
  SkillUnlock: (rows) => ExcelMSkillUnlock.Inst.parsingJsonData(rows),
  SkillUpgrade: (rows) => ExcelMSkillUpgrade.Inst.parsingJsonData(rows),
  SkillUpgradeConsumption: (rows) => ExcelMSkillUpgradeConsumption.Inst.parsingJsonData(rows),
  SkillUpgradeEffect: (rows) => ExcelMSkillUpgradeEffect.Inst.parsingJsonData(rows),
  SkillStrengthen: (rows) => ExcelMSkillStrengthen.Inst.parsingJsonData(rows),
  SyntheticAtlas: (rows) => ExcelMSyntheticAtlas.Inst.parsingJsonData(rows),
  SkinSkill: (rows) => ExcelMSkinSkill.Inst.parsingJsonData(rows),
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
  trigger: (asset) => ExcelTriggers.Inst.init(asset),
  skill_prefab: (asset) => ExcelSkillPrefabs.Inst.init(asset),
  guide: (asset) => ExcelGuide.Inst.init(asset),
};

/** Hands each table of the static data, and each data file, to the reader that owns it. */
export class ExcelFactory {
  static readonly tableNames: readonly string[] = Object.keys(TABLES);

  /** A name without a typed reader is left alone: untyped tables read the store themselves. */
  static jsonToClassFactory(name: string, rows: unknown): void {
    if (Object.hasOwn(TABLES, name) && Array.isArray(rows)) TABLES[name](rows);
  }

  static excelConfigFactory(asset: JsonAsset): void {
    if (Object.hasOwn(FILES, asset.name)) FILES[asset.name](asset);
    else console.error(`未解析的配置表: ${asset.name}!`);
  }
}
