/*
 * Shows the live pushes as tabs over one shared detail area. `refreshAll` takes a new snapshot of
 * the packs, rebuilds the tabs and closes the screen when no pack is left, while `select` just
 * shows another entry of that snapshot. A tick each second updates the countdown, or refreshes
 * everything once the end times no longer match. Packs and tabs keep the same order, so one index
 * serves both.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { Toggle } from '#engine/widgets/Toggle';
import type { PackRow } from '#game/recharge/push/giftTiers';
import { buyPack, packPrice } from '#game/recharge/push/packSale';
import { type ActivePack, SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { discountText } from '#game/shop/discountText';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { UICmpt } from '#main/ui/UICmpt';

/** Sells the packs of all live pushes, a tab for each. */
export class TslbUICmpt extends UICmpt {
  title2: RichText;
  /** Its first child is the hidden template of the tabs. */
  tabList: Node;
  itemList: Node;
  price: Label;
  /** The discount's badge. */
  adv: Node;
  discount: Label;

  private packs: ActivePack[] = [];
  private selected = 0;

  override start(): void {
    SmartGiftPushMgr.Instance.markRedRead();
    this.refreshAll();
    this.schedule(this.tick, 1);
  }

  /** `data` is the pack's number, from "1". */
  onTap(_event: unknown, data: string): void {
    this.select(Number(data) - 1);
  }

  onChangeType(tab: Toggle): void {
    // A toggle that isn't among the tabs gives -1, which `select` treats as no pack.
    this.select(this.tabs.indexOf(tab.node));
  }

  onbuy(): void {
    buyPack(this.packs[this.selected]?.config, (next) => {
      // Without a next tier the bought pack leaves the list, so the selection returns to the first
      // tab. With one, the same tab stays selected.
      if (!next) this.selected = 0;
      if (this.isValid) this.refreshAll();
    });
  }

  override doClose(): void {
    SmartGiftPushMgr.Instance.notifyEntryUpdate();
    super.doClose();
  }

  private get tabs(): Node[] {
    // Skips the template, so that tab 0 belongs to pack 0.
    return this.tabList.children.slice(1);
  }

  private refreshAll(): void {
    this.packs = SmartGiftPushMgr.Instance.getActivePushedGifts();
    if (this.packs.length === 0) {
      this.doClose();
      return;
    }
    // `tabs` is a copy of the child list, so removing nodes doesn't disturb the loop.
    for (const tab of this.tabs) tab.destroy();
    for (const [i, { config }] of this.packs.entries()) {
      const tab = cloneNode(this.tabList.children[0]);
      tab.name = `button${i + 1}`;
      tab.active = true;
      tab.getComponentInChildren(Label)!.string = config.name ?? '';
      this.tabList.addChild(tab);
    }
    // Packs can vanish between refreshes: with tab 2 selected and one pack left, the selection
    // falls back to 0.
    if (this.selected >= this.packs.length) this.selected = 0;
    this.markTabs();
    this.showPack();
  }

  private select(index: number): void {
    if (this.packs[index] && index !== this.selected) {
      this.selected = index;
      this.showPack();
    }
    // Runs even when the selection stays the same, so that a tapped toggle agrees with `selected`
    // again.
    this.markTabs();
  }

  private markTabs(): void {
    for (const [i, tab] of this.tabs.entries()) tab.getComponent(Toggle)!.setSilently(i === this.selected);
  }

  private showPack(): void {
    // Needs a valid selection, which `refreshAll` and `select` ensure before they call this.
    const { config } = this.packs[this.selected];
    this.showTitle();
    this.showRewards(config);
    this.price.string = packPrice(config, '元');
    this.adv.active = !!config.discount;
    this.discount.string = discountText(config.discount);
  }

  private showRewards({ payReward = [] }: PackRow): void {
    this.itemList.destroyAllChildren();
    for (const reward of payReward) {
      ShopManager.Instance.showAllItem(this.itemList, reward, undefined, null, false, ({ node }) => {
        node.name = 'rewardItem';
      });
    }
  }

  private showTitle(): void {
    // The clamp keeps a push that ended since the last tick from showing negative time.
    const left = Math.max(0, this.packs[this.selected].activeEnd - GameTime.Now);
    this.title2.string = `${lang.format('pack_endsIn')} (${GameTime.GetResidueTimeOfHMS(left)})`;
  }

  private tick(): void {
    // The list is empty once `refreshAll` has closed the screen, and a late tick must not close it
    // again.
    if (this.packs.length === 0) return;
    const live = SmartGiftPushMgr.Instance.getActivePushedGifts();
    // Packs are compared by end time and position. When one ends, its place holds another time or
    // nothing, which triggers the refresh.
    const isUnchanged = this.packs.every(({ activeEnd }, i) => activeEnd === live[i]?.activeEnd);
    if (isUnchanged) this.showTitle();
    else this.refreshAll();
  }
}
