export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** The glyphs of the active plan changed. */
    updateLineup: [];
    Update_Lineup_RedPoint: [];
    UpdateEquipUIAttack: [change: { oldAttack: number }];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** A glyph was unlocked or upgraded. Listeners get 0 if it could be any. */
    LINEUP_UPGRADE: [glyphId?: number | string];
    /** The slots changed. Listeners get the type of the glyph that was worn, or else 0. */
    LINEUP_USE: [glyphType?: number];
  }
}
