/** View helpers that the hero's screens share. */
import type { Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { punch } from '#main/core/view/punch';
import { RES } from '#main/ui/RES';

/** Falls back to the default icon if the item has none. */
export async function showItemIcon(sprite: Sprite, itemId: string): Promise<void> {
  if (!(await RES.loadImgAsyncIcon(`item/item_${itemId}`, sprite)))
    await RES.loadImgAsyncIcon('item/item_10001', sprite);
}

/** Hides the sprite if there is no skill. */
export function showSkillIcon(sprite: Sprite, skill: number | string | undefined): void {
  sprite.node.active = !!skill;
  if (skill) RES.loadImgAsyncIcon(`skillIcon/${skill}`, sprite);
}

/** Celebrates an upgrade with sparks and a chime. */
export function celebrate(sparks: Particles, node: Node): void {
  playEffect('S25');
  sparks.play();
  punch(node, 1.25);
}
