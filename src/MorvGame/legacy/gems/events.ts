declare module '#main/core/events/MessageManager' {
  interface Messages {
    event_unBegin_gemstone: [gemKeys: readonly string[]];
    /** How many gems are chosen for rework. */
    event_update_gemstoneRate: [count: number];
  }
}

export {};
