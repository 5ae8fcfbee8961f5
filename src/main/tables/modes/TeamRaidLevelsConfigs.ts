import { looseEquals } from '#main/core/util/looseEquals';
import { Item } from '#main/player/items/Item';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import { RewardSum } from '#main/tables/items/RewardSum';
import { systemConfigs } from '#main/tables/settings/SystemConfigs';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

interface Reward {
  id: string;
  type?: number;
  count: number;
  rtype?: number;
}

/** Number of quality tiers that the raid levels are mapped to. */
const QUALITIES = 7;

/** Team raid levels, in unlock order. */
export class TeamRaidLevelsConfigs extends ConfigsBase<'TeamRaidLevels'> {
  /** Returns the highest raid level unlocked by the player's campaign progress. */
  GetConfigUnlock(maxLevel: number): string | null {
    return this.highestOpen(maxLevel)?._id ?? null;
  }

  getLevelMax(): string {
    return Object.keys(this.map).reduce((max, id) => (Number(id) > Number(max) ? id : max), '1');
  }

  /** Returns the preview rewards of the highest unlocked level. */
  getItemShow(maxLevel: number): Reward[] {
    return showcase(this.highestOpen(maxLevel));
  }

  getItemShow2(levelId: string | number): Reward[] {
    return showcase(this.GetArrConfig().find(({ _id }) => looseEquals(Number(_id), levelId)));
  }

  /** Returns the total rewards for clearing `waves` waves. */
  getAllReward(levelId: string | number, waves = 20): ItemNumStruct[] {
    const row = this.map[levelId];
    if (!row) return [];
    const sum = new RewardSum();
    for (const stack of stacks(row.rewardBase)) sum.set(stack);
    if (waves > 1) {
      sum.add(stacks(row.rewardPer), waves);
      sum.add(stacks(row.rewardOne));
    }
    if (waves > 3) sum.add(stacks(row.rewardThree));
    if (waves > 4) sum.add(stacks(row.rewardFour));
    if (waves > 5) sum.set({ id: Item.gems, num: Number(row.rewardFiveCount) || 1 });
    if (waves > 6) sum.add(stacks(row.rewardSix));
    return sum.stacks;
  }

  private highestOpen(maxLevel: number): ConfigRow<'TeamRaidLevels'> | undefined {
    let open: ConfigRow<'TeamRaidLevels'> | undefined;
    for (const id in this.map) {
      if (Number(this.map[id].unlock) > maxLevel) break;
      open = this.map[id];
    }
    return open;
  }

  // Nothing calls the members below

  getLevelQuality(quality: number): number {
    return Number(this.getLevelMax()) <= QUALITIES ? quality : Math.max(QUALITIES, quality);
  }
}

function stacks(rewards: readonly Reward[] | undefined) {
  return (rewards ?? []).map(({ id, type, count }) => ({ id, type, num: Number(count) }));
}

/** The level's first reward, plus the two defined in the settings. */
function showcase(row: ConfigRow<'TeamRaidLevels'> | undefined): Reward[] {
  if (!row) return [];
  const [first, second] = systemConfigs.TeamRaid_show_item.map(({ id, rtype }) => ({
    id,
    count: 1,
    rtype: rtype ?? 0,
  }));
  return [row.rewardTwoItem?.[0], first, second];
}
