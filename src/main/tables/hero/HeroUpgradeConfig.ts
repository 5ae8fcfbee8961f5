import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** Hero level-up costs. */
export class HeroUpgradeConfig extends ConfigsBase<'HeroUpgrade'> {
  // Nothing calls the members below

  /** Returns the total cost of reaching a level, which a reset refunds. */
  getLevelReturnItemCount(level: string | number): [items: number, coins: number] {
    let items = 0;
    let coins = 0;
    for (const id in this.map) {
      if (Number(id) >= Number(level)) continue;
      items += Number(this.map[id].itemCost ?? 0);
      coins += Number(this.map[id].coinCost ?? 0);
    }
    return [items, coins];
  }
}
