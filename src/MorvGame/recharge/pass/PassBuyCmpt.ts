/*
 * Offers one paid track of the battle pass, with one list of its rewards over the whole pass and
 * one of those due right after the purchase. `show` works out the level boost first, because both
 * lists need it. `showCompensation` then fills in the late buyer's labels and returns the level up
 * to which the second list counts. A confirmed order closes the panel and then calls the opener's
 * callback.
 */
import type { Prefab } from '#engine/Asset';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showItemSums } from '#game/recharge/offerLists';
import { PassLevelUpItemCmpt } from '#game/recharge/pass/PassLevelUpItemCmpt';
import { currentPass, isBought, type PaidTrack, priceRow, trackPrice } from '#game/recharge/pass/passState';
import { recharge } from '#game/recharge/RechargeManager';
import { GameTime } from '#main/core/time/GameTime';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { ProductType } from '#main/net/contracts/orders';
import { lateBuyerExp, levelsToTop, paidTracks, TOP_PASS_LEVEL } from '#main/player/progress/battlePass';
import { battlePassConfig, systemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

const LUXURY: PaidTrack = '2';

/** Sells a paid track of the battle pass, and lists what it gives at once and in total. */
export class PassBuyCmpt extends UICmpt {
  declare _params: PaidTrack;
  trackName: Label;
  price: Label;
  compensation: Node;
  levelNow: Label;
  levelAfter: Label;
  extraExp: Label;
  totalList: Node;
  atOnceList: Node;
  itemPrefab: Prefab;
  boostPrefab: Prefab;

  override start(): void {
    this.listen(gameEvents, 'newDay', this.closeIfBought);
    this.show();
  }

  show(): void {
    const pass = currentPass();
    this.trackName.string = priceRow(this._params)?.name ?? '';
    this.price.string = trackPrice(this._params);
    // Without a pass only the name and the price are filled in.
    if (!pass) return;
    // Only the luxury track raises the level, and no further than the top. If the config grants 10
    // levels but 4 are left, the boost is 4.
    const boost =
      this._params === LUXURY ? Math.min(systemConfigs.War_Order_Add_levels, levelsToTop(pass)) : 0;
    // The infinite limit lets every row of the table through.
    this.showRewards(this.totalList, Number.POSITIVE_INFINITY, boost);
    this.showRewards(this.atOnceList, this.showCompensation(pass, boost), boost);
  }

  onTap(): void {
    recharge.CreateOrder(paidTracks[this._params].product, ProductType.BattlePass, () => {
      // The panel closes before the callback runs, so the opener redraws with this panel already
      // gone.
      this.doClose();
      this.fun?.call(this.target);
    });
  }

  /** The reply that would have closed the panel may have been lost. */
  private closeIfBought(): void {
    if (isBought(this._params)) this.doClose();
  }

  /** Returns the level that the purchase leads to. */
  private showCompensation(pass: BattlePassRecord, boost: number): number {
    const extra = lateBuyerExp(pass, GameTime.Now);
    this.compensation.active = extra !== undefined;
    // Without extra experience the purchase moves the pass by the boost alone, and the hidden
    // labels stay untouched.
    if (extra === undefined) return Number(pass.level) + boost;
    // The extra experience is turned into a level first, and the boost is added to that. No
    // matching row counts as the top level. Were the top 50, a reached level of 45 with a boost of
    // 10 would give 50.
    const reached = Number(battlePassConfig.GetConfigByExp(pass.exp + extra)?._id ?? TOP_PASS_LEVEL);
    const level = Math.min(reached + boost, TOP_PASS_LEVEL);
    this.levelNow.string = `Lv.${pass.level}`;
    this.levelAfter.string = `Lv.${level}`;
    this.extraExp.string = String(extra);
    return level;
  }

  private showRewards(list: Node, upToLevel: number, boost: number): void {
    list.destroyAllChildren();
    // The boost cell goes in before the items and so stands first in the list.
    if (boost > 0) {
      const cell = this.boostPrefab.create();
      cell.getComponent(PassLevelUpItemCmpt)!.initParams(boost);
      list.addChild(cell);
    }
    // Takes the first reward of each row up to the limit; rows that have none for this track add
    // nothing.
    const stacks = battlePassConfig
      .GetArrConfig()
      .filter(({ _id }) => Number(_id) <= upToLevel)
      .flatMap((row) => row[paidTracks[this._params].rewards]?.[0] ?? []);
    showItemSums(list, this.itemPrefab, stacks);
  }
}
