export {};

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    EN_LOGOUT: [];
    /** Emitted when the native shell reports the channel. */
    Evt_PackageVersion: [];
  }
}
