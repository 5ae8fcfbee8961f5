/*
 * Builds the mall once at its start: a milestone for each reward row, then the sections that the
 * player has unlocked. Afterwards the milestones are redrawn in place when the shop changes or a
 * new day begins, while each section listens for the new day itself.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { MallSection, ShopGiftListItemCmpt } from '#game/shop/side/ShopGiftListItemCmpt';
import { ShopGiftRewardItem } from '#game/shop/side/ShopGiftRewardItem';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { rechargeRewardGiftEventConfig, systemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

interface Section {
  type: number;
  title: TextKey;
  /** The setting with the level from which it is shown. */
  opens?: 'WeeklyGiftUnlock' | 'MonthlyGiftUnlock';
}

/**
 * The order here is the order on the page.
 */
const SECTIONS: readonly Section[] = [
  { type: MallSection.Free, title: 'mallFree' },
  { type: MallSection.Gems, title: 'mallGems' },
  { type: MallSection.Daily, title: 'mallDaily' },
  { type: MallSection.Weekly, title: 'mallWeekly', opens: 'WeeklyGiftUnlock' },
  { type: MallSection.Monthly, title: 'mallMonthly', opens: 'MonthlyGiftUnlock' },
];

/** The resource mall: sections of gifts, under the rewards for days with a purchase. */
export class ShopGiftUICmpt extends UICmpt {
  milestones: Node;
  list: Node;
  milestonePrefab: Prefab;
  sectionPrefab: Prefab;

  override start(): void {
    this.listen(Dispatcher, EventNames.SHOP_MODIFIED, this.showMilestones);
    this.listen(gameEvents, 'newDay', this.showMilestones);
    for (const { _id } of rechargeRewardGiftEventConfig.GetArrConfig()) {
      const node = this.milestonePrefab.create();
      // The milestone reads its row when it starts, so it gets the id before it is added.
      node.getComponent(ShopGiftRewardItem)!.initParams(_id);
      this.milestones.addChild(node);
    }
    for (const { type, title, opens } of SECTIONS) {
      // Sections without `opens` are shown to everyone. This is checked only at the start, so a
      // section unlocked later appears when the mall is next created. A missing setting counts as
      // level 0.
      if (opens && !hasPassed(systemConfigs[opens] ?? 0)) continue;
      const node = this.sectionPrefab.create();
      node.getComponent(ShopGiftListItemCmpt)!.initParams({ type, title: lang.format(title) });
      this.list.addChild(node);
    }
  }

  onClose(): void {
    // The opener's callback runs before the page closes, and opening without one is fine.
    this.fun?.call(this.target);
    this.doClose();
  }

  private showMilestones(): void {
    for (const milestone of this.milestones.getComponentsInChildren(ShopGiftRewardItem)) milestone.show();
  }
}
