/**
 * Tells the two dismantling filters apart and types the event that reports a choice.
 */
export enum EDismantleFilter {
  Grade = 0,
  Quality = 1,
}

declare module '#engine/EventBus' {
  interface GameEvents {
    EQUIP_SELECTFILTER: [choice: { type: EDismantleFilter; selectIndex: number }];
  }
}
