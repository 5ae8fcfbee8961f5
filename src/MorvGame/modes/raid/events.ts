export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The raid's room has changed. */
    PVPTEAMRAID_UPDATE: [];
    /** The received invitations have changed. */
    PVPELITE_UPDATE: [];
    /** 1: the player's room has gained its partner. */
    PVPELITE_CHANGELEVEL: [change: number];
  }
}
