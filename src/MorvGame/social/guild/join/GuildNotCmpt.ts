/*
 * Offers a player without a guild the ways into one and leaves for the hub once one of them
 * succeeds. Joining from the list, the search, founding and quick joining all end in onJoined,
 * which looks at GuildMgr to tell an admission from a mere application. The list is fetched at the
 * start, on a timer and after an application.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { EditBox } from '#engine/widgets/EditBox';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { fillList } from '#game/social/guild/guildViews';
import { checkQuitCD } from '#game/social/guild/join/applying';
import { FIRST_GUILD_ID, LAST_GUILD_ID } from '#main/net/contracts/guild';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Guilds fill up, and their presidents change the terms. */
const REFRESH_SECONDS = 30;

/** What a player without a guild sees: suggestions, a search, founding and quick joining. */
export class GuildNotCmpt extends UICmpt {
  list: Node;
  itemPrefab: Prefab;
  editBox: EditBox;
  emptyNode: Node;

  override start(): void {
    this.listen(gameEvents, 'guildOutdated', this.onAnswered);
    this.fetchList();
    this.schedule(this.fetchList, REFRESH_SECONDS);
  }

  onTapFind(): void {
    const id = Number(this.editBox.string);
    // Text that isn't a number becomes NaN and fails the integer test, as does 12.5. Ids outside
    // the possible range are refused here without asking the server.
    if (!Number.isInteger(id) || id < FIRST_GUILD_ID || id > LAST_GUILD_ID) {
      TipsMgr.show('sryw');
      return;
    }
    GuildMgr.Instance.sendFind(id, (guild) =>
      openPanel(UIe.Prefab.guildReqInfo, guild, { onDone: this.onJoined, owner: this }),
    );
  }

  onTapCreate(): void {
    if (checkQuitCD()) openPanel(UIe.Prefab.guildCreate, null, { onDone: this.onJoined, owner: this });
  }

  onTapQuick(): void {
    if (checkQuitCD()) GuildMgr.Instance.sendRandomGuild(() => this.onJoined());
  }

  /** Gives way to the hub, unless the player has only applied. */
  onJoined(): void {
    if (!this.isValid) return;
    // A guild id means that the player is in. This panel closes through the hub's callback, after
    // the hub has drawn itself, so there is no gap between the two.
    if (GuildMgr.Instance.guildData?.id)
      openPanel(UIe.Prefab.guildmain, null, { onDone: this.doClose, owner: this });
    else this.fetchList();
  }

  private onAnswered(): void {
    const guilds = GuildMgr.Instance;
    // The player's own guild is fetched first, because the event doesn't tell whether an
    // application was accepted.
    guilds.getMyGuildInfo(() => (guilds.guildData ? this.onJoined() : this.fetchList()));
  }

  private fetchList(): void {
    const guilds = GuildMgr.Instance;
    // The two fetches run one after the other, and the list is drawn last: each row reads in its
    // start whether the player has applied to that guild.
    guilds.getGuildReqList(() => guilds.sendGetMyReq(() => this.isValid && this.showList()));
  }

  private showList(): void {
    const params = GuildMgr.Instance.guildReqList.map((guild) => [guild, this.onJoined, this]);
    fillList(this.list, this.itemPrefab, params);
    this.emptyNode.active = params.length === 0;
  }
}
