import { storage } from '#engine/system';
import { showGains } from '#game/city/rewards/showGains';
import { loadOtherPlayer } from '#game/social/players/loadOtherPlayer';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import type { DataOf, Pushes, ReplyOf, SocketCommandName } from '#main/net/contract';
import {
  BLACK_LIST_FULL,
  BlackListAction,
  ChatChannel,
  type ChatMessage,
  ChatTag,
  KEPT_CHAT_MESSAGES,
  MESSAGE_REFUSED,
} from '#main/net/contracts/chat';
import {
  ALREADY_ASKED,
  FRIENDS_FULL,
  FriendChange,
  type FriendRecord,
  GiftRefusal,
  type PersonRecord,
  type PlayerAddress,
  type PortraitRecord,
} from '#main/net/contracts/friend';
import { tellUnreachable } from '#main/net/http/lostAnswer';
import { NO_REPLY } from '#main/net/http/noReply';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { RequestNames } from '#main/net/RequestNames';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { tellWhy } from '#main/ui/notices/tellWhy';

export interface Friend extends FriendRecord {
  /** Content and type of the newest private message, set by `getFriendChat`. */
  lastChat?: string;
  lastChatTyp?: number;
}

const FIRST_OPEN_KEY = 'isFirstFriends';
const FIRST_SEARCH_KEY = 'isFirstFriendsCZ';
/** In seconds. The player's own messages carry this device's time, but the server's once a login repeats them. */
const CLOCK_GAP = 2;

/** Holds the friends, the black list and the chat messages, and sends their requests. */
export class FriendMgr extends ModuleBase {
  friends: Friend[] = [];
  /** Players who ask to become friends. */
  requests: PersonRecord[] = [];
  recommendList: PersonRecord[] = [];
  /** Players asked since the recommendations were last fetched. */
  applyList: PlayerAddress[] = [];
  blacklist: PersonRecord[] = [];
  /** The newest messages of all channels, oldest first. */
  chatList: ChatMessage[] = [];
  /** The open private conversation, oldest first. */
  chatFirendList: ChatMessage[] = [];
  /** Whose conversation `chatFirendList` holds. */
  private partner = '';
  /** The start of the day that the friends' gifts belong to. */
  private day = GameTime.TodayZeroSec;

  static get Instance(): FriendMgr {
    return ModuleBase.instanceOf(FriendMgr);
  }

  /** Called with every new record. */
  override start(): Promise<void> {
    NetworkClient.RegisterServerRequest(RequestNames.SYNC_FRIEND_FULL, (lists) => this.onFullSync(lists));
    NetworkClient.RegisterServerRequest(RequestNames.SYNC_PERMIT_FRIEND, (push) => this.onFriendChange(push));
    NetworkClient.RegisterServerRequest(RequestNames.SYNC_CHAT, (message) => this.onMessage(message));
    if (this.day !== GameTime.TodayZeroSec && NetworkClient.isConnected) this.sendRefreshAll();
    this.day = GameTime.TodayZeroSec;
    return super.start();
  }

  /** Whether the player has ever opened the chat screen. Stays set. */
  get isFirst(): boolean {
    return !!storage.getItem(FIRST_OPEN_KEY + SPlayer.Inst.id);
  }

  set isFirst(isSet: boolean) {
    if (isSet) storage.setItem(FIRST_OPEN_KEY + SPlayer.Inst.id, 'true');
  }

  /** Whether the player has ever opened the page for finding friends. Stays set. */
  get isFirstCZ(): boolean {
    return !!storage.getItem(FIRST_SEARCH_KEY + SPlayer.Inst.id);
  }

  set isFirstCZ(isSet: boolean) {
    if (isSet) storage.setItem(FIRST_SEARCH_KEY + SPlayer.Inst.id, 'true');
  }

  // Friends

  isFriend(account: string): boolean {
    return !!this.friendOf(account);
  }

  /** The server answers with a push of both lists. */
  sendRefreshAll(): void {
    request('friend_refresh_all', {}, () => {});
  }

