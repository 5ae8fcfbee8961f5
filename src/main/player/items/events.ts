import type { ItemList } from '#main/player/records';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    ItemManagerUpdateItemsCopy: [change: { items: ItemList }];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /**
     * The payload may be an item, a reply's items or nothing, so read the counts from the player record
     * instead.
     */
    ITEM_MODIFIED: [changed?: unknown];
    TITLE_MODIFIED: [];
  }
}
