/*
 * Lays out one emoji cell: a sprite in a slightly larger square that calls `onTapSend` when
 * tapped.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { ChatEmojiItemCmpt } from '#game/social/chat/ChatEmojiItemCmpt';

export default panel(ChatEmojiItemCmpt, (ui) =>
  ui.tappable(
    { name: 'emoji', ...square(108), tap: 'onTapSend' },
    ui.sprite('', { as: 'emojiNode', ...square(106) }),
  ),
);
