/*
 * Fetches three lists of players, shows the one of the chosen tab and sends invitations for a raid
 * room or an elite stage. `isTeam` is read once in `start` and decides which manager later
 * requests go to. A refresh stores the three lists together and redraws through `onTapChange`, so
 * switching tabs needs no request. The recruit wait is kept in `TeamRaidMgr`, not here, so it
 * outlasts the panel and is shared by both kinds of invitation.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import { addRow } from '#game/modes/raid/addRow';
import { PvpEliteItemCmpt } from '#game/modes/raid/invites/PvpEliteItemCmpt';
import { PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { openChat } from '#game/social/chat/openChat';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { isGuildOpen } from '#game/social/guild/guildRules';
import { GameTime } from '#main/core/time/GameTime';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { ChatTag, ChatType } from '#main/net/contracts/chat';
import type { RaiderRecord } from '#main/net/contracts/raid';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const Tab = { recommended: '1', friends: '2', guild: '3' } as const;
const NOBODY: Record<string, TextKey> = {
  [Tab.recommended]: 'raid_nobodyOnline',
  [Tab.friends]: 'raid_noFriendOnline',
  [Tab.guild]: 'raid_noGuildmateOnline',
};
const DEFAULT_LEVEL = { team: 1, elite: 3 };
const RECRUIT_SECONDS = 30;
const CHAT_ADD_FRIENDS = '4';

/** Invites players into the player's room: one by one, a whole list, or by a post in the chat. */
export class PvpEliteMainCmpt extends UICmpt {
  declare _params: number | null | undefined;
  playerList: Node;
  playerItem: Prefab;
  emptyNode: Node;
  /** The guild's tab. */
  guildBtn: Node;
  /** Add friends, join a guild, refresh, invite all and recruit. */
  friendBtn: Node;
  addGuildBtn: Node;
  HYPBtn: Node;
  YJYQBtn: Node;
  ZMBtn: Button;

  recommendList: RaiderRecord[] = [];
  friendList: RaiderRecord[] = [];
  guildList: RaiderRecord[] = [];
  nowLv = DEFAULT_LEVEL.team;
  nowType: string = Tab.recommended;
  /** Without a raid room the invitations are those of the elite stages. */
  private isTeam = false;

  override start(): void {
    this.isTeam = TeamRaidMgr.Instance.isTeam;
    // Only null or undefined takes the default, which is 1 for a raid and 3 for an elite stage.
    this.nowLv = this._params ?? DEFAULT_LEVEL[this.isTeam ? 'team' : 'elite'];
    this.guildBtn.active = isGuildOpen();
    this.listen(gameEvents, 'PVPELITE_CHANGELEVEL', this.onRoomFilled);
    this.schedule(this.showRecruit, 1);
    this.showRecruit();
    // The first fetch also draws the first tab, once its reply arrives.
    this.onTapHYP();
  }

  onTapChange(_toggle: Toggle | null, tab: string): void {
    // Set before `players` is read, since that getter picks its list by the current tab.
    this.nowType = tab;
    const { players } = this;
    // A player without a guild gets the button to join one in place of refresh and invite all, and
    // a text of its own.
    const needsGuild = tab === Tab.guild && !GuildMgr.Instance.guildData?.id;
    this.friendBtn.active = tab === Tab.friends;
    this.addGuildBtn.active = needsGuild;
    this.HYPBtn.active = this.YJYQBtn.active = !needsGuild;
    this.ZMBtn.node.active = tab === Tab.recommended;
    this.emptyNode.active = players.length === 0;
    Utils.setGray(this.YJYQBtn, this.emptyNode.active);
    this.emptyNode.getComponentInChildren(Label)!.string = lang.format(
      needsGuild ? 'raid_noGuild' : NOBODY[tab],
    );
    this.playerList.destroyAllChildren();
    for (const player of players) {
      const row = addRow(this.playerList, this.playerItem, PvpEliteItemCmpt, player);
      // The row sends this level with its invitation, and its `start` reads `isTeam`, so both are
      // handed over right after it is made.
      row.nowLv = this.nowLv;
      row.isTeam = this.isTeam;
    }
  }

