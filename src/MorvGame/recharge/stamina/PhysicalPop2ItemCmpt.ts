import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { nextSupplyTime } from '#game/recharge/stamina/staminaOffers';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { Item } from '#main/player/items/Item';
import { systemConfigs } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

export const SupplyKind = { stored: 0, coming: 1 } as const;

/** A stored supply of stamina, or the countdown to the next one. Its callback follows its claim. */
export class PhysicalPop2ItemCmpt extends UICell {
  item: ItemCmpt;
  wait: Node;
  countdown: Label;
  claimButton: Node;

  type: number = SupplyKind.stored;
  /** Runs when a supply has arrived. The countdown then goes on to the next. */
  onArrived: (() => void) | undefined;
  private arrival = 0;

  override start(): void {
    this.show();
  }

  show(): void {
    const isComing = this.type === SupplyKind.coming;
    this.item.showReward(Item.stamina, systemConfigs.Stamina_Supply_Count);
    this.wait.active = isComing;
    this.claimButton.active = !isComing;
    this.unschedule(this.tick);
    if (!isComing) return;
    this.arrival = nextSupplyTime();
    this.schedule(this.tick, 1);
    this.tick();
  }

  onTap(): void {
    if (this.type !== SupplyKind.stored) return;
    ShopManager.Instance.global_pickStaminaSupply(false, () => {
      if (!this.isValid) return;
      this.node.active = false;
      this.fun?.call(this.target);
    });
  }

  private tick(): void {
    const left = this.arrival - GameTime.Now;
    this.countdown.string = GameTime.GetResidueTime1(Math.max(0, left));
    // This clock may be a second ahead of the server's.
    if (left >= 0) return;
    this.show();
    this.onArrived?.();
  }
}
