/*
 * Copies a node tree in two passes that share a map from each original node and component to its
 * twin. The first builds the nodes and bare components and fills the map; the second copies
 * component fields and looks up references in it. What has no twin, such as a node outside the
 * tree, is shared with the original.
 */
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { settingsOf } from '#engine/setting';
import { Handler } from '#engine/widgets/Handler';

type Fields = Record<string, unknown>;

/**
 * Returns a deep copy of a node, without a parent. Only the component fields that a layout can set are
 * copied, not runtime state. References to nodes or components within the original are remapped to the copy.
 */
export function cloneNode(source: Node): Node {
  const twins = new Map<unknown, unknown>();
  const copy = copyTree(source, twins);
  // Waits for the whole tree, since a field may point to a node or component that is copied later
  // than its owner.
  for (const [original, twin] of twins) {
    if (original instanceof Component) copyFields(original, twin as Component, twins);
  }
  return copy;
}

function copyTree(source: Node, twins: Map<unknown, unknown>): Node {
  const copy = new Node(source.name);
  twins.set(source, copy);
  copy.setPosition(source.x, source.y);
  copy.setScale(source.scaleX, source.scaleY);
  copy.angle = source.angle;
  copy.setAnchor(source.anchorX, source.anchorY);
  copy.setSize(source.width, source.height);
  copy.opacity = source.opacity;
  copy.active = source.active;
  for (const component of source.components) {
    const twin = copy.addComponent(component.constructor as new () => Component);
    twin.enabled = component.enabled;
    twins.set(component, twin);
  }
  for (const child of source.children) copy.addChild(copyTree(child, twins));
  return copy;
}

function copyFields(source: Component, copy: Component, twins: Map<unknown, unknown>): void {
  copy.layoutFields = source.layoutFields;
  for (const field of [...settingsOf(source), ...(source.layoutFields ?? [])]) {
    (copy as unknown as Fields)[field] = twinOf((source as unknown as Fields)[field], twins);
  }
}

/**
 * Arrays are rebuilt entry by entry, so the copy never shares a list with the original. Other
 * plain objects aren't searched for references. A handler is rebound only if its owner was copied
 * too.
 */
function twinOf(value: unknown, twins: Map<unknown, unknown>): unknown {
  if (Array.isArray(value)) return value.map((entry) => twinOf(entry, twins));
  if (value instanceof Handler) {
    const owner = twins.get(value.owner);
    return owner ? value.withOwner(owner as Component) : value;
  }
  // Null, numbers and strings have no twin and pass through unchanged.
  return twins.get(value) ?? value;
}
