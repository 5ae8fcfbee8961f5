import { type BoxId, isChest } from '#main/player/boxKinds';
import { Item } from '#main/player/items/Item';
import { EVENT_PAGE_TABS } from '#main/player/progress/eventPageTabs';
import type { SettingName } from '#main/tables/store/Tables';
import type { Call, World } from '#server/Call';
import { demandLevel } from '#server/player/guards';
import { demand, ReplyCode } from '#server/Refusal';
import type { StaticTables } from '#server/StaticTables';

/** The settings that hold the level from which an item is sold. */
const ITEM_GATES: Readonly<Record<string, SettingName | undefined>> = {
  [Item.wallStones]: 'Wall_Open',
  [Item.gemKeys]: 'GemBox_Unlocking',
  [Item.fineGemKeys]: 'GemBox_Unlocking',
};

/** Whether the player has the event page, which leads to the exchange shop. */
export const isEventPageOpen = ({ player, tables }: Call): boolean =>
  EVENT_PAGE_TABS.some((name) => player.character.global.max_level >= tables.setting(name, 0));

/** Returns the level from which the shop page sells an item. */
export function shelfLevel(tables: StaticTables, itemId = ''): number {
  const gate = ITEM_GATES[itemId];
  return Math.max(tables.setting('Shop_Unlock', 3), gate ? tables.setting(gate, 0) : 0);
}

/** Whether the player has unlocked the shop page, and this item on it. */
export const isOnShelf = ({ player, tables }: Call, itemId?: string): boolean =>
  player.character.global.max_level >= shelfLevel(tables, itemId);

/**
 * For screens that no path of the game leads to yet. What they pay would only go to changed clients, so take this
 * away from a feature that gets its way in.
 */
export const forDevelopers = ({ developer }: World): boolean => !!developer;

/** The shop page shows the two chests, and no other box. */
export function demandBoxOpen(call: Call, box: BoxId): void {
  demand(isChest(box) || forDevelopers(call), ReplyCode.Locked, `Box ${box} is not in the shop`);
  demandLevel(call, call.tables.setting('GemBox_Unlocking', 10));
}
