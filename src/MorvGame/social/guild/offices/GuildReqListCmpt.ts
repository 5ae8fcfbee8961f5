/*
 * Lists the players who want to join and keeps a notice for the empty list in step. The whole list
 * is fetched and rebuilt on opening and on two events, while an answered row removes itself and
 * calls back.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { fillList } from '#game/social/guild/guildViews';
import { UICmpt } from '#main/ui/UICmpt';

/** The applications to the own guild. */
export class GuildReqListCmpt extends UICmpt {
  list: Node;
  itemPrefab: Prefab;
  emptyNode: Node;

  override start(): void {
    this.listen(gameEvents, 'guildOutdated', this.show);
    // It also follows a lost reply.
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    const guilds = GuildMgr.Instance;
    guilds.getPlayerReqList(() => {
      if (!this.isValid) return;
      // Each row receives showEmpty as its callback, so answering the last applicant brings up the
      // notice without another fetch.
      const params = guilds.playerReqList.map((request) => [request, this.showEmpty, this]);
      fillList(this.list, this.itemPrefab, params);
      this.showEmpty();
    });
  }

  private showEmpty(): void {
    // Counts the rows present and not the fetched requests, because answered rows leave the list.
    // A row's reply may also come after the panel has closed.
    if (this.isValid) this.emptyNode.active = this.list.children.length === 0;
  }
}
