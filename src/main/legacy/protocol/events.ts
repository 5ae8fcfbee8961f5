import type { NotifyCountdownHero } from '#main/legacy/protocol/NotifyCountdownHero';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    Protocol_10211: [handler: NotifyCountdownHero];
  }
}

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    maybe_fight_error: [];
  }
}
