export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The weapon of the weapon offer was claimed. */
    weaponGiftUnlock: [];
  }
}
