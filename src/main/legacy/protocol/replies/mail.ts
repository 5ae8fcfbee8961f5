/*
 * Passes mail responses to the player's mail data, which gets the whole body, and counts new mail.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { quadruples, refilled, whole } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';
import { SPlayer } from '#main/player/SPlayer';

@answers(protocol_id.GET_USER_MAIL)
export class SCGetMailData extends reply({}) {
  override store(body: readonly unknown[]): void {
    SPlayer.Inst.mailData.setMailData(body);
  }
}

@answers(protocol_id.READ_USER_MAIL)
export class SCReadUserMail extends reply({}) {
  override store(body: readonly unknown[]): void {
    SPlayer.Inst.mailData.sync_data_for_read_user_mail(body);
  }
}

/**
 * Position 1 is kept twice: raw within `_mailData`, and as items in a list that the next response
 * refills.
 */
@answers(protocol_id.GET_USER_MAIL_BONUS)
export class SCRewardMail extends reply({ _mailData: whole, showItems: refilled(quadruples, 1) }) {
  override store(body: readonly unknown[]): void {
    SPlayer.Inst.mailData.sync_data_for_get_user_mail_bonus(body);
  }
}

@answers(protocol_id.NOTIFY_HAS_NEW_MAIL)
export class SCNotifyHasNewMail extends reply({}) {
  override store(): void {
    // The body isn't read, so each notification adds exactly one, a repeated one included.
    SPlayer.Inst.base.unreadMailAmount++;
  }
}
