import { checkCastleRootBtnRedPoint } from '#game/city/common/castleBadges';
import { checkEquipRootBtnRedPoint } from '#game/city/common/equipBadges';
import { getLocalStorageRedData, setLocalStorageRedData } from '#game/city/common/seenFlags';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import type { UIBottomView } from '#game/city/UIBottomView';
import { RPChallengeAbyss } from '#game/redpoint/nodeNames';
import { EmRPCondition, EmRPModule, RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointHelper } from '#game/redpoint/RedPointHelper';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';

const challengeSeenKey = () => `AbyssRedPoint${SPlayer.Inst.id}`;
const isChallengeUnseen = () => Core.storage.get(challengeSeenKey(), '0') === '0';

/** Works out the badges of the main screen's tabs, and lights those of newly unlocked features. */
export class TabBadges {
  constructor(private readonly bar: UIBottomView) {}

  /** Every check, in order. */
  readonly checks: readonly (() => void)[] = [
    () => markSeen(RedPointName.ExchangeCode),
    () => this.checkEquip(),
    () => this.checkCastle(),
    () => noteUnlocked(RedPointName.MonsterGuide),
    () => this.checkAbyss(),
    () => this.checkRank(),
    () => this.bar.updateShopBtnRedPoint(),
    () => this.bar.setBtnShow(),
  ];

  checkEquip(): void {
    this.bar.updateEquipBtnRedPoint(checkEquipRootBtnRedPoint());
  }

  checkCastle(): void {
    this.bar.updateCastleBtnRedPoint(checkCastleRootBtnRedPoint());
  }

  private checkAbyss(): void {
    if (noteUnlocked(RedPointName.Abyss)) {
      Core.redPoint.getModule(EmRPModule.ShenYuan)?.refreshRedPoint(RPChallengeAbyss, 1, EmRPCondition.Open);
    }
    const isOpen = [RedPointName.Abyss, RedPointName.Phantom].some((name) =>
      UnLockMgr.checkRedModelIsUnlocked(name),
    );
    if (isOpen && isChallengeUnseen()) this.bar.updateChallengeBtnRedPoint(true);
  }

  private checkRank(): void {
    if (noteUnlocked(RedPointName.Rank))
      Core.redPoint.getModule(EmRPModule.Rank)?.refreshRedPoint(EmRPCondition.Open);
  }
}

/** Marks a feature as seen if it is unlocked and unseen. Returns whether it did. */
export function markSeen(name: RedPointName): boolean {
  const isNew = getLocalStorageRedData(name);
  if (isNew) setLocalStorageRedData(name);
  return isNew;
}

/** Marks the challenge page as visited. Returns true on the first visit. */
export function markChallengeSeen(): boolean {
  markSeen(RedPointName.Abyss);
  const isNew = isChallengeUnseen();
  if (isNew) Core.storage.set(challengeSeenKey(), '1');
  return isNew;
}

/** Returns true the first time in this session that the feature is found unlocked. */
function noteUnlocked(name: RedPointName): boolean {
  const isNew = UnLockMgr.checkRedModelIsUnlocked(name) && !RedPointHelper.Inst.getCheckedRed(name);
  if (isNew) RedPointHelper.Inst.setCheckedRed(name);
  return isNew;
}
