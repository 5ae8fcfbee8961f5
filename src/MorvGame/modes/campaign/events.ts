export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Starts a campaign level. */
    PrepareToBattle: [request: { level: number }];
  }
}
