import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { CombatSkillItemCmpt } from '#game/battle_ui/skills/CombatSkillItemCmpt';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { skillName } from '#game/battle_ui/skills/skillName';
import { Core } from '#main/core/Core';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists the cards taken for one skill. */
export class CombatSkillListCmpt extends UICmpt {
  /** With `pause`, the battle stands still while the list is open, unless it is a raid. */
  declare _params: { skillId: number; pause: boolean };
  title: Label;
  icon: Sprite;
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    const { skillId, pause } = this._params;
    this.title.string = skillName(skillId);
    showSkillIcon(this.icon, skillId);
    for (const cardId of Combat.skillSystem.getUseSkillAndCardBySkillId(skillId)) {
      const row = this.itemPrefab.create();
      row.getComponent(CombatSkillItemCmpt)!.initParams(cardId);
      this.list.addChild(row);
    }
    // A raid can't pause, since the partner's side goes on.
    if (pause && !Combat.model.isTeamraid) Core.message.dispatchEvent('GamePause', true);
  }

  override doClose(): void {
    if (this.isClosing) return;
    const { skillId, pause } = this._params;
    super.doClose();
    Core.message.dispatchEvent('GameResume');
    if (pause) Combat.areaCtrl?.showSkillAttackRange(skillId);
  }
}