  sendRecommendList(): void {
    request('friend_recommendList', {}, ({ r, recommendList = [] }) => {
      if (r !== 0) return;
      this.recommendList = recommendList;
      this.applyList = [];
      Dispatcher.dispatch('FRIEND_UPDATE');
    });
  }

  /** The target counts as asked whatever the server answers. */
  sendRequestFriend(target: PlayerAddress, done?: () => void): void {
    request('friend_request_friend', { sidAccount: [target] }, ({ r }) => {
      this.applyList.push(target);
      if (r === 0) this.recommendList = without(this.recommendList, [target]);
      else if (r === ALREADY_ASKED) Core.gui.toast(textByIndex(Caption.requestSent));
      Dispatcher.dispatch('FRIEND_UPDATE', true);
      done?.();
    });
  }

  sendPermitRequest(sidAccount: readonly PlayerAddress[]): void {
    request('friend_permit_request', { sidAccount }, ({ r }) => {
      const isOwnFull = this.friends.length >= systemConfigs.Friend_max;
      if (r === FRIENDS_FULL) TipsMgr.show(isOwnFull ? 'friendOwnFull' : 'friendTheirsFull');
      if (r !== 0) return;
      this.sendRefreshAll();
      this.requests = without(this.requests, sidAccount);
    });
  }

  sendDenyRequest(sidAccount: readonly PlayerAddress[]): void {
    request('friend_deny_request', { sidAccount }, ({ r }) => {
      if (r !== 0) return;
      this.requests = this.requests.filter((asker) => !sidAccount.some((denied) => isSame(asker, denied)));
      Dispatcher.dispatch('FRIEND_UPDATE');
    });
  }

  sendRemoveFriend(sid: number, account: string): void {
    request('friend_remove_friend', { sid, account }, ({ r }) => {
      if (r !== 0) return;
      this.friends = without(this.friends, [{ account }]);
      this.dismissStrangers();
      Dispatcher.dispatch('FRIEND_UPDATE');
    });
  }

  private friendOf(account: string): Friend | undefined {
    return this.friends.find((friend) => friend.account === account);
  }

  private onFullSync({ friends = [], requests = [] }: Pushes[typeof RequestNames.SYNC_FRIEND_FULL]): void {
    this.friends = friends;
    this.requests = requests.filter((asker) => !friends.some(({ id }) => id === asker.id));
    this.recommendList = without(this.recommendList, friends);
    this.dismissStrangers();
    Dispatcher.dispatch('FRIEND_UPDATE', true);
  }

  private onFriendChange({ status, friend }: Pushes[typeof RequestNames.SYNC_PERMIT_FRIEND]): void {
    if (status === FriendChange.Refresh) {
      this.sendRefreshAll();
      return;
    }
    if (friend && status === FriendChange.Added) {
      this.friends = [...without(this.friends, [friend]), friend];
      this.recommendList = without(this.recommendList, [friend]);
      this.requests = without(this.requests, [friend]);
    } else if (friend && status === FriendChange.Changed) {
      this.friends = this.friends.map((each) => (each.account === friend.account ? friend : each));
    }
    Dispatcher.dispatch('FRIEND_UPDATE', true);
  }

  // Black list

  isblack(sid: number, account: string): boolean {
    return this.blacklist.some((blocked) => isSame(blocked, { sid, account }));
  }

  sendBlackUser(type: BlackListAction, sid?: number, account?: string): void {
    const onReply = ({ r, blacklist }: ReplyOf<'global_chat_blacklist'>) => {
      if (r === BLACK_LIST_FULL) TipsMgr.show('friendBlackFull');
      if (r !== 0) return;
      if (blacklist) this.blacklist = blacklist;
      if (type === BlackListAction.Block) Core.gui.toast(textByIndex(Caption.playerBlocked));
      Dispatcher.dispatch('FRIEND_UPDATE');
    };
    // The list is also fetched without a tap, after each connection.
    const failed = type === BlackListAction.Fetch ? undefined : tellUnreachable;
    request('global_chat_blacklist', { type, sid, account }, onReply, failed);
  }

