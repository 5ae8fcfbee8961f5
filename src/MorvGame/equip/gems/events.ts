export interface SocketTap {
  /** The uid of the gem in the socket. */
  gemstoneId: string;
  cellIdx: number;
  isReplace: boolean;
}

declare module '#main/core/events/MessageManager' {
  interface Messages {
    Update_GemItem_RedPoint: [];
    SortGemstone: [];
    GemstoneCellBeSelected: [tap: SocketTap];
    /** A gem is chosen for the workshop, or taken back. */
    event_begin_gemstone: [gemKey: string];
    event_unBegin_gemstone: [gemKeys: readonly string[]];
  }
}
