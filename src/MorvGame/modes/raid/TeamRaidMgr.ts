import { gameEvents } from '#engine/EventBus';
import { Combat } from '#game/battle/Combat';
import { CombatType } from '#game/battle/states/battleModes';
import type { TeamRaidLink } from '#game/battle/teamRaid';
import { owned } from '#game/city/items/purse';
import { showGains } from '#game/city/rewards/showGains';
import type { TeamraidCombatSystem } from '#game/modes/raid/battle/TeamraidCombatSystem';
import { PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { type ChosenPlans, holdPartner, holdStandIn, type PartnerData } from '#game/modes/raid/partner';
import { request } from '#game/modes/raid/request';
import { TeamBuff } from '#game/modes/raid/TeamBuff';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { features } from '#main/core/features';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { languageCode } from '#main/lang/languageCode';
import { ready, type TextKey } from '#main/lang/TextKey';
import type { ReplyOf } from '#main/net/contract';
import { ChatTag, ChatType } from '#main/net/contracts/chat';
import type { PlayerAddress } from '#main/net/contracts/friend';
import {
  INVITATION_SECONDS,
  type RaiderRecord,
  RaidNews,
  type RaidNotice,
  RaidRefusal,
  RaidRole,
  type RaidRoomRecord,
} from '#main/net/contracts/raid';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { NO_REPLY } from '#main/net/http/noReply';
import { PostQueue } from '#main/net/http/PostQueue';
import { NetworkClient } from '#main/net/NetworkClient';
import { RequestNames } from '#main/net/RequestNames';
import { ItemManager } from '#main/player/items/ItemManager';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs, teamRaidLevelsConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { tellWhy } from '#main/ui/notices/tellWhy';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

type Done<R = Reply> = (reply: R) => void;
type RoomReply = ReplyOf<'pvp_teamRaidRoomInfo'>;
type Report = { uid: string; fight: string };

/** What the server said about the room that the player was in before a restart. */
export enum StoredRoom {
  Refused = -1,
  Unknown = 0,
  Confirmed = 1,
}

const NO_MEMBER = {
  beInviteAccount: '',
  beInviteFight: '',
  beInviteName: '',
  beInviteSkinId: '',
  beInviteAvatar: '',
  beInviteFrame: '',
  beInviteFinish: 0,
  beInviteIsOnline: 0,
  beInviteSid: 0,
} satisfies Partial<RaidRoomRecord>;

/** In place of a message's receiver and channel. */
const TO_ALL = [undefined, undefined, undefined] as const;

/** Between a player's name and what they did. */
const GAP = languageCode === 'en' ? ' ' : '';
const TASK_OF_DIFFICULTY: Readonly<Record<number, MainTaskType>> = {
  2: MainTask.raidsOfDifficulty2,
  5: MainTask.raidsOfDifficulty5,
  10: MainTask.raidsOfDifficulty10,
};
/** The partner's sync comes every three seconds, but not while their battle loads. */
const PARTNER_SILENCE = 15;
/** Each try without an answer tells the player that the line is down, so not too often. */
const PARTNER_RETRY_MS = 4000;
const PARTNER_WAIT_MS = 20_000;
/** Storage keeps a result until the server has answered it. It outlives the battle's own keys. */
const UNSENT_RESULT = 'RaidUnsentResult';

const { permit } = RaidRefusal;

const noKills = () => ({ boss1: 0, boss2: 0, boss3: 0 });

/** Holds the raid room and its partner, leads into the battle and reports its result. */
export class TeamRaidMgr extends TeamBuff implements TeamRaidLink {
  TeamRaidInfo: RaidRoomRecord | undefined;
  identity: RaidRole | undefined;
  uid: string | undefined;
  /** The room's difficulty. */
  level: number | undefined;
  /** Ids of the monster list, or 0 outside a room. */
  monster1 = 0;
  monster2 = 0;
  monster3 = 0;
  boss1 = 0;
  boss2 = 0;
  boss3 = 0;
  /** The plans that the latest partner has chosen for raids. */
  TeamRaidOther: ChosenPlans;
  /** Partner data that `initOther` hasn't applied yet. */
  saveData: PartnerData | undefined;
  getState = StoredRoom.Unknown;
  /** Resumes a stored battle, if the city asked for that before the room was confirmed. */
  battleFunc: ((isConfirmed: boolean) => void) | undefined;
  /** When the next recruitment may be posted. */
  zmcd = 0;

  killData = noKills();
  /** Seconds from one team skill to the next. */
  teamraidSkillcd = 3;
  /** Developer tool: a sync that wins the partner's raid. */
  gmPass = false;

  /** True from the start of the battle until the room is cleared. */
  private isFighting = false;
  /** When the partner's latest sync came, or 0 once they have left the battle. */
  private partnerHeardAt = 0;
  /** Until when each invited account can accept. The post in the chat counts as one, under "". */
  private readonly invited = new Map<string, number>();
  /** A room that the player has left without the server knowing, because it couldn't be reached. */
  private leftRoom: string | undefined;

  static get Instance(): TeamRaidMgr {
    return ModuleBase.instanceOf(TeamRaidMgr);
  }

  override start(): Promise<void> {
    NetworkClient.RegisterServerRequest(RequestNames.SYNC_TEAM_RAID_NOTICE, (notice) =>
      this.onNotice(notice),
    );
    this.initConfig();
    return super.start();
  }

  /**
   * Runs after every new record. The buffs change at midnight, so their list is fetched again. A room that isn't held
   * here has seated the player in an answer that was lost.
   */
  Init(): void {
    const { hTasks, hGlobal } = SPlayer.Inst;
    this.TeamRaid = hTasks.TeamRaid;
    this.TeamRaidBuff = undefined;
    PvpEliteMgr.Instance.eliteRewardType = hGlobal.EliteAssistType ?? 0;
    if (this.TeamRaid?.teamRaidUid && !this.uid && NetworkClient.isConnected) this.onConnect();
  }

  // The room

  /** True while the player is in a room, with or without a partner. */
  get isTeam(): boolean {
    return !!this.level;
  }

  /** Whether somebody may still accept an invitation to the room. */
  get isInviting(): boolean {
    return this.isTeam && [...this.invited.values()].some((end) => end > GameTime.Now);
  }

  get InTeam(): number {
    return this.isTeam ? 2 : 0;
  }

  sendCreateRoom(levelId: number, done?: Done<RoomReply>): void {
    if (this.isFighting) return;
    request('pvp_teamRaidCreateRoom', { levelId }, (reply) => this.enterRoom(reply, RaidRole.Owner, done));
  }

  /** Fetches the room that the player is in. `done` also gets a refusal, but nothing once they have left it. */
  sendPvpEliteInviteList(uid: string, done?: Done<RoomReply>): void {
    request('pvp_teamRaidRoomInfo', { uid }, (reply) => {
      if (this.uid !== uid) return;
      this.enterRoom(reply, Number(reply.identity));
      done?.(reply);
    });
  }

  /** Answers a recruitment post. */
  sendJoin(uid: string, done?: Done<RoomReply>): void {
    if (this.isFighting) return;
    request('pvp_teamRaidJoinRoom', { uid }, (reply) => this.enterRoom(reply, RaidRole.Member, done));
  }

  /** Accepts an invitation. `done` gets nothing if the server refuses. */
  sendPermit(uid: string, done?: (reply?: RoomReply) => void): void {
    if (this.isFighting) return;
    request('pvp_teamRaidPermitInvite', { uid }, (reply) => {
      if (reply.r === NO_REPLY) return;
      this.enterRoom(reply, RaidRole.Member);
      PvpEliteMgr.Instance.forgetRoom(uid);
      // The invitation is gone here, so its sender shouldn't wait for it.
      if (reply.r === permit.noStamina || reply.r === permit.noTicket) this.sendDeny(uid);
      done?.(reply.r === 0 ? reply : undefined);
      if (reply.r === 0) gameEvents.emit('PVPELITE_CHANGELEVEL', 1);
      announceRoom();
    });
  }

  sendDeny(uid: string, done?: Done): void {
    request('pvp_teamRaidDenyInvite', { uid }, (reply) => {
      if (reply.r !== 0) return;
      PvpEliteMgr.Instance.forgetRoom(uid);
      done?.(reply);
      announceRoom();
    });
  }

  sendInvite(invitees: readonly PlayerAddress[], levelId: number, done?: Done): void {
    this.withRoom(levelId, (uid) =>
      request('pvp_teamRaidSendInvite', { sidAccount: invitees, uid }, (reply) => {
        if (reply.r !== 0) return;
        PvpEliteMgr.Instance.startWaits(invitees);
        for (const { account } of invitees) this.noteInvited(account);
        done?.(reply);
      }),
    );
  }

  sendInviteList(levelId: number, done: Done<ReplyOf<'pvp_teamRaidInviteList'>>): void {
    request('pvp_teamRaidInviteList', { levelId }, (reply) => reply.r || done(reply));
  }

  /** Posts the room to the chat, where anybody can join it. */
  onTapZM(levelId: number): void {
    this.withRoom(levelId, (uid) => {
      const earlierPost = this.invited.get('') ?? 0;
      const takeBack = () => this.invited.set('', earlierPost);
      this.noteInvited('');
      FriendMgr.Instance.sendChat(
        ChatTag.Invitation,
        ChatType.RaidRoom,
        '',
        levelId,
        uid,
        ...TO_ALL,
        takeBack,
      );
    });
  }

  private noteInvited(account: string): void {
    this.invited.set(account, GameTime.Now + INVITATION_SECONDS);
  }

  sendRemove(done?: Done): void {
    if (!this.uid) return;
    request('pvp_teamRaidKick', { uid: this.uid }, (reply) => {
      if (reply.r !== 0 && reply.r !== RaidRefusal.kick.nobody) return;
      TipsMgr.show('teamraidtip5');
      this.changeRoom(NO_MEMBER);
      done?.(reply);
    });
  }

  /** If the owner starts before the server has this request, the player has paid, and stays for the battle. */
  sendQuit(done?: (reply?: Reply) => void): void {
    if (!this.uid) {
      this.TeamRaidInfo = undefined;
      done?.();
      return;
    }
    const { uid } = this;
    this.tellLeft(uid, (reply) => {
      if (this.isFighting) return;
      if (reply.r !== 0) tellWhy(reply.r, 'teamraidnoexist2');
      // Another room may have been entered since.
      if (this.uid === uid) this.clearRoom();
      done?.(reply);
    });
  }

  /** Without a lobby, a room would keep the partner waiting for nobody. It closes for the battle, too. */
  leaveWithLobby(): void {
    if (this.uid && !this.isFighting) this.sendQuit();
  }

  /** Gives the room up at once, since a battle of another mode would get its partner and its buff. */
  leaveForOtherBattle(): void {
    if (!this.uid) return;
    this.tellLeft(this.uid);
    this.clearRoom();
  }

  /** If the server can't be told now, `onConnect` does it. */
  private tellLeft(uid: string, done?: Done): void {
    request('pvp_teamRaidLeave', { uid }, (reply) => {
      this.leftRoom = reply.r === NO_REPLY ? uid : undefined;
      done?.(reply);
    });
  }

  /** Forgets the room, without a word to the server. */
  clearRoom(): void {
    this.isFighting = false;
    this.killData = noKills();
    this.TeamRaidInfo = undefined;
    this.invited.clear();
    // A member's lobby closes on the update that finds a member without a room.
    this.formatTeamData();
    this.identity = undefined;
  }

  /** Runs `use` with the room's id, after opening a room if the player has none. */
  withRoom(levelId: number, use: (uid: string) => void): void {
    if (this.uid) use(this.uid);
    else this.sendCreateRoom(levelId, ({ TeamRaidInfo }) => use(TeamRaidInfo.uid));
  }

  private enterRoom(reply: RoomReply, identity: RaidRole, done?: Done<RoomReply>): void {
    if (reply.r !== 0) return;
    this.leftRoom = undefined;
    this.identity = identity;
    this.TeamRaidInfo = reply.TeamRaidInfo;
    this.formatTeamData();
    done?.(reply);
  }

  private formatTeamData(): void {
    const room = this.TeamRaidInfo;
    this.level = room?.levelId;
    SPlayer.Inst.inTeam = this.isTeam;
    this.roomBuffId = room?.buffId ?? '';
    for (const slot of [1, 2, 3] as const) {
      this[`monster${slot}`] = room?.[`monster${slot}Id`] ?? 0;
      this[`boss${slot}`] = room?.[`boss${slot}Id`] ?? 0;
    }
    this.uid = room?.uid;
    announceRoom();
  }

  private changeRoom(fields: Partial<RaidRoomRecord>): void {
    if (this.TeamRaidInfo) Object.assign(this.TeamRaidInfo, fields);
    announceRoom();
  }

  // Notices

  private onNotice({ status, character, uid, levelId, endTime, fight }: RaidNotice): void {
    const tell = (news: TextKey) => Core.gui.toast(ready(character.name + GAP + lang.format(news)));
    switch (status) {
      case RaidNews.Joined:
        this.invited.delete(character.account);
        if (!this.isTeam) return;
        tell('teamraidtip3');
        if (this.identity === RaidRole.Owner) this.seat(character);
        return;
      case RaidNews.Left:
        if (!this.isTeam) return;
        tell('teamraidtip1');
        // Their hero fights on, and the result still needs the room.
        if (this.isFighting) this.partnerHeardAt = 0;
        else if (this.identity === RaidRole.Owner) this.changeRoom(NO_MEMBER);
        else {
          tell('teamraidtip2');
          this.clearRoom();
        }
        return;
      case RaidNews.Removed:
        tell('teamraidtip4');
        this.clearRoom();
        return;
      case RaidNews.Started:
        if (this.level) this.followOwner();
        else this.checkRoom(uid);
        return;
      case RaidNews.Sync:
        if (uid === this.uid) this.call2(fight ?? '');
        return;
      case RaidNews.Invited:
        endTime ||= GameTime.Now + INVITATION_SECONDS;
        PvpEliteMgr.Instance.receive({ ...character, endTime, levelId, uid, isTeam: true });
        Dispatcher.dispatch(EventNames.PVPELITE_UPDATE);
        UIMgrCmpt.Instance.showPvpTip();
        return;
      case RaidNews.Declined:
        this.invited.delete(character.account);
        tell('jjyq');
    }
  }

  private seat({ account, name, sid, atk, skinId, avatar, frame }: RaiderRecord): void {
    this.changeRoom({
      ...NO_MEMBER,
      beInviteAccount: account,
      beInviteIsOnline: 1,
      beInviteName: name,
      beInviteSkinId: skinId ?? '',
      beInviteSid: sid ?? 0,
      beInviteAtk: atk ?? 0,
      beInviteAvatar: avatar,
      beInviteFrame: frame,
    });
    gameEvents.emit('PVPELITE_CHANGELEVEL', 1);
  }

  // Into the battle

  /** The server charges for a room once, however often this is sent. */
  sendGameStart(done?: () => void): void {
    if (!this.uid || this.isFighting) return;
    request('pvp_teamRaidStart', { uid: this.uid }, ({ r, items }) => {
      if (r !== 0) return;
      ItemManager.Instance.UpdateItems(items);
      this.beginBattle(done);
    });
  }

  /** The server has charged the member too, but only the owner gets a reply with the new counts. */
  private followOwner(): void {
    if (!this.level || this.isFighting) return;
    const costs = teamRaidLevelsConfigs.GetConfig(this.level)?.cost2 ?? [];
    const left = (id: string, cost: number) => Math.max(0, owned(id) - cost);
    const items = Object.fromEntries(costs.map(({ id, count }) => [id, { id, count: left(id, count) }]));
    SPlayer.Inst.updateProps({ items });
    // An answer that is under way may hold the counts from before the start, or those from after it.
    if (PostQueue.isWaiting) UIMgrCmpt.Instance.followNews();
    this.beginBattle();
  }

  /**
   * The battle is stored first. The city may not be listening yet, after a login or another battle, and then
   * finds it when it is.
   */
  private beginBattle(done?: () => void): void {
    const { level } = this;
    if (!level || this.isFighting) return;
    this.isFighting = true;
    this.getState = StoredRoom.Confirmed;
    UIMgrCmpt.Instance.clearCombat();
    Core.storage.set('CombatType', CombatType.TeamRaid);
    Core.storage.set('CombatLevel', level);
    Core.storage.set('CombatStarting', true);
    this.restart(() => {
      Core.message.dispatchEvent('CLOSEPREFAB');
      Core.message.dispatchEvent('PrepareToTeamraidBattle', { level });
      done?.();
    });
  }

  /** Loads the partner, if there is one, and calls back when the battle can be built. */
  restart(done: () => void): void {
    const room = this.TeamRaidInfo;
    const side = this.identity === RaidRole.Owner ? 'beInvite' : 'invite';
    this.partnerHeardAt = GameTime.Now;
    holdStandIn();
    if (room?.[`${side}Sid`]) this.loadPartner(room[`${side}Account`], room[`${side}Sid`], done);
    else done();
  }

  initOther(data = this.saveData): void {
    if (!data) return;
    this.TeamRaidOther = data.global?.TeamRaid;
    holdPartner(data, this.TeamRaidOther);
    this.saveData = undefined;
  }

  /** A battle takes its partner as they are at its start, so a lost answer is worth some seconds. */
  private loadPartner(
    accountId: string,
    sid: number,
    done: () => void,
    until = performance.now() + PARTNER_WAIT_MS,
  ): void {
    NetworkClient.DoGamePostAsync('global_rank_info', { accountId, sid }, ({ r, userdata }) => {
      if (r === NO_REPLY && performance.now() < until) {
        setTimeout(() => this.loadPartner(accountId, sid, done, until), PARTNER_RETRY_MS);
        return;
      }
      this.saveData = userdata;
      this.initOther();
      done();
    });
  }

  // Resuming

  /**
   * Runs after each login of the long connection. Sends what never arrived, a result or that the player left, or
   * else asks for the room, whose notices may have been missed.
   */
  onConnect(): void {
    if (this.isFighting) return;
    const unsent = Core.storage.getJson<Report | null>(UNSENT_RESULT, null);
    const uid = this.uid ?? SPlayer.Inst.hTasks.TeamRaid?.teamRaidUid;
    if (unsent) this.report(unsent, showLateGains, () => this.onRoomGone(unsent.uid));
    else if (this.leftRoom) this.leaveLate(this.leftRoom);
    else if (uid) this.checkRoom(uid);
    else this.onRoomGone();
  }

  /** A raid that has started meanwhile can't be left: the player has paid for it. */
  private leaveLate(uid: string): void {
    this.tellLeft(uid, ({ r }) => {
      if (r === 0 || r === NO_REPLY || this.uid) return;
      UIMgrCmpt.Instance.followNews();
      this.checkRoom(uid);
    });
  }

  private checkRoom(uid: string): void {
    const wasHeld = this.isTeam;
    this.uid = uid;
    this.sendPvpEliteInviteList(uid, ({ r, TeamRaidInfo: room }) => {
      if (this.isFighting || r === NO_REPLY) return;
      const stored = Core.storage.getNumber('CombatType');
      if (r !== 0) this.onRoomGone(uid);
      else if (Combat.model?.isTeamraid === false || (stored && stored !== CombatType.TeamRaid)) {
        this.leaveForOtherBattle();
      } else if (!room.isStarted) {
        this.dropStoredBattle();
        if (!wasHeld) openLobby(room.levelId, LayerType.PopUp2);
      } else if (stored) this.resumeBattle();
      else {
        // The start was missed, and with it the new counts of what it cost.
        UIMgrCmpt.Instance.followNews();
        this.beginBattle();
      }
    });
  }

  private resumeBattle(): void {
    this.isFighting = true;
    this.getState = StoredRoom.Confirmed;
    const resume = this.takeBattleFunc();
    if (resume) this.restart(() => resume(true));
  }

  /** The player's record may have named another room meanwhile. */
  private onRoomGone(gone?: string): void {
    if (this.uid) this.clearRoom();
    this.dropStoredBattle();
    const uid = SPlayer.Inst.hTasks.TeamRaid?.teamRaidUid;
    if (uid && uid !== gone) this.checkRoom(uid);
  }

  private dropStoredBattle(): void {
    this.getState = StoredRoom.Refused;
    if (Core.storage.getNumber('CombatType') === CombatType.TeamRaid) UIMgrCmpt.Instance.clearCombat();
    this.takeBattleFunc()?.(false);
  }

  private takeBattleFunc(): TeamRaidMgr['battleFunc'] {
    const resume = this.battleFunc;
    this.battleFunc = undefined;
    return resume;
  }

  // In the battle

  /** Whether the partner has left the battle, or closed its page. */
  get isPartnerAway(): boolean {
    return !!this.TeamRaidInfo?.beInviteAccount && GameTime.Now - this.partnerHeardAt > PARTNER_SILENCE;
  }

  /** Total damage by skill id. */
  get eliteDmg(): Record<number, number> {
    const bySkill = Combat.model?.combatData.skillDamage ?? [];
    return Object.fromEntries(Array.from(bySkill, ([id, { total }]) => [id, total]));
  }

  getEliteMonsterHp(): unknown {
    return runningRaid()?.enemySystem.getEliteMonsterHp();
  }

  useSkill(): void {
    const interval = runningRaid()?.castTeamSkill(this.buffId, this.getBuff(this.buffId));
    this.teamraidSkillcd = interval ?? this.teamraidSkillcd;
  }

  killBoss(index: number): void {
    if (index !== 1 && index !== 2 && index !== 3) return;
    this.killData[`boss${index}`] = 1;
    Core.storage.setSoon('CombatRaidBosses', this.killData);
  }

  /** Takes back the boss kills of an interrupted battle. */
  restoreKills(): void {
    this.killData = Core.storage.getJson('CombatRaidBosses', noKills());
  }

  /** Sends this side's sync record to the partner. */
  sendData(fight: string, done?: Done): void {
    if (!this.uid || !this.TeamRaidInfo?.beInviteAccount || !NetworkClient.isConnected) return;
    request('pvp_teamRaidSyncData', { uid: this.uid, fight }, (reply) => reply.r || done?.(reply));
  }

  /** Applies the partner's sync record. One that comes too early is dropped: the next holds everything again. */
  call2(fight: string): void {
    if (!fight) return;
    this.partnerHeardAt = GameTime.Now;
    runningRaid()?.partnerMirror.apply(fight);
  }

  /**
   * Reports the result and clears the room. Nothing is called back while the server can't be reached, and it
   * is safe to call this again.
   */
  sendOver(pipeCount: number, hpRate: number, killNum: number, done: Done, refused?: () => void): void {
    const { uid, level } = this;
    if (!uid || !level) return;
    const result = { uid, fight: JSON.stringify({ hpRate, pipeCount, ...this.killData, killNum }) };
    Core.storage.set(UNSENT_RESULT, result);
    const onAccepted = (reply: Reply) => {
      if (this.uid !== uid) return;
      for (const type of [MainTask.raids, TASK_OF_DIFFICULTY[level]])
        if (type) features.mainTasks.setMainTaskDate(type, 1);
      done(reply);
    };
    this.report(result, onAccepted, (isAccepted) => {
      if (this.uid !== uid) return;
      if (!isAccepted) refused?.();
      this.clearRoom();
    });
  }

  /** If the server has settled the result before, that reply was lost, and this one has no rewards. */
  private report(result: Report, accepted: Done, finished: (isAccepted: boolean) => void): void {
    request('pvp_teamRaidOver', result, (reply) => {
      if (reply.r === NO_REPLY || !Core.storage.get(UNSENT_RESULT)) return;
      Core.storage.remove(UNSENT_RESULT);
      const wasSettled = reply.r === RaidRefusal.over.settled;
      if (reply.r === 0 || wasSettled) accepted({ ...reply, r: 0 });
      finished(reply.r === 0 || wasSettled);
    });
  }

  /** Developer tool: fights beside the account that the setting "TeamRaid_test_account" names. */
  test(): void {
    const account = systemConfigs.TeamRaid_test_account ?? '';
    holdStandIn();
    this.loadPartner(account, 1, () => Core.message.dispatchEvent('PrepareToTeamraidBattle', { level: 1 }));
  }
}

/** Opens the lobby, by default at the highest difficulty that the player may play. */
export function openLobby(level: number | null, layer: LayerType): void {
  openPanel(UIe.Prefab.teamraidmain, level, layer);
}

function announceRoom(): void {
  Dispatcher.dispatch(EventNames.PVPTEAMRAID_UPDATE);
}

function runningRaid(): TeamraidCombatSystem | undefined {
  return Combat.model?.isTeamraid ? (Combat.combatSystem as TeamraidCombatSystem | undefined) : undefined;
}

/** Shows what a result has brought after its battle was left, or fetches it if an earlier reply was lost. */
function showLateGains(reply: Reply): void {
  if (reply.items) showGains(reply);
  else UIMgrCmpt.Instance.followNews();
}
