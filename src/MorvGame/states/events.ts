/**
 * Types the login events; the empty export makes these declarations augment existing modules.
 */
export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    LoginSuccess: [];
    HideLoginView: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    chooseServer: [serverId: number];
  }
}
