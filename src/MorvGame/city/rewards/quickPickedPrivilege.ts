import { LevelBoxAwardCtrl } from '#game/city/rewards/LevelBoxAwardCtrl';
import { showGains, takeGains } from '#game/city/rewards/showGains';
import { QuickClaim } from '#main/net/contracts/quickClaims';
import { postOnce } from '#main/net/spendGuard';

/** Claims everything of one kind in one request. The callback runs on success, before the rewards are shown. */
export function quickPickedPrivilege(
  type: QuickClaim,
  levelId: number,
  callback: (hasRewards: boolean) => void,
  onClose?: () => void,
): void {
  postOnce('global_quickPicked', { type, levelId }, (reply) => {
    const hasRewards = LevelBoxAwardCtrl.listOf(reply).length > 0;
    callback(hasRewards);
    if (hasRewards)
      showGains(reply, takeGains(reply), { isLevelBox: type === QuickClaim.LevelBoxes, onClose });
  });
}
