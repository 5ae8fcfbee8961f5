/*
 * Works out how far the player is with a feature and shows it as a cell with its reward. The list
 * screen sorts by the same state function that the cell draws from, so order and look agree. A
 * claim stores the server's reply before it calls back to the list, which then reads the new
 * state.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showStacks } from '#game/activity/tasks/showStacks';
import { showGains } from '#game/city/rewards/showGains';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { FeatureCondition, isFeatureReached } from '#main/net/contracts/smallEvents';
import { postOnce } from '#main/net/spendGuard';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

type Feature = ConfigRow<'Function'>;

export const PreviewState = { locked: 0, reached: 1, claimed: 2 } as const;

export function previewStateOf(feature: Feature): number {
  // A claim is recognised by any entry other than null, and it outranks the progress check, so a
  // claimed feature stays claimed whatever the player's level.
  if (ShopManager.Instance.getSysOpenStatus(feature._id) !== null) return PreviewState.claimed;
  const isReached = isFeatureReached(feature, highestPassedLevel(), SPlayer.Inst.level.value);
  return isReached ? PreviewState.reached : PreviewState.locked;
}

/** One feature of the preview: what it is, when it opens, and its reward. */
export class SysOpenItemCmpt extends UICmpt {
  declare _params: Feature;
  itemName: Label;
  itemDesc: Label;
  /** The condition. */
  ruleBtn: Label;
  rewardNode: Node;
  getBtn: Node;
  ylqBtn: Node;

  override start(): void {
    const { name = '', desc = '', type, integerValue, reward = [] } = this._params;
    const state = previewStateOf(this._params);
    this.itemName.string = lang.format(ready(name));
    this.itemDesc.string = desc;
    // The condition's type picks the wording, and integerValue fills in the level that it asks
    // for.
    this.ruleBtn.string = lang.format(
      type === FeatureCondition.passedLevel ? 'tgjs' : 'playerunlock',
      integerValue,
    );
    this.rewardNode.active = reward.length > 0;
    // The cell has room for one reward, so just the first is shown; without rewards the node is
    // hidden.
    showStacks(this.rewardNode, reward.slice(0, 1));
    this.ruleBtn.node.active = state === PreviewState.locked;
    this.getBtn.active = state === PreviewState.reached;
    this.ylqBtn.active = state === PreviewState.claimed;
  }

  onClaim(): void {
    postOnce('global_pickPreviewReward', { id: this._params._id }, (reply) => {
      // This has to come before the badge update and the callback, since the list is sorted anew
      // from these statuses.
      ShopManager.Instance.sysOpenStatus = reply.pickPreviewRewards;
      showGains(reply);
      redPoint.updateRed(Badge.FeaturePreview);
      this.fun?.call(this.target);
    });
  }
}
