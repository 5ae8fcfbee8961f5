import type { SettingName } from '#main/tables/store/Tables';
import type { Call } from '#server/Call';
import { demand, ReplyCode } from '#server/Refusal';

/** The settings that hold the level from which an item is sold. */
const ITEM_GATES: Readonly<Record<string, SettingName | undefined>> = {
  wallup: 'Wall_Open',
  Gbox1: 'GemBox_Unlocking',
  Gbox2: 'GemBox_Unlocking',
};

/** The settings that hold the levels from which the event page has each of its tabs. */
const EVENT_TABS: readonly SettingName[] = [
  'SevenDaysSign_open',
  'MustBuy_unlock',
  'DailyGift_open',
  'RechargeGift_open',
  'WeeklyGiftUnlock',
  'MonthlyGiftUnlock',
];

/** Whether the player has the event page, which leads to the exchange shop. */
export const isEventPageOpen = ({ player, tables }: Call): boolean =>
  EVENT_TABS.some((name) => player.character.global.max_level >= tables.setting(name, 0));

/** Whether the player has unlocked the shop page, and this item on it. */
export function isOnShelf({ player, tables }: Call, itemId = ''): boolean {
  const level = player.character.global.max_level;
  const gate = ITEM_GATES[itemId];
  return level >= tables.setting('Shop_Unlock', 3) && (!gate || level >= tables.setting(gate, 0));
}

export function demandBoxesOpen({ player, tables }: Call): void {
  const level = tables.setting('GemBox_Unlocking', 10);
  demand(player.character.global.max_level >= level, ReplyCode.Locked, `Boxes open after level ${level}`);
}
