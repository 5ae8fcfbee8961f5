import type { SpriteFrame } from '#engine/assets';
import type { Sprite } from '#engine/widgets/Sprite';

/** The latest image request for each sprite. */
const wishes = new WeakMap<Sprite, object>();

/** Starts an image request. The returned function shows the image, unless a later request has replaced it. */
export function showOn(sprite: Sprite | null | undefined): (frame: SpriteFrame) => SpriteFrame {
  const wish = {};
  if (sprite) wishes.set(sprite, wish);
  return (frame) => {
    if (sprite?.isValid && wishes.get(sprite) === wish) sprite.frame = frame;
    return frame;
  };
}
