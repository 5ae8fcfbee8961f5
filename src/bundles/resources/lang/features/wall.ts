import type { TextPairs } from '#main/lang/TextPairs';

/** The wall and its skills in battle. */
export const texts = {
  wallDragCancel: ['拖回城墙可取消', 'Drag back onto the wall to cancel'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    wall: keyof typeof texts;
  }
}
