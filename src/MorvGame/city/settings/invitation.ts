import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { SPlayer } from '#main/player/SPlayer';

interface Failure {
  r: number;
  /** Seconds left of the cool-down after repeated failures. */
  cdRemain?: number;
}

declare module '#main/core/features' {
  interface Features {
    /** Binds the code of the friend who invited the player. */
    inviteCodes?: {
      isSwitchOn(): boolean;
      acceptInvite(code: string, success: () => void, failure: (reply: Failure) => void): void;
      getAcceptCdRemainSec(): number;
    };
  }
}

/** Also the code of a request that got no reply. */
const INVITE_ACCEPT_CD_ERROR = -1;

const REFUSALS: Readonly<Record<number, TextKey>> = {
  1: 'invite_unknown',
  2: 'invite_bound',
  3: 'invite_off',
  4: 'invite_own',
  5: 'invite_late',
};

const toast = (key: TextKey, value?: number) => Core.gui.toast(lang.format(key, value));
const hasAccepted = () => !!SPlayer.Inst.playerInfo.global.inviteAccept;

export const canAcceptInvitation = (): boolean => !!features.inviteCodes?.isSwitchOn() && !hasAccepted();

/** Binds an invitation code, and tells the player how it went. */
export function acceptInvitation(code: string, onBound: () => void): void {
  const { inviteCodes } = features;
  const succeed = () => {
    SPlayer.Inst.playerInfo.global.inviteAccept = { acceptTime: Math.floor(GameTime.Now), inviteCode: code };
    toast('invite_done');
    onBound();
  };
  if (!code) toast('invite_empty');
  else if (!inviteCodes?.isSwitchOn()) toast('invite_off');
  else if (hasAccepted()) toast('invite_bound');
  else inviteCodes.acceptInvite(code, succeed, explain);
}

function explain({ r, cdRemain }: Failure): void {
  const wait = r === INVITE_ACCEPT_CD_ERROR ? (cdRemain ?? features.inviteCodes?.getAcceptCdRemainSec()) : 0;
  if (wait) toast('invite_wait', wait);
  else toast(REFUSALS[r] ?? 'invite_failed');
}
