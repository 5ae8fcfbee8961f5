export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The own guild's members have changed. */
    GUILD_ADD_NEW: [];
    /** Another player changed the guild or answered an application. Open screens fetch what they show. */
    guildOutdated: [];
    /** The president has saved the guild's settings. */
    OnGuildChangeSuccess: [];
    /** What waits for the player in the guild may have changed. */
    showTaskRed: [];
  }
}
