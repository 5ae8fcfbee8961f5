/*
 * Draws the patrol screen from three things: the time on patrol, the rewards for its whole hours
 * and the state of the quick sweep. `show` redraws them all at the start and on three game events,
 * while a change of items redraws the sweep part alone. In each frame `update` refreshes the clock
 * and the bar, and it rebuilds the reward cells when the number of whole hours has changed. Claims
 * go through `FactoryMgr` and sweeps through `quickSweep`, which report back by callback.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Toggle } from '#engine/widgets/Toggle';
import { getPatrolRate } from '#game/battle_ui/end/patrolIncome';
import { claimAd, listenForHand } from '#game/castle/workshop/actions';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import {
  extraIncome,
  hourlyIncome,
  patrolRewards,
  patrolSeconds,
} from '#game/castle/workshop/patrol/patrolRules';
import {
  batchSize,
  dailySweeps,
  offerCardForSweeps,
  quickSweep,
  sweepCost,
  sweepsLeft,
  UNLIMITED,
} from '#game/castle/workshop/patrol/quickSweep';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { UnlockCheck } from '#game/city/gates/UnlockCheck';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { adsAreOpen } from '#game/shop/ads';
import { monthlyCardIsValid } from '#game/shop/monthCards';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { HOUR } from '#main/core/time/seconds';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { Item } from '#main/player/items/Item';
import { ADID } from '#main/player/progress/ADID';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const BAR_HOURS = 8;
const CELL_SCALE = 1.3;
const CELL_WIDTH = 215;
const RULES = 'Patrol1';
const PATROL_AD = String(ADID.PatrolQuickGains);

/** The patrol's income and its claim, and the quick sweep. */
export class FactoryPatrolMainCmpt extends UICmpt {
  /** Tells what the patrol is for, or what claims pay beyond the rewards in the list. */
  pitch: Label;
  patrolNode: Node;
  /** The hourly coins and experience. */
  lab_10002: Label;
  lab_20001: Label;
  starBonus: Label;
  /** The wagon's load, from empty to full. */
  boxes: Node[];
  pb: ProgressBar;
  pbDesc: Label;
  list1: Node;
  itemPrefab: Prefab;
  noEarnNode: Node;
  claimBtn: Node;
  sweepNode: Node;
  sweepLevel: Label;
  psInfoGroup: Node;
  lab_time: Label;
  lab_quickTime: Label;
  addBtn: Node;
  psCostLabel: Label;
  toggleTen: Toggle;
  adIcon?: Node;
  shoushi: FrameAnimation;

  /** The whole hours that a claim would pay now. */
  rewardCount = 0;
  /**
   * The sweeps left today, or `UNLIMITED` (-1) with a monthly card. Test for that value before
   * calculating with it.
   */
  quickSweepCount = 0;
  /**
   * The stamina for a single sweep. The label shows it multiplied by the sweeps per tap.
   */
  psCost = 0;

  get hour(): number {
    return this.rewardCount;
  }

  override onLoad(): void {
    this.lab_time.string = lang.format('patrolqs');
  }

