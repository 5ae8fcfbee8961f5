/*
 * Supplies the older gift panels with their rows, reward cells and descriptions. An entry with a
 * `type` is treated as a gem, one with only a first attribute as a piece of equipment, and the
 * rest as plain items; the functions test in that order and have to agree on it.
 */
import type { Node } from '#engine/Node';
import { gemModelOf } from '#game/city/rewards/rewardCells';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { GIFT_CELL_SCALE, type GiftEntry, idOf, pieceOf } from '#game/recharge/gifts/giftCells';
import { qualityName } from '#game/shop/boxes/ShopBox';
import { ShopManager } from '#game/shop/ShopManager';
import { attributesOf } from '#game/shop/side/WeaponChoice';
import { lang } from '#main/lang/Language';
import type { Price } from '#main/net/contracts/orders';
import { giftInShopConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { RES } from '#main/ui/RES';

export type OlderGift = Omit<ConfigRow<'GiftInShop'>, 'items'> &
  Price & { items: GiftEntry[]; discount?: number };

/**
 * Text keys in the order of `equipPos`, which counts from 1: position 1 gives "hat" and position 6
 * gives "ring".
 */
const SLOT_NAMES = ['hat', 'robe', 'shoes', 'weapons', 'necklace', 'ring'] as const;

export const olderGifts = (): OlderGift[] => giftInShopConfig.GetArrConfig();

/** Gems and equipment can be chosen; items come with the pack. */
export const isChoice = ({ type, att1 }: GiftEntry): boolean => !!(type || att1);

const gemOf = (entry: GiftEntry) => gemModelOf({ ...entry, id: idOf(entry), count: entry.count ?? 1 });

/**
 * Only gems and pieces receive `onChosen`. A plain item's cell is built without it, which matches
 * `isChoice`.
 */
export function addEntryCell(list: Node, entry: GiftEntry, onChosen: () => void): void {
  if (entry.type) RES.getGemPrefab(gemOf(entry), list, -1, EViewType.GiftSelect, onChosen);
  else if (entry.att1)
    RES.getEquipPrefab(pieceOf(entry), list, -1, EShowEquipType.GiftSelect, onChosen, null, GIFT_CELL_SCALE);
  else ShopManager.Instance.showAllItem(list, { id: idOf(entry), count: entry.count ?? 1 });
}

export function describeChoice(entry: GiftEntry): { title: string; text: string } {
  // Expects an entry that passes `isChoice`, as anything without a `type` is treated as a piece.
  const thing = entry.type ? gemOf(entry) : pieceOf(entry);
  // Tests whether the key exists, not whether it has text. A model without `desc` is described by
  // its attributes.
  const text = 'desc' in thing ? thing.desc : attributesOf(thing);
  const title = lang.format('gemName', {
    val: lang.format(SLOT_NAMES[thing.equipPos - 1]),
    val2: qualityName(thing.quality),
  });
  return { title, text };
}
