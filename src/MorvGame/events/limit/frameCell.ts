import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { AS_REWARD, PlayerHeadMCmpt } from '#game/city/cells/PlayerHeadMCmpt';

const SCALE = 0.8;

/** Returns the cell of an avatar frame that is offered as a reward. */
export function frameCell(prefab: Prefab, frame: string): Node {
  const node = prefab.create();
  const cell = node.getComponent(PlayerHeadMCmpt)!;
  cell.initParams(frame);
  cell.type = AS_REWARD;
  node.setScale(SCALE);
  return node;
}
