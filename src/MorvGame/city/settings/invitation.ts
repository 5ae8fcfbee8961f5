/*
 * Binds another player's invitation code and shows each outcome as a toast, except when no reply
 * came. Local checks run before the request, and a success is written into the player data that
 * those checks read.
 */
import { type AcceptFailure, INVITE_ACCEPT_CD_ERROR, InviteMgr } from '#game/social/community/InviteMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { InviteRefusal } from '#main/net/contracts/community';
import { NO_REPLY } from '#main/net/http/noReply';
import { SPlayer } from '#main/player/SPlayer';

/**
 * A code that isn't listed gets `invite_failed` in `explain`.
 */
const REFUSALS: Readonly<Record<number, TextKey>> = {
  [InviteRefusal.unknown]: 'invite_unknown',
  [InviteRefusal.bound]: 'invite_bound',
  [InviteRefusal.off]: 'invite_off',
  [InviteRefusal.own]: 'invite_own',
  [InviteRefusal.late]: 'invite_late',
};

const toast = (key: TextKey, value?: number) => Core.gui.toast(lang.format(key, value));
const hasAccepted = () => !!SPlayer.Inst.playerInfo.global.inviteAccept;

export const canAcceptInvitation = (): boolean => InviteMgr.Instance.isSwitchOn() && !hasAccepted();

/** Binds an invitation code, and tells the player how it went. */
export function acceptInvitation(code: string, onBound: () => void): void {
  const succeed = () => {
    // Makes `hasAccepted` true at once, so a second attempt is stopped without asking the server.
    SPlayer.Inst.playerInfo.global.inviteAccept = { acceptTime: Math.floor(GameTime.Now), inviteCode: code };
    toast('invite_done');
    onBound();
  };
  if (!code) toast('invite_empty');
  else if (!InviteMgr.Instance.isSwitchOn()) toast('invite_off');
  else if (hasAccepted()) toast('invite_bound');
  else InviteMgr.Instance.acceptInvite(code, succeed, explain);
}

function explain({ r, cdRemain }: AcceptFailure): void {
  // `??` keeps a `cdRemain` of 0 and doesn't ask for the local countdown. The wait is then 0, and
  // the next branch chooses the text.
  const wait = r === INVITE_ACCEPT_CD_ERROR ? (cdRemain ?? InviteMgr.Instance.getAcceptCdRemainSec()) : 0;
  if (wait) toast('invite_wait', wait);
  else if (r !== NO_REPLY) toast(REFUSALS[r] ?? 'invite_failed');
}
