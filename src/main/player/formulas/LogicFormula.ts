import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { features } from '#main/core/features';
import type { MergePlan } from '#main/net/sharedFields';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import {
  equipmentMergePlan,
  gemMergePlan,
  hasEquipmentMerge,
  hasGemMerge,
} from '#main/player/equipment/mergePlans';
import {
  ATTACK_GEM,
  type Build,
  combatPower,
  type PowerSettings,
  powerTerms,
} from '#main/player/formulas/combatPower';
import type { GemstoneData } from '#main/player/gems/GemstoneData';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { CardAdvice, type CardId, neededCards } from '#main/player/skills/CardAdvice';
import { noLeaning, type SkillLeaning, skillLeaning } from '#main/player/skills/skillLeaning';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { systemConfigs } from '#main/tables/initConfig';
import { Constants } from '#main/tables/settings/Constants';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { ExcelMSkillUpgradeEffect } from '#main/tables/skills/ExcelMSkillUpgradeEffect';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';

/** The damage bonus that a skill's levels give to a skill series. */
export interface SeriesBonus {
  series: number;
  /** The upgrade effect. */
  id: number;
  val: number;
}

/** Upgrade effects with this id or higher boost a whole series. */
const FIRST_SERIES_EFFECT = 682;

/** Formulas based on the player record. Missing data counts as zero. */
export class LogicFormula {
  /** The most recently computed combat power, and its value before the last change. */
  static lastCE: number | null = null;
  static lastValidCE: number | null = null;
  /** The raid partner's attack. */
  static totalAttackOther = 60;
  /** Logs a full breakdown of combat power to the console. */
  static SuperDetailed = false;
  /** How much the player's build favours each skill, as of the latest battle. */
  static skillLeaning: SkillLeaning = noLeaning();
  /** Cards recommended in the current card selection. */
  static skillRecommendArr: number[] = [];

  // Attack

  /** The player's attack at the start of a battle. */
  static calculateTotalAttack(): number {
    if (GM.E1) return GM.E1;
    const { planId } = SPlayer.Inst.hEquipments;
    let attack = Constants.InitialAttack;
    for (const piece of wornIn(planId)) attack += piece.totalAttack;
    return Math.floor(attack) + LogicFormula.calculateGemAttack(planId) + LogicFormula.calculateOtherAttack();
  }

  static calculateGemAttack(planId: number): number {
    return gemsIn(planId).reduce((attack, gem) => attack + gemAttack(gem), 0);
  }

  /** Attack from the rune circle and the wall. */
  static calculateOtherAttack(): number {
    return (circleBonus().basic_atk ?? 0) + SPlayer.Inst.hWall.getAtk();
  }

  /** The raid partner's attack comes from equipment only, using the partner's slot levels. */
  static calculateTotalAttackOther(): number {
    if (GM.E1) return GM.E1;
    const { equipmentPlan, equipPlans, planId } = SPlayer.Inst.hEquipmentsOther;
    let attack = Constants.InitialAttack;
    for (const piece of (equipmentPlan ?? equipPlans).get(planId)?.values() ?? []) {
      if (piece) attack += new EquipBackpack().initData(piece, true).totalAttack;
    }
    LogicFormula.totalAttackOther = Math.floor(attack);
    return LogicFormula.totalAttackOther;
  }

  // Combat power

  static calculateTotalCE(showEffect = false): number {
    const terms = powerTerms(
      currentBuild(),
      powerSettings(),
      LogicFormula.SuperDetailed ? console.warn : undefined,
    );
    const power = combatPower(terms);
    if (LogicFormula.SuperDetailed) console.warn('power', power, terms);
    else if (DebugSwitch.isShowGM) console.log('power', power, terms);
    const before = LogicFormula.lastCE;
    if (showEffect && before !== null) features.powerEffect.show(before, power, power - before);
    if (!LogicFormula.lastValidCE) LogicFormula.lastValidCE = power;
    else if (before !== power) LogicFormula.lastValidCE = before;
    LogicFormula.lastCE = power;
    SPlayer.roleCE = power;
    Core.message.dispatchEvent('update_CE', power);
    Core.message.dispatchEvent('update_CERed');
    return power;
  }

  /** Returns how much combat power the current plan would gain or lose with this piece in place of the worn one. */
  static powerGainOf(candidate: EquipBackpack): number {
    const worn = [...wornIn(SPlayer.Inst.hEquipments.planId)];
    const powerWith = (pieces: readonly EquipBackpack[]) => {
      const shares = pieces.map(({ uid, totalAttackCE }) => ({ uid, attack: totalAttackCE }));
      return combatPower(powerTerms({ ...currentBuild(), pieces: () => shares }, powerSettings()));
    };
    const others = worn.filter(({ equipPos }) => equipPos !== candidate.equipPos);
    return powerWith([...others, candidate]) - powerWith(worn);
  }

