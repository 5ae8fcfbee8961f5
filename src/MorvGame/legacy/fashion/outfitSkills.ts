import { getFashionSkillDescription } from '#game/city/tips/older/fashionTexts';
import { getSkillLevel } from '#main/core/older/common/CommonFunctionEx';
import { textByKey } from '#main/lang/textByKey';
import { ExcelSkillUnlocks } from '#main/legacy/template/tables/ExcelSkillUnlocks';
import { Morv } from '#main/player/Morv';
import { ExcelFashions } from '#main/tables/older/ExcelFashions';

/** The slots for the outfits' skills. */
export const SLOTS = [1, 2, 3] as const;
export type Slot = (typeof SLOTS)[number];

/** What the screen shows of an outfit's skill. */
export interface OutfitSkill {
  /** A path in "PropIcon". */
  icon: string;
  level: string;
  description: string;
}

export function skillOfOutfit(fashionId: number): OutfitSkill | undefined {
  const outfit = ExcelFashions.Inst.getFashionById(fashionId);
  const skill = outfit && ExcelSkillUnlocks.Inst.getSkillUnlockExcelDataById(outfit.fashionBase.skillID);
  return (
    skill && {
      icon: `skillIcon/${skill.icon}`,
      level: textByKey('castle_book_tips_3', getSkillLevel(skill.id)),
      description: getFashionSkillDescription(outfit),
    }
  );
}

/** Returns the id of the outfit whose skill is in a slot; 0 for none. */
export function outfitIn(slot: Slot): number {
  return Morv.myself.fashionData.getEquipFashionSkillData()[`skillPos${slot}`];
}
