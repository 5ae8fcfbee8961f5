/*
 * Fills a list with one line per hero in the box, reading the odds by quality from a ShopBox built
 * from nothing but the id.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { popLevel } from '#game/shop/boxes/boxViews';
import { ShopBox } from '#game/shop/boxes/ShopBox';
import { ShopRewardBoxTipCmpt } from '#game/shop/boxes/ShopRewardBoxTipCmpt';
import type { BoxId } from '#main/player/boxKinds';
import { heroConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The odds of each hero in a hero box. The heroes of one quality share its odds evenly. */
export class ShopHeroGLCmpt extends UICmpt {
  declare _params: BoxId;
  list: Node;
  rowPrefab: Prefab;

  override start(): void {
    for (const { quality, weight } of new ShopBox({ _id: this._params }).odds) {
      const heroes = heroConfig.GetArrConfig().filter((hero) => hero.quality === quality);
      // A weight of 1000 shared by 4 heroes gives 250 each, shown as 2.5%. A quality without
      // heroes skips this loop, so nothing is divided by zero.
      for (const { name } of heroes) {
        ShopRewardBoxTipCmpt.addTo(this.list, this.rowPrefab).showRate(
          name,
          weight / heroes.length,
          popLevel[quality - 1],
        );
      }
    }
  }
}
