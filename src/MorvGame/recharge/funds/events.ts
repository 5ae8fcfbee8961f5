export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** A fund's tier was bought. */
    FundMainShow: [];
    /** What the funds have to claim may have changed: the first is for claim buttons, the second for tabs. */
    FundMainShowRed: [];
    FundTypeRed: [];
  }
}
