/*
 * Compares the player's level with the last one handled, and reports the change and presents a
 * newly unlocked skill. `checkLevelUp` drives the sequence, and `newSkillId` finds the skill from
 * `level` and `lastLevel`. `lastLevel` is shared state, so it may only move on after the skill
 * check.
 */
import { NewUnlockType, NewUnlockUI } from '#game/city/gates/NewUnlockUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';
import { RoleInfoKind } from '#main/sdk/ISDK';
import { reportRole } from '#main/sdk/reportRole';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import type { MSkillExcelData } from '#main/tables/skills/MSkillExcelData';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Reacts to a change of the player's level. */
export class UnlockCheck {
  static checkLevelUp(): void {
    const player = SPlayer.Inst;
    const level = player.level.value;
    // Makes repeated calls at the same level harmless: nothing is reported or shown twice.
    if (level === player.lastLevel) return;
    reportRole(RoleInfoKind.LevelUp);
    UnlockCheck.checkSkillUnlock();
    // Has to follow `checkSkillUnlock`. Set earlier, it would equal the current level, and no row
    // could count as new.
    player.lastLevel = level;
    Core.message.dispatchEvent('update_CERed');
  }

  /** Shows the skill that the new level unlocks. */
  static checkSkillUnlock(): void {
    const skillId = newSkillId();
    if (!skillId) return;
    const skill = ExcelMSkills.Inst.getSkillById(skillId);
    if (skill) {
      const manager = UIMgrCmpt.Instance;
      SPlayer.Inst.newUnlockSkill = true;
      // While the manager holds popups back, the screen is left with it as a function. The single
      // slot keeps just the latest one.
      if (manager.isPopWait) manager.popWaitFunc = () => showNewSkill(skill);
      else showNewSkill(skill);
    }
    // Also runs when the skill has no row of its own, but not when the level unlocks nothing.
    LogicFormula.calculateTotalCE(true);
  }

  /** Whether the next check will show a new skill. */
  static checkSkillUnlock2(): boolean {
    // Changes nothing, so it can be asked in advance. The answer is valid until `checkLevelUp`
    // stores the new level.
    return !!ExcelMSkills.Inst.getSkillById(newSkillId());
  }
}

export function showNewSkill(skill: MSkillExcelData): void {
  openScreen(UIID.NewUnlockUI, NewUnlockUI, (view) => {
    // The skill type is what makes the icon fly away on closing.
    view.init(skill.getIconSprite(), skill.skillName, String(skill.id), NewUnlockType.Skill);
    TweenUtil.commonLayerPop(view.node, 'node');
  });
}

/** Returns the highest skill unlocked since the last check, or 0. */
function newSkillId(): number {
  const { level, lastLevel } = SPlayer.Inst;
  // Relies on rows in ascending order of level, since the last match is taken as the highest.
  const row = ExcelMSkillUnlock.Inst.getAllData().findLast((unlock) => unlock.level <= level.value);
  // With rows at levels 3, 5 and 8, going from 4 to 6 returns the skill of level 5. Going from 2
  // to 6 returns the same one, and the skill of level 3 is not shown. Going from 5 to 6 returns 0.
  return row && row.level > lastLevel ? row.unlockSkills : 0;
}
