/*
 * Runs the chat screen, where `tab` and `partner` decide what is shown. `showTab` switches the
 * panels and empties the list, and the refresh for that tab fills it again from what FriendMgr
 * holds. Chat, friend and reconnect events lead back into the same refreshes, which mark listed
 * messages read before the red points are recomputed. Sent text passes the word filter on its way
 * to FriendMgr and returns to its box if that fails. Replies can arrive after the screen is gone,
 * so callbacks check `isValid` before they touch its nodes.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { ScrollView } from '#engine/widgets/ScrollView';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { dressBadge } from '#game/redpoint/dressBadge';
import { ChatEmojiItemCmpt } from '#game/social/chat/ChatEmojiItemCmpt';
import { quickJoin } from '#game/social/chat/invitations';
import { MessageRows } from '#game/social/chat/MessageRows';
import type { ChatOpening } from '#game/social/chat/openChat';
import type { ChatPartner } from '#game/social/events';
import { FriendRowType, fillFriendRows } from '#game/social/friends/FriendItemCmpt';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { GameMgr } from '#game/social/GameMgr';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { isGuildOpen } from '#game/social/guild/guildRules';
import { showFlag } from '#game/social/guild/guildViews';
import { openGuild } from '#game/social/guild/openGuild';
import { showBeginning } from '#game/social/players/playerViews';
import { tellWhenFull } from '#game/social/tellWhenFull';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import {
  ChatChannel,
  type ChatMessage,
  ChatTag,
  ChatType,
  EMOJI_COUNT,
  KEPT_CHAT_MESSAGES,
} from '#main/net/contracts/chat';
import type { PersonRecord } from '#main/net/contracts/friend';
import { NetworkClient } from '#main/net/NetworkClient';
import { SPlayer } from '#main/player/SPlayer';
import { guildSystemConfigs, systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * The values count from 1 and are also positions: value minus one is the index in `btnChatNode1`
 * and in the panels of `showTab`. They arrive as text from toggles and from the opening parameter.
 */
enum Tab {
  World = 1,
  Recruit = 2,
  Private = 3,
  Friends = 4,
  Guild = 5,
}

/** The tabs that list a channel: which messages, and what they say while there are none. */
const FEEDS = {
  [Tab.World]: { tag: ChatTag.Chat, channel: ChatChannel.World, quiet: 'chatQuietWorld' },
  [Tab.Recruit]: { tag: ChatTag.Invitation, channel: ChatChannel.World, quiet: 'chatQuietRecruit' },
  [Tab.Guild]: { tag: ChatTag.Chat, channel: ChatChannel.Guild, quiet: 'chatQuietGuild' },
} as const;

/** The chat screen: world, recruitment, private and guild chat, and the pages for friends. */
export class ChatExternalMainCmpt extends UICmpt {
  /**
   * Text such as '4' names a tab, an object is a friend to talk to, and nothing means the world
   * tab.
   */
  declare _params: ChatOpening | null | undefined;
  btnChatNode1: Toggle[];
  panelNode1: Node;
  panelNode2: Node;
  panelNode3: Node;
  panelNode4: Node;
  panelNode5: Node;
  red1: Node;
  red2: Node;
  red3: Node;
  red4: Node;
  red4_1: Node;
  red4_2: Node;
  red5: Node;
  closeNote: Node;

  // Messages
  playerListBox: Node;
  playerList: Node;
  playerItem: Prefab;
  quietNode: Node;
  quietLabel: Label;
  editBox: EditBox;
  editBoxSL: EditBox;
  editBoxGH: EditBox;
  emojiNode: Node;
  emojiList: Node;
  emojiItem: Prefab;

  // The private tab
  FiendNameLabel: Label;
  returnBtn: Node;
  sendChatNode: Node;
  sendChatNodeHW: Node;
  fiendNOTchat: Node;

