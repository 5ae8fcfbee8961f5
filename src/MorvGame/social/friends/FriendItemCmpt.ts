/*
 * Draws one player in a friend list and passes the row's actions on to FriendMgr. fillFriendRows
 * creates the rows and gives each its type and player before adding it to the list; start then
 * reads both to choose the visible area and the marks. After that the row stays as it is, so a
 * change shows only once the list is filled again.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { type Friend, FriendMgr } from '#game/social/friends/FriendMgr';
import { openPlayer } from '#game/social/players/openPlayer';
import { showBeginning, showEmoji, showHead } from '#game/social/players/playerViews';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { BlackListAction, ChatChannel, ChatTag, ChatType } from '#main/net/contracts/chat';
import type { PersonRecord, PlayerAddress } from '#main/net/contracts/friend';
import { UICell } from '#main/ui/UICell';

/** The list that a row is in, which decides its actions. */
export enum FriendRowType {
  /**
   * The values 1 to 5 are also places in the array of areas in start, so a change here has to be
   * made there too.
   */
  Stranger = 1,
  Friend = 2,
  Request = 3,
  Gift = 4,
  Blocked = 5,
  /**
   * No area has this place, so a conversation hides all five.
   */
  Conversation = 6,
}

/** One player in any of the friend lists. A row never updates itself: its list is rebuilt. */
export class FriendItemCmpt extends UICell {
  declare _params: PersonRecord & Partial<Friend>;
  showType = FriendRowType.Stranger;
  playerHead: Node;
  playerNameLabel: Label;
  playerLevelLabel: Label;
  /** Replaces the level when the newest message is an emoji. */
  emojiNode: Sprite;
  /** For the last login; the layout hides it. */
  onLineLb: Label;
  /**
   * Set for conversations only, from the unread state of the private chat with this player.
   */
  red: Node;
  addNode: Node;
  friendNode: Node;
  applyNode: Node;
  drawNode: Node;
  blacklistNode: Node;
  /** Give stamina, and its "sent" mark. */
  zsBtn: Node;
  zsLb: Label;
  yzs: Node;
  /** Add as a friend, and its "added" and "requested" marks. */
  tjBtn: Node;
  tjLb: Label;
  ytjBtn: Node;
  ysq: Node;

  get playerData(): PersonRecord & Partial<Friend> {
    return this._params;
  }

  override start(): void {
    const { showType, playerData: player } = this;
    const isConversation = showType === FriendRowType.Conversation;
    const areas = [this.addNode, this.friendNode, this.applyNode, this.drawNode, this.blacklistNode];
    // Friend is 2 and so matches index 1, friendNode; the other four areas are switched off.
    for (const [index, area] of areas.entries()) area.active = index + 1 === showType;
    this.playerNameLabel.string = player.name;
    this.playerLevelLabel.string = `Lv.${player.level}`;
    // Requests, gifts and blocked players need nothing beyond their area.
    if (showType === FriendRowType.Stranger) this.showAddState();
    else if (showType === FriendRowType.Friend) this.showGiftState();
    else if (isConversation) this.showLastMessage();
    // A tap on the head does the same as onTapLT, so in a conversation it opens the chat and not
    // the player's card.
    showHead(this.playerHead, player, () => this.onTapLT());
  }

  onTapTJP(): void {
    const { sid, account } = this.address;
    // A blocked player gets no friend request; a toast tells why.
    if (FriendMgr.Instance.isblack(sid, account)) Core.gui.toast(textByIndex(Caption.playerIsBlocked));
    else FriendMgr.Instance.sendRequestFriend(this.address);
  }

  onTapTY(): void {
    // The request takes a list of players, so a single row sends a list of one.
    FriendMgr.Instance.sendPermitRequest([this.address]);
  }

  onTapJJ(): void {
    FriendMgr.Instance.sendDenyRequest([this.address]);
  }

  onTapZSTL(): void {
    FriendMgr.Instance.sendPower(this.address.sid, this.address.account);
  }

  onTapDRAW(): void {
    FriendMgr.Instance.sendPickPower(this.address.sid, this.address.account);
  }

  onTapHF(): void {
    FriendMgr.Instance.sendBlackUser(BlackListAction.Unblock, this.address.sid, this.address.account);
  }

  /** Opens the conversation, or in the other lists the player's card. */
  onTapLT(): void {
    // The callback is optional in fillFriendRows. Without one, tapping a conversation does
    // nothing.
    if (this.showType === FriendRowType.Conversation) this.fun?.call(this.target, this._params);
    else openPlayer(this._params);
  }

  private get address(): PlayerAddress {
    // Cuts the full record down to the two fields that the requests need to find the player.
    return { sid: this._params.sid, account: this._params.account };
  }

  private showAddState(): void {
    const { account } = this._params;
    const isFriend = FriendMgr.Instance.isFriend(account);
    const isAsked = FriendMgr.Instance.applyList.some((asked) => asked.account === account);
    // Exactly one of the button and the two marks is visible. Friendship goes first: a friend who
    // is still in applyList shows "added", not "requested".
    this.tjBtn.active = !isFriend && !isAsked;
    this.ytjBtn.active = isFriend;
    this.ysq.active = isAsked && !isFriend;
  }

  private showGiftState(): void {
    // Any value but 1, a missing one included, counts as not sent.
    const isSent = this._params.isSend === 1;
    this.zsBtn.active = !isSent;
    this.yzs.active = isSent;
  }

  private showLastMessage(): void {
    const { account, lastChat, lastChatTyp } = this._params;
    // The red dot is set before the early return, so it is right even without a last message.
    this.red.active = FriendMgr.Instance.chatChannelRed(ChatTag.Chat, ChatChannel.Private, account);
    // With no message the row keeps the level that start has written.
    if (!lastChat) return;
    const isEmoji = lastChatTyp === ChatType.Emoji;
    // The emoji and the label take turns; a text message reuses the level's label.
    this.playerLevelLabel.node.active = !isEmoji;
    this.emojiNode.node.active = isEmoji;
    if (isEmoji) showEmoji(this.emojiNode, lastChat);
    else showBeginning(this.playerLevelLabel, lastChat);
  }
}

/** Replaces a list's rows. `onTap` receives the player of a tapped conversation. */
export function fillFriendRows(
  list: Node,
  prefab: Prefab,
  type: FriendRowType,
  players: readonly PersonRecord[],
  onTap?: (player: PersonRecord) => void,
): void {
  // The old rows go first, so an empty array of players leaves an empty list.
  list.destroyAllChildren();
  for (const player of players) {
    const node = prefab.create();
    const row = node.getComponent(FriendItemCmpt)!;
    // The type and the parameters must be in place before addChild, because start relies on both.
    row.showType = type;
    row.initParams([player, onTap, undefined]);
    list.addChild(node);
  }
}
