import { ItemManager } from '#main/player/items/ItemManager';
import type { RewardFields } from '#main/player/records';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Emits ITEM_MODIFIED for a reply and opens the reward pop-up with what it granted. */
export function showRewards({ items, gemList, equipmentList }: RewardFields): void {
  const rewards = { items: ItemManager.Instance.UpdateItems(items), gemList, equipmentList };
  UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.rewardPop, rewards, LayerType.PopUp);
}
