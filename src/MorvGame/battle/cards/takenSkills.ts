import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { CardScreen } from '#game/battle/cards/CardScreen';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** Fills a pick screen's slots with the skills taken so far. A tap on one lists its cards. */
export function showTakenSkills(slots: readonly Node[]): void {
  const skills = [...Combat.skillSystem.getAllUseSkillAndCard()].slice(0, slots.length);
  for (const [i, [skillId, cards]] of skills.entries()) {
    const slot = slots[i];
    slot.active = true;
    showSkillIcon(slot.getChildByName('Icon')!, skillId);
    widgetOf(slot.getChildByName('Count')!, Label).string = cards.length ? String(cards.length) : '';
    BtnUtil.clearEvent(slot);
    if (cards.length) BtnUtil.btnClick(slot, () => listCards(skillId));
  }
}

function listCards(skillId: number): void {
  // The skills fade out after the pick, while the battle is running again.
  if (CardScreen.isAnyWaiting) openPanel(UIe.Prefab.CombatSkillList, { skillId, pause: false });
}