  /** Returns the strongest series bonus unlocked by each skill. */
  static getAllSkillUpgradeEffect(other = false): SeriesBonus[] {
    const { hSkills, hSkillsOther } = SPlayer.Inst;
    const bonuses: SeriesBonus[] = [];
    for (const [skill, level] of (other ? hSkillsOther : hSkills).getAllUnlockedSkill()) {
      let best: SeriesBonus | undefined;
      for (const id of ExcelMSkillUpgrade.Inst.getUpgradeEffectIds(skill, level)) {
        const effect = id >= FIRST_SERIES_EFFECT && ExcelMSkillUpgradeEffect.Inst.getDataById(id);
        if (effect && effect.parameter2 > (best?.val ?? 0)) {
          best = { series: effect.parameter, id, val: effect.parameter2 };
        }
      }
      if (best) bonuses.push(best);
    }
    return bonuses;
  }

  // Card suggestions

  /** Weights the skills by their levels and by the gems of the current plan. */
  static calculateSkillLeaning(): void {
    const { planId } = SPlayer.Inst.hEquipments;
    LogicFormula.skillLeaning = skillLeaning(Morv.skillSystem.getAllSkillData().values(), gemsIn(planId));
    console.log('skillLeaning', LogicFormula.skillLeaning);
  }

  /** Adds the build's skill preferences to `weights`, by skill family. */
  static getSkillLeaning(weights: Record<string, number>): void {
    for (const family of Object.keys(weights)) {
      weights[family] += LogicFormula.skillLeaning[Number(family)] ?? 0;
    }
  }

  /** Returns all prerequisites of a card, deepest first. A card required twice is listed twice. */
  static getQianzhi(cardId: CardId, list: CardId[] = []): CardId[] {
    return neededCards(cardId, list);
  }

  /** Recommends cards (mode 1), the cards of a series (2), or those of the most favoured skills (3). */
  static getSkillRecommend(mode: number, argument: readonly CardId[] | number): void {
    const advice = new CardAdvice(LogicFormula.skillRecommendArr, LogicFormula.skillLeaning);
    if (mode === 1 && typeof argument === 'object') advice.recommendCards(argument);
    if (mode === 2 && typeof argument === 'number') advice.recommendSeries(argument);
    if (mode === 3 && typeof argument === 'number') advice.recommendFavoured(argument);
  }

  // One-tap merging

  static mergerEquipmentData(): MergePlan {
    return equipmentMergePlan(Morv.hEquipSystem.getAllEquips()?.values() ?? []);
  }

  static mergerGemData(): MergePlan {
    return gemMergePlan(Morv.gemSystem.gemstoneList);
  }

  static canMergeEquipment(): boolean {
    return hasEquipmentMerge(Morv.hEquipSystem.getAllEquips()?.values() ?? []);
  }

  static canMergeGems(): boolean {
    return hasGemMerge(Morv.gemSystem.gemstoneMap.values());
  }

  // Nothing calls the members below

  /** Whether every equipped piece, in any plan, is in a slot of level 2 or higher. */
  static calculatelLevel2(): boolean {
    return PLANS.every((planId) => [...wornIn(planId)].every(({ level }) => level >= 2));
  }
}

function currentBuild(): Build {
  const { hSkin, hWall } = SPlayer.Inst;
  const circle = circleBonus();
  return {
    pieces: (planId) => [...wornIn(planId)].map(({ uid, totalAttackCE }) => ({ uid, attack: totalAttackCE })),
    gems: (planId) =>
      gemsIn(planId).map((gem) => ({ uid: gem.uid!, quality: gem.quality, attack: gemAttack(gem) })),
    skills: [...Morv.skillSystem.getAllSkillData().values()].map(({ id, level }) => ({
      id,
      level: level || 0,
      injury: ExcelMSkillUpgrade.Inst.getDataById(id, level)?.injuryCoefficient ?? 0,
    })),
    skins: [...hSkin.getSkinMap()].flatMap(([id, skin]) =>
      ExcelMPlayerSkin.Inst.getDataById(id) ? [skin] : [],
    ),
    glyphs: [...features.lineup.slots()],
    circle: (attribute) => circle[attribute] ?? 0,
    wall: {
      hp: ExcelWallUpgrade.Inst.getWallUpgradeDataByKey(String(hWall.getWallLevel()))?.wallHP ?? 0,
      attack: hWall.getAtk(),
      skills: Object.values(hWall.getWallSkillList()),
    },
  };
}

function powerSettings(): PowerSettings {
  return {
    gemWeights: systemConfigs.CEBase,
    gemFactor: systemConfigs.CEValueGemAdd,
    critical: systemConfigs.Player_Cri_Basic || 0,
    criticalDamage: systemConfigs.Player_Cri_Damage_Basic || 0,
  };
}

function gemAttack({ id, uid }: GemstoneData): number {
  return id === ATTACK_GEM ? (Morv.gemSystem.getGemstoneByUid(uid!)?.getValues[0] ?? 0) : 0;
}

function wornIn(planId: number) {
  return Morv.hEquipSystem.getEquipBySchemeIndex(planId)?.values() ?? [];
}

function gemsIn(planId: number): GemstoneData[] {
  const gems: GemstoneData[] = [];
  for (const slot of EQUIP_SLOTS) {
    for (const gem of Morv.gemSystem.getPlanGemstoneData(planId, slot)?.values() ?? []) {
      if (gem.id) gems.push(gem);
    }
  }
  return gems;
}

/** Attribute bonuses from the rune circle's levels. */
function circleBonus(): Readonly<Record<string, number>> {
  return ExcelMCircleLevel.Inst.getDataSumNew(features.runeCircle.level()).triggers;
}
