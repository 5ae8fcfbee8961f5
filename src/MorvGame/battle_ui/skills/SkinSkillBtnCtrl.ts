import { Combat } from '#game/battle/Combat';
import { SkillSlotCtrl } from '#game/battle_ui/skills/SkillSlotCtrl';
import type { SkinSkillBtnView } from '#game/battle_ui/skills/SkinSkillBtnView';
import { castSkinSkill, TIMED_SKIN_SKILLS } from '#game/skills/skinSkills';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';

/** The button of one outfit skill. Its cooldown is kept by `hSkin`. */
export class SkinSkillBtnCtrl extends SkillSlotCtrl<SkinSkillBtnView> {
  private _skillId: string;

  constructor(view: SkinSkillBtnView, skillId: string) {
    super(view);
    this.setSkillIcon(skillId);
    view.ctrl = this;
    view.listen(Core.message, 'UpdateSkinSkill', () => this.initSkill());
  }

  /** A use after the end would be stored, and the next battle would restore its cooldown. */
  useSkill(): void {
    if (Combat.combatSystem.isGameEnd()) return;
    const skill = SPlayer.Inst.hSkin.useSkill(this._skillId);
    if (!skill) return;
    this.initSkill();
    castSkinSkill(skill);
    Combat.playSkinAnim(skill.skillId);
  }

  /** Sets the bars from the skill's record. */
  initSkill(): void {
    const skill = SPlayer.Inst.hSkin.getSkill(this._skillId);
    if (!skill) return;
    this.updateTime(skill.useTime, skill.cd, TIMED_SKIN_SKILLS.includes(skill.skillId) ? skill.value[1] : 0);
  }

  setSkillIcon(id: string): void {
    this._skillId = id;
    this._view.setSkillIcon(id);
  }

  updateTime(stamp: number, cd: number, duration?: number): void {
    this._view.updateTime(stamp, cd, duration);
  }

  doDestroy(): void {
    this._view.doDestroy();
  }
}