  onTapHYP(): void {
    PvpEliteMgr.Instance.sendPvpEliteInviteList(this.nowLv, this.isTeam, (reply) => {
      // The panel may have been closed while the request was under way, and its nodes can't be
      // redrawn then.
      if (!this.isValid) return;
      this.recommendList = reply.recommendList ?? [];
      this.friendList = reply.friendList ?? [];
      this.guildList = reply.guildList ?? [];
      // Redraws the tab that is open now, which may not be the one that was open when the request
      // was sent.
      this.onTapChange(null, this.nowType);
    });
  }

  onTapYJYQ(): void {
    if (this.players.length === 0) {
      TipsMgr.show('farmvisit4');
      return;
    }
    const store = PvpEliteMgr.Instance;
    // Entries without a `sid` are dropped, because returning an empty array from `flatMap` adds
    // nothing to the result.
    const invitees = this.players.flatMap(({ sid, account }) => (sid ? { sid, account } : []));
    const onSent = () => this.showWaits();
    if (this.isTeam) TeamRaidMgr.Instance.sendInvite(invitees, this.nowLv, onSent);
    else store.sendEliteInvite(invitees, this.nowLv, onSent);
    // For elite stages the recommended tab also sends one robot invitation, next to the request
    // for the listed players.
    if (!this.isTeam && this.nowType === Tab.recommended) store.sendEliteInviteRobot(this.nowLv);
  }

  onTapZM(): void {
    // A tap during the wait does nothing, whichever kind of room started it.
    if (TeamRaidMgr.Instance.zmcd > GameTime.Now) return;
    if (this.isTeam) {
      TeamRaidMgr.Instance.onTapZM(this.nowLv);
      this.startRecruitWait();
      return;
    }
    // The chat post and the wait both follow the reply about the room, so there is no post before
    // that. For a raid the wait starts at once.
    PvpEliteMgr.Instance.sendEliteRoom(this.nowLv, () => {
      FriendMgr.Instance.sendChat(ChatTag.Invitation, ChatType.EliteRoom, '', this.nowLv, '');
      this.startRecruitWait();
    });
  }

  onTapJRGH(): void {
    this.doClose();
    openPanel(UIe.Prefab.guildNot);
  }

  onTapTJHY(): void {
    this.doClose();
    openChat(CHAT_ADD_FRIENDS);
  }

  onTapHelp(): void {
    openPanel(UIe.Prefab.rule, 'team');
  }

  private get players(): RaiderRecord[] {
    if (this.nowType === Tab.friends) return this.friendList;
    return this.nowType === Tab.guild ? this.guildList : this.recommendList;
  }

  private showWaits(): void {
    if (!this.isValid) return;
    // `watchTime` is called on every row, and those without a wait stop their timers again by
    // themselves.
    for (const row of this.playerList.getComponentsInChildren(PvpEliteItemCmpt)) row.watchTime();
  }

  private startRecruitWait(): void {
    // At 100 this stores 130, and `showRecruit` counts down from 30. It is stored even if the
    // panel has closed, and only the redraw is skipped.
    TeamRaidMgr.Instance.zmcd = GameTime.Now + RECRUIT_SECONDS;
    if (this.isValid) this.showRecruit();
  }

  private showRecruit(): void {
    const left = TeamRaidMgr.Instance.zmcd - GameTime.Now;
    const caption = lang.format('chatfbzm');
    // The button works again at exactly 0. Until then it is grey, and its caption has the seconds
    // on a line above.
    this.ZMBtn.interactable = left <= 0;
    Utils.setGray(this.ZMBtn, left > 0);
    this.ZMBtn.node.getComponentInChildren(Label)!.string = left > 0 ? `${left}s\n${caption}` : caption;
  }

  private onRoomFilled(change: number): void {
    // Other values of the event leave the panel open.
    if (change === 1) this.doClose();
  }
}
