/*
 * Builds the badges of three screens, each with a root and leaves that `buildItems` stores in
 * `_items`. A refresh looks its leaf up there, so it does nothing before the items are built or
 * for an unknown key. The leaves differ in their rules: one kind asks for the state of the ads,
 * one goes out at its update and one stays lit.
 */
import { keyMaker } from '#game/redpoint/nodeNames';
import { OnceItem, RuleItem } from '#game/redpoint/older/RuleItem';
import { EmRPCondition } from '#game/redpoint/RedPointConst';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import { RedPointModule } from '#game/redpoint/RedPointModule';
import { adsAreOpen } from '#game/shop/ads';
import { SPlayer } from '#main/player/SPlayer';
import { shopConfig } from '#main/tables/initConfig';

export const RPShopRoot = 'ShopRoot';
export const RPShopPrefix = 'ShopPrefix';
export const RPShopKey = keyMaker(RPShopPrefix);

export const RPOrderWarRoot = 'OrderWarRoot';
export const RPOrderWarPrefix = 'OrderWarPrefix';
export const RPOrderWarKey = keyMaker(RPOrderWarPrefix);

export const RPWishTreeRoot = 'WishTreeRoot';
export const RPWishTreePrefix = 'WishTreePrefix';
export const RPWishTreeKey = keyMaker(RPWishTreePrefix);

const { All, UpdateOrderWar, UpdateShopFreeBtn, UpdateWishTree } = EmRPCondition;

const BOXES = '3';
/** The ad that opens a box for free. */
const BOX_ADS: Readonly<Record<string, number>> = {
  b30001: 1,
  b30002: 2,
  b50001: 3,
  b50002: 4,
  b70001: 19,
  box1: 20,
  box2: 21,
};

/** Lit until the box's video is watched. */
export class RPShopChildItem extends RuleItem {
  constructor(adId: number, parent: RedPointItem) {
    super(RPShopKey(adId), parent, [UpdateShopFreeBtn], {
      // Open ads and a count of 0 give 1, a lit badge. Closed ads or a count above 0 give 0.
      [All]: () => Number(adsAreOpen() && !SPlayer.Inst.hGlobal.adList.getAdCount(adId)),
      [UpdateShopFreeBtn]: () => -1,
    });
  }
}

/** The badges of the shop's first two boxes. A box without an ad has none. */
export class RPShopModule extends RedPointModule {
  constructor() {
    super(new RedPointItem(RPShopRoot));
  }

  refreshRedPoint(adId: number): void {
    this._items.get(adId)?.conditionCheck(UpdateShopFreeBtn);
  }

  protected override buildItems(): void {
    // The cut to two comes before the ad lookup, so a box without an ad still uses up a place.
    for (const { itemID, _id } of shopConfig.GetTypeArrConfig(BOXES).slice(0, 2)) {
      // Falls back to `_id` if `itemID` is empty: "b30002" gives ad 2, the key that a refresh must
      // pass.
      const adId = BOX_ADS[itemID || _id];
      if (adId) this._items.set(adId, new RPShopChildItem(adId, this._root));
    }
  }
}

export class RPOrderWarModule extends RedPointModule {
  constructor() {
    super(new RedPointItem(RPOrderWarRoot));
  }

  refreshRedPoint(key: string): void {
    this._items.get(key)?.conditionCheck(UpdateOrderWar);
  }

  protected override buildItems(): void {
    // The key is a string. A `Map` doesn't convert keys, so the number 1 wouldn't find this item.
    this._items.set('1', new OnceItem(RPOrderWarKey('1'), this._root, UpdateOrderWar));
  }
}

export class RPWishTreeModule extends RedPointModule {
  constructor() {
    super(new RedPointItem(RPWishTreeRoot));
  }

  /** No-op: the four stages stay lit. */
  refreshRedPoint(): void {}

  protected override buildItems(): void {
    for (const stage of [1, 2, 3, 4]) {
      // The rule has no entry for `UpdateWishTree`, so that check leaves the count alone.
      this._items.set(
        stage,
        new RuleItem(RPWishTreeKey(stage), this._root, [UpdateWishTree], { [All]: () => 1 }),
      );
    }
  }
}
