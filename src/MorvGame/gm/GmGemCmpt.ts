/*
 * Lists the triggers active in the battle beside the gems that can be added, and pauses the battle
 * while it is open. Each change goes to the shared triggers first, and showActive then reads them
 * back, so the list is never edited directly. Rows report their own changes through the same
 * method.
 */
import type { Node } from '#engine/Node';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import type { VirtualList } from '#engine/widgets/VirtualList';
import { BattleTool } from '#game/gm/BattleTool';
import { type GemRow, GmGemItemCmpt } from '#game/gm/GmGemItemCmpt';
import { describeGem, isGem, lowestQuality } from '#game/gm/gemQualities';
import { addTrigger, clearGemTriggers, gemOf, gemTriggers } from '#game/gm/gemTriggers';
import { numberIn } from '#game/gm/numberIn';
import { gemTrigger } from '#game/rules/triggers/sources';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';

/** The highest quality that can be typed in. */
const HIGHEST_TYPED = 7;

/** The gems of the battle in which the panel first opened. */
let original: readonly GemRow[] | undefined;

/** Changes which gems act in the battle, which waits meanwhile. */
export class GmGemCmpt extends BattleTool {
  list: VirtualList;
  list2: VirtualList;
  panelAdd: Node;
  edit1: EditBox;
  edit2: EditBox;
  desc: Label;
  qualityLabel: Label;

  private active: GemRow[] = [];
  private offered: GemRow[] = [];
  private gems: GemRow[] = [];

  override start(): void {
    // Matched by GameResume in doClose.
    Core.message.dispatchEvent('GamePause');
    this.showActive();
    // Needs showActive before it, which fills the active rows. Later openings keep the first
    // snapshot, and the copies leave out the trigger, so steps on a row don't alter them.
    original ??= this.active.map(({ gemId, quality }) => ({ gemId, quality }));
    this.gems = [...ExcelGems.Inst.getAllGemstonesExcelData().keys()].map((gemId) => ({
      gemId,
      quality: lowestQuality(gemId),
    }));
    this.showFamily(0);
  }

  onRenderActive(node: Node, index: number): void {
    this.render(node, this.active[index]);
  }

  onRenderOffered(node: Node, index: number): void {
    this.render(node, this.offered[index]);
  }

  onTapToggle(_toggle: Toggle, family: string): void {
    this.showFamily(Number(family));
  }

  onTapAdd(): void {
    this.panelAdd.active = !this.panelAdd.active;
  }

  /** Previews the gem that is typed in. */
  onTyped(): void {
    const gemId = this.edit1.string;
    // An id that is not yet complete leaves the last preview standing.
    if (!isGem(gemId)) return;
    const min = lowestQuality(gemId, HIGHEST_TYPED - 1);
    // Raises a quality that is too low. One above the highest is left as typed, and createGem
    // refuses it.
    if (numberIn(this.edit2) < min) this.edit2.string = String(min);
    this.desc.string = describeGem(gemId, numberIn(this.edit2));
    this.qualityLabel.string = lang.format('gm_qualityRange', `${min}-${HIGHEST_TYPED}`);
  }

  createGem(): void {
    // A quality of 0 counts as 1.
    const quality = numberIn(this.edit2) || 1;
    if (quality < 1 || quality > HIGHEST_TYPED) return;
    addTrigger(gemTrigger(this.edit1.string, quality));
    this.showActive();
  }

  clearGems(): void {
    clearGemTriggers();
    this.showActive();
  }

  loadGems(): void {
    // Without clearing first, gems that are still active would be added a second time.
    clearGemTriggers();
    for (const { gemId, quality } of original ?? []) addTrigger(gemTrigger(gemId, quality));
    this.showActive();
  }

  /** Closes the form first. */
  override doClose(): void {
    // With the form open, the first call only hides it and the battle stays paused.
    if (this.panelAdd.active) {
      this.panelAdd.active = false;
      return;
    }
    Core.message.dispatchEvent('GameResume');
    super.doClose();
  }

  private showActive(): void {
    this.active = gemTriggers().map((trigger) => ({
      gemId: gemOf(trigger),
      quality: trigger.quality,
      trigger,
    }));
    // The rows must be replaced before the count is set, because rendering looks them up by index.
    this.list.count = this.active.length;
  }

  private showFamily(family: number): void {
    // Family 0 shows all gems. A gem without table data appears only there.
    const isShown = ({ gemId }: GemRow) =>
      !family || ExcelGems.Inst.getGemstonesDataById(gemId)?.type_8 === family;
    this.offered = this.gems.filter(isShown);
    this.list2.count = this.offered.length;
  }

  private render(node: Node, row: GemRow): void {
    const cell = node.getComponent(GmGemItemCmpt)!;
    // Offered rows get showActive too, so adding a gem there updates the active list.
    cell.initParams([row, this.showActive, this]);
    cell.start();
  }
}