  // The friends tab
  playerItemFriend: Prefab;
  friendToggles: Toggle[];
  panelNode4_1: Node;
  panelNode4_2: Node;
  playerList1: Node;
  playerList2: Node;
  noFriendsNode: Node;
  noFriendsLabel: Label;
  noPlayersNode: Node;
  friendNum: Label;
  decsLb: Label;
  decsLb1: Label;
  frienServer: Label;
  ownIdLabel: Label;
  editBoxFriend: EditBox;

  // The guild tab
  guildgoto: Node;
  guildadd: Node;
  guildnotopen: Node;
  guildInput: Node;
  /** Takes the place of the input for a player without a guild. */
  guildMuted: Node;
  guildNameLabel: Label;
  guildNoticeLabel: Label;
  guildFlagSprite: Sprite;

  private tab = Tab.World;
  /**
   * Undefined on the private tab means the list of conversations. It survives a change to another
   * tab, so coming back opens the same conversation again.
   */
  private partner: ChatPartner | undefined;
  /** The text that was last given back to its box. */
  private returned: { box: EditBox; typed: string; text: string; since: number } | undefined;
  /**
   * Created in `start`; `showTab` uses it and must not run earlier.
   */
  private rows: MessageRows;

  override onLoad(): void {
    const boxes = [this.editBox, this.editBoxSL, this.editBoxGH];
    for (const box of boxes) box.placeholder = lang.format('chatWrite');
    tellWhenFull(...boxes);
    this.editBoxFriend.placeholder = textByIndex(Caption.enterPlayerId);
  }

  /**
   * The order matters: the rows exist before anything can list messages, and the listeners are in
   * place before the dispatch, which is meant for this screen too. At that point `tab` is still
   * the world tab, so the friend update only refreshes the red points.
   */
  override start(): void {
    const friends = FriendMgr.Instance;
    this.rows = new MessageRows(this.playerListBox.getComponent(ScrollView)!, this.playerItem);
    this.listen(Dispatcher, 'CHAT_UPDATE', this.onChatUpdate);
    this.listen(Dispatcher, 'CHAT_CLOSE', this.closeMain);
    this.listen(Dispatcher, 'FRIEND_UPDATE', this.onFriendUpdate);
    this.listen(Dispatcher, 'CHAT_FRIEND_CLICK', this.talkTo);
    this.listen(gameEvents, 'chatResumed', this.onResumed);
    // Set before the dispatch, so that listeners already see it.
    friends.isFirst = true;
    Dispatcher.dispatch('FRIEND_UPDATE');
    friends.sendRecommendList();
    this.addEmojis();
    const opening = this._params;
    // `Number` turns '3' into 3, while undefined gives NaN and null gives 0, which both fall back
    // to the world tab.
    if (opening && typeof opening === 'object') this.talkTo(opening);
    else this.showTab(Number(opening) || Tab.World);
    this.showGuild();
  }

  /**
   * The note about closing is hidden exactly while a tap outside would be ignored.
   */
  override update(): void {
    this.closeNote.active = !this.hasDraft;
  }

  /**
   * Runs however the panel is removed, so the conversation is also left when `closeMain` was not
   * the way out.
   */
  override onDestroy(): void {
    FriendMgr.Instance.leaveConversation();
  }

  /** Lets the city's button drop its red point for the messages that were read. */
  closeMain(): void {
    Dispatcher.dispatch('CHAT_UPDATE', true);
    this.doClose();
  }

  /** Spares the text that the player is typing. */
  onTapOutside(): void {
    if (!this.hasDraft) this.closeMain();
  }

  /**
   * Text in a box that isn't live doesn't count, so a draft on a hidden tab doesn't keep the
   * screen open. Spaces do count, since nothing is trimmed here.
   */
  private get hasDraft(): boolean {
    const boxes = [this.editBox, this.editBoxSL, this.editBoxGH, this.editBoxFriend];
    return boxes.some(({ node, string }) => node.isLive && string);
  }

