import { Combat } from '#game/battle/Combat';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import type { SkillShowView } from '#game/battle_ui/skills/SkillShowView';
import { GM } from '#game/gm/GM';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** One slot of the skill bar, driven by its skill. */
export class SkillShowCtrl {
  private _skillId = 0;
  /** Differs from the skill id once a card has transformed the skill. */
  private _showSkillIcon = 0;
  private _used = false;

  constructor(private readonly _view: SkillShowView) {}

  setActive(shown: boolean): void {
    this._view.node.active = shown;
  }

  isUsed(): boolean {
    return this._used;
  }

  setUsed(used: boolean): void {
    this._used = used;
  }

  activeShow(): void {
    this._view.activeShow();
  }

  setSkillIcon(id: number): void {
    this._skillId = id;
    this.showIcon(id);
  }

  /** Shows the icon of the last card that transforms the skill. */
  updateSkillIcon(cards: readonly CCardModel[]): void {
    let icon = this._showSkillIcon;
    for (const { cardInfo } of cards) {
      if (cardInfo?.specialDisplay !== 1) continue;
      const id = Number.parseInt(cardInfo.icon, 10);
      if (id && id !== this._skillId) icon = id;
    }
    if (icon !== this._showSkillIcon) this.showIcon(icon);
  }

  showCardCount(count: number): void {
    this._view.showCardCount(count);
  }

  updateCD(remaining: number, max: number): void {
    this._view.updateCD(remaining, max);
  }

  updateDuration(remaining: number, total: number): void {
    this._view.updateDuration(remaining, total);
  }

  /** Lists the skill's cards or, if it has none, shows its range. */
  onTap(): void {
    const skillId = this._skillId;
    if (!skillId || Combat.combatSystem.isGameEnd()) return;
    if (Combat.skillSystem.getUseSkillAndCardBySkillId(skillId).length) {
      const params = { skillId, pause: true };
      UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.CombatSkillList, params, LayerType.PopUp);
    } else {
      Combat.areaCtrl.showSkillAttackRange(skillId);
    }
    if (GM.SKILLFORGET) this.forgetSkill();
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
    this._used = false;
    this._view.clear();
  }
}
