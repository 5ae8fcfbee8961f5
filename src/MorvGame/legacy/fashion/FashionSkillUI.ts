/*
 * Draws the outfit skill slots and, beneath them, one of two panels: the effects of the slots or a
 * list of outfits to choose from. Taps and server messages go to the controller, while the public
 * methods draw what they are given and keep no state of their own. The controller must be set
 * before the view loads, because the handlers bound on load hold on to it.
 */
import { cloneNode } from '#engine/cloneNode';
import { ScrollView } from '#engine/widgets/ScrollView';
import { WallSkinSkillItemUI } from '#game/castle/wall/skins/WallSkinSkillItemUI';
import { showPicture } from '#game/city/cells/cellParts';
import type { FashionSkillCtrl } from '#game/legacy/fashion/FashionSkillCtrl';
import type { FashionSkillItemCtrl } from '#game/legacy/fashion/FashionSkillItemCtrl';
import { type OutfitSkill, SLOTS, type Slot } from '#game/legacy/fashion/outfitSkills';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { BaseView } from '#main/ui/BaseView';

const EFFECTS = 'bottomBg/bg/DressSkillContent';
const LIST = 'bottomBg/bg/scroll';

/** The reply to a change of a slot, and the pushes of what is worn and owned, which may follow it. */
const CHANGES = [
  protocol_id.MSG_LOGIC_EQUIP_FASHION_SKILL,
  protocol_id.MSG_LOGIC_NOTIFY_FASHION_DATA,
  protocol_id.MSG_LOGIC_NOTIFY_FASHION,
] as const;

/** The skill slots of the older outfits. Below them are their effects or, for a chosen slot, the outfits for it. */
export class FashionSkillUI extends BaseView {
  private ctrl: FashionSkillCtrl;

  setCtrl(ctrl: FashionSkillCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    const { ctrl } = this;
    this.setLabelStr(this.getNode(`${EFFECTS}/TitleLabel`), textByKey('fashion_tips_8'));
    for (const slot of SLOTS)
      BtnUtil.btnClick(this.getNode(`topBg/SkillIcon_${slot}`)!, () => ctrl.select(slot));
    BtnUtil.btnTween(this.node.find('BtnBack')!, () => this.close());
    const area = this.getNode(LIST)!.getComponent(ScrollView)!.view;
    // A touch that ends on an item has that item's node as its target, so only a tap on the bare
    // list area goes back to the effects.
    this.listen(area, 'touch-end', ({ target }) => {
      if (target === area) this.openList(false);
    });
    for (const change of CHANGES)
      this.listen(Core.message, ProtoUtil.eventName(change), () => ctrl.refresh());
  }

  override onEnable(): void {
    this.ctrl.refresh();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  showOutfit(icon: string): void {
    showPicture(this.node, 'topBg/Shadow/DressSD', icon);
  }

  /**
   * Fills both places that stand for a slot: the icon above and the effect row below. With level 3
   * and unlock level 5 the slot is locked, so the row hides its skill and its label ends in
   * "(3/5)". From level 5 on, the row shows the skill's description, or a fixed text if the slot
   * is empty.
   */
  showSlot(slot: Slot, skill: OutfitSkill | undefined, level: number, unlockLevel: number): void {
    const top = `topBg/SkillIcon_${slot}`;
    const row = `${EFFECTS}/skillNode_${slot}`;
    const isLocked = level < unlockLevel;
    const lock = textByKey('castle_book_tips_2', unlockLevel);
    this.showSkill(top, skill);
    this.setNodeActive(this.getNode(`${top}/JiaHao`), !skill);
    this.setNodeActive(this.getNode(`${top}/Locked`), isLocked);
    this.setLabelStr(this.getNode(`${top}/Locked/LockTips`), lock);

    // Dropping the skill here affects the row alone; the icon above has already been drawn with
    // it.
    const shown = isLocked ? undefined : skill;
    const effect = isLocked ? `${lock}(${level}/${unlockLevel})` : textByKey('fashion_tips_12');
    this.setNodeActive(this.getNode(`${row}/Skill_1`), !!shown);
    this.showSkill(`${row}/Skill_1`, shown);
    this.setLabelStr(this.getNode(`${row}/SkillLabel_1`), shown?.description ?? effect);
  }

  select(slot: Slot): void {
    for (const each of SLOTS)
      this.setNodeActive(this.getNode(`topBg/SkillIcon_${each}/Selected`), each === slot);
    this.openList(true);
  }

  showList(items: readonly FashionSkillItemCtrl[]): void {
    const list = this.getScrollContent(this.getNode(LIST))!;
    // Old rows go first, so that a repeated call replaces the list instead of adding to it.
    list.destroyAllChildren();
    for (const item of items) {
      const node = cloneNode(this.getNode('DressSkillItem')!);
      node.active = true;
      // The row gets its controller before it joins the list, so that the two are tied together by
      // the time it is on screen.
      item.setView(node.addComponent(WallSkinSkillItemUI));
      list.addChild(node);
    }
  }

  private openList(isOpen: boolean): void {
    this.setNodeActive(this.getNode(LIST), isOpen);
    this.setNodeActive(this.getNode(EFFECTS), !isOpen);
  }

  /**
   * Without a skill, both nodes are hidden and the old number and picture stay in them unseen
   * until the next skill overwrites them.
   */
  private showSkill(parent: string, skill: OutfitSkill | undefined): void {
    this.setNodeActive(this.getNode(`${parent}/SkillNum`), !!skill);
    this.setNodeActive(this.getNode(`${parent}/Skill`), !!skill);
    if (!skill) return;
    this.setLabelStr(this.getNode(`${parent}/SkillNum/NumLabel`), skill.level);
    showPicture(this.node, `${parent}/Skill`, skill.icon);
  }
}
