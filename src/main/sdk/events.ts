export {};

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    EN_LOGOUT: [];
    /** The native shell has named the channel. */
    Evt_PackageVersion: [];
  }
}
