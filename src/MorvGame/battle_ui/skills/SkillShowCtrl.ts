import { Combat } from '#game/battle/Combat';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import type { SkillShowView } from '#game/battle_ui/skills/SkillShowView';
import { SkillSlotCtrl } from '#game/battle_ui/skills/SkillSlotCtrl';
import { GM } from '#main/core/config/GM';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** One slot of the skill bar, driven by its skill. */
export class SkillShowCtrl extends SkillSlotCtrl<SkillShowView> {
  private _skillId = 0;
  /** Differs from the skill id once a card has transformed the skill. */
  private _showSkillIcon = 0;

  setSkillIcon(id: number): void {
    this._skillId = id;
    this.showIcon(id);
  }

  /** Shows the icon of the last card that transforms the skill. Cards of other skills that help it change nothing. */
  updateSkillIcon(cards: readonly CCardModel[]): void {
    let icon = this._showSkillIcon;
    for (const { cardInfo } of cards) {
      if (cardInfo?.specialDisplay !== 1 || cardInfo.group !== this._skillId) continue;
      const id = Number.parseInt(cardInfo.icon, 10);
      if (id && id !== this._skillId) icon = id;
    }
    if (icon !== this._showSkillIcon) this.showIcon(icon);
  }

  /** Lists the skill's cards or, if it has none, shows its range. */
  onTap(): void {
    const skillId = this._skillId;
    if (!skillId || Combat.combatSystem.isGameEnd()) return;
    if (GM.SKILLFORGET) {
      this.forgetSkill();
      return;
    }
    if (Combat.skillSystem.getUseSkillAndCardBySkillId(skillId).length) {
      const params = { skillId, pause: true };
      openPanel(UIe.Prefab.CombatSkillList, params);
    } else {
      Combat.areaCtrl.showSkillAttackRange(skillId);
    }
  }

  doDestroy(): void {
    this._view.destroy();
  }

  private showIcon(id: number): void {
    this._showSkillIcon = id;
    this._view.setSkillIcon(id);
  }

  private forgetSkill(): void {
    GM.SKILLFORGET = false;
    if (!Combat.skillSystem.forgetSkill(this._skillId)) return;
    this._skillId = 0;
    this._showSkillIcon = 0;
    this.setUsed(false);
    this._view.clear();
  }
}
