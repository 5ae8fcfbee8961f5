import type { Node } from '#engine/Node';
import { SpineIconCtrl } from '#game/battle/enemies/icon/SpineIconCtrl';
import { BundleID } from '#main/core/assets/BundleID';

/** Adds a running monster in a frame. A tap on it opens the monster's card. */
export function showMonsterIcon(
  parent: Node,
  monsterId: string,
  image: string,
  tappable = true,
): SpineIconCtrl {
  const icon = new SpineIconCtrl();
  icon.setNodeParent(parent);
  icon.setSpineData(BundleID.Creature, `prefab/enemies/${image}`);
  icon.setBeClickedInfo(monsterId, tappable);
  icon.doShowSelf();
  return icon;
}
