/*
 * Draws a guild's row from one of two sources, chosen by `type`: the player's own row reads the
 * current record from `GuildMgr` at each access, the others use the record passed as parameters.
 * The rank follows the same choice. A tap hands that record to the guild's panel; without a
 * record, nothing is drawn and a tap does nothing.
 */
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { seatsText } from '#game/social/guild/guildRules';
import { showFlag } from '#game/social/guild/guildViews';
import { lang } from '#main/lang/Language';
import type { GuildSummary } from '#main/net/contracts/guild';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** The `type` of the row that shows the player's own guild. */
export const OWN_GUILD = '1';

/**
 * These are parts of image paths, not shown text, so translating them would break the loading
 * below. The index is the rank less one.
 */
const RIBBONS = ['第一', '第二', '第三'];

/** A guild's row in the rank list. */
export class GuildRankItemCmpt extends UICmpt {
  declare _params: GuildSummary | undefined;
  guildNameLabel: Label;
  leaderNameLabel: Label;
  guildLevelLabel: Label;
  guildRankLabel: Label;
  guildMembersLabel: Label;
  expLabel: Label;
  guildFlagSprite: Sprite;
  /** The medal and its ribbon. */
  ots: Sprite;
  otsBg: Sprite;
  /**
   * Must be set before the row is drawn, since it selects the record; a later change shows only
   * after another `show`.
   */
  type = '';

  private get guild(): GuildSummary | undefined {
    return this.type === OWN_GUILD ? GuildMgr.Instance.guildData : this._params;
  }

  override onEnable(): void {
    if (this.isStarted) this.show();
  }

  override start(): void {
    this.show();
  }

  show(): void {
    const { guild } = this;
    // Leaves the labels as they were when there is no guild to show.
    if (!guild) return;
    this.guildNameLabel.string = guild.name;
    this.guildLevelLabel.string = lang.format('Level', guild.level);
    this.leaderNameLabel.string = lang.format('leaderName', guild.guildLeader);
    this.guildMembersLabel.string = seatsText(guild);
    this.expLabel.string = String(guild.exp ?? 0);
    showFlag(this.guildFlagSprite, guild.flag);
    this.showRank(this.type === OWN_GUILD ? GuildMgr.Instance.getMyRank() : (guild.rank ?? 0));
  }

  onTap(): void {
    if (this.guild) openPanel(UIe.Prefab.guildReqInfo, this.guild);
  }

  private showRank(rank: number): void {
    // Rank 1 takes entry 0. Rank 0 looks up index -1 and rank 4 index 3; both give `undefined`,
    // which hides the medal and its ribbon.
    const ribbon = RIBBONS[rank - 1];
    this.guildRankLabel.string = rank > 0 ? String(rank) : lang.format('notRank');
    this.ots.node.active = this.otsBg.node.active = !!ribbon;
    if (!ribbon) return;
    RES.loadImgUiAsync(`Guild/Rank/${rank}`, this.ots);
    RES.loadImgUiAsync(`Guild/Rank/${ribbon}`, this.otsBg);
  }
}
