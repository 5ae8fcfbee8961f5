/*
 * Adds event names and their arguments to the shared event types, so that senders and listeners
 * are type-checked.
 */
import type { ShownAffix } from '#game/battle_ui/enemies/AffixItemView';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    AffixItemClicked: [item: { buff: ShownAffix | undefined }];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    onGuideStop: [guideId: string];
  }
}