  // Stamina gifts

  /** The friends whose gifts are still to be collected. */
  get givers(): Friend[] {
    return this.friends.filter(({ isGet, isPick }) => isGet === 1 && isPick === 0);
  }

  get giftsLeftToSend(): number {
    return Math.max(systemConfigs.Friend_give - (SPlayer.Inst.hGlobal.friendSendCount ?? 0), 0);
  }

  get giftsLeftToCollect(): number {
    return Math.max(systemConfigs.Friend_receive - (SPlayer.Inst.hGlobal.friendPickCount ?? 0), 0);
  }

  sendPower(sid: number, account: string): void {
    request('friend_sendPower', { sid, account }, ({ r, friendSendCount }) => {
      if (r !== 0) {
        TipsMgr.show(r === GiftRefusal.Nothing ? 'yzs' : this.whyNotSent(r));
        return;
      }
      const { hGlobal } = SPlayer.Inst;
      const friend = this.friendOf(account);
      if (friend) friend.isSend = 1;
      hGlobal.friendSendCount = friendSendCount ?? hGlobal.friendSendCount + 1;
      Dispatcher.dispatch('FRIEND_UPDATE');
    });
  }

  sendQuickPower(): void {
    request('friend_sendQuickPower', {}, ({ r, friendSendCount }) => {
      if (r !== 0) {
        TipsMgr.show(r === GiftRefusal.Nothing ? 'zwzshy' : this.whyNotSent(r));
        return;
      }
      const { hGlobal } = SPlayer.Inst;
      hGlobal.friendSendCount = friendSendCount ?? hGlobal.friendSendCount;
      this.sendRefreshAll();
    });
  }

  sendPickPower(sid: number, account: string): void {
    request('friend_pickPower', { sid, account }, (reply) => {
      if (!isCollected(reply)) return;
      const friend = this.friendOf(account);
      if (friend) friend.isPick = 1;
      showGains(reply);
      SPlayer.Inst.hGlobal.friendPickCount = reply.friendPickCount;
      Dispatcher.dispatch('FRIEND_UPDATE');
    });
  }

  sendPickAllPower(): void {
    request('friend_pickAllPower', {}, (reply) => {
      if (!isCollected(reply)) return;
      this.sendRefreshAll();
      const { hGlobal } = SPlayer.Inst;
      const collected = reply.friendPickCount - (hGlobal.friendPickCount ?? 0);
      for (const friend of this.givers.slice(0, collected)) friend.isPick = 1;
      hGlobal.friendPickCount = reply.friendPickCount;
      showGains(reply);
    });
  }

  private whyNotSent(code: number): 'jrtlyw' | 'Fail' {
    return code === GiftRefusal.DayIsFull || this.giftsLeftToSend === 0 ? 'jrtlyw' : 'Fail';
  }

  // Chat

  /**
   * Only a private message is copied into the lists; the server pushes all others back to their sender.
   * `failed` runs, after the player was told why, if the message wasn't sent, or if its reply was lost: then it may
   * turn up later, which `hasSent` tells.
   */
  sendChat(
    tag: number,
    typ: number,
    content: string,
    levelId: number,
    uid: string,
    toSid?: number,
    toAccount?: string,
    channel?: ChatChannel,
    failed?: () => void,
  ): void {
    const onReply = ({ r }: Reply) => {
      if (r !== 0) {
        Core.gui.toast(
          textByIndex(r === MESSAGE_REFUSED ? Caption.cannotMessagePlayer : Caption.sendingFailed),
        );
        failed?.();
      } else if (toSid && toAccount && channel === ChatChannel.Private) {
        this.addMessage({
          tag,
          typ,
          content,
          levelId,
          uid,
          channel,
          sendToAccount: toAccount,
          ...signature(),
        });
      }
    };
    const message = { tag, typ, content, levelId, uid, toSid, toAccount, channel };
    request('global_chat', message, onReply, failed);
  }