  // Tabs

  onTapChange(_toggle: Toggle, tab: string): void {
    // A tap on the current tab is ignored, which keeps its list and scroll position.
    if (Number(tab) !== this.tab) this.showTab(Number(tab));
  }

  /**
   * `tab` is set first because the refreshes at the end read it. The rows are cleared because
   * another tab brings other messages, and `MessageRows` can only follow additions at the end of
   * the same list.
   */
  private showTab(tab: Tab): void {
    this.tab = tab;
    // Silent, so that marking the toggle doesn't count as a tap and call `onTapChange`.
    this.btnChatNode1[tab - 1].setSilently(true);
    const panels = [this.panelNode1, this.panelNode2, this.panelNode3, this.panelNode4, this.panelNode5];
    for (const [index, panel] of panels.entries()) panel.active = index + 1 === tab;
    this.playerListBox.active = tab !== Tab.Friends;
    this.emojiNode.active = false;
    // Hidden for every tab; `updateShow` shows it again for a feed without messages.
    this.quietNode.active = false;
    this.rows.clear();
    if (tab === Tab.Private) this.updateShowFriendChat();
    else if (tab === Tab.Friends) this.onTapChangeFriend(undefined, '1');
    else this.updateShow();
  }

  /**
   * The picker closes on any chat update, whatever caused it.
   */
  private onChatUpdate(): void {
    this.updateShow();
    this.emojiNode.active = false;
  }

  /** Lists the current tab's messages and marks them read. */
  updateShow(): void {
    const friends = FriendMgr.Instance;
    const { tab, partner } = this;
    // A new message may prove that a returned text did go out, so this is checked on each refresh.
    this.dropReturned();
    if (tab === Tab.Private && partner) {
      // Marked read before the red points are computed at the end, or the conversation just opened
      // would still light its own.
      friends.markConversationRead(partner.account);
      // Keeps the newest messages; a shorter list is shown whole.
      this.showMessages(friends.chatFirendList.slice(-KEPT_CHAT_MESSAGES));
    } else if (tab === Tab.Private) {
      this.showConversations();
    } else if (tab !== Tab.Friends) {
      // The private and friends tabs are ruled out by now, so `tab` is a key of `FEEDS`.
      const { tag, channel, quiet } = FEEDS[tab];
      // World chat and recruitment share a channel and differ only by tag. Filtering keeps the
      // message objects themselves, by which `MessageRows` recognises its rows.
      const messages = friends.chatList.filter((each) => each.tag === tag && each.channel === channel);
      this.showMessages(messages);
      this.quietNode.active = !messages.length;
      this.quietLabel.string = lang.format(quiet);
    }
    this.setRed();
  }

  private showMessages(messages: readonly ChatMessage[]): void {
    this.rows.show(messages);
    // The flag is set on the objects that FriendMgr's lists hold, which is how reading here
    // reaches the unread checks.
    for (const message of messages) message.isRead = true;
  }

  setRed(): void {
    const friends = FriendMgr.Instance;
    const isUnread = (tab: keyof typeof FEEDS) =>
      friends.chatChannelRed(FEEDS[tab].tag, FEEDS[tab].channel, '');
    this.red1.active = isUnread(Tab.World);
    this.red2.active = isUnread(Tab.Recruit);
    this.red3.active = friends.chatFriendListRed();
    this.red4.active = friends.getRedFriend();
    // Lit by news about recommendations, or until the second friends page has been opened, which
    // sets `isFirstCZ`.
    this.red4_1.active = friends.getRedRecommend() || !friends.isFirstCZ;
    // Tells the badge that only the unopened page is behind it, not news.
    dressBadge(this.red4_1, !friends.getRedRecommend());
    this.red4_2.active = friends.getRedPower();
    this.red5.active = isUnread(Tab.Guild);
  }

  // Sending

  onTapsSend(): void {
    this.sendText(this.editBox, ChatChannel.World);
  }

