import type {} from '#main/core/events/MessageManager';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** A new curtain of ice is about to fall, on either side; the standing one ends. */
    IceFallNew: [];
  }
}
