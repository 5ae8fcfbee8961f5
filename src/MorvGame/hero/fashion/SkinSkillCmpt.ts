import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { showSkillIcon } from '#game/hero/fashion/fashionViews';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICell } from '#main/ui/UICell';

/** The three skill slots of the current plan, and the buttons that switch plans. */
export class SkinSkillCmpt extends UICell {
  skillIcons: Sprite[];
  skillAdds: Node[];
  planBtn1: Node;
  planBtn2: Node;
  planBtn3: Node;

  /** Each tab has one of these panels, and the hidden one misses changes. */
  override onEnable(): void {
    this.listen(Core.message, 'UpdateSkinSkill', this.show);
    this.show();
  }

  show(): void {
    const { testUse, planId } = SPlayer.Inst.hSkin;
    for (const [i, { node }] of this.skillIcons.entries()) {
      const placed = testUse[i + 1];
      this.skillAdds[i].active = !placed;
      node.active = !!placed;
      if (placed) showSkillIcon(node, ExcelMSkinSkill.Inst.getDataById(placed.skillId)?.icon);
    }
    this.setPlanState(planId);
  }

  setPlanState(planId: number): void {
    for (const [i, button] of [this.planBtn1, this.planBtn2, this.planBtn3].entries()) {
      button.getChildByName('choose')!.active = i + 1 === planId;
    }
  }

  /** Empties the slot. An empty one leads to the skills that could fill it. */
  onTap(_event: unknown, slot: string): void {
    if (SPlayer.Inst.hSkin.removeSkillSkillBySlotId(slot)) return;
    Core.message.dispatchEvent('ListSkinSkills');
    this.onTapTips();
  }

  onTapSelectPlan(_event: unknown, planId: string): void {
    SPlayer.Inst.hSkin.changePlan(Number(planId));
  }

  onTapTips(): void {
    TipsMgr.show('skinSkilltips');
  }
}