  onTapsSendSL(): void {
    // Without a partner there is no receiver, so the text is dropped instead of sent.
    if (this.partner) this.sendText(this.editBoxSL, ChatChannel.Private, this.partner);
    else this.editBoxSL.string = '';
  }

  onTapsSendGH(): void {
    // Blank input ends here, before the guild is checked, so it brings up no tip.
    if (!this.editBoxGH.string.trim()) return;
    if (!isGuildOpen()) {
      TipsMgr.show(lang.format('yhdj6', guildSystemConfigs.Guild_Open));
      return;
    }
    // Membership is judged on the reply. `sendText` reads the box only then, so it sends what
    // stands there at that moment, not at the tap.
    GuildMgr.Instance.getMyGuildInfo(() => {
      if (!GuildMgr.Instance.guildData?.id) Core.gui.toast(textByIndex(Caption.joinGuildFirst));
      else if (this.isValid) this.sendText(this.editBoxGH, ChatChannel.Guild);
    });
  }

  /** The receiver is fixed now, since the player may open another conversation before the filter answers. */
  private sendText(box: EditBox, channel: ChatChannel, to?: ChatPartner): void {
    // Text of nothing but spaces becomes empty: the box is cleared and nothing is sent.
    const typed = box.string.trim();
    // Cleared at once, so that a second tap can't send the same text again.
    box.string = '';
    // Taken before the filter is asked, so that `hasSent` is given a time from before the sending.
    const since = GameTime.Now;
    const giveBack = (text: string) => {
      // Partners are compared as objects. Leaving and choosing the same friend from the list makes
      // a new one, so the text isn't returned then. World and guild messages have no receiver and
      // skip this comparison.
      const isSameTalk = this.isValid && (!to || to === this.partner);
      // Anything typed since then stays; the failed text is given up instead.
      if (!isSameTalk || box.string) return;
      box.string = typed;
      // The box gets the words as typed, while `text` keeps the filtered form, since that is what
      // a message that went out would contain.
      this.returned = { box, typed, text, since };
      // The message may have arrived before its failure was reported, and then the box is emptied
      // again at once.
      this.dropReturned();
    };
    const pass = (text: string) => send(ChatType.Text, text, channel, to, () => giveBack(text));
    // If the filter itself fails there is no filtered text, so the typed one is remembered.
    if (typed) GameMgr.Instance.chatWord(typed, pass, false, () => giveBack(typed));
  }

  /** Empties a box whose text was sent after all: only the reply was lost. */
  private dropReturned(): void {
    const { returned } = this;
    if (!returned || !FriendMgr.Instance.hasSent(returned.text, returned.since)) return;
    // Only an untouched box is emptied. If 'hello' was returned and has become 'hello there', it
    // is a new draft and stays.
    if (returned.box.string === returned.typed) returned.box.string = '';
    this.returned = undefined;
  }

  onTapShowEmoji(_touch: Touch, state: string): void {
    // The layout passes '1' to open the picker; any other text closes it.
    this.emojiNode.active = state === '1';
  }

  private addEmojis(): void {
    for (let number = 1; number <= EMOJI_COUNT; number++) {
      const cell = this.emojiItem.create();
      // The cell calls the function with the third entry as `this`, so `sendEmoji` needs no
      // binding. The number is text because it becomes the message's content.
      cell.getComponent(ChatEmojiItemCmpt)!.initParams([String(number), this.sendEmoji, this]);
      this.emojiList.addChild(cell);
    }
  }

  private sendEmoji(number: string): void {
    const { tab, partner } = this;
    // Emoji skip the word filter and aren't given back on failure. On the private tab without a
    // partner nothing is sent.
    if (tab !== Tab.Private)
      send(ChatType.Emoji, number, tab === Tab.Guild ? ChatChannel.Guild : ChatChannel.World);
    else if (partner) send(ChatType.Emoji, number, ChatChannel.Private, partner);
  }

