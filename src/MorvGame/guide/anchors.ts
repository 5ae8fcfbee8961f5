import type { Node } from '#engine/Node';
import { type GuideId, scriptOf } from '#game/guide/guideScript';
import { PlayerGuide } from '#game/guide/PlayerGuide';

/** Makes an anchor the given step, pointing at its own node and showing what the script says. */
export function fillAnchor(anchor: PlayerGuide, guideId: string, step: number | string): void {
  const { waits, ...shown } = scriptOf(guideId, step);
  Object.assign(anchor, shown, { guideId, stepId: String(step), gestureTarget: anchor.node });
}

/** Returns the node's anchor of a step, disabled. It is added if the node has none. */
export function anchorOn(node: Node, guideId: string, step: number | string = 1): PlayerGuide {
  const known = anchorsOf(node, guideId).find(({ stepId }) => stepId === String(step));
  const anchor = known ?? node.addComponent(PlayerGuide);
  anchor.enabled = false;
  fillAnchor(anchor, guideId, step);
  return anchor;
}

/** Anchors a step on a node. The step is offered to the guide after `delay` seconds. */
export function pointAt(node: Node, guideId: GuideId, step = 1, delay?: number): PlayerGuide {
  const anchor = anchorOn(node, guideId, step);
  anchor.delay = delay ?? anchor.delay;
  anchor.enabled = true;
  return anchor;
}

/** Enables the node's anchors of a guide, and offers them again if they were on. Returns false if it has none. */
export function enableAnchor(node: Node, guideId: string): boolean {
  const anchors = anchorsOf(node, guideId);
  for (const anchor of anchors) {
    anchor.enabled = false;
    anchor.enabled = true;
  }
  return anchors.length > 0;
}

export function disableAnchor(node: Node, guideId: string): void {
  for (const anchor of anchorsOf(node, guideId)) anchor.enabled = false;
}

function anchorsOf(node: Node, guideId: string): PlayerGuide[] {
  return node.getComponents(PlayerGuide).filter((anchor) => anchor.guideId === guideId);
}
