import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { EShowSKillAttrType } from '#main/player/skills/EShowSKillAttrType';
import { type GrowingSkill, levelGains } from '#main/player/skills/skillGrowth';
import { ExcelMSkillUpgradeEffect } from '#main/tables/skills/ExcelMSkillUpgradeEffect';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';
import type { MSkillUpgradeEffectExcelData } from '#main/tables/skills/MSkillUpgradeEffectExcelData';

/** What a skill gains at a level: a card, or an upgrade effect. */
export type EffectLine = { level: number } & (
  | { attrType: EShowSKillAttrType.UnLockCard; effect: MSkillStrengthenExcelData }
  | {
      attrType: EShowSKillAttrType.Normal | EShowSKillAttrType.AddSkillCard;
      effect: MSkillUpgradeEffectExcelData;
    }
);

/** Below this level the list stops at it; from then on it looks a few lines ahead. */
const FIRST_HORIZON = 25;
const LINES_AHEAD = 3;
const MARK = /<u>(.*?)<\/>/g;

/** Returns the lines that the player may see at the skill's level. */
export function effectLinesOf(skill: GrowingSkill): EffectLine[] {
  const all = levelGains(skill);
  const reached = all.filter(({ level }) => level <= Math.max(skill.level, FIRST_HORIZON)).length;
  const shown = all.slice(0, skill.level < FIRST_HORIZON ? reached : reached + LINES_AHEAD);
  return shown.flatMap(({ level, item, attrType }): EffectLine[] => {
    if (attrType === EShowSKillAttrType.UnLockCard) return [{ level, attrType, effect: item }];
    const effect = ExcelMSkillUpgradeEffect.Inst.getDataById(item.unlockSkills);
    if (!effect) return [];
    return [{ level, effect, attrType: effect.parameter3 ? EShowSKillAttrType.AddSkillCard : attrType }];
  });
}

/** Returns a line as rich text. The last marked name is the link "onClicked", an earlier one "onClicked1". */
export function markupOf({ attrType, effect }: EffectLine): string {
  const text =
    attrType === EShowSKillAttrType.UnLockCard
      ? `${textByIndex(Caption.unlock).trimEnd()} ${link(effect.skillName, 'onClicked')}`
      : linked(effect.skillDescription);
  return `<outline color=black width=2><color=#ffffff>${text}</color></outline>`;
}

function linked(description: string): string {
  const last = description.lastIndexOf('<u>');
  return description.replace(MARK, (_mark, name: string, at: number) =>
    link(name, at === last ? 'onClicked' : 'onClicked1'),
  );
}

function link(name: string, handler: string): string {
  return `<on click=${handler}><color=#FDE400>[${name}]</color></on>`;
}
