import Big from 'big.js';
import { EShowSKillAttrType } from '#main/core/common/EShowSKillAttrType';
import { padStartNum } from '#main/core/common/values';
import { features } from '#main/core/features';
import { DAY, HOUR } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { fillText, textByIndex } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { player } from '#main/player/player';
import { type AttrIndexExcelData, ExcelAttrIndex } from '#main/tables/older/ExcelAttrIndex';
import { ExcelEquipments } from '#main/tables/older/ExcelEquipments';
import { Constants } from '#main/tables/settings/Constants';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';
import type { MSkillUpgradeConsumptionExcelData } from '#main/tables/skills/MSkillUpgradeConsumptionExcelData';
import type { MSkillUpgradeExcelData } from '#main/tables/skills/MSkillUpgradeExcelData';

export { bigNumberAdd, bigNumberDev, bigNumberMut, bigNumberSub } from '#main/core/common/bigNumbers';
export { thirdDeepClone } from '#main/core/common/clones';
export { padStartNum } from '#main/core/common/values';
export { textByIndex, textByKey } from '#main/lang/textByKey';

const HEAD = 1;

/** The skill data used by the castle screens. */
export interface SkillLike {
  readonly id: number;
  readonly level: number;
  readonly excelSkillUpgradeConsumption: Pick<
    MSkillUpgradeConsumptionExcelData,
    'drawing' | 'consumptionDrawings' | 'species' | 'consumptionCoins'
  >;
}

export type SkillDetail =
  | { level: number; item: MSkillStrengthenExcelData; attrType: EShowSKillAttrType.UnLockCard }
  | { level: number; item: MSkillUpgradeExcelData; attrType: EShowSKillAttrType.Normal };

// Texts

/** Replaces each placeholder ("%" plus a lower-case letter) with the next value. */
export function textByKeyConfig(text: string, ...values: unknown[]): string {
  return fillText(text, values);
}

/** Fills "{name}" placeholders in order, ignoring their names. Names must be letters only. */
export function textByKeyNewConfig(text: string, values: readonly unknown[]): string {
  return fillInOrder(text, /\{?[A-Za-z]+\}/, values);
}

/** Like `textByKeyNewConfig`, but names may contain digits, such as "{val1}". */
export function textByKeyNewConfig2(text: string, values: readonly unknown[]): string {
  return fillInOrder(text, /\{?[A-Za-z0-9]+\}/, values);
}

/** Replaces the nth "%s" with the nth value. */
export function textByKeyForArray(text: string, ...values: unknown[]): string {
  return values.reduce<string>(
    (filled, value, i) => filled.replaceAll(`%${i + 1}s`, () => String(value)),
    formatWithIndexedPlaceholders(text),
  );
}

/** Numbers the placeholders: "%s, %s" becomes "%1s, %2s". */
export function formatWithIndexedPlaceholders(text: string): string {
  let index = 0;
  return text.replace(/%s/g, () => `%${++index}s`);
}

/** Colours every bonus such as "+12.5%". */
export function replaceWithColor(
  text: string,
  color: string,
  outlineColor: string,
  outlineWidth = 2,
): string {
  return text.replace(
    /\+ *\d+(?:\.\d+)?%?/g,
    (bonus) =>
      `<outline color=${outlineColor} width=${outlineWidth}><color=${color}>${bonus}</color></outline>`,
  );
}

// Numbers and times

/** Divides and rounds to at most three decimals; halves round away from zero. */
export function formatValue(value: number, divisor: number): string {
  const quotient = value / divisor;
  if (!Number.isFinite(quotient) || Number.isInteger(quotient)) return String(quotient);
  return String(new Big(value).div(divisor).round(3, Big.roundHalfUp).toNumber());
}

/** Formats a duration such as "1天01:01:01". Hours are omitted when zero. */
export function formatClockTime(seconds: number, hideDays = false, hideHours = false): string {
  let text = '';
  let rest = seconds;
  if (rest >= DAY) {
    if (!hideDays) text += Math.floor(rest / DAY) + textByIndex(Caption.days);
    rest %= DAY;
  }
  if (rest >= HOUR) {
    if (!hideHours) text += `${padStartNum(Math.floor(rest / HOUR))}:`;
    rest %= HOUR;
  }
  return `${text}${padStartNum(Math.floor(rest / 60))}:${padStartNum(rest % 60)}`;
}

