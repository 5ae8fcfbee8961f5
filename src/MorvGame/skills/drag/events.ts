export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Ends the guide's current battle step. */
    CloseGuide: [];
  }
}
