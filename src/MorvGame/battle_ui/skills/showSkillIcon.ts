/*
 * Sets a sprite to a skill's icon, found by id under `skillIcon/` in the `PropIcon` bundle.
 */
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { BundleID } from '#main/core/assets/BundleID';
import { ViewUtil } from '#main/core/view/ViewUtil';

export function showSkillIcon(sprite: Sprite | Node, id: string | number): void {
  ViewUtil.setSprite(sprite, BundleID.PropIcon, `skillIcon/${id}`);
}