  onTapsJoin(): void {
    quickJoin();
  }

  // Private chat

  firendReturn(): void {
    // Cleared before `showTab`, which would otherwise load the same conversation again.
    this.partner = undefined;
    FriendMgr.Instance.leaveConversation();
    this.showTab(Tab.Private);
  }

  private talkTo(partner: ChatPartner): void {
    this.partner = partner;
    this.showTab(Tab.Private);
  }

  updateShowFriendChat(): void {
    const { partner } = this;
    // An empty name falls back to the general title as well as a missing partner does.
    this.FiendNameLabel.string = partner?.accountName || textByIndex(Caption.privateMessage);
    this.sendChatNode.active = !!partner;
    this.returnBtn.active = !!partner;
    // Both stay hidden during a conversation; `showConversations` turns one of them on when there
    // is no partner.
    this.sendChatNodeHW.active = false;
    this.fiendNOTchat.active = false;
    if (!partner) {
      this.updateShow();
      return;
    }
    const { sid, account } = partner;
    // The refresh waits for the history. `updateShow` reads the tab and partner afresh, so a late
    // reply refreshes whatever is open by then.
    FriendMgr.Instance.getChatHistory(ChatTag.Chat, ChatType.Text, sid, account, ChatChannel.Private, () => {
      if (this.isValid) this.updateShow();
    });
  }

  private showConversations(): void {
    const talks = FriendMgr.Instance.getFriendChat();
    // A tap turns the friend's record into a partner, whose fields have other names: `id` becomes
    // `accountUid`.
    fillFriendRows(this.playerList, this.playerItemFriend, FriendRowType.Conversation, talks, (friend) =>
      this.talkTo({
        sid: friend.sid,
        account: friend.account,
        accountName: friend.name,
        accountUid: friend.id,
      }),
    );
    this.sendChatNodeHW.active = talks.length > 0;
    this.fiendNOTchat.active = !talks.length;
  }

  /** Messages may have been lost while the connection was down. */
  private onResumed(): void {
    // Only the private tab asks for its history again; with no partner open this just lists the
    // conversations.
    if (this.tab === Tab.Private) this.updateShowFriendChat();
  }

  // Friends

  onTapChangeFriend(_toggle: Toggle | undefined, page: string): void {
    this.friendToggles[Number(page) - 1].setSilently(true);
    this.panelNode4_1.active = page === '1';
    this.panelNode4_2.active = page === '2';
    // Set before the refresh below, whose `setRed` then no longer lights the badge for an unopened
    // page.
    if (page === '2') FriendMgr.Instance.isFirstCZ = true;
    this.onFriendUpdate();
  }

  onTapFind(): void {
    // A copied id has its caption before it.
    const id = this.editBoxFriend.string.replace(/^.*[:：]/, '').trim();
    // The caption ends at the last colon, ASCII or full-width, so 'ID: 1234' leaves '1234'. The
    // player's own id is compared as text and refused before any request.
    if (!id || id === String(SPlayer.Inst.id)) {
      Core.gui.toast(textByIndex(id ? Caption.cannotBefriendYourself : Caption.enterPlayerId));
      return;
    }
    FriendMgr.Instance.sendgetInfoById(id, (player) => this.isValid && this.showFound(player), true);
  }

  onTapHYP(): void {
    FriendMgr.Instance.sendRecommendList();
  }

  onTapYJZS(): void {
    FriendMgr.Instance.sendQuickPower();
  }

  onTapLQTL(): void {
    openPanel(UIe.Prefab.friendReceive);
  }

  onTapBlack(): void {
    openPanel(UIe.Prefab.friendBlack);
  }

  private onFriendUpdate(): void {
    if (this.tab === Tab.Friends) this.showFriendPage();
    else if (this.tab === Tab.Private && !this.partner) this.showConversations();
    this.setRed();
  }

