import { ItemManager } from '#main/player/items/ItemManager';

/** Returns how many of an item the client believes the player has. */
export const owned = (id: string): number => ItemManager.Instance.GetItemCount(id);
