/** Events that only tests use. The prefix keeps them apart from the game's. */
export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    'test:a': [value?: number];
    'test:b': [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    'test:a': [value?: unknown];
    'test:b': [];
  }
}

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    'test:a': [first?: number, second?: number];
  }
}

declare module '#main/ui/router/FWKMsg' {
  interface RouterMessages {
    testPing: number;
  }
}
