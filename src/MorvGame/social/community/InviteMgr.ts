import { storage, system } from '#engine/system';
import { asList, type CommunityInfo, CommunityMgr, type OnReply } from '#game/social/community/CommunityMgr';
import { Core } from '#main/core/Core';
import { ModuleBase } from '#main/core/ModuleBase';
import { lang } from '#main/lang/Language';
import { languageCode } from '#main/lang/languageCode';
import { C2S } from '#main/net/C2S';
import type { Invitee, InviteState, InviteTask, InviteTasks } from '#main/net/contracts/community';
import { LoginInfo } from '#main/net/LoginInfo';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { isInWechat, wechat } from '#main/sdk/wechat/runtime';

export interface InviteInfo extends CommunityInfo<InviteTask> {
  inviteCode: string;
  inviteeList: Invitee[];
}

export interface AcceptFailure extends Reply {
  /** Seconds left of the cooldown after repeated failures. */
  cdRemain?: number;
}

/** Also the code of a request that got no reply. */
export const INVITE_ACCEPT_CD_ERROR = -1;

/** Shared by all accounts on the device, since the code arrives before the login. */
const PENDING_CODE = '__global_pending_invite_code';
const FAILURES_BEFORE_COOLDOWN = 3;
const COOLDOWN_MS = 5000;

const tasksOf = ({ taskList, hasRedPoint }: InviteTasks): CommunityInfo<InviteTask> => ({
  taskList: asList(taskList).map((task) => ({ ...task, reward: asList(task.reward) })),
  hasRedPoint: !!hasRedPoint,
});

function cacheKey(): string | undefined {
  const player = SPlayer.Inst;
  const account = player.playerInfo?.account || player.account || LoginInfo.accountId || LoginInfo.open_id;
  return account ? `cached_invite_code_${account}` : undefined;
}

function cachedCode(): string {
  const key = cacheKey();
  return key ? Core.storage.get(key) : '';
}

/** The queries with which the game was started: the page's own, or those of the mini game. The last one counts. */
function launchQueries(): (Record<string, string | undefined> | undefined)[] {
  const runtime = wechat();
  if (!isInWechat()) {
    const { searchParams, hash } = new URL(system.url || 'about:blank');
    return [searchParams, new URLSearchParams(hash.slice(1))].map((query) => Object.fromEntries(query));
  }
  if (!runtime.getLaunchOptionsSync) console.warn('[InviteMgr]_captureInviteFromLaunchOptions');
  return [runtime.getLaunchOptionsSync?.()?.query, runtime.getEnterOptionsSync?.()?.query];
}

/** Holds the player's invitation code, invitees and tasks, and binds the code of the friend who invited them. */
export class InviteMgr extends CommunityMgr<InviteTask, InviteInfo, InviteState> {
  protected readonly setting = 'Invite';
  readonly changed = 'inviteRedUpdate';
  private failuresInRow = 0;
  /** In milliseconds of the local clock. */
  private cooldownEnd = 0;

  static get Instance(): InviteMgr {
    return ModuleBase.instanceOf(InviteMgr);
  }

  getInviteCode(): string {
    return this.held?.inviteCode || cachedCode();
  }

  getInviteeList(): Invitee[] {
    return this.held?.inviteeList ?? [];
  }

  getCopyText(): string {
    return lang.format('invite_copy_text', { val: this.getInviteCode() });
  }

  getAcceptCdRemainSec(): number {
    return Math.max(0, Math.ceil((this.cooldownEnd - Date.now()) / 1000));
  }

  /** Binds the code that came with the launch. One that fails is kept for the next login. */
  tryAcceptPendingInvite(done?: OnReply): void {
    if (!this.isSwitchOn()) return;
    for (const query of launchQueries()) {
      const found = query?.inviteCode || query?.invitecode || query?.code;
      if (found) storage.setItem(PENDING_CODE, found);
    }
    const code = storage.getItem(PENDING_CODE);
    if (!code) return;
    if (SPlayer.Inst.playerInfo.global.inviteAccept) {
      storage.removeItem(PENDING_CODE);
      return;
    }
    this.acceptInvite(
      code,
      (reply) => {
        storage.removeItem(PENDING_CODE);
        const acceptTime = Math.floor(Date.now() / 1000);
        SPlayer.Inst.playerInfo.global.inviteAccept = { acceptTime, inviteCode: code };
        done?.(reply);
      },
      (reply) => {
        console.warn('[InviteMgr] the pending code was refused', reply.r);
        done?.(reply);
      },
    );
  }

  acceptInvite(inviteCode: string, ok?: OnReply, fail?: (failure: AcceptFailure) => void): void {
    const cdRemain = this.getAcceptCdRemainSec();
    if (cdRemain > 0) {
      fail?.({ r: INVITE_ACCEPT_CD_ERROR, cdRemain });
      return;
    }
    NetworkClient.DoGamePostAsync(MsgNames.invite_accept, { inviteCode, params: {} }, (reply) => {
      if (reply.r === 0) {
        this.failuresInRow = 0;
        this.cooldownEnd = 0;
        // The reward comes by mail.
        C2S.c2h(HttpGetMails.f());
        ok?.(reply);
        return;
      }
      if (++this.failuresInRow >= FAILURES_BEFORE_COOLDOWN)
        this.cooldownEnd = Math.max(Date.now(), this.cooldownEnd) + COOLDOWN_MS;
      fail?.(reply);
    });
  }

  /**
   * A browser has no share sheet, so there this copies a link to the game. The code stands after the "#", since the
   * query of an English page is its language alone.
   */
  shareToWechat(title?: string, imageUrl?: string): void {
    const code = this.held?.inviteCode;
    const query = code ? `inviteCode=${encodeURIComponent(code)}` : '';
    const message = title || lang.format('invite_share_title');
    if (isInWechat() || system.isNative || !system.url) {
      SDKMgr.Inst.shareToFriend(message, imageUrl || '', query);
      return;
    }
    const link = new URL(system.url);
    link.search = languageCode === 'en' ? 'en' : '';
    link.hash = query;
    void NativeMgr.Inst.copyInBrowser(`${message} ${link}`).then((isCopied) =>
      Core.gui.toast(lang.format(isCopied ? 'invite_link_copied' : 'copyFailed')),
    );
  }

  protected postFetch(done: OnReply): void {
    NetworkClient.DoGamePostAsync(MsgNames.invite_info, {}, done);
  }

  protected postClaim(taskId: string, done: OnReply): void {
    NetworkClient.DoGamePostAsync(MsgNames.invite_pick_reward, { taskId }, done);
  }

  protected infoOf(reply: InviteState): InviteInfo {
    const inviteCode = this.settleCode(String(reply.inviteCode ?? ''));
    return { inviteCode, inviteeList: asList(reply.inviteeList), ...tasksOf(reply) };
  }

  protected infoAfterClaim(reply: InviteTasks): InviteInfo | undefined {
    if (!reply.taskList) return this.held;
    return { inviteCode: '', inviteeList: [], ...this.held, ...tasksOf(reply) };
  }

  /** The first code stays, since the player may have passed it on. */
  private settleCode(fromServer: string): string {
    const cached = cachedCode();
    if (cached && fromServer && cached !== fromServer) {
      console.warn('[InviteMgr] inviteCode changed on server, keep cached');
      return cached;
    }
    const code = fromServer || this.held?.inviteCode || cached;
    const key = cacheKey();
    if (code && key) Core.storage.set(key, code);
    return code;
  }
}
