/*
 * Shows one guild task with its progress, rewards and claim button, and claims it on a tap.
 * Rewards are drawn once, as they come straight from the table row, while the title and button
 * depend on GuildMgr's state at the time. After a claim the cell doesn't redraw itself: it shows
 * the gains and leaves the refresh to its callback.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showGains } from '#game/city/rewards/showGains';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { amountOf } from '#game/social/guild/guildRules';
import { fillRewards } from '#game/social/guild/guildViews';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { Caption } from '#main/lang/codeTexts/Caption';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { textByIndex } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

/** A guild task. Its callback runs after the claim. */
export class GuildTaskItemCmpt extends UICmpt {
  declare _params: ConfigRow<'GuildTask'>;
  titleLabel: Label;
  receiveBtn: Node;
  caption: TranslateLabel;
  itemList: Node;
  /** The claimed mark. */
  draw: Node;

  /**
   * The tasks share one daily count and differ in their taskValue. With a count of 5, a task of 5
   * is finished and a task of 6 isn't.
   */
  private get isFinished(): boolean {
    return GuildMgr.Instance.getDailyCount() >= this._params.taskValue;
  }

  override start(): void {
    this.showStatic();
    this.show();
  }

  showStatic(): void {
    fillRewards(this.itemList, this._params.rewards);
  }

  show(): void {
    const guilds = GuildMgr.Instance;
    const { _id, taskDesc, taskValue } = this._params;
    this.titleLabel.string = `${taskDesc} (${guilds.getDailyCount()}/${taskValue})`;
    this.draw.active = guilds.getTaskPicked(_id);
    // The claimed mark and the button take turns, so one of them is visible at a time.
    this.receiveBtn.active = !this.draw.active;
    this.caption.text = this.isFinished ? 'Claim' : 'Unfinished';
    Utils.setGray(this.receiveBtn, !this.isFinished);
  }

  onTap(): void {
    const guilds = GuildMgr.Instance;
    const { _id, rewards } = this._params;
    // A grey button can still lead here, so the tap is answered with a reason rather than a
    // request.
    if (!this.isFinished) {
      Core.gui.toast(textByIndex(Caption.taskNotFinished));
      return;
    }
    if (guilds.getTaskPicked(_id)) {
      Core.gui.toast(textByIndex(Caption.claimed));
      return;
    }
    // The order of the ids must match the arguments of sendGetTaskReward below: experience,
    // activity, coins.
    const [exp, activity, coins] = [Item.guildExp, Item.guildActivity, Item.guildCoins].map((id) =>
      amountOf(rewards, id),
    );
    guilds.sendGetTaskReward(_id, exp, activity, coins, () => {
      // The reply's gains lack what went to the guild.
      showGains({}, [...rewards]);
      this.fun?.call(this.target);
    });
  }
}
