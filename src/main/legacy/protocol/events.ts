declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** A response or push of the legacy socket, with the handler that read it. */
    [reply: `Protocol_${number}`]: unknown[];
  }
}

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    maybe_fight_error: [];
  }
}

export {};
