/*
 * Works out one `UpState` from the building's record and lets it choose which groups of the panel
 * show. `show` redraws everything on opening, on `FACTORY_SHOW` and on a new day, while `update`
 * rewrites only the countdown and its price on each frame. Unlocking and upgrading go out through
 * FactoryMgr and close the panel at once; speeding up leaves it open, and the manager's
 * `FACTORY_SHOW` after the reply brings the new state back here.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { countDown, offerSpeedUp, stageNeeded } from '#game/castle/workshop/actions';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import type { HouseView } from '#game/castle/workshop/HouseView';
import type { StudioTable } from '#game/castle/workshop/StudioTable';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { canPay, demandPayment, diamonds } from '#game/city/items/purse';
import { GameTime } from '#main/core/time/GameTime';
import { Utils } from '#main/core/util/Utils';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { lang } from '#main/lang/Language';
import { studioUpgradeConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

export enum UpState {
  Unlock = 1,
  /** The next upgrade needs a higher campaign level. */
  Normol,
  Upgrade,
  Upgrading,
  MaxLevel,
}

/** The panel that unlocks a building, upgrades it and finishes its upgrade early. */
export class FactoryUpCmpt extends UICmpt {
  declare _params: StudioTable;
  nameLabel: Label;
  banner: Sprite;
  /** By building. */
  banners: SpriteFrame[];
  house: HouseView;
  itemCmpt: ItemCmpt;
  oldLevel: Label;
  oldTime: Label;
  oldLimit: Label;
  newLevel: Label;
  newTime: Label;
  newLimit: Label;
  /** The arrows with the next level's values. */
  nextNodes: Node[];
  /** Shown only when an upgrade can start. */
  ctrlNodes: Node[];
  bottomGroup: Node;
  upgradeComs: Label;
  upgradeTime: Label;
  upgradeButton: Node;
  unlockGroup: Node;
  unlockComs: Label;
  unlockButton: Node;
  unlockDesc: Label;
  /** The frame around the countdown and the speed-up button. */
  kuangNode: Node;
  upTime: Label;
  upgradeSpeedUpBtn: Node;
  upSpeedCostLabel: Label;
  sao: FrameAnimation;

  state = UpState.Unlock;

  /** A refresh replaces the manager's buildings, so the one that opened the panel may be out of date. */
  get data(): StudioTable {
    return FactoryMgr.Instance.getStudioTable(this._params.id)!;
  }

  override start(): void {
    TweenUtil.commonLayerPop(this.node);
    this.listen(gameEvents, 'FACTORY_SHOW', this.onChanged);
    this.listen(gameEvents, 'newDay', this.onChanged);
    this.show();
  }

  override update(): void {
    const { data } = this;
    // Stays undefined without an upgrade. Past the deadline `countDown` asks for the server's
    // state and also returns nothing, so the labels keep their last text until `FACTORY_SHOW`
    // redraws the panel.
    const left = data.upgradeTime && countDown(data.upgradeTime);
    if (left === undefined) return;
    this.upTime.string = GameTime.GetResidueTime4(left);
    // Falls as time runs: 61 seconds left count as 2 started minutes, 60 as 1.
    this.upSpeedCostLabel.string = `×${data.getUpSpeedCost()}`;
    Utils.setGray(this.upgradeSpeedUpBtn, !canPay(diamonds(data.getUpSpeedCost())));
  }

