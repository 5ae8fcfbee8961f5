/*
 * Lists one cell for each stored supply, under a cell that counts down to the next. Claiming
 * everything rebuilds the list, whereas a single claim hides its own cell and only has the total
 * redrawn. When the countdown ends, the counts are fetched and the list is built again.
 */
import type { Prefab } from '#engine/Asset';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { PhysicalPop2ItemCmpt, SupplyKind } from '#game/recharge/stamina/PhysicalPop2ItemCmpt';
import { countColor } from '#game/recharge/stamina/staminaOffers';
import type { TwoFormButton } from '#game/recharge/TwoFormButton';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { systemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The supply station: the free stamina that has piled up, and the time until more arrives. */
export class PhysicalPop2Cmpt extends UICmpt {
  stored: Label;
  most: Label;
  hours: RichText;
  claimAll: TwoFormButton;
  list: Node;
  cellPrefab: Prefab;

  override start(): void {
    this.listen(gameEvents, 'newDay', this.refetch);
    this.show();
  }

  show(): void {
    this.most.string = `/${systemConfigs.Stamina_Supply_max}`;
    this.hours.string = lang.format('mtlqtl', { val: systemConfigs.Scheduled_Email.join('、') });
    this.showStored();
    this.list.destroyAllChildren();
    // Each cell goes in at the top, so the countdown, added last, ends up first. Two stored
    // supplies give three cells.
    for (let i = 0; i < ShopManager.Instance.StaminaSupply.amassCount; i++) this.addOnTop(SupplyKind.stored);
    this.addOnTop(SupplyKind.coming);
  }

  onTap(): void {
    // True claims the whole store; a single cell passes false.
    ShopManager.Instance.global_pickStaminaSupply(true, () => {
      this.fun?.call(this.target);
      if (this.isValid) this.show();
    });
  }

  /**
   * Claims from single cells don't reach the opener by themselves, so closing tells it to reread
   * the counts.
   */
  override doClose(): void {
    this.fun?.call(this.target);
    super.doClose();
  }

  private refetch(): void {
    ShopManager.Instance.global_getStaminaSupply(() => this.isValid && this.show());
  }

  /**
   * Leaves the cells alone, since this also runs as the callback of a cell that has just hidden
   * itself.
   */
  private showStored(): void {
    const { amassCount } = ShopManager.Instance.StaminaSupply;
    this.stored.string = String(amassCount);
    this.stored.color = countColor(amassCount);
    this.claimAll.setUsable(amassCount >= 1);
  }

  private addOnTop(kind: number): void {
    const cell = this.cellPrefab.create().getComponent(PhysicalPop2ItemCmpt)!;
    // The kind must be set before the cell first draws itself, or it would appear as a stored
    // supply.
    cell.type = kind;
    cell.onArrived = () => this.refetch();
    cell.initParams([null, this.showStored, this]);
    this.list.insertChild(cell.node, 0);
  }
}
