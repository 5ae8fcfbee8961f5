import { Entity } from '#main/core/Entity';
import { GameTime } from '#main/core/time/GameTime';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import type { StudioTableRecord } from '#main/player/records';
import { studioConfig, studioUpgradeConfig, systemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** The ad that pays a building's output, by building id. */
const AD_IDS: Readonly<Record<string, string>> = { 1: '7', 2: '13', 3: '8', 4: '6' };

/** One building of the workshop, as the server last reported it. */
export class StudioTable extends Entity implements StudioTableRecord {
  upId?: string;
  upgradeTime?: number;
  rewardTime?: number;
  rewardCount?: number;

  constructor(public id: string) {
    super();
  }

  /** A value that the record lacks becomes absent. */
  setTable({ upId, upgradeTime, rewardTime, rewardCount }: StudioTableRecord): void {
    Object.assign(this, { upId, upgradeTime, rewardTime, rewardCount });
  }

  getConfig(): ConfigRow<'Studio'> {
    return studioConfig.GetConfig(this.id)!;
  }

  /** Returns the row of the current level, or nothing while the building is locked. */
  getUpgradeConfig(): ConfigRow<'StudioUpgrade'> | undefined {
    return this.upId ? studioUpgradeConfig.GetConfig(this.upId) : undefined;
  }

  getReward(): { id: string; count: number } {
    return this.getConfig().reward;
  }

  getLevel(): number {
    return this.getUpgradeConfig()?.level ?? 0;
  }

  getStoreLimit(): number {
    return this.getUpgradeConfig()?.storeLimit ?? 0;
  }

  /** Seconds per unit. */
  getRewardTime(): number {
    return this.getUpgradeConfig()?.rewardTime ?? 0;
  }

  /** Returns the campaign level needed to unlock or upgrade the building; nothing at its top level. */
  getUpNeedLevel(): number | undefined {
    return this.upId ? this.getUpgradeConfig()?.unlock : this.getConfig().unlock;
  }

  /** Whether the building is locked and can be unlocked. */
  canUnlock(): boolean {
    return !this.upId && hasPassed(this.getConfig().unlock);
  }

  canUp(): boolean {
    const needed = this.getUpNeedLevel();
    return needed !== undefined && hasPassed(needed);
  }

  canReward(): boolean {
    return (this.rewardCount ?? 0) > 0;
  }

  /** Whether a deadline has passed, so that the server's state differs from this one. */
  checkUpdate(): boolean {
    return [this.upgradeTime, this.rewardTime].some((deadline) => deadline && GameTime.Now > deadline);
  }

  /** Diamonds to finish the running upgrade now: a price for every started minute. */
  getUpSpeedCost(): number {
    if (!this.upgradeTime) return 0;
    return Math.ceil((this.upgradeTime - GameTime.Now) / 60) * systemConfigs.Studio_Accelerate_Cost;
  }

  getAdId(): string | undefined {
    return AD_IDS[this.id];
  }

  // Nothing calls the members below

  canLock(): boolean {
    return this.canUnlock();
  }

  getMaxLevel(): number {
    return highestPassedLevel();
  }

  /** Returns the building level that opens the store's slot with this index. */
  getPropUnlockLevel(index: number): number | undefined {
    return studioUpgradeConfig
      .GetArrConfig()
      .find(({ type, storeLimit }) => String(type) === this.id && storeLimit === index + 1)?.level;
  }
}