  /** Builds only the visible page. Turning to the other page calls this again. */
  private showFriendPage(): void {
    const { requests, recommendList } = FriendMgr.Instance;
    this.showFriendCounts();
    // Relies on `onTapChangeFriend` having switched the two pages already. On the second page,
    // waiting requests take the place of recommendations, since both use the same list.
    if (this.panelNode4_1.active) this.showFriends();
    else if (requests.length) this.showCandidates(FriendRowType.Request, requests);
    else this.showCandidates(FriendRowType.Stranger, recommendList);
  }

  private showFriends(): void {
    const manager = FriendMgr.Instance;
    // Blocked friends get no row but still count in `friendNum`: with 3 friends, one of them
    // blocked, 2 rows appear beside a count of 3.
    const listed = manager.friends.filter(({ sid, account }) => !manager.isblack(sid, account));
    fillFriendRows(this.playerList1, this.playerItemFriend, FriendRowType.Friend, listed);
    this.noFriendsNode.active = !listed.length;
    // An empty list has two reasons, which the text tells apart: no friends, or only blocked ones.
    this.noFriendsLabel.string = lang.format(manager.friends.length ? 'friendAllBlocked' : 'friendNone');
  }

  private showFriendCounts(): void {
    const manager = FriendMgr.Instance;
    const { friends, requests } = manager;
    this.friendNum.string = `${friends.length}/${systemConfigs.Friend_max}`;
    this.decsLb.string = String(manager.giftsLeftToSend);
    this.decsLb1.string = String(manager.giftsLeftToCollect);
    this.frienServer.string = requests.length
      ? textByIndex(Caption.friendRequests, requests.length)
      : textByIndex(Caption.friendServer, NetworkClient.Instance.serverId);
    this.ownIdLabel.string = lang.format('friendOwnId', SPlayer.Inst.id);
  }

  private showCandidates(type: FriendRowType, players: readonly PersonRecord[]): void {
    fillFriendRows(this.playerList2, this.playerItemFriend, type, players);
    this.noPlayersNode.active = !players.length;
  }

  private showFound(player: PersonRecord): void {
    // An answer without a player can still be a record, with its account missing or set to the
    // text 'nil'.
    if (!player.account || player.account === 'nil') {
      Core.gui.toast(textByIndex(Caption.playerNotFound));
      return;
    }
    // The player found replaces the rows on show, until the next friend update rebuilds the page.
    this.showCandidates(FriendRowType.Stranger, [player]);
    this.editBoxFriend.string = '';
  }

  // Guild

  gotoGuild(): void {
    openGuild();
    // While guilds are locked the chat stays open behind whatever `openGuild` does.
    if (isGuildOpen()) this.closeMain();
  }

  showGuild(): void {
    // The input is muted for two reasons, a locked guild system or no guild. The first is known at
    // once, the second only from the reply below.
    this.guildnotopen.active = this.guildMuted.active = !isGuildOpen();
    if (!isGuildOpen()) return;
    GuildMgr.Instance.getMyGuildInfo(() => {
      if (!this.isValid) return;
      const guild = GuildMgr.Instance.guildData;
      // These two and the next two are opposites, so a player sees either the guild and its input
      // or the way to join one.
      this.guildgoto.active = this.guildInput.active = !!guild?.id;
      this.guildadd.active = this.guildMuted.active = !guild?.id;
      if (!guild?.id) return;
      this.guildNameLabel.string = guild.name;
      showBeginning(this.guildNoticeLabel, guild.notice);
      showFlag(this.guildFlagSprite, guild.flag);
    });
  }
}

function send(
  type: ChatType,
  content: string,
  channel: ChatChannel,
  to?: ChatPartner,
  failed?: () => void,
): void {
  // World and guild messages have no receiver, so both of its fields are undefined there.
  FriendMgr.Instance.sendChat(ChatTag.Chat, type, content, 1, '', to?.sid, to?.account, channel, failed);
}
