/*
 * Draws a reward tier as a row of icons, in the fixed order gem, gear, hero, items. Each icon gets
 * its own place in the list before it is requested, so the order doesn't depend on which one loads
 * first. Columns that are missing or empty take no place.
 */
import type { Node } from '#engine/Node';
import { addPlace } from '#game/activity/tasks/showStacks';
import { gemModelOf } from '#game/city/rewards/rewardCells';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { addRewardCell, type RewardEntry } from '#game/shop/rewardCell';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { heroConfig } from '#main/tables/initConfig';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

type OneOrList<T> = T | readonly T[];

interface PieceReward {
  /**
   * Wins over `uid`, which is used only if this is missing.
   */
  id?: string;
  uid?: string;
  att1?: string;
  att2?: string;
  count?: number;
}

/** The reward columns that a tier may have. Of a list only the first entry is shown. */
export interface TierRewards {
  gemRewards?: { id?: string; type: number; quality: number; count: number };
  equipRewards?: OneOrList<PieceReward>;
  heroRewards?: { id?: string; type?: number };
  itemRewards?: readonly RewardEntry[];
  rewards?: OneOrList<RewardEntry>;
}

const GEAR_SCALE = 0.8;

/**
 * Wrapping and flattening by one level treats a single entry and a list alike: both `a` and `[a,
 * b]` give `a`, while undefined and an empty list give undefined.
 */
const firstOf = <T>(entries: OneOrList<T> | undefined) => [entries].flat()[0] as T | undefined;

/** Refills a list with one icon for each reward column of a tier. */
export function showTierRewards(list: Node, tier: TierRewards): void {
  const { gemRewards: gem, heroRewards: hero } = tier;
  const piece = firstOf(tier.equipRewards);
  list.destroyAllChildren();
  if (gem?.id)
    RES.getGemPrefab(gemModelOf(gem), addPlace(list), 0, EViewType.Display, null, null, GEAR_SCALE);
  if (piece) addPiece(addPlace(list), piece);
  if (hero?.id) addHero(addPlace(list), hero.id, hero.type);
  for (const stack of [firstOf(tier.itemRewards), firstOf(tier.rewards)]) {
    if (stack) addRewardCell(addPlace(list), stack);
  }
}

function addPiece(place: Node, { id, uid = '', att1, att2, count = 1 }: PieceReward): void {
  // The position in the key keeps two equal attributes apart: 7 and 7 become `1_7` and `2_7`. If
  // only the second is set, it keeps its prefix 2.
  const lines = [att1, att2].flatMap((each, i) =>
    each ? [[`${i + 1}_${each}`, { id: each, count: 0 }] as const] : [],
  );
  const data = new HEquipmentSingleData({ id: id ?? uid, attributes: Object.fromEntries(lines), count });
  RES.getEquipPrefab(
    new EquipBackpack().initData(data),
    place,
    0,
    EShowEquipType.DisplayFund,
    null,
    null,
    GEAR_SCALE,
  );
}

/**
 * The table's type is looked up only if the caller passes none.
 */
function addHero(place: Node, id: string, type = heroConfig.GetConfig(id)?.type): void {
  RES.getPrefabAsync(UIe.Prefab.heroHead, (error, head) => {
    // A failed load is logged and leaves the place empty.
    if (!head) return console.error(error);
    // The list may have been refilled during the load, which destroys the place. The new head has
    // no parent yet, so it must be destroyed here or it would be left over.
    if (!place.isValid) return head.destroy();
    head.getComponent(UICmpt)!.initParams({ type, heroInfo: { id, type } });
    place.addChild(head);
  });
}