  override onEnable(): void {
    this.listen(gameEvents, 'FACTORY_SHOW', this.show);
    this.listen(gameEvents, 'newDay', this.show);
    this.listen(gameEvents, 'buyMetchard', this.show);
    // Stamina is an item, and it decides how many sweeps one tap makes. Any change of items can
    // therefore change the cost shown.
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.showSweep);
    listenForHand(this, this.shoushi);
  }

  override start(): void {
    const workshop = FactoryMgr.Instance;
    if (workshop.checkUpdate()) workshop.sendGetStudio();
    if (workshop.canUnlockPatrol()) this.onUnlockPatrol();
    this.show();
  }

  override update(): void {
    // `showProgress` overwrites `rewardCount`, so the old value is kept for the comparison.
    // Without it the cells would be destroyed and created again in every frame.
    const before = this.rewardCount;
    this.showProgress();
    if (this.rewardCount !== before) this.showRewards();
  }

  show(): void {
    this.lab_10002.string = lang.format('perHour', { val: hourlyIncome(Item.coins) });
    this.lab_20001.string = lang.format('perHour', { val: hourlyIncome(Item.exp) });
    // The rate is a fraction: 0.15 shows as "+15%".
    this.starBonus.string = `+${Math.round(getPatrolRate() * 100)}%`;
    const extra = extraIncome();
    this.pitch.string = extra ? lang.format('patrol_extra', { val: extra }) : lang.format('patrol_pitch');
    this.patrolNode.active = !!FactoryMgr.Instance.lastPatalTime;
    if (this.adIcon) this.adIcon.active = adsAreOpen();
    // This goes before `showRewards`, which reads the `rewardCount` and the bar's progress that
    // are set here.
    this.showProgress();
    this.showRewards();
    this.showSweep();
  }

  showSweep(): void {
    const level = SPlayer.Inst.hGlobal.max_sweep_level;
    this.sweepNode.active = level > 0;
    this.toggleTen.node.active = monthlyCardIsValid();
    this.psCost = sweepCost();
    this.quickSweepCount = sweepsLeft();
    this.sweepLevel.string = lang.format('patrol_sweepStage', { val: level });
    // With the toggle on, 37 stamina at 5 a sweep make a batch of 7, and the label reads 35. With
    // it off, the label reads 5.
    this.psCostLabel.string = String(this.psCost * this.sweepsPerTap());
    // With a card the count is -1, which would make no sense in the "left/daily" text, so the
    // group is hidden.
    this.psInfoGroup.active = this.quickSweepCount !== UNLIMITED;
    this.lab_quickTime.string = `${this.quickSweepCount}/${dailySweeps()}`;
  }

  onReward(): void {
    if (this.rewardCount > 0) FactoryMgr.Instance.sendRewardPatrol(onClaimed);
    else Core.gui.toast(lang.format('myklq'));
  }

  onQuickSweep(): void {
    // The reply may arrive after the screen has closed, hence the check of `isValid` before its
    // labels are touched.
    quickSweep(this.sweepsPerTap(), () => this.isValid && this.showSweep());
    redPoint.markOpened(Badge.NewcomerGifts);
  }

  onAdd(): void {
    offerCardForSweeps();
  }

  onInfo(): void {
    openPanel(UIe.Prefab.rule, RULES);
  }

  onUnlockPatrol(): void {
    FactoryMgr.Instance.unlockPatrol();
  }

  private showProgress(): void {
    const seconds = patrolSeconds();
    // Only whole hours count: two and a half hours on patrol give 2, and the remaining half shows
    // in the clock text alone.
    this.rewardCount = Math.floor(seconds / HOUR);
    const isFull = this.rewardCount >= systemConfigs.Patrol_hour_limit || this.rewardCount > BAR_HOURS;
    // The bar moves by whole hours and stops at its end: 4 hours give 0.5, 8 give 1, and 10 still
    // give 1.
    this.pb.progress = Math.min(1, this.rewardCount / BAR_HOURS);
    this.pbDesc.string = isFull ? lang.format('patrolend') : GameTime.GetResidueTimeFillOfHMS(seconds);
  }

  private showRewards(): void {
    const hasEarned = this.rewardCount > 0;
    const rewards = patrolRewards(this.rewardCount);
    this.noEarnNode.active = !hasEarned;
    this.list1.active = hasEarned;
    // The list is as wide as its cells, up to four of them: two rewards take 430, six take 860.
    this.list1.width = CELL_WIDTH * Math.min(rewards.length, 4);
    // The method runs many times on the same list, so the old cells must go first or the rewards
    // would pile up.
    this.list1.destroyAllChildren();
    for (const { id, count } of rewards) {
      const cell = this.itemPrefab.create();
      cell.setScale(CELL_SCALE);
      this.list1.addChild(cell);
      cell.getComponent(ItemCmpt)!.showReward(id, count);
    }
    Utils.setGray(this.claimBtn, !hasEarned);
    // The first box stands for an empty wagon and the last for a full one; the others share the
    // way between. With five boxes, progress 0 gives box 0, 0.125 gives ceil(0.375) = 1, 0.5 gives
    // ceil(1.5) = 2 and 0.875 gives 3. At 1 the second term adds one more, which makes 4.
    const load = Math.ceil(this.pb.progress * (this.boxes.length - 2)) + Math.floor(this.pb.progress);
    for (const [i, box] of this.boxes.entries()) box.active = i === load;
  }

  /** The card may expire while the screen is open. */
  private sweepsPerTap(): number {
    // A batch follows the stamina and is never less than 1, so a checked toggle can still mean a
    // single sweep.
    return this.toggleTen.isChecked && monthlyCardIsValid() ? batchSize() : 1;
  }

  // Nothing calls the members below

  /** The quick patrol has no button. */
  openQuickPatrol(): void {
    const preview = {
      items: patrolRewards(this.hour),
      quickItems: patrolRewards(systemConfigs.Patrol_quick_hour),
      showHelp: true,
      hour: this.hour,
    };
    openPanel(UIe.Prefab.patrolReward, preview);
  }

  onQuickPatrol(): void {
    const workshop = FactoryMgr.Instance;
    // The day's limit is tested before the purse, so a player who has used it up gets the toast
    // and no demand for payment.
    const left = systemConfigs.Patrol_quick_limit - workshop.todayQuickRewardPatralTime;
    if (left <= 0) Core.gui.toast(lang.format('jrkslqyyw'));
    else if (demandPayment(diamonds(systemConfigs.Patrol_quick_cost))) workshop.sendQuickPatrol();
  }

  onPatrolAd(): void {
    claimAd(PATROL_AD);
  }
}

/**
 * Uses nothing of the screen, so it can run after the screen has closed.
 */
function onClaimed(): void {
  redPoint.updateRed(Badge.Patrol);
  UnlockCheck.checkLevelUp();
}
