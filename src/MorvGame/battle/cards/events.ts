import type { CCardModel } from '#game/battle/cards/CCardModel';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Emitted when the player takes a card. The battle applies it. */
    SelectOneCard: [card: CCardModel];
    /** The player has seen the affixes of an abyss layer. */
    AffixCardShowViewClosed: [];
  }
}
