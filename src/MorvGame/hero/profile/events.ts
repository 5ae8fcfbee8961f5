export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    upgradeTitle: [];
    /** The older socket protocol's reply to a change of name. */
    Protocol_10285: [];
  }
}
