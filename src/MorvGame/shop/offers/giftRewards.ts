import type { Node } from '#engine/Node';
import { gemModelOf } from '#game/city/rewards/rewardCells';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { pieceOf } from '#game/recharge/gifts/giftCells';
import { addRewardCell, CellStyle, type RewardEntry } from '#game/shop/rewardCell';
import { GEM_GIFT } from '#main/net/contracts/shop';
import { RES } from '#main/ui/RES';

/** In a gem gift, an entry is a gem with its slot and quality, or a piece with two attributes. */
export interface GiftReward extends RewardEntry {
  uid?: string;
  type?: number;
  quality?: number;
  att1?: string;
  att2?: string;
}

/** Refills a gift's row of reward cells, shrunk to fit. */
export function showGiftRewards(list: Node, rewards: readonly GiftReward[], activityType?: number): void {
  list.destroyAllChildren();
  if (activityType !== GEM_GIFT) {
    for (const reward of rewards) if ((reward.count ?? 0) >= 0) addRewardCell(list, reward);
  } else if (rewards[0]?.type) {
    for (const gem of rewards) addGem(list, gem);
  } else if (rewards[0]?.att1) {
    RES.getEquipPrefab(pieceOf(rewards[0]), list, -1, EShowEquipType.DisplayFund);
  } else {
    for (const reward of rewards) addRewardCell(list, reward, { style: CellStyle.CountOne });
  }
  fitRow(list, rewards.length);
}

const CELL_PITCH = 166;

/** The row's parent is the room that it has. */
function fitRow(list: Node, cells: number): void {
  list.setScale(Math.min(1, list.parent!.width / (cells * CELL_PITCH)));
}

function addGem(list: Node, { id, uid, type, quality }: GiftReward): void {
  const gemId = String(id || uid);
  RES.getGemPrefab(gemModelOf({ id: gemId, uid: uid || gemId, type, quality, count: 1 }), list);
}