  show(): void {
    const { data } = this;
    const state = stateOf(data);
    // Set before `showValues`, which reads it to decide whether a next level is shown.
    this.state = state;
    this.nameLabel.string = data.getConfig().name ?? '';
    // Building ids start at 1: building 3 takes `banners[2]`.
    this.banner.frame = this.banners[Number(data.id) - 1];
    this.house.show(data);
    this.itemCmpt.showReward(data.getReward().id, data.getReward().count);
    this.showValues();

    for (const node of [this.bottomGroup, ...this.ctrlNodes]) node.active = state === UpState.Upgrade;
    this.unlockGroup.active = state === UpState.Unlock;
    this.kuangNode.active = state === UpState.Upgrading;
    this.unlockDesc.node.active = state === UpState.Normol || state === UpState.MaxLevel;
    this.unlockDesc.string = state === UpState.MaxLevel ? lang.format('maxLevel') : stageNeeded('tgjs', data);
    this.showPrice(this.unlockComs, this.unlockButton, data.getConfig().unlockCost.count);
    this.showPrice(this.upgradeComs, this.upgradeButton, data.getUpgradeConfig()?.upgradeConsume ?? 0);
    this.upgradeTime.string = GameTime.GetResidueTimeOfHMS(data.getUpgradeConfig()?.upgradeTime, false);
  }

  onUnlock(): void {
    const { data } = this;
    if (demandPayment(diamonds(data.getConfig().unlockCost.count)))
      FactoryMgr.Instance.sendUnlock(data.id, () => {
        // Runs after the manager has stored the unlocked record, so listeners already see it. It
        // uses nothing of the panel, which closes without waiting for the reply.
        gameEvents.emit('FACTORY_SHOW_RED');
        gameEvents.emit('FACTORY_UNLOCK_NEW');
      });
    this.doClose();
  }

  onUpgrade(): void {
    const { data } = this;
    if (demandPayment(diamonds(data.getUpgradeConfig()?.upgradeConsume ?? 0)))
      FactoryMgr.Instance.sendStartUpgrade(data.id);
    this.doClose();
  }

  onSpeedUp(): void {
    offerSpeedUp(this.data);
  }

  private showPrice(label: Label, button: Node, price: number): void {
    label.string = String(price);
    Utils.setGray(button, !canPay(diamonds(price)));
  }

  private showValues(): void {
    // A locked building has no `upId`, so its first level is shown instead: building 1 previews
    // row 101.
    const { id, upId = `${id}01` } = this.data;
    const isGrowing = this.state === UpState.Upgrade || this.state === UpState.Upgrading;
    showLevel(Number(upId), this.oldLevel, this.oldTime, this.oldLimit);
    // Rows of one building are numbered in level order, so 101 is followed by 102.
    if (isGrowing) showLevel(Number(upId) + 1, this.newLevel, this.newTime, this.newLimit);
    const before = [this.oldLevel, this.oldTime, this.oldLimit];
    const after = [this.newLevel, this.newTime, this.newLimit];
    // Nodes pair with the labels by index: level, time, limit. A value that the next level leaves
    // as it is gets no arrow, so both sets of labels must be written first.
    for (const [i, node] of this.nextNodes.entries())
      node.active = isGrowing && after[i].string !== before[i].string;
  }

  private onChanged(): void {
    // `state` still holds what was last drawn, so this check must come before `show` overwrites
    // it. An upgrade drawn as running whose deadline is gone has finished.
    if (this.state === UpState.Upgrading && !this.data.upgradeTime) this.house.celebrate();
    this.show();
  }
}

/**
 * The order matters: `canUp` looks only at the campaign level and ignores a running upgrade, so
 * `Upgrading` must be tested before it.
 */
function stateOf(table: StudioTable): UpState {
  if (!table.upId) return UpState.Unlock;
  if (table.getUpNeedLevel() === undefined) return UpState.MaxLevel;
  if (table.upgradeTime) return UpState.Upgrading;
  return table.canUp() ? UpState.Upgrade : UpState.Normol;
}

function showLevel(upId: number, level: Label, minutes: Label, limit: Label): void {
  const row = studioUpgradeConfig.GetConfig(upId);
  if (!row) return;
  level.string = `Lv.${row.level}`;
  // The table holds seconds: 5400 shows as 90.
  minutes.string = String(row.rewardTime / 60);
  limit.string = String(row.storeLimit);
}
