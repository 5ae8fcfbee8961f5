declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** How many gems are chosen for rework. */
    event_update_gemstoneRate: [count: number];
  }
}

export {};
