import { Node } from '#engine/Node';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { equipmentReward, gemReward } from '#game/city/rewards/rewardCells';
import type { RedPointName } from '#game/redpoint/RedPointConst';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { ReadyText } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { openPanel } from '#main/ui/openPanel';
import { PathView } from '#main/ui/PathView';
import { UIe } from '#main/ui/RES';

const CELL_SIZE = 154;

/** Something that a mode pays. A gem's id joins its id, type and quality with "_". */
export interface ShownReward {
  readonly id: string;
  /** 1 for equipment, 2 for a gem; anything else is an item. */
  readonly rtype?: number;
  readonly count?: number;
}

/** What the panels of the challenge page share: the gate, the rules button and the strip of rewards. */
export abstract class ChallengePanel extends PathView {
  protected abstract readonly feature: RedPointName;
  protected abstract readonly ruleId: string;

  get isUnlocked(): boolean {
    return isFeatureOpen(this.feature);
  }

  override onLoad(): void {
    this.onTap('BtnWenhao', () => this.showRules());
  }

  showRules(): void {
    openPanel(UIe.Prefab.rule, this.ruleId);
  }

  /** Returns whether the mode is unlocked, and tells the player if it isn't. */
  passGate(): boolean {
    if (!this.isUnlocked) Core.gui.toast(this.lockText);
    return this.isUnlocked;
  }

  protected showLock(): void {
    Utils.setGray(this.child('BtnEntry'), !this.isUnlocked);
    this.showLockNote();
  }

  protected showLockNote(): void {
    this.child('Lock').active = !this.isUnlocked;
    this.write('Lock/Label', this.lockText);
  }

  protected showRewards(rewards: readonly ShownReward[]): void {
    const strip = this.child('CardTips/Props');
    strip.destroyAllChildren();
    for (const reward of rewards) {
      // Cells may arrive in any order, so each has its place waiting.
      const place = new Node('Reward');
      place.setSize(CELL_SIZE, CELL_SIZE);
      strip.addChild(place);
      createCell(reward, (cell) => (place.isValid ? place.addChild(cell) : cell.destroy()));
    }
  }

  protected onTap(path: string, handler: () => void): void {
    BtnUtil.btnTween(this.child(path), handler);
  }

  private get lockText(): ReadyText {
    return textByKey('morv_common_tips_25', UnLockMgr.unlockLevel(this.feature));
  }
}

/** Items are shown without a count. */
function createCell({ id, rtype, count }: ShownReward, use: (cell: Node) => void): void {
  if (rtype === 1) {
    equipmentReward({ id, count }).createCell(use);
  } else if (rtype === 2) {
    const [gemId, type, quality] = id.split('_');
    gemReward({ id: gemId, uid: gemId, type: Number(type), quality: Number(quality), count }).createCell(use);
  } else {
    PoolSystem.Inst.getPrefab(BundleID.MorvBundle, UIe.Prefab.item, (error, prefab) => {
      if (!prefab) console.error(error);
      const cell = prefab?.create().getComponent(ItemCmpt);
      if (!cell) return;
      cell.type = 1;
      cell.initParams(id);
      use(cell.node);
    });
  }
}
