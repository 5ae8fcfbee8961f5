/*
 * Lists the active and the assist skills and lets a tap place or remove one. A tap goes from the
 * item to `choose`, then to `placeSkill` or `clearSlot`, whose reply replaces the slots in the
 * player's record. Only then does `updateUseNum` redraw, so the marks and the counter follow the
 * record and not the tap. `calculateTotalCE` waits until the pop-up closes, however many skills
 * were changed.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import { clearSlot, placeSkill } from '#game/castle/wall/skills/placeSkill';
import { WallSkillSelectItemCmpt } from '#game/castle/wall/skills/WallSkillSelectItemCmpt';
import { SkillCategory, slotOf, type WallSkill, wallLevel } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { UICmpt } from '#main/ui/UICmpt';

/** The assembly pop-up: one tap puts a wall skill into a free slot or takes it out. */
export class WallSelectUINewCmpt extends UICmpt {
  /** Whether to begin with the assist skills. */
  declare _params: boolean;
  /** The contents of the active and the assist list. No layout has a third. */
  toggleList1: Node;
  toggleList2: Node;
  toggleList3?: Node;
  tabs: Toggle[] = [];
  itemNode: Prefab;
  useNumLabel: Label;

  /**
   * Holds the items of both lists. `show` appends to it and to the lists, so it is meant to run
   * once.
   */
  private readonly items: WallSkillSelectItemCmpt[] = [];

  /** The number of open slots. */
  get max(): number {
    // Each entry is the wall level at which a slot opens. If the entries were 1, 10 and 30, a wall
    // at level 20 would have 2.
    return systemConfigs.Wall_Skill_Unlock.filter((opensAt) => opensAt <= wallLevel()).length;
  }

  override start(): void {
    this.show();
    if (this._params) this.tabs[1].isChecked = true;
    this.listen(gameEvents, 'newDay', this.updateUseNum);
  }

  show(): void {
    this.fill(this.toggleList1, SkillCategory.Active);
    this.fill(this.toggleList2, SkillCategory.Assist);
    this.updateUseNum();
  }

  onTapToggle(_event: unknown, data: string): void {
    // Data '1' stands for the active list, and anything else shows the assist list.
    scrollOf(this.toggleList1).active = data === '1';
    scrollOf(this.toggleList2).active = data !== '1';
  }

  /** Marks the placed skills and counts them. */
  updateUseNum(): void {
    // The marks are set first, because the count below reads them back. With three marks and four
    // open slots the label gets 3/4.
    for (const item of this.items) item.select.active = slotOf(item.config) !== null;
    const placed = this.items.filter((item) => item.select.active).length;
    this.useNumLabel.string = lang.format('yzp', `${placed}/${this.max}`);
  }

  getSlotIdFree(category: number): string | null {
    return SPlayer.Inst.hWall.getSlotByType(category);
  }

  getSlotId(category: number, skillId: string): string | null {
    return SPlayer.Inst.hWall.getSlotByType(category, skillId);
  }

  override doClose(): void {
    super.doClose();
    LogicFormula.calculateTotalCE(true);
  }

  private fill(list: Node, category: number): void {
    for (const skill of ExcelWallSkillNew.Inst.getWallSkillsByType(category)) {
      const node = Object.assign(this.itemNode.create(), { name: skill.id });
      const item = node.getComponent(WallSkillSelectItemCmpt)!;
      // `choose` is passed unbound: the item calls it with the third value as `this`.
      item.initParams([skill, this.choose, this]);
      this.items.push(item);
      list.addChild(node);
    }
  }

  private choose({ id, skilltype }: WallSkill): void {
    // The reply can come after the pop-up has closed. The record is still updated then, but
    // nothing is drawn.
    const redraw = () => this.isValid && this.updateUseNum();
    const slot = this.getSlotId(skilltype, id);
    const free = this.getSlotIdFree(skilltype);
    // A placed skill is taken out even when all slots are full. Only a new one needs a free slot,
    // and that slot must be of its own type.
    if (slot) clearSlot(slot, redraw);
    else if (free) placeSkill(id, free, redraw);
    else Core.gui.toast(lang.format('cwym'));
  }
}

/**
 * The content lies two levels below the node to switch, so this goes up to its grandparent.
 */
const scrollOf = (content: Node) => content.parent!.parent!;
