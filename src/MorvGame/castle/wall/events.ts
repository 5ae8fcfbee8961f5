export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    wall_upgrade: [];
    wall_skill_upgrade: [raised: [cellIndex: string, skillId: string]];
    wall_unlock_wall_skin: [];
    wall_change_wall_skin: [];
    wall_remove_wall_skin: [];
    wall_upgrade_wall_skin: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The wall's level, its placed skills or a skill's level changed. */
    UPDATE_WALL: [];
  }
}
