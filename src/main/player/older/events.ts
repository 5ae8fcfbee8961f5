/*
 * Adds the legacy events to the typed message list, so that sending and handling them is checked
 * at compile time. It has no effect at run time.
 */
import type { BackpackDataModel } from '#main/player/older/BackpackDataModel';
import type { SBackpackData } from '#main/player/older/records/SBackpackData';
import type { SFashion } from '#main/player/older/records/SFashions';
import type { SFashionData } from '#main/player/older/records/SRoleExtendData';

/**
 * Merges with the interface declared there. Each tuple lists the arguments that handlers receive
 * after the event name, so a changed payload must be changed here and in its handlers.
 */
declare module '#main/core/events/MessageManager' {
  interface Messages {
    BackpackAddNewItem: [model: BackpackDataModel];
    // Legacy protocol pushes, by command id
    Protocol_10125: [];
    Protocol_10127: [];
    Protocol_10161: [reply: { gemstoneId: number }];
    Protocol_10171: [push: { inlayScheme: number }];
    Protocol_10176: [reply: { gemstoneId: number }];
    Protocol_10276: [worn: Omit<SFashionData, 'parsingData'>];
    Protocol_10277: [fashion: SFashion];
    Protocol_10920: [push: { item: SBackpackData }];
    Protocol_11000: [push: { itemUpdate: boolean; newItems: SBackpackData[] }];
    Protocol_11014: [push: { gemstoneId: number }];
  }
}
