import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';

/** Makes a badge a "NEW" tag, for a feature never opened or an offer, or a red dot, for something to take. */
export function dressBadge(badge: Node, isNew: boolean): void {
  const tag = badge.getChildByName('New');
  if (!tag) return;
  tag.active = isNew;
  badge.getComponent(Sprite)!.enabled = !isNew;
}
