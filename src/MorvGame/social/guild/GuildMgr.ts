/*
 * Keeps a local copy of the player's guild and of the lists around it, and sends the commands that
 * read or change them. Several fetches are throttled by a time in server seconds, and most changes
 * go through `postOnce`, with a handler for refusals where a text fits. After a success the copy
 * is either patched by hand or fetched again, then `done` runs and events make the views and red
 * points follow. `setGuild` is where the guild object is replaced, and it hands the same object to
 * `SPlayer`. Pushes, a resumed connection and a new day mark parts of the copy as outdated, so the
 * next getter fetches them.
 */
import { gameEvents } from '#engine/EventBus';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { showGains } from '#game/city/rewards/showGains';
import { ShopManager } from '#game/shop/ShopManager';
import { isGuildOpen } from '#game/social/guild/guildRules';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import {
  type Admission,
  Authority,
  BARGAIN_CLOSED,
  type Bargain,
  type BargainCut,
  type BargainState,
  BUILD_AD,
  BuyRefusal,
  CharterRefusal,
  CutRefusal,
  type GuildLogEntry,
  type GuildMember,
  type GuildRecord,
  type GuildSummary,
  JoinRefusal,
  type JoinRequest,
} from '#main/net/contracts/guild';
import { NO_REPLY } from '#main/net/http/noReply';
import { NetworkClient } from '#main/net/NetworkClient';
import { RequestNames } from '#main/net/RequestNames';
import { postOnce } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { guildActiveRewardsConfig, guildTaskConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { tellWhy } from '#main/ui/notices/tellWhy';

type Done = () => void;
type Id = string | number;
type RefusalTexts = Readonly<Record<number, TextKey>>;

/** Seconds for which a fetch is not repeated. */
const FRESH = { guild: 60, suggestions: 30, search: 10, bargain: 10, ranks: 300 } as const;

const JOIN_REFUSALS: RefusalTexts = {
  [JoinRefusal.full]: 'ghym',
  [JoinRefusal.inGuild]: 'yjrgh',
  [JoinRefusal.tooManyRequests]: 'ghsqym',
  [JoinRefusal.closed]: 'byxjr2',
};
/**
 * An officer's answer is refused with codes that a player's own application shares, but `inGuild`
 * then concerns the applicant and needs another text.
 */
const ANSWER_REFUSALS: RefusalTexts = {
  [JoinRefusal.full]: 'ghym',
  [JoinRefusal.inGuild]: 'yjrqtgh',
};
const CHARTER_REFUSALS: RefusalTexts = {
  [JoinRefusal.inGuild]: 'yjrgh',
  [CharterRefusal.nameTaken]: 'guildNameSame',
  [CharterRefusal.badWords]: 'checkWordNo',
};
const CUT_REFUSALS: RefusalTexts = {
  [CutRefusal.joinedToday]: 'bnkj',
  [CutRefusal.done]: 'ykj',
  [BARGAIN_CLOSED]: 'notopen',
};
const BUY_REFUSALS: RefusalTexts = {
  [BuyRefusal.notCut]: 'wkj',
  [BuyRefusal.done]: 'Purchased',
  [BARGAIN_CLOSED]: 'notopen',
};

/** Holds the player's guild, sends its requests and patches the copy after each success. */
export class GuildMgr extends ModuleBase {
  static get Instance(): GuildMgr {
    return ModuleBase.instanceOf(GuildMgr);
  }

  guildData: GuildRecord | undefined;
  /** Suggested guilds. */
  guildReqList: GuildSummary[] = [];
  /** The player's open applications. */
  myReqGuilds: { id: number }[] = [];
  /** Applications to the own guild. */
  playerReqList: JoinRequest[] = [];
  /**
   * Sorted by `exp`, highest first. A failed fetch leaves the former list in place.
   */
  rankList: GuildSummary[] = [];
  /** The own guild's place in `rankList` from 1, or 0. */
  rankMine = 0;
  GuildDynamic: GuildLogEntry[] = [];
  pddData: Bargain | undefined;
  cutList: BargainCut[] = [];
  /** Set once the player has tapped the city's guild button. */
  red3000 = false;

  /** When the wait after leaving a guild ends. */
  quitCD = 0;
  /** The server seconds until which each fetch is throttled. */
  infoCD = 0;
  /**
   * Setting one of these to 0 lets the next call fetch at once, which is how the methods below
   * discard an answer that has become stale.
   */
  guildReqCD = 0;
  rankCD = 0;
  findCD = 0;
  pddCD = 0;

  /** The start of the day that the daily values belong to. */
  private day: number | undefined;

  override init(): void {
    gameEvents.on('newDay', this.onNewDay, this);
    // Pushes are lost while the connection is down.
    gameEvents.on('chatResumed', this.onOutdated, this);
  }

  Init(): void {
    // Set by the first call only. Overwriting it on a later call could hide a change of day from
    // `onNewDay`.
    this.day ??= GameTime.TodayZeroSec;
    this.setGuild(SPlayer.Inst.playerInfo.guild);
    // `setGuild` drops the applications only when the guild's id changes, so they are cleared here
    // for an unchanged guild too.
    this.playerReqList = [];
    NetworkClient.RegisterServerRequest(RequestNames.SYNC_GUILD, ({ id, requestNum }) => {
      // The number is patched in only if the push concerns the guild held here, but the copy
      // counts as outdated either way.
      if (this.guildData?.id === id) this.guildData.requestNum = requestNum;
      this.onOutdated();
    });
  }

  // The own guild

  getMyGuildInfo(done?: Done): void {
    // Without a guild the throttle doesn't apply, so an admission is noticed by the next call.
    if (this.guildData?.id && this.infoCD > GameTime.Now) {
      done?.();
      return;
    }
    // Set before the reply arrives, so further calls in the next 60 seconds use the held guild
    // even while the fetch is under way. A failed fetch doesn't lift it.
    this.infoCD = GameTime.Now + FRESH.guild;
    read('guild_my_guild', done, ({ guild, cd }) => {
      this.quitCD = cd ?? this.quitCD;
      this.setGuild(guild);
    });
  }

  /** Fetches the guild whatever the throttle says, and emits "GUILD_ADD_NEW". */
  refresh(done?: Done): void {
    this.infoCD = 0;
    // This callback runs whatever the reply, so the event also goes out when the fetch failed and
    // the old copy is still held.
    this.getMyGuildInfo(() => {
      Dispatcher.dispatch(EventNames.GUILD_ADD_NEW);
      done?.();
    });
  }

  sendGetDT(done: Done): void {
    NetworkClient.DoGamePostAsync('guild_get_dynamic', {}, (reply) => {
      // Unlike in `read`, a failure ends here without running `done`.
      if (reply.r !== 0) return;
      this.GuildDynamic = reply.GuildDynamic;
      done();
    });
  }

  sendQuit(done: Done): void {
    // `done` also runs after a refusal. The caller can tell by `guildData`, which is cleared only
    // on success.
    read('guild_leave', done, () => this.setGuild(undefined));
  }

  // Finding and joining

  getGuildReqList(done: Done): void {
    // An empty list is never treated as fresh, so the throttle holds back repeats only once there
    // are suggestions to show.
    if (this.guildReqList.length > 0 && this.guildReqCD > GameTime.Now) {
      done();
      return;
    }
    this.guildReqCD = GameTime.Now + FRESH.suggestions;
    read('guild_tip_list', done, ({ guilds }) => {
      this.guildReqList = guilds;
    });
  }

  sendGetMyReq(done: Done): void {
    read('guild_my_request', done, ({ guilds }) => {
      // An empty answer leaves the held applications alone. They are cleared by `setGuild` when
      // there is a guild, and by `onOutdated`.
      if (guilds[0]) this.myReqGuilds = guilds;
    });
  }

  sendFind(id: number, found: (guild: GuildSummary) => void): void {
    // With `findCD` at 1010 and the time at 1003, the notice names 7 seconds and nothing is sent.
    const wait = this.findCD - GameTime.Now;
    if (wait > 0) {
      TipsMgr.show(lang.format('quitCD', `${wait}${lang.format('s')}`));
      return;
    }
    this.findCD = GameTime.Now + FRESH.search;
    NetworkClient.DoGamePostAsync('guild_find_id', { id }, ({ r, guild }) => {
      // A lost reply lifts the wait so that the player can search again at once. A refusal keeps
      // it.
      if (r === NO_REPLY) this.findCD = 0;
      else if (r === 0 && guild) found(guild);
      else tellWhy(r, 'sryw');
    });
  }

  sendJoinGuild(id: number, done: Done): void {
    const onSent = () => {
      // Noted before the fetch, because the guild may have admitted the player at once. The fetch
      // then returns a guild, and `setGuild` empties the applications again.
      this.myReqGuilds.push({ id });
      this.guildReqCD = 0;
      this.getMyGuildInfo(done);
    };
    postOnce('guild_join', { id }, onSent, explain(JOIN_REFUSALS));
  }

  sendRandomGuild(done: Done): void {
    // The server only names a guild here. Joining it is a second command with its own refusals,
    // and `done` depends on that one.
    postOnce(
      'guild_random_suggest',
      {},
      ({ gid }) => this.sendJoinGuild(gid, done),
      (code) => tellWhy(code, 'zwgh'),
    );
  }

  sendCreateGuild(
    publictype: Admission,
    name: string,
    declaration: string,
    notice: string,
    flag: string,
    done: Done,
  ): void {
    const onFounded = ({ guild, items }: ReplyOf<'guild_create_new_guild'>) => {
      ItemManager.Instance.UpdateItems(items);
      // The reply holds the new guild, so no fetch is needed before `done`.
      this.setGuild(guild);
      done();
    };
    const data = { name, declaration, notice, flag, publictype };
    postOnce('guild_create_new_guild', data, onFounded, explain(CHARTER_REFUSALS));
  }

  // Officers

  sendChangeGuild(
    publictype: Admission,
    declaration: string,
    notice: string,
    flag: string,
    done: Done,
  ): void {
    // Serves as both request and patch, so its keys must match the fields of `GuildRecord`. The
    // copy is touched only after the server has accepted.
    const data = { publictype, declaration, notice, flag };
    const onSaved = () => {
      if (this.guildData) Object.assign(this.guildData, data);
      done();
    };
    postOnce('guild_modify_info', data, onSaved, explain(CHARTER_REFUSALS));
  }

  getPlayerReqList(done: Done): void {
    // There is no time limit here: a filled list is used until it is emptied, by answering the
    // applications, by a push or by a change of guild.
    if (this.playerReqList.length > 0) {
      done();
      return;
    }
    read('guild_requests', done, ({ requests }) => {
      this.playerReqList = requests;
    });
  }

  sendAgree(account: string, done: Done): void {
    const onAdmitted = () => {
      // Dropped by hand because `refresh` fetches the guild but not the list of applications.
      this.dropRequests([account]);
      this.refresh(done);
    };
    postOnce('guild_permit_join', { id: account }, onAdmitted, explainAnswer(done));
  }

  sendRefuse(ids: readonly string[], done: Done): void {
    // These ids are accounts, since `dropRequests` compares them with `userdata.account`.
    const onRefused = () => {
      this.dropRequests(ids);
      done();
    };
    postOnce('guild_deny_join', { ids }, onRefused, explainAnswer(done));
  }

  /** Expels a member. */
  sendTC(memberId: string, done: Done): void {
    postOnce('guild_kick', { id: memberId }, () => this.refresh(done));
  }

  /** Gives a member an office. */
  sendWR(memberId: string, authority: Authority, done: Done): void {
    postOnce('guild_change_authority', { id: memberId, authority }, () => {
      // One member's office is all that changes, so the copy is patched instead of fetched again.
      this.setAuthority(memberId, authority);
      Dispatcher.dispatch(EventNames.GUILD_ADD_NEW);
      done();
    });
  }

  /** Hands the presidency over. */
  sendZR(memberId: string, done: Done): void {
    // A transfer changes more than one member's office, so the guild is fetched again instead of
    // patched as in `sendWR`.
    postOnce('guild_transfer_leader', { to: memberId }, () => this.refresh(done));
  }

  // Ranks

  /** `done` learns whether the list was fetched anew. */
  getRank(done: (isFresh: boolean) => void): void {
    if (this.rankList.length > 0 && this.rankCD > GameTime.Now) {
      done(false);
      return;
    }
    this.rankCD = GameTime.Now + FRESH.ranks;
    NetworkClient.DoGamePostAsync('guild_rank', {}, ({ r, ranks }) => {
      // The throttle stays set after a failure. If an older list is held, it is shown until the
      // 300 seconds are over; an empty one is fetched again by the next call.
      if (r !== 0) {
        done(false);
        return;
      }
      this.rankList = ranks.toSorted((a, b) => b.exp - a.exp);
      // A guild that isn't in the new list gives 0 and keeps its former place. That place can't
      // come from another guild, because `forgetGuild` resets it.
      this.rankMine = this.guildData ? this.getMyRank() || this.rankMine : 0;
      done(true);
    });
  }

  getMyRank(): number {
    // `findIndex` gives -1 for a guild that isn't listed, which becomes 0. The first entry becomes
    // 1.
    return this.rankList.findIndex(({ id }) => id === this.guildData?.id) + 1;
  }

  changeFlag(flag: string): void {
    // Place 3 is index 2, and place 0 reads index -1, which is undefined. The id is compared as
    // well, because a kept place may now belong to another guild.
    const own = this.rankList[this.rankMine - 1];
    if (own && own.id === this.guildData?.id) own.flag = flag;
  }

  /** Tells the server that a guild battle begins. `done` learns whether it agreed. */
  sendFightStart(done: (isAgreed: boolean) => void): void {
    NetworkClient.DoGamePostAsync('global_guild_battle_start', {}, ({ r }) => done(r === 0));
  }

  // Building, tasks and the shop

  sendBuild(guildId: number, isFree: boolean, exp: number, coins: number, done: Done): void {
    // `exp` and `coins` aren't sent. They are what the caller says the build earns, and are added
    // to the copy after a success.
    const data = { id: guildId, isFree };
    const onBuilt = ({ items, guildBuildNum, guildFreeBuilds }: ReplyOf<'guild_build'>) => {
      this.addEarnings({ exp, coins });
      // The counters in the reply are totals and replace the old ones, while the earnings above
      // are added.
      Object.assign(SPlayer.Inst.playerInfo.global, { guildBuildNum, guildFreeBuilds });
      ItemManager.Instance.UpdateItems(items);
      done();
      gameEvents.emit('showTaskRed');
    };
    // The free build follows a watched ad, so nobody would send it again if the guard held it back.
    if (isFree)
      NetworkClient.DoGamePostAsync('guild_build', data, (reply) => reply.r === 0 && onBuilt(reply));
    else postOnce('guild_build', data, onBuilt);
  }

  sendGetTaskReward(taskId: Id, exp: number, activity: number, coins: number, done: Done): void {
    postOnce('guild_pick_task_reward', { id: taskId }, ({ task }) => {
      this.addEarnings({ exp, activity, coins });
      // The reply's `task` replaces the member's whole record of claims, which `getTaskPicked`
      // reads.
      this.patchSelf({ task });
      Dispatcher.dispatch(EventNames.ITEM_MODIFIED);
      done();
      gameEvents.emit('showTaskRed');
    });
  }

  sendGetTaskBox(boxId: Id, coins: number, done: Done): void {
    postOnce('guild_pick_active', { id: boxId }, ({ GActivity, items }) => {
      this.addEarnings({ coins });
      this.patchSelf({ GActivity });
      ItemManager.Instance.UpdateItems(items);
      done();
      gameEvents.emit('showTaskRed');
    });
  }

  sendShopBuy(shopId: Id, done: Done): void {
    postOnce('guild_exchange_shop', { id: shopId }, (reply) => {
      const { guildShop } = SPlayer.Inst.playerInfo.global;
      // The purchase is counted locally: a missing entry becomes 1, an entry with 2 becomes 3.
      guildShop[shopId] = { count: (guildShop[shopId]?.count ?? 0) + 1 };
      // Takes the new balance from the reply. `addEarnings` would be wrong here, as it also raises
      // the day's coins and the contribution.
      this.patchSelf({ GCoin: reply.GCoin });
      showGains(reply);
      done();
    });
  }

  /** For the developers' console. */
  sendGM(
    exp: number,
    coins: number,
    activity: number,
    done: (reply: ReplyOf<'guild_charge_guild_exp'>) => void,
  ): void {
    NetworkClient.DoGamePostAsync(
      'guild_charge_guild_exp',
      { exp, GCoin: coins, GActivity: activity },
      (reply) => {
        if (reply.r === 0 && this.guildData) this.guildData.exp = reply.exp;
        // Runs after a failure too, so the caller has to look at `r`.
        done(reply);
      },
    );
  }

  // The bargain

  sendGetPDD(done: Done): void {
    if (this.pddData && this.pddCD > GameTime.Now) {
      done();
      return;
    }
    this.pddCD = GameTime.Now + FRESH.bargain;
    read('guild_duoduo_list', done, (reply) => this.setBargain(reply));
  }

  sendCutPDD(done: Done): void {
    const onCut = (reply: BargainState) => {
      this.setBargain(reply);
      done();
    };
    // `done` runs after a refusal as well as after a cut, unlike for commands that pass `explain`
    // alone.
    postOnce('guild_duoduo_cut', {}, onCut, (code) => {
      explain(CUT_REFUSALS)(code);
      done();
    });
  }

  sendBuyPDD(done: Done): void {
    const onBought = (reply: ReplyOf<'guild_duoduo_buy'>) => {
      this.setBargain(reply);
      showGains(reply);
      done();
    };
    postOnce('guild_duoduo_buy', {}, onBought, (code) => {
      // A lack of diamonds is the one refusal that goes to the item helper instead of a plain
      // text.
      if (code === BuyRefusal.diamonds) ItemSourceHelper.showItemLack(Item.diamonds);
      else explain(BUY_REFUSALS)(code);
      done();
    });
  }

  // Queries

  get members(): GuildMember[] {
    return this.guildData?.members ?? [];
  }

  /** The own guild's level, or 1 without one. */
  get level(): number {
    // Without a guild `Number(undefined)` is NaN, which falls through to 1, as would a level of 0.
    return Number(this.guildData?.level) || 1;
  }

  getSelf(): GuildMember | undefined {
    const { open_id } = NetworkClient.Instance;
    // A member is recognised by either the role id or the open id, so a record that carries just
    // one of them still matches.
    return this.members.find(({ id, role_id }) => role_id === SPlayer.Inst.playerInfo.id || id === open_id);
  }

  getJobSelf(): Authority {
    // A player who isn't in the member list counts as an ordinary member and so gets no officer's
    // rights.
    return this.getSelf()?.authority ?? Authority.member;
  }

  getJobNum(authority: Authority): number {
    return this.members.filter((member) => member.authority === authority).length;
  }

  setAuthority(memberId: string, authority: Authority): void {
    // Changes the member objects inside `guildData` directly. Without a guild the list is empty
    // and nothing happens.
    for (const member of this.members) if (member.id === memberId) member.authority = authority;
  }

  getNameByAccount(accountId: string): string | undefined {
    return this.members.find(({ id }) => id === accountId)?.name;
  }

  getGuildReqed(guildId: number): boolean {
    return this.myReqGuilds.some(({ id }) => id === guildId);
  }

  /** Returns the seconds left of the wait after leaving a guild. */
  getInQuitCD(): number {
    // With `quitCD` at 1000 and the time at 940 the result is 60. Once the time has passed, the
    // field is reset and the result is 0.
    if (GameTime.Now > this.quitCD) this.quitCD = 0;
    return Math.max(0, this.quitCD - GameTime.Now);
  }

  getTaskPicked(taskId: Id): boolean {
    return !!this.getSelf()?.task?.[taskId];
  }

  getBoxPicked(boxId: Id): boolean {
    // A member's `GActivity` records the claimed boxes by id, whereas the guild's `GActivity` is
    // the number of points gathered.
    return !!this.getSelf()?.GActivity?.[boxId];
  }

  /** Returns how many daily tasks the player has claimed today. */
  getDailyCount(): number {
    return TaskMgr.Instance.getDailyTaskFinishCount();
  }

  /** Returns today's builds, and the record of the ad that pays for the free one. */
  getBuildData() {
    // The defaults cover a record that has no counters yet.
    const { guildBuildNum = 0, guildFreeBuilds = 0 } = SPlayer.Inst.playerInfo.global;
    return {
      count: guildBuildNum,
      free: guildFreeBuilds,
      adData: ShopManager.Instance.getAdList(BUILD_AD),
    };
  }

  /** Whether a guild task or an activity box can be claimed. */
  getTaskRed(): boolean {
    const { guildData } = this;
    if (!isGuildOpen() || !guildData?.id) return false;
    const dailyCount = this.getDailyCount();
    const tasks = guildTaskConfig.GetArrConfig();
    // A box's `_id` is also the activity it needs: with 120 points, an unclaimed box 100 lights
    // the red point and a box 150 doesn't. Tasks instead compare the daily count with `taskValue`.
    const boxes = guildActiveRewardsConfig.GetArrConfig();
    return (
      tasks.some(({ _id, taskValue }) => !this.getTaskPicked(_id) && dailyCount >= taskValue) ||
      boxes.some(({ _id }) => !this.getBoxPicked(_id) && guildData.GActivity >= Number(_id))
    );
  }

  /** Whether an officer has applications to answer. */
  getRequestRed(): boolean {
    // Relies on the order of the `Authority` numbers, in which officers are the values up to
    // `vice`.
    return this.getJobSelf() <= Authority.vice && !!this.guildData?.requestNum;
  }

  /** Whether the day's free build waits. */
  getBuildRed(): boolean {
    // The free build is paid for with an ad, so the point stays dark while ads are closed.
    return !!this.guildData?.id && ShopManager.Instance.advOpen && !this.getBuildData().free;
  }

  private setGuild(guild: GuildRecord | undefined): void {
    // Must come before the assignment below, while the former guild's id can still be compared. A
    // fetch of the same guild keeps the lists.
    if (guild?.id !== this.guildData?.id) this.forgetGuild();
    // Both places share one object, so later patches to `guildData` show in `playerInfo.guild`
    // too.
    this.guildData = SPlayer.Inst.playerInfo.guild = guild;
    if (guild) {
      // `addEarnings` adds to this number, and adding to undefined would give NaN.
      guild.GActivity ??= 0;
      this.myReqGuilds = [];
    }
    gameEvents.emit('showTaskRed');
  }

  /** Drops what would otherwise show under the next guild. */
  private forgetGuild(): void {
    this.playerReqList = [];
    this.pddData = undefined;
    this.cutList = [];
    // `pddCD` needs no reset, because `sendGetPDD` fetches anyway while `pddData` is undefined.
    this.guildReqCD = this.rankCD = this.rankMine = 0;
  }

  private setBargain({ DuoDuo, cutList }: BargainState): void {
    this.pddData = DuoDuo;
    this.cutList = cutList;
  }

  private dropRequests(accounts: readonly string[]): void {
    this.playerReqList = this.playerReqList.filter(
      ({ userdata }) => !userdata || !accounts.includes(userdata.account),
    );
    // The count follows the shortened list, so `getRequestRed` goes dark with the last
    // application: from three, answering one leaves 2.
    if (this.guildData) this.guildData.requestNum = this.playerReqList.length;
    gameEvents.emit('showTaskRed');
  }

  private patchSelf(fields: Partial<GuildMember>): void {
    // Without an own member record the fields go into a throwaway object, so callers needn't
    // check.
    Object.assign(this.getSelf() ?? {}, fields);
  }

  /**
   * Experience and activity belong to the guild, coins to the player's member record. If either
   * record is absent, nothing is added at all.
   */
  private addEarnings({ exp = 0, activity = 0, coins = 0 }): void {
    const { guildData } = this;
    const self = this.getSelf();
    if (!guildData || !self) return;
    guildData.exp += exp;
    guildData.GActivity += activity;
    self.todayGCoin += coins;
    self.contribute += coins;
    // The balance may be missing, so 20 coins on an undefined balance give 20.
    self.GCoin = (self.GCoin ?? 0) + coins;
  }

  private onOutdated(): void {
    // A fetch that is under way may have been answered before the change.
    if (NetworkClient.isPosting('guild_my_guild', {})) {
      // Starts over from the reply, so the steps below run only once no such fetch is under way.
      // Otherwise an old answer could arrive afterwards and pass as fresh.
      NetworkClient.DoGamePostAsync('guild_my_guild', {}, () => this.onOutdated());
      return;
    }
    this.infoCD = this.pddCD = 0;
    // The getters fetch again once these lists are empty. The guild itself stays, so views keep
    // something to show until the next fetch.
    this.playerReqList = [];
    this.myReqGuilds = [];
    gameEvents.emit('guildOutdated');
    gameEvents.emit('showTaskRed');
  }

  /** "newDay" also follows a lost reply, when today's values must stay. */
  private onNewDay(): void {
    if (this.day === GameTime.TodayZeroSec) return;
    // Set before the request, so a second "newDay" during the wait doesn't start the reset again.
    this.day = GameTime.TodayZeroSec;
    TaskMgr.Instance.getDailyTaskInfo(() => {
      for (const member of this.members) member.todayGCoin = 0;
      // Claims are cleared only in this callback, after the daily tasks were asked for anew.
      // Cleared earlier, they could be weighed against yesterday's count in `getTaskRed`.
      this.patchSelf({ task: {} });
      const { adData } = this.getBuildData();
      if (adData) adData.count = 0;
      this.cutList = [];
      // Lets the next `sendGetPDD` fetch at once, even if the bargain was read seconds before
      // midnight.
      this.pddCD = 0;
      gameEvents.emit('updateRed');
      Dispatcher.dispatch(EventNames.ACTIVITY_MODIFIED);
    });
  }
}

/** Posts a command without data. `done` runs whatever the reply. */
function read<C extends CommandName>(
  cmd: C,
  done: Done | undefined,
  apply: (reply: ReplyOf<C>) => void,
): void {
  // The cast hides missing data from the type checker, so pass only commands that need none.
  NetworkClient.DoGamePostAsync(cmd, {} as DataOf<C>, (reply) => {
    // The copy is updated before `done`, so a view drawn in `done` sees the new values.
    if (reply.r === 0) apply(reply);
    done?.();
  });
}

/** For an answer to an application. If its reply was lost, the application stays until it is fetched again. */
const explainAnswer = (done: Done) => (code: number) => {
  // Neither a notice nor `done` follows a lost reply, because it is unknown whether the answer
  // counted.
  if (code === NO_REPLY) return;
  TipsMgr.show(ANSWER_REFUSALS[code] ?? 'Fail');
  done();
};

/**
 * Returns a handler for `postOnce`. A code without an entry in the table gets the general text.
 */
const explain = (texts: RefusalTexts) => (code: number) => tellWhy(code, texts[code] ?? 'Fail');
