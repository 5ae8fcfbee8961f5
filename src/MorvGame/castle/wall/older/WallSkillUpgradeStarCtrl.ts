/*
 * Supplies `RuneStepCtrl` with what is particular to a wall skill: its level, icon, description,
 * request and record. `setModel` has to come first, because all of these read the skill id from
 * the model.
 */
import { olderSkillText } from '#game/castle/wall/older/olderSkillText';
import type { WallSkillUpgradeModel } from '#game/castle/wall/older/WallSkillUpgradeModel';
import { WallSkillUpgradeStarModel } from '#game/castle/wall/older/WallSkillUpgradeStarModel';
import { RuneStepCtrl } from '#game/castle/wall/stars/RuneStepCtrl';
import { skillLevel } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';

/** Raises a wall skill by one star, for runes in place of pieces. */
export class WallSkillUpgradeStarCtrl extends RuneStepCtrl {
  protected readonly command = 'wall_skill_level_up';
  protected model: WallSkillUpgradeModel;
  /**
   * Goes out with the upgrade event and plays no part in the request.
   */
  private cellIndex = '';

  setModel(skillId: string, cellIndex: string): void {
    this.model = new WallSkillUpgradeStarModel(skillId);
    this.cellIndex = cellIndex;
  }

  protected get level(): number {
    return skillLevel(this.model.skillId);
  }

  protected get icon(): string {
    return `wallSkillIcon/${this.model.skillId}`;
  }

  protected describe(level: number): string {
    return olderSkillText(this.model.skillId, level);
  }

  protected send(onSuccess: () => void): void {
    HttpFunction.reqUpgradeWallSkill(this.model.skillId, onSuccess);
  }

  protected store(level: number): void {
    const id = this.model.skillId;
    // The entry is replaced before the event and the recalculation, so that both find the new
    // level. Assigning a whole entry also works for a skill that had none.
    SPlayer.Inst.hWall.getWallSkillList()[id] = { id, level };
    Core.message.dispatchEvent(EEventName.wall_skill_upgrade, [this.cellIndex, id]);
    LogicFormula.calculateTotalCE(true);
  }
}
