import { castleTabWaits } from '#game/city/common/castleBadges';
import { equipTabWaits } from '#game/city/common/equipBadges';
import { isUnseen, markSeen } from '#game/city/common/seenFlags';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import type { UIBottomView } from '#game/city/UIBottomView';
import { hasPhantomReward } from '#game/modes/phantom/phantomState';
import { RPChallengeAbyss } from '#game/redpoint/nodeNames';
import { EmRPCondition, EmRPModule, RedPointEventName, RedPointName } from '#game/redpoint/RedPointConst';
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
    () => markIfUnseen(RedPointName.ExchangeCode),
    () => this.checkEquip(),
    () => this.checkCastle(),
    () => noteUnlocked(RedPointName.MonsterGuide),
    () => this.checkAbyss(),
    () => this.checkRank(),
    () => this.bar.updateShopBtnRedPoint(),
    () => this.bar.setBtnShow(),
  ];

  checkEquip(): void {
    this.bar.updateEquipBtnRedPoint(equipTabWaits());
  }

  checkCastle(): void {
    this.bar.updateCastleBtnRedPoint(castleTabWaits());
  }

  checkChallenge(): void {
    this.bar.updateChallengeBtnRedPoint(challengeTabWaits());
  }

  /** Uses the tabs' events, so that the badges of an open page follow too. */
  onRecordRenewed(): void {
    for (const event of Object.values(RedPointEventName)) Core.message.dispatchEvent(event);
    this.checkChallenge();
  }

  private checkAbyss(): void {
    if (noteUnlocked(RedPointName.Abyss)) {
      Core.redPoint.getModule(EmRPModule.ShenYuan)?.refreshRedPoint(RPChallengeAbyss, 1, EmRPCondition.Open);
    }
    this.checkChallenge();
  }

  private checkRank(): void {
    if (noteUnlocked(RedPointName.Rank))
      Core.redPoint.getModule(EmRPModule.Rank)?.refreshRedPoint(EmRPCondition.Open);
  }
}

/** Marks a feature as seen if it is unlocked and unseen. Returns whether it did. */
export function markIfUnseen(name: RedPointName): boolean {
  const isNew = isUnseen(name);
  if (isNew) markSeen(name);
  return isNew;
}

export function markChallengeSeen(): void {
  markIfUnseen(RedPointName.Abyss);
  if (isChallengeUnseen()) Core.storage.set(challengeSeenKey(), '1');
}

/** Whether the challenge page has a mode that the player hasn't seen, or a reward of the phantom. */
export function challengeTabWaits(): boolean {
  const isOpen = [RedPointName.Abyss, RedPointName.Phantom].some(isFeatureOpen);
  return isOpen && (isChallengeUnseen() || isUnseen(RedPointName.Abyss) || hasPhantomReward());
}

/** Returns true the first time in this session that the feature is found unlocked. */
function noteUnlocked(name: RedPointName): boolean {
  const isNew = isFeatureOpen(name) && !RedPointHelper.Inst.getCheckedRed(name);
  if (isNew) RedPointHelper.Inst.setCheckedRed(name);
  return isNew;
}
