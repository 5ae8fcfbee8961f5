import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { MallSection, ShopGiftListItemCmpt } from '#game/shop/side/ShopGiftListItemCmpt';
import { ShopGiftRewardItem } from '#game/shop/side/ShopGiftRewardItem';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { lang } from '#main/lang/Language';
import { rechargeRewardGiftEventConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

const SECTIONS = [
  [MallSection.Free, 'mallFree'],
  [MallSection.Gems, 'mallGems'],
  [MallSection.Daily, 'mallDaily'],
  [MallSection.Weekly, 'mallWeekly'],
  [MallSection.Monthly, 'mallMonthly'],
] as const;

/** The resource mall: sections of gifts, under the rewards for days with a purchase. */
export class ShopGiftUICmpt extends UICmpt {
  milestones: Node;
  list: Node;
  milestonePrefab: Prefab;
  sectionPrefab: Prefab;

  override start(): void {
    this.listen(Dispatcher, EventNames.SHOP_MODIFIED, this.showMilestones);
    for (const { _id } of rechargeRewardGiftEventConfig.GetArrConfig()) {
      const node = this.milestonePrefab.create();
      node.getComponent(ShopGiftRewardItem)!.initParams(_id);
      this.milestones.addChild(node);
    }
    for (const [type, title] of SECTIONS) {
      const node = this.sectionPrefab.create();
      node.getComponent(ShopGiftListItemCmpt)!.initParams({ type, title: lang.format(title) });
      this.list.addChild(node);
    }
  }

  private showMilestones(): void {
    for (const milestone of this.milestones.getComponentsInChildren(ShopGiftRewardItem)) milestone.show();
  }
}
