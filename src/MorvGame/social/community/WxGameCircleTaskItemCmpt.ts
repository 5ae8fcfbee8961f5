/*
 * Draws a game circle task on start and pops up its rewards after a claim. Both times the rewards
 * come from the manager, looked up by the task's id.
 */
import { escapeMarkup } from '#engine/widgets/markup';
import { CommunityTaskRow } from '#game/social/community/CommunityTaskRow';
import { GameCircleMgr } from '#game/social/community/GameCircleMgr';
import type { GameCircleTask } from '#main/net/contracts/community';
import type { Reply } from '#main/player/records';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** A task of the game circle. */
export class WxGameCircleTaskItemCmpt extends CommunityTaskRow {
  declare _params: GameCircleTask;
  protected readonly manager = GameCircleMgr.Instance;

  override start(): void {
    const { id, name } = this._params;
    // showTask takes rich text, so markup characters in the name have to be escaped to appear as
    // written.
    this.showTask(escapeMarkup(name), this.manager.getTaskRewards(id));
  }

  onGo(): void {
    if (this.go.active) this.manager.openGameClub();
  }

  /** Shows the task's own rewards, since a reply's `items` are the player's new totals. */
  protected showClaimed({ gemList, equipmentList }: Reply): void {
    const items = this.manager.getTaskRewards(this._params.id);
    // With no rewards for the task and no gems or equipment in the reply, no pop-up opens.
    if (items.length === 0 && !gemList && !equipmentList) return;
    const params = { items, gemList, equipmentList };
    openPanel(UIe.Prefab.rewardPopOld, params);
  }
}
