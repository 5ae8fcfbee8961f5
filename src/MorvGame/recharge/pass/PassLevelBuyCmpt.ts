/*
 * Lets the player choose a number of levels to buy and previews the rewards that would be
 * unclaimed at the new level. The buttons only change `level`; `show` then brings it into range
 * and redraws the price, the buttons and the lists from it. `onTap` checks the range and the
 * diamonds before it sends the purchase. A new day fetches the pass again, since its level decides
 * how many levels are left.
 */
import type { Prefab } from '#engine/Asset';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { canPay, diamonds } from '#game/city/items/purse';
import { showItemSums } from '#game/recharge/offerLists';
import { currentPass, isBought, PAID_TRACKS } from '#game/recharge/pass/passState';
import type { TwoFormButton } from '#game/recharge/TwoFormButton';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { lang } from '#main/lang/Language';
import { passTracks, TOP_PASS_LEVEL } from '#main/player/progress/battlePass';
import { battlePassConfig, systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** Sells levels of the battle pass for diamonds, and lists the rewards that would then wait. */
export class PassLevelBuyCmpt extends UICmpt {
  levelNow: Label;
  levelAfter: Label;
  count: Label;
  price: Label;
  minus: TwoFormButton;
  plus: TwoFormButton;
  most: TwoFormButton;
  /** One for each track. */
  lists: Node[];
  /** One for each paid track. */
  masks: Node[];
  itemPrefab: Prefab;

  /** The number of levels to buy. */
  level = 1;

  private get passLevel(): number {
    // Without a pass the level counts as 1.
    return Number(currentPass()?.level ?? 1);
  }

  private get levelsLeft(): number {
    return TOP_PASS_LEVEL - this.passLevel;
  }

  private get cost(): number {
    return this.level * systemConfigs.War_Order_Levels_Price;
  }

  override start(): void {
    this.listen(gameEvents, 'newDay', this.refetch);
    this.show();
    // The masks follow the order of `PAID_TRACKS`, while `lists` follows `passTracks`. They are
    // set here once, and `show` doesn't touch them.
    for (const [i, track] of PAID_TRACKS.entries()) this.masks[i].active = !isBought(track);
  }

  show(): void {
    // The lower bound wins: at the top of the pass 0 levels are left, yet `level` stays 1. The
    // check in `onTap` depends on this to refuse the purchase.
    this.level = Math.max(1, Math.min(this.level, this.levelsLeft));
    const goal = this.passLevel + this.level;
    this.price.string = String(this.cost);
    this.count.string = String(this.level);
    this.minus.setUsable(this.level > 1);
    for (const button of [this.plus, this.most]) button.setUsable(this.level < this.levelsLeft);
    this.levelNow.string = `${lang.format('cgupl')}${this.passLevel}`;
    this.levelAfter.string = `${lang.format('cgupl')}${goal}${lang.format('ljhdyxjl')}`;
    this.levelNow.fontSize = this.levelAfter.fontSize = lang.currentLanguage === 'cn' ? 36 : 28;
    // The preview covers the levels already reached as well as the new ones. At level 7 with 3 to
    // buy, the goal is 10, and unclaimed rewards of rows 1 to 10 are summed.
    const rows = battlePassConfig.GetArrConfig().filter(({ _id }) => Number(_id) <= goal);
    for (const [i, { claim, rewards }] of passTracks.entries()) {
      // A level without a claim record counts as unclaimed.
      const unclaimed = rows.filter(({ _id }) => !GameMgr.Instance.getBattlePass(_id)?.[claim]);
      showItemSums(
        this.lists[i],
        this.itemPrefab,
        unclaimed.flatMap((row) => row[rewards]?.[0] ?? []),
      );
    }
  }

  onEnterDown(): void {
    // The number may leave the range here, as `show` corrects it before anything is drawn.
    this.level--;
    this.show();
  }

  onEnterUp(): void {
    this.level++;
    this.show();
  }

  onEnterDD(): void {
    this.level = this.levelsLeft;
    this.show();
  }

  onTap(): void {
    // True only when no level is left, because `show` has already limited the number otherwise.
    if (this.level > this.levelsLeft) TipsMgr.show('wfgm');
    else if (!canPay(diamonds(this.cost))) TipsMgr.show('NoItem');
    else
      ShopManager.Instance.task_buyBattleLevel(this.level, () => {
        // The callback runs while this panel is still open; closing comes last.
        this.fun?.call(this.target);
        this.doClose();
      });
  }

  private refetch(): void {
    // The reply may come after the panel has closed, so it redraws only a valid one.
    GameMgr.Instance.sendGetPassData(() => this.isValid && this.show());
  }
}