  /** Whether a text of the player's own has arrived since that moment. */
  hasSent(content: string, since: number): boolean {
    return [...this.chatList, ...this.chatFirendList].some(
      (message) =>
        message.sendAccount === SPlayer.Inst.account &&
        message.content === content &&
        message.time >= since - CLOCK_GAP,
    );
  }

  /** Fills `chatFirendList`. `done` gets the reply only if it succeeded. */
  getChatHistory(
    tag: number,
    typ: number,
    toSid: number,
    toAccount: string,
    channel: ChatChannel,
    done?: (reply?: ReplyOf<'global_chat_history'>) => void,
  ): void {
    this.chatFirendList = [];
    this.partner = toAccount;
    request('global_chat_history', { tag, typ, toSid, toAccount, channel }, (reply) => {
      // Messages that arrived before this reply are part of the history already.
      if (reply.histories && this.partner === toAccount) {
        this.chatFirendList = reply.histories
          .toReversed()
          .map((message) => ({ ...message, channel: ChatChannel.Private, tag: ChatTag.Chat }));
      }
      done?.(reply.r === 0 ? reply : undefined);
    });
  }

  /** Stops collecting messages in `chatFirendList`. */
  leaveConversation(): void {
    this.partner = '';
    this.chatFirendList = [];
  }

  /** Returns the friends who have a private message in `chatList`, and notes the newest on each. */
  getFriendChat(): Friend[] {
    return this.friends.filter((friend) => {
      const newest = this.chatList.findLast((message) => isWith(message, friend.account));
      if (newest) Object.assign(friend, { lastChat: newest.content, lastChatTyp: newest.typ });
      return newest;
    });
  }

  /** An invitation expires with any later message of its sender. */
  checkExpire({ sendAccount, time }: ChatMessage): boolean {
    return this.chatList.some((other) => other.sendAccount === sendAccount && other.time > time);
  }

  trimChatList(): void {
    this.chatList.splice(0, this.chatList.length - KEPT_CHAT_MESSAGES);
  }

  /** Only friends' conversations can be opened, so any other would keep the red point lit. */
  private dismissStrangers(): void {
    for (const message of this.chatList) {
      if (message.channel !== ChatChannel.Private) continue;
      if (!this.friends.some(({ account }) => isWith(message, account))) message.isRead = true;
    }
  }

  /** Marks the private messages with this player as read, here and for the next login. */
  markConversationRead(account: string): void {
    const unread = this.chatList.filter((message) => !message.isRead && isWith(message, account));
    for (const message of unread) message.isRead = true;
    const isNews = unread.some(({ sendAccount }) => sendAccount === account);
    if (isNews) request('global_chat_read', { account }, () => {});
  }

  /** A login that only mends the connection repeats messages that are here already. */
  private onMessage(message: ChatMessage): void {
    const isRepeated = message.isRead !== undefined && this.chatList.some((known) => isEqual(known, message));
    if (!isRepeated) this.addMessage({ isRead: false, ...message });
  }

  private addMessage(message: ChatMessage): void {
    this.chatList.push(message);
    this.trimChatList();
    if (isWith(message, this.partner)) this.chatFirendList.push(message);
    Dispatcher.dispatch('CHAT_UPDATE', true);
  }

  // Red points

  getRedRecommend(): boolean {
    return this.requests.length > 0;
  }

  getRedPower(): boolean {
    return this.giftsLeftToCollect > 0 && this.givers.length > 0;
  }

  getRedFriend(): boolean {
    return !this.isFirst || this.getRedRecommend() || this.getRedPower();
  }

  /** The red point of the chat button in the city, which is also lit until the chat is first opened. */
  chatRed(): boolean {
    return !this.isFirst || this.hasNews();
  }

  /** Whether a friend's request or gift, or a message, waits for the player. */
  hasNews(): boolean {
    return this.getRedRecommend() || this.getRedPower() || this.chatAllRed();
  }

  chatAllRed(): boolean {
    return this.chatList.some(({ isRead }) => !isRead);
  }

