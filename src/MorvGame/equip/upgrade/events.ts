/**
 * Adds two argument-free equipment events to the engine's typed event map.
 */
export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    EQUIP_MODIFIED: [];
    EQUIP_CLEAN: [];
  }
}
