/*
 * Lists the configured reward for RAID_AD and keeps the button, countdown and remaining count
 * current once a second. The display and the tap both ask extraRewardWait, so a tap during a wait
 * does nothing. After a watch the panel redraws itself and then calls back to its opener.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { extraRewardState, extraRewardWait } from '#game/modes/raid/lobby/extraReward';
import { cardHelpsWithAds, playsVideos } from '#game/shop/ads';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { RAID_AD } from '#main/net/contracts/raid';
import { adConfig } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Offers the raid's extra reward for a video. The callback runs after each watch. */
export class TeamraidAdCmpt extends UICmpt {
  question: Label;
  list: Node;
  itemPrefab: Prefab;
  itemTimeLabel: Label;
  timesLabel: Label;
  adBtn: Node;
  cardtips: Node;

  override start(): void {
    // A missing config row or reward leaves the list empty.
    for (const { id, count } of adConfig.GetConfig(RAID_AD)?.Reward ?? []) {
      const cell = this.itemPrefab.create();
      this.list.addChild(cell);
      cell.getComponent(ItemCmpt)!.showReward(id, count);
    }
    this.question.string = lang.format(playsVideos() ? 'raid_extraQuestion' : 'raid_extraFree');
    this.cardtips.active = cardHelpsWithAds();
    this.showTime();
    this.schedule(this.showTime, 1);
  }

  showTime(): void {
    const wait = extraRewardWait();
    // The button and the countdown take turns: a wait of 0 shows the button, a wait of 90 the
    // countdown.
    this.adBtn.active = wait === 0;
    this.itemTimeLabel.node.active = wait > 0;
    this.itemTimeLabel.string = GameTime.GetResidueTime1(wait);
    this.timesLabel.string = lang.format('todayremaintimes') + Math.max(0, extraRewardState().adPickTimes);
  }

  onTapAd(): void {
    if (extraRewardWait() > 0) return;
    ShopManager.Instance.adPickFree(RAID_AD, () => {
      // The panel may have closed in the meantime, so its labels are touched only while it is
      // valid. The opener's callback runs either way.
      if (this.isValid) this.showTime();
      this.fun?.call(this.target);
    });
  }

  onTapCard(): void {
    openPanel(UIe.Prefab.monthCardPop);
  }
}
