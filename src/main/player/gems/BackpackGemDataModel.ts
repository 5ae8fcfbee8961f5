import { PLANS } from '#main/player/equipment/EquipConst';
import type { GemstoneData } from '#main/player/gems/GemstoneData';
import { BagEntry } from '#main/player/items/BagEntry';
import { SPlayer } from '#main/player/SPlayer';

/** View model of a stack of gems. */
export class BackpackGemDataModel extends BagEntry<boolean> {
  constructor(protected readonly data: GemstoneData) {
    super();
  }

  get id(): string {
    return this.data.id ?? '';
  }

  get uid(): string {
    return this.data.uid ?? '';
  }

  get count(): number {
    return this.data.count.value;
  }

  /** Gems inlaid in the current plan never show as locked. */
  get isLock(): boolean {
    return this.data.isLock.value && !this.isInlay();
  }

  /** Returns true if it is socketed in the current plan. */
  isInlay(): boolean {
    return this.sitsIn(SPlayer.Inst.hEquipments.planId);
  }

  /** Returns true if it is socketed in another plan or, with `any`, in any plan. */
  isInlayOther(any = false): boolean {
    const current = SPlayer.Inst.hEquipments.planId;
    return PLANS.some((plan) => (any || plan !== current) && this.sitsIn(plan));
  }

  private sitsIn(planId: number): boolean {
    const { uid, equipPos } = this.data;
    const sockets = SPlayer.Inst.hGemstones.gemPlan.get(planId)?.get(equipPos);
    if (!sockets || !uid) return false;
    for (const gem of sockets.values()) if (gem.uid === uid) return true;
    return false;
  }
}