export function getDHMS(seconds: number): { day: number; hour: string; min: string; sec: string } {
  return {
    day: Math.floor(seconds / DAY),
    hour: padStartNum(Math.floor((seconds % DAY) / HOUR)),
    min: padStartNum(Math.floor((seconds % HOUR) / 60)),
    sec: padStartNum(Math.floor(seconds % 60)),
  };
}

/** Returns the server time in whole seconds, based on the player record. */
export function getServerTime(): number {
  return Math.floor(Date.now() / 1000) + player().serverTime;
}

// Skills

export function skillIsUnlocked(level: number): boolean {
  return player().level.value >= level;
}

export function getSkillID(group: number, index: number): number {
  return 1000 * group + index;
}

/** Returns the owned and required drawings and coins for the skill's next level. */
export function getSkillLevelUpFuWen({ excelSkillUpgradeConsumption: cost }: SkillLike): {
  curNum: number;
  needNum: number;
  needCoin: number;
  curCoin: number;
} {
  return {
    curNum: Morv.itemSystem.getItemCountById(cost.drawing),
    needNum: cost.consumptionDrawings,
    needCoin: cost.consumptionCoins,
    curCoin: Morv.itemSystem.getItemCountById(cost.species),
  };
}

/** Returns the skill's stats at a level, by default its current one. */
export function getOneSkillDetails(
  skill: SkillLike,
  level: number | null = null,
): MSkillUpgradeExcelData | undefined {
  return ExcelMSkillUpgrade.Inst.getDataById(skill.id, level ?? skill.level);
}

/** Returns what each skill level grants, sorted by level, with cards first within a level. */
export function getCurSkillDetails(skill: SkillLike): SkillDetail[] {
  const details: SkillDetail[] = [];
  for (const card of ExcelMSkillStrengthen.Inst.getAllCards()) {
    if (card.primordialActiveSkill[0] === skill.id && card.unlock > 0)
      details.push({ level: card.unlock, item: card, attrType: EShowSKillAttrType.UnLockCard });
  }
  const maxLevel = ExcelMSkillUpgrade.Inst.getSkillMaxLevel(skill.id) ?? -1;
  for (let level = 0; level <= maxLevel; level++) {
    const row = getOneSkillDetails(skill, level);
    if (row?.unlockSkills) details.push({ level: row.level, item: row, attrType: EShowSKillAttrType.Normal });
  }
  return details.sort((a, b) => a.level - b.level);
}

/**
 * Returns the skills that research upgrades next: those at the lowest level among the skills not yet maxed.
 */
export function getMiYanInfo(): Map<number, number> {
  const skills = Array.from(Morv.skillSystem.getAllSkillData(), ([id, { level }]) => [id, level] as const);
  const open = skills.filter(([id, level]) => !getSkillMaxLevel(id, level)).map(([, level]) => level);
  const lowest = open.length ? Math.min(...open) : 0;
  return new Map(skills.filter(([, level]) => level === lowest));
}

/** Returns true if `level` is the skill's maximum. */
export function getSkillMaxLevel(skillId: number, level: number): boolean {
  const maxLevel = ExcelMSkillUpgrade.Inst.getSkillMaxLevel(skillId);
  return maxLevel !== undefined && level >= maxLevel;
}

// Attributes

export function getAttributeData(id: number): AttrIndexExcelData | undefined {
  return ExcelAttrIndex.Inst.getAttrDataByID(id);
}

export function getAttributeRealValue(value: number, calculationType: number): number {
  return value * Constants.AttrCalculateType[calculationType];
}

// The older template's player

const olderSkillLevels = () => features.templateHub.base?.getSkillDataVec();

export function getSkillLevel(skillId: number): number {
  return olderSkillLevels()?.[skillId] ?? 0;
}

export function setSkillLevel(skillId: number, level: number): void {
  const levels = olderSkillLevels();
  if (levels) levels[skillId] = level;
}

export function getEquipMaxLevel(level: number): boolean {
  return level >= ExcelEquipments.Inst.getEquipmentDataList(HEAD).length;
}

/** Each replacement searches from the start of the text. Values are inserted literally. */
function fillInOrder(text: string, place: RegExp, values: readonly unknown[]): string {
  return values.reduce<string>((filled, value) => filled.replace(place, () => String(value)), text);
}