  /** Whether an invitation is unread, else a private message of `account`, else a message of the channel. */
  chatChannelRed(tag: number, channel: number, account: string): boolean {
    return this.chatList.some((message) => {
      if (message.isRead || message.tag !== tag) return false;
      if (tag === ChatTag.Invitation) return true;
      return message.channel === ChatChannel.Private
        ? message.sendAccount === account
        : message.channel === channel;
    });
  }

  chatFriendListRed(): boolean {
    return this.friends.some(({ account }) =>
      this.chatChannelRed(ChatTag.Chat, ChatChannel.Private, account),
    );
  }

  // Other players

  /** The id may be anything that the player typed. */
  sendgetInfoById(id: number | string, done: (character: PersonRecord) => void, toast = false): void {
    if (!/^\d{1,20}$/.test(String(id))) {
      if (toast) TipsMgr.show('wzdwj');
      return;
    }
    NetworkClient.DoGamePostAsync('global_getInfoById', { id }, ({ r, character }) => {
      if (r === 0 && character) done(character);
      else if (toast) tellWhy(r, 'wzdwj');
    });
  }

  /** Also loads the player's gear into the holders for another player, unless a raid is using them. */
  sendgetInfoByAccount(
    accountId: string,
    sid: number,
    done: (userdata: PortraitRecord) => void,
    toast = false,
    isWanted?: () => boolean,
  ): void {
    const onReply = ({ r, userdata }: ReplyOf<'global_rank_info'>) => {
      if (isWanted?.() === false) return;
      if (r === 0 && userdata) {
        loadOtherPlayer(userdata);
        done(userdata);
      } else if (toast) tellWhy(r, 'wzdwj');
    };
    NetworkClient.DoGamePostAsync('global_rank_info', { accountId, sid }, onReply, isWanted);
  }
}

/** Sends over the long connection and passes on every reply code, or calls `unanswered` if there is no reply. */
function request<C extends SocketCommandName>(
  name: C,
  data: DataOf<C>,
  done: (reply: ReplyOf<C>) => void,
  unanswered?: () => void,
): void {
  const onReply = (reply: ReplyOf<C>) => (reply.r === NO_REPLY ? unanswered?.() : done(reply));
  NetworkClient.DoRequest(name, data, onReply, false);
}

function isSame(one: PlayerAddress, other: PlayerAddress): boolean {
  return one.account === other.account && Number(one.sid) === Number(other.sid);
}

function without<T extends PersonRecord>(list: readonly T[], gone: readonly { account: string }[]): T[] {
  return list.filter(({ account }) => !gone.some((each) => each.account === account));
}

/** Whether a message belongs to the private conversation with this player. */
function isWith({ channel, sendAccount, sendToAccount }: ChatMessage, account: string): boolean {
  return channel === ChatChannel.Private && (sendAccount === account || sendToAccount === account);
}

function isEqual(one: ChatMessage, other: ChatMessage): boolean {
  return (
    one.sendAccount === other.sendAccount &&
    one.sendToAccount === other.sendToAccount &&
    one.content === other.content &&
    Math.abs(one.time - other.time) <= CLOCK_GAP
  );
}

/** Returns whether a collection succeeded, and shows why not. */
function isCollected({ r }: Reply): boolean {
  if (r === GiftRefusal.Nothing) TipsMgr.show('zwklqtl');
  else if (r === GiftRefusal.DayIsFull) TipsMgr.show('jrlqtlyw');
  return r === 0;
}

/** Returns the fields that the server would add to the player's own message. */
function signature() {
  const { id, account, name, level, avatarId, frameId, login } = SPlayer.Inst;
  const sid = Number(LoginInfo.server?.id);
  const looks = { name: name.value, level: level.value, avatar: avatarId.value, frame: frameId.value };
  return {
    chatCharacter: { id, account, sid, login, atk: SPlayer.roleCE, ...looks },
    crossGroup: 'G1',
    sendAccount: account,
    sendSid: sid,
    time: GameTime.Now,
  };
}
