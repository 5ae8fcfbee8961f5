import type { Sprite } from '#engine/widgets/Sprite';
import { showEmoji } from '#game/social/players/playerViews';
import { UICell } from '#main/ui/UICell';

/** One emoji of the picker. The parameter is its number, which the callback receives on a tap. */
export class ChatEmojiItemCmpt extends UICell {
  declare _params: string;
  emojiNode: Sprite;

  override start(): void {
    showEmoji(this.emojiNode, this._params);
  }

  onTapSend(): void {
    this.fun?.call(this.target, this._params);
  }
}
