import type { Node } from '#engine/Node';

declare module '#engine/EventBus' {
  interface GameEvents {
    /** Emitted with the node of an item, gem or equipment cell whose description opens. */
    onCommonItemInfoShow: [cell: Node];
    onCommonItemTipsShow: [cell: Node];
    onCommonEquipTipsShow: [cell: Node];
  }
}

declare module '#main/core/events/MessageManager' {
  interface Messages {
    UpdateItemsInBag: [];
    /** These three scroll an open shop to its resources, diamonds and coins. */
    shop_update_postion: [];
    shop_update_postion1: [];
    shop_update_postion2: [];
  }
}
