import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import type { ReplyOf } from '#main/net/contract';
import type { ChatMessage } from '#main/net/contracts/chat';
import type { PersonRecord, PlayerAddress } from '#main/net/contracts/friend';
import { INVITATION_SECONDS, type RaiderRecord } from '#main/net/contracts/raid';
import { NetworkClient } from '#main/net/NetworkClient';
import type { Reply } from '#main/player/records';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** The inviter, and the room that they invite to. */
export interface Invitation extends RaiderRecord {
  uid: string;
  levelId: number;
  endTime: number;
  isTeam: true;
}

/** Holds the invitations that the player has sent and received. */
export class PvpEliteMgr extends ModuleBase {
  /** The received invitations in order of arrival, one for each inviter. */
  applyList: Invitation[] = [];
  /** Until when each invited account counts as waiting. */
  readonly InviteArr: { id: string; endTime: number }[] = [];
  /** 1 if the player takes rewards for helping on elite stages, else 0. */
  eliteRewardType = 0;

  static get Instance(): PvpEliteMgr {
    return ModuleBase.instanceOf(PvpEliteMgr);
  }

  // The two lists

  /** A second invitation from one player takes the place of the first. */
  receive(invitation: Invitation): void {
    const index = this.applyList.findIndex(({ id }) => id === invitation.id);
    this.applyList[index < 0 ? this.applyList.length : index] = invitation;
  }

  forgetRoom(uid: string): void {
    this.applyList = this.applyList.filter((invitation) => invitation.uid !== uid);
  }

  get openInvitations(): Invitation[] {
    return this.applyList.filter(({ endTime }) => endTime >= GameTime.Now);
  }

  startWaits(invitees: readonly PlayerAddress[]): void {
    const endTime = GameTime.Now + INVITATION_SECONDS;
    for (const { account } of invitees) {
      const sent = this.InviteArr.find(({ id }) => id === account);
      if (sent) sent.endTime = endTime;
      else this.InviteArr.push({ id: account, endTime });
    }
  }

  /** Returns 0 for an account that was never invited. */
  waitEndOf(account: string): number {
    return this.InviteArr.find(({ id }) => id === account)?.endTime ?? 0;
  }

  // Requests. Their callbacks run on success only.

  sendPvpEliteInviteList(
    levelId: number,
    _isTeam: boolean,
    done: (reply: ReplyOf<'pvp_teamRaidInviteList'>) => void,
  ): void {
    TeamRaidMgr.Instance.sendInviteList(levelId, done);
  }

  sendEliteInvite(
    invitees: readonly PlayerAddress[],
    levelId: number,
    done?: (reply: Reply) => void,
    noRecord = false,
  ): void {
    const onReply = (reply: Reply) => {
      if (reply.r !== 0) return;
      if (!noRecord) this.startWaits(invitees);
      done?.(reply);
    };
    NetworkClient.DoRequest('pvp_elite_send_invite', { sidAccount: invitees, levelId }, onReply, false);
  }

  sendEliteRoom(levelId: number, done?: (reply: Reply) => void): void {
    NetworkClient.DoRequest('pvp_create_elite_room', { levelId }, (reply) => reply.r || done?.(reply), false);
  }

  // Elite stages can't be played, so there is no room to join and no robot to call.

  /** Holds until the managers next read the player's record. */
  sendChangeEliteRewardType(type: number, done?: () => void): void {
    this.eliteRewardType = type;
    done?.();
  }

  sendEliteInviteRobot(_levelId: number): void {}

  sendJoinRoom(): void {
    TipsMgr.show('teamraidnone');
  }

  sendJoinEliteRoom(_sid: number, _sender: PersonRecord, _levelId: number, _message: ChatMessage): void {
    TipsMgr.show('teamraidnone');
  }
}
