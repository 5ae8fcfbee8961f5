/*
 * Shows the raid's tasks with a progress bar towards the first unclaimed chest. Opening the panel,
 * or a newDay event, asks for the raid record, and the callback rebuilds everything through show.
 * The chest row is looked up by pickLv, so show sets that before it fills the reward bubble and
 * the points. A claim in a task row only calls showPoints, which leaves the list standing.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { RichText } from '#engine/widgets/RichText';
import { addRow } from '#game/modes/raid/addRow';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { TeamraidTaskItemCmpt } from '#game/modes/raid/tasks/TeamraidTaskItemCmpt';
import { canOpenChest, nextChestLevel, raidPoints } from '#game/modes/raid/tasks/taskRules';
import { ShopManager } from '#game/shop/ShopManager';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { teamRaidAchievementRewardsConfigs, teamRaidTaskListConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** The raid's tasks, under the chest that their points lead to next. */
export class TeamraidTaskCmpt extends UICmpt {
  list: Node;
  itemPrefab: Prefab;
  progress: ProgressBar;
  progressLabel: Label;
  /** A bubble with the next chest's rewards. */
  rewardPop: Node;
  rewardList: Node;
  red: Node;
  pointsLQ: RichText;

  canPick = true;
  pickLv = 1;

  override start(): void {
    // After a lost reply the record arrives anew, and the reply may have been a claim's.
    this.listen(gameEvents, 'newDay', this.refetch);
    this.refetch();
  }

  private refetch(): void {
    TeamRaidMgr.Instance.teamRaidInfo(() => this.show());
  }

  show(): void {
    // The reply may come after the panel is destroyed, when there are no nodes left to fill.
    if (!this.isValid) return;
    this.pickLv = nextChestLevel();
    this.rewardPop.active = false;
    this.rewardList.destroyAllChildren();
    for (const reward of this.chest?.rewards ?? []) ShopManager.Instance.showAllItem(this.rewardList, reward);
    this.showPoints();
    this.list.destroyAllChildren();
    for (const group of teamRaidTaskListConfigs.getGroups()) {
      // The row calls showPoints with this panel as its receiver after a successful claim.
      addRow(this.list, this.itemPrefab, TeamraidTaskItemCmpt, [group, this.showPoints, this]);
    }
  }

  onTapPick(): void {
    // One tap target has two uses: it claims a chest that is ready, and otherwise toggles the
    // preview. After the last chest it does neither.
    if (this.canPick) TeamRaidMgr.Instance.teamRaidPickBox(this.pickLv, () => this.show());
    else if (this.chest) this.rewardPop.active = !this.rewardPop.active;
  }

  onTapReward(): void {
    openPanel(UIe.Prefab.teamraidTaskReward);
  }

  private get chest() {
    return teamRaidAchievementRewardsConfigs.GetConfig(this.pickLv);
  }

  private showPoints(): void {
    const points = raidPoints();
    // Undefined after the last chest, which leaves the bare points, a full bar and the closing
    // note.
    const need = this.chest?.points;
    this.canPick = this.red.active = canOpenChest();
    this.progressLabel.string = need ? `${points}/${need}` : String(points);
    // With 30 of 40 points the bar stands at 0.75 and the text below names the missing 10. With 50
    // of 40 it stops at 1.
    this.progress.progress = need ? Math.min(1, points / need) : 1;
    const note = lang.format(need ? 'raid_chestReady' : 'raid_allChests');
    this.pointsLQ.string =
      need && points < need
        ? textByIndex(Caption.pointsToChest, need - points)
        : `<outline color=black width=3>${note}</>`;
  }
}
