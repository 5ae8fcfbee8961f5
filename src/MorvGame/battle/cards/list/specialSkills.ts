export {};

declare module '#main/core/features' {
  interface Features {
    /** The castle's screens for browsing cards. */
    specialSkills: {
      /** Shows all cards of a skill. */
      openList(skillId: number): void;
      /** Shows what a card needs and excludes. */
      openTree(cardId: number): void;
    };
  }
}
