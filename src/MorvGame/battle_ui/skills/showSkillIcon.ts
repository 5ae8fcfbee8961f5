import type { Sprite } from '#engine/widgets/Sprite';
import { BundleID } from '#main/core/assets/BundleID';
import { ViewUtil } from '#main/core/view/ViewUtil';

export function showSkillIcon(sprite: Sprite, id: number): void {
  ViewUtil.setSprite(sprite, BundleID.PropIcon, `skillIcon/${id}`);
}
