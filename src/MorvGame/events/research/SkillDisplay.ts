import type { SpriteFrame } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { lineupConfig } from '#main/tables/initConfig';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Returns the index of a skill's frame: its type in the lineup, from 0 to 2. */
export function frameIndexOf(skillId: number): number {
  const type = Number(lineupConfig.GetConfigBySkillId(skillId)?.type);
  return type >= 1 && type <= 3 ? type - 1 : 0;
}

export const skillNameOf = (skillId: number): string =>
  ExcelMSkills.Inst.getSkillById(skillId)?.skillName ?? '';

/** Base of the research's views that show one skill in its frame. */
export abstract class SkillDisplay extends UICmpt {
  skillNode: Node;
  icon: Sprite;
  typeIcon: Sprite;
  skillBg: Sprite;
  skillBgs: SpriteFrame[];

  /** Skill 0 hides the display. */
  protected showSkill(skillId: number): void {
    this.skillNode.active = !!skillId;
    if (!skillId) return;
    RES.loadImgUiAsync(`Book/icon${ExcelMSkills.Inst.getSkillById(skillId)?.series ?? 1}`, this.typeIcon);
    RES.loadImgAsyncIcon(`skillIcon/${skillId}`, this.icon);
    this.skillBg.frame = this.skillBgs[frameIndexOf(skillId)];
  }
}
