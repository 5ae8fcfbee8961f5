/*
 * Draws one building of the workshop and turns its buttons into collecting, ad, speed-up and
 * upgrade actions. show() redraws everything from the StudioTable row, where a set `upId` means
 * that the building is open, while update() only moves the countdown of a running upgrade. Taps on
 * store slots and news of an unlock arrive as events on the shared bus. Replies can come after the
 * cell is gone, so their callbacks check isValid before drawing.
 */
import type { Prefab, SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { claimAd, countDown, offerSpeedUp, openUpgradePanel } from '#game/castle/workshop/actions';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { FactoryPropsCmpt, SlotState } from '#game/castle/workshop/FactoryPropsCmpt';
import type { HouseView } from '#game/castle/workshop/HouseView';
import type { StudioTable } from '#game/castle/workshop/StudioTable';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { pointAt } from '#game/guide/anchors';
import { GuideId } from '#game/guide/GuideId';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { showItemIcon } from '#game/hero/growthViews';
import { adReadyAt, viewsLeft } from '#game/shop/adOffers';
import { adsAreOpen } from '#game/shop/ads';
import { showCooldown } from '#game/shop/showCooldown';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { Utils } from '#main/core/util/Utils';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import { adConfig } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

/**
 * The one building whose main button and store the guide points at.
 */
const GUIDED_BUILDING = '1';

/** The main button's captions. */
type Purpose = 'unlock' | 'upgrade' | 'dqsx';

/** One building on the workshop page, with its store and its buttons. */
export class FactoryItemCmpt extends UICell {
  declare _params: StudioTable;
  /**
   * The number of slots drawn, whatever the store's limit is.
   */
  readonly maxItemCount = 8;

  nameLabel: Label;
  levelLabel: Label;
  house: HouseView;
  /** The store's slots, and the stall around them. */
  list: Node;
  kuangNode: Node;
  slotPrefab: Prefab;
  /** Shown in the store's place while the building is locked. */
  nolist: Node;
  /**
   * Filled only while the building is locked; an open building shows its product in the slots.
   */
  product: ItemCmpt;
  collectBtn: Node;
  /** The main button, and its look for each purpose. */
  unLockBtn: Node;
  caption: Label;
  /**
   * `waiting` is the look of an upgrade that can't be made yet.
   */
  faces: Record<Purpose | 'waiting', SpriteFrame>;
  /** The price tag of the next upgrade. */
  upBtn: Node;
  upCost: Label;
  playBtn: Node;
  adIcon: Node;
  adfree: Node;
  adfree1: Node;
  adGoods: Sprite;
  adCount: Label;
  /** Takes the ad button's place until the next one can be claimed. */
  adWait: Node;
  adCountdown: Label;
  upBar: ProgressBar;
  upTime: Label;
  upgradeSpeedUpBtn: Node;
  upSpeedCostLabel: Label;
  /** The lights that sweep over the upgrade and the speed-up button. */
  sao: FrameAnimation;
  sao1: FrameAnimation;
  /** The badges for collecting and unlocking. */
  redPoint: Node;
  redPoint2: Node;

  get data(): StudioTable {
    return this._params;
  }

  override onEnable(): void {
    this.listen(gameEvents, 'FactoryPropsOnReward', this.onSlotTapped);
    this.listen(gameEvents, 'FACTORY_UNLOCK_NEW', this.onUnlocked);
  }

  override start(): void {
    this.show();
    if (this.isGuided()) pointAt(this.unLockBtn, GuideId.workshop, 3, 0.5);
  }

  override update(): void {
    const { upgradeTime } = this.data;
    // An undefined upgradeTime passes straight through, and so does an undefined result of
    // countDown(); in both cases the frame changes nothing.
    const left = upgradeTime && countDown(upgradeTime);
    if (left === undefined) return;
    this.upTime.string = GameTime.GetResidueTime4(left);
    // The bar fills as time runs out: with 150 left of 600 it stands at 0.75. Both numbers must be
    // in the same unit, and a missing config divides by 1.
    this.upBar.progress = 1 - left / (this.data.getUpgradeConfig()?.upgradeTime ?? 1);
    this.upSpeedCostLabel.string = `×${this.data.getUpSpeedCost()}`;
  }

  show(): void {
    const { data } = this;
    const isOpen = !!data.upId;
    this.nameLabel.string = data.getConfig().name ?? '';
    this.levelLabel.string = `${lang.format('lv:')}${data.getLevel()}`;
    this.house.show(data);
    for (const node of [this.kuangNode, this.list, this.collectBtn]) node.active = isOpen;
    for (const node of [this.nolist, this.redPoint2]) node.active = !isOpen;
    this.redPoint.active = data.canReward();
    Utils.setGray(this.collectBtn, !data.canReward());
    if (isOpen) this.showStore();
    else this.product.showReward(data.getReward().id, data.getReward().count);
    this.showAdButton();
    this.showUpgrade();
  }

  onReward(): void {
    // Slot taps arrive here as well as the collect button's, so the check can't be left to the
    // button's grey look.
    if (!this.data.canReward()) {
      Core.gui.toast(lang.format('myjl'));
      return;
    }
    FactoryMgr.Instance.sendRewardStudio(this.data.id, () => {
      // Only the redraw needs a living cell; the event for the badges goes out either way.
      if (this.isValid) this.show();
      gameEvents.emit('FACTORY_SHOW_RED');
    });
  }

  onAd(): void {
    // The ad id is present here because the play button shows only for a building that has one.
    claimAd(this.data.getAdId()!, () => this.isValid && this.showAdButton());
  }

  /** The reply rebuilds the page. */
  onSpeedUp(): void {
    offerSpeedUp(this.data);
  }

  onUpgrade(): void {
    openUpgradePanel(this.data);
  }

  private showStore(): void {
    const { id, rewardCount = 0, rewardTime } = this.data;
    ViewUtil.setSprite(this.kuangNode, 'ui', `Workshop/stall_${id}`);
    // Slots are rebuilt on each show(), so no state from the last drawing remains.
    this.list.destroyAllChildren();
    for (let index = 0; index < this.maxItemCount; index++) {
      const slot = this.slotPrefab.create().getComponent(FactoryPropsCmpt)!;
      slot.tableId = id;
      slot.propIndex = index;
      slot.reward = this.data.getReward();
      slot.rewardTotalTime = this.data.getRewardTime();
      // With 3 rewards and a limit of 5, slots 0 to 2 are ready, 3 and 4 are still to be filled,
      // and 5 to 7 keep their default state.
      if (index < rewardCount) slot.state = SlotState.isReward;
      else if (index < this.data.getStoreLimit()) slot.state = SlotState.isUnreward;
      // Only the first slot after the ready ones gets the time, as that is the item in production.
      // With 8 rewards no slot matches.
      if (index === rewardCount) slot.rewardTime = rewardTime;
      // The slot joins the list last, when all its fields are set.
      this.list.addChild(slot.node);
    }
  }

  private showAdButton(): void {
    const adId = this.data.getAdId();
    // The offer needs an open building, an ad id and views left. Otherwise the ready time below is
    // 0.
    const isOffered = !!this.data.upId && !!adId && viewsLeft(adId) > 0;
    const readyAt = isOffered ? adReadyAt(adId) : 0;
    // This method is also the cooldown's callback, so the button can be drawn anew when the wait
    // is over.
    const isWaiting = showCooldown(this.adCountdown, readyAt, this, this.showAdButton);
    this.playBtn.active = isOffered && !isWaiting;
    this.adWait.active = isWaiting;
    for (const node of [this.adIcon, this.adfree1]) node.active = adsAreOpen();
    this.adfree.active = !adsAreOpen();
    const [reward] = adConfig.GetConfig(adId ?? '')?.Reward ?? [];
    // Without a configured reward, the goods' icon and count stay as they were.
    if (!reward) return;
    showItemIcon(this.adGoods, reward.id);
    this.adCount.string = `×${reward.count}`;
  }

  private showUpgrade(): void {
    const { data } = this;
    const purpose = purposeOf(data);
    const isUpgrading = !!data.upgradeTime;
    this.unLockBtn.active = !isUpgrading;
    for (const node of [this.upgradeSpeedUpBtn, this.upBar.node, this.sao1.node]) node.active = isUpgrading;
    // The price tag and its light show only when an upgrade is next and none is running.
    for (const node of [this.upBtn, this.sao.node]) node.active = purpose === 'upgrade' && !isUpgrading;
    this.caption.string = lang.format(purpose);
    // canUp() matters only for an upgrade; the other purposes always use their own face.
    this.unLockBtn.getComponent(Sprite)!.frame =
      this.faces[purpose === 'upgrade' && !data.canUp() ? 'waiting' : purpose];
    this.upCost.string = `×${data.getUpgradeConfig()?.upgradeConsume ?? 0}`;
  }

  private onSlotTapped(buildingId: string): void {
    // Every building's cell hears this event, so each one answers only to its own id.
    if (buildingId === this.data.id) this.onReward();
  }

  private onUnlocked(): void {
    // This must run before show(): `nolist` still has the last drawn state, so an active one
    // together with a set `upId` means that this building was locked until now. After show() the
    // node would be hidden and the celebration would never play.
    if (this.nolist.active && this.data.upId) this.house.celebrate();
    this.show();
    if (this.isGuided()) pointAt(this.list, GuideId.workshop, 5, 0.6);
  }

  private isGuided(): boolean {
    return GuideSwitch.workshopGuideEnabled && this.data.id === GUIDED_BUILDING;
  }
}

/**
 * Picks what the main button is for: 'unlock' without an `upId`, 'dqsx' when an open building has
 * no needed level for a next upgrade, and 'upgrade' otherwise. The result is also the caption's
 * text key and a key of `faces`, so a new purpose needs an entry in both.
 */
function purposeOf(table: StudioTable): Purpose {
  if (!table.upId) return 'unlock';
  return table.getUpNeedLevel() === undefined ? 'dqsx' : 'upgrade';
}
