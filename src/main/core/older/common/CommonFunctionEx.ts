/*
 * Serves legacy callers with text filling, time formatting and lookups of skill, attribute and
 * equipment data. Several skill and text functions are re-exported under the legacy names, so a
 * change in skillGrowth or fillInOrder reaches those callers too. Skill levels of the older
 * template come from templateHub, whose base may be absent until the legacy layer has loaded;
 * reads then give 0 and writes do nothing. The remaining functions work from their arguments, the
 * tables or the player record.
 */
import { features } from '#main/core/features';
import { padStartNum } from '#main/core/older/common/values';
import { DAY, HOUR } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { fillText, textByIndex } from '#main/lang/textByKey';
import { player } from '#main/player/player';
import type { GrowingSkill } from '#main/player/skills/skillGrowth';
import { type AttrIndexExcelData, ExcelAttrIndex } from '#main/tables/older/ExcelAttrIndex';
import { ExcelEquipments } from '#main/tables/older/ExcelEquipments';
import { Constants } from '#main/tables/settings/Constants';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import type { MSkillUpgradeExcelData } from '#main/tables/skills/MSkillUpgradeExcelData';

export { bigNumberAdd, bigNumberDev, bigNumberMut, bigNumberSub } from '#main/core/older/common/bigNumbers';
export { thirdDeepClone } from '#main/core/older/common/clones';
export { padStartNum } from '#main/core/older/common/values';
export {
  fillInOrder as textByKeyNewConfig,
  fillNumberedInOrder as textByKeyNewConfig2,
} from '#main/lang/fillInOrder';
export { textByIndex, textByKey } from '#main/lang/textByKey';
export { formatAttribute as formatValue } from '#main/player/equipment/attributeDisplay';
export {
  isAtTopLevel as getSkillMaxLevel,
  levelGains as getCurSkillDetails,
  skillIsUnlocked,
  skillsToResearch as getMiYanInfo,
  upgradeCost as getSkillLevelUpFuWen,
} from '#main/player/skills/skillGrowth';

/**
 * Passed to getEquipmentDataList, whose row count getEquipMaxLevel uses as the level cap.
 */
const HEAD = 1;

// Texts

/** Replaces each placeholder ("%" plus a lower-case letter) with the next value. */
export function textByKeyConfig(text: string, ...values: unknown[]): string {
  // Fills like the function of the same name in CommonFunction, but without logging the values.
  return fillText(text, values);
}

/** Replaces the nth "%s" with the nth value. */
export function textByKeyForArray(text: string, ...values: unknown[]): string {
  // Numbering comes first so that each value has a target of its own. The closing "s" keeps "%1s"
  // from matching inside "%11s", and the replacer function makes a value containing "$&" go in
  // literally.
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
  // Spaces after the plus sign, decimals and the percent sign are optional, so "+ 5" matches as
  // well, while "-5%" stays plain.
  return text.replace(
    /\+ *\d+(?:\.\d+)?%?/g,
    (bonus) =>
      `<outline color=${outlineColor} width=${outlineWidth}><color=${color}>${bonus}</color></outline>`,
  );
}

// Numbers and times

/** Formats a duration such as "1天01:01:01". Hours are omitted when zero. */
export function formatClockTime(seconds: number, hideDays = false, hideHours = false): string {
  // For example, 90061 seconds is one day, one hour, one minute and one second, and gives
  // "1天01:01:01".
  let text = '';
  let rest = seconds;
  if (rest >= DAY) {
    if (!hideDays) text += Math.floor(rest / DAY) + textByIndex(Caption.days);
    // The days are taken off even when hidden, so 90061 seconds with hideDays gives "01:01:01" and
    // not 25 hours.
    rest %= DAY;
  }
  if (rest >= HOUR) {
    if (!hideHours) text += `${padStartNum(Math.floor(rest / HOUR))}:`;
    // Likewise, 3661 seconds with hideHours gives "01:01", not "61:01".
    rest %= HOUR;
  }
  // Expects whole seconds, because the last field isn't floored here as it is in getDHMS.
  return `${text}${padStartNum(Math.floor(rest / 60))}:${padStartNum(rest % 60)}`;
}

/**
 * Takes each smaller unit from the remainder of the larger one: 90061 gives day 1 as a plain
 * number and "01" for the other three.
 */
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
  // The player's serverTime is added to the device clock as an offset; it isn't read as a time in
  // itself.
  return Math.floor(Date.now() / 1000) + player().serverTime;
}

// Skills

export function getSkillID(group: number, index: number): number {
  // Group 12 and index 3 give 12003. The index must stay below 1000, since group 1 with index 1000
  // would equal group 2 with index 0.
  return 1000 * group + index;
}

/** Returns the skill's stats at a level, by default its current one. */
export function getOneSkillDetails(
  skill: GrowingSkill,
  level: number | null = null,
): MSkillUpgradeExcelData | undefined {
  // Only null or undefined selects the current level; an explicit level 0 is looked up as 0.
  return ExcelMSkillUpgrade.Inst.getDataById(skill.id, level ?? skill.level);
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

/**
 * Returns 0 both for a skill without an entry and while the older player data is absent.
 */
export function getSkillLevel(skillId: number): number {
  return olderSkillLevels()?.[skillId] ?? 0;
}

export function setSkillLevel(skillId: number, level: number): void {
  const levels = olderSkillLevels();
  if (levels) levels[skillId] = level;
}

/**
 * Tells whether the cap is reached, not what it is. With 100 rows, level 100 already counts as the
 * maximum.
 */
export function getEquipMaxLevel(level: number): boolean {
  return level >= ExcelEquipments.Inst.getEquipmentDataList(HEAD).length;
}
