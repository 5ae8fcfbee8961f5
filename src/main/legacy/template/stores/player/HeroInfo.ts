/*
 * Holds one hero as plain fields and answers a wide set of hero calls, few of which depend on
 * those fields. withAccessors ties the card id, level, experience and gemstone scheme to getters,
 * while withAnswers gives long lists of names a fixed reply. A setter listed under `nothing`, such
 * as setLevel, therefore leaves its field as it was. The methods in the class body build a
 * property name from a slot or scheme number and use that property directly.
 */
import { always } from '#main/core/older/always';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  m_iHeroCardID = 10;
  m_iLevel = 1;
  m_iExp = 0;
  m_iGemstoneSchemeIndex = 0;
  m_iEquipmentLevel1 = 0;
  m_iEquipmentLevel2 = 0;
  m_iEquipmentLevel3 = 0;
  m_iEquipmentLevel4 = 0;
  m_iEquipmentLevel5 = 0;
  m_iEquipmentLevel6 = 0;
  readonly _equipmentLevelChangeInfo = {};
  /**
   * The template-literal signatures let a computed name such as `m_iEquipmentLevel3` type-check.
   * They declare types and create no properties.
   */
  readonly [levelOfSlot: `m_iEquipmentLevel${number}`]: number;
  [starOfSlot: `m_iEquipmentStar${number}`]: number;
  readonly [gemsOfScheme: `gemstoneScheme${number}`]: undefined;
}

/** A hero of the older template. Only its experience and its equipment's stars change. */
export class HeroInfo extends withAnswers(
  withAccessors(Fields, (hero) => hero, {
    m_iHeroCardID: 'getID',
    m_iLevel: 'getLevel',
    m_iExp: 'getExp setExp',
    m_iGemstoneSchemeIndex: 'getGemstoneScheme',
    _equipmentLevelChangeInfo: 'getEquipmentLevelChangeInfo',
  }),
  [
    nothing,
    'init setEquipmentLevelChangeInfo updateEquipmentLevelChangeInfo initSchemeData updateGemstoneScheme',
    'setLevel setEquipmentLevel setGemstoneScheme setEquipmentSlot getIsNew getColor getCreateTime getSoul',
    'getSkillLevel1 getSkillLevel2 getSkillLevel3 getSkillLevel4 getSkillLevel setUseHp getUseHp',
    'initRelation IsInitialStateSkill isLeader getQuality getType getSexual getHP getAttack getDef getCri',
    'getFight SetRelation GetActivedNum getResState getPartner getInspiredPartner setPartner',
    'setInspiredPartner setID setIsNew setColor setStar setCreateTime setSoul setSkillLevel1 setSkillLevel2',
    'setSkillLevel3 setSkillLevel4 addSoul2 getName isHaveSubName getSubName1 getSubName2 ClearUpgradeColor',
    'SetUpgradeColor SetEquipGem GetEquipGem getTrainAttr getTrainNewAttr setTrainAttr setNeedSaveNewAttr',
    'getNeedSaveNewAttr setTrainNewAttr saveNewAttr diacardNewAttr getCharacterInfo setCharacterInfo',
    'getEquipedPetID setEquipedPetID setMysteryStatusBitmap getMysteryStatusBitmap setMysteryFinalType',
    'getMysteryFinalType setMysteryFinalLevel getMysteryFinalLevel getMysterySkillID getHideSkillID',
    'getHideSkillID2 getEquipAmulets setEquipAmulet getEquipAmuletList setBaseAttrByType getBaseAttrByType',
    'GetSurface GetWeapon getSurfaceState getBulletState InitEquip SetEquipLevel SetEquipColor isRecruited',
    'isCanRecruited getUpgradeNeedSoul getStarLevel getPetSkill',
  ],
  [
    always(0),
    'getSubNewAttr getCharacterPower getPetSkillAndSpPower getTotalSkillLevel getMysteryPower',
    'getAmuletSkillPower',
  ],
  [always(1), 'getStar mycheck'],
  [always(true), 'IsInitialStateEquip'],
  [always(false), 'IsInitialStateColor IsInitialStateLevel isActived isInTeam calNeedSaveNewAttr'],
  [() => ({}), 'GetUpgradeColor GetEquipInfo'],
) {
  /**
   * Slots 1 to 6 have a field and start at level 0. Another number, such as 7, names no field and
   * gives undefined.
   */
  getEquipmentLevel(slot: number): number | undefined {
    return this[`m_iEquipmentLevel${slot}`];
  }

  /**
   * No scheme property is set in this class, so the lookup gives undefined for a new hero.
   */
  getEquipmentSlotMap(scheme: number): undefined {
    return this[`gemstoneScheme${scheme}`];
  }

  /**
   * Star properties have no initial value: the first call for a slot creates its property.
   * SetEquipStar(2, 5) stores 5 in `m_iEquipmentStar2`, and a later call for slot 2 overwrites it.
   */
  SetEquipStar(slot: number, star: number): void {
    this[`m_iEquipmentStar${slot}`] = star;
  }
}
