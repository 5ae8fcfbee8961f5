import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** What the levels of heroes cost. */
export class HeroUpgradeConfig extends ConfigsBase<'HeroUpgrade'> {
  /** What the way to a level has cost, which a reset gives back. */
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
