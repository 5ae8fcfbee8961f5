export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Closes the panel that asked how many to buy. */
    OnCommonCountRestrictedBuySucceed: [];
  }
}
