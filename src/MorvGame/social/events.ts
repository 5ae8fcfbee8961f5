/** The other side of a private conversation. */
export interface ChatPartner {
  sid: number;
  account: string;
  accountName: string;
  accountUid: number | string;
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The friend lists changed. True after a push, and after the reply to a friend request. */
    FRIEND_UPDATE: [isAnswered?: boolean | 0];
    CHAT_UPDATE: [hasChanged?: boolean | 0];
    CHAT_CLOSE: [];
    /** The long connection is usable, for the first time or again. */
    chatResumed: [];
    /** Asks the open chat screen for the private conversation with this player. */
    CHAT_FRIEND_CLICK: [partner: ChatPartner];
  }
}
