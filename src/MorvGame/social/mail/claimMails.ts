import { AwardDialogCtrl } from '#game/city/rewards/AwardDialogCtrl';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import { C2S } from '#main/net/C2S';
import { HttpOpenMail } from '#main/net/requests/HttpOpenMail';

/** Claims mails and shows what they gave. A claim that is repeated after a lost reply gives nothing. */
export function claimMails(ids: readonly string[], done?: () => void): void {
  C2S.c2h(
    HttpOpenMail.f(ids, ({ jsonData }) => {
      if (AwardDialogCtrl.listOf(jsonData).length > 0) showRewardBox(jsonData);
      done?.();
    }),
  );
}
