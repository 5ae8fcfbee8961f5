import type { ItemList } from '#main/player/records';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    ItemManagerUpdateItemsCopy: [change: { items: ItemList }];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** Carries an item, the items of a reply, or nothing. Read the counts from the record instead. */
    ITEM_MODIFIED: [changed?: unknown];
    TITLE_MODIFIED: [];
  }
}
