/*
 * Looks up nodes and widgets by path and logs a warning when a lookup fails. The exported widget
 * getters are built by `finder`, and they and `getNodeByPath` all go through `childAt`, passing
 * their own name so that the warning shows which getter failed.
 */
import type { ClassOf } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';

type MaybeNode = Node | null | undefined;

/** Returns the child at a path such as "bg/title". Logs a warning and returns null if it is missing. */
export function getNodeByPath(parent: MaybeNode, path: string): Node | null {
  return childAt('getNodeByPath', parent, path);
}

/**
 * These constants call `finder` while the module loads, which works because function declarations
 * are hoisted; a `const` arrow function further down would throw here.
 */
export const getLabelByPath = finder('getLabelByPath', 'Label', Label);
export const getRichTextByPath = finder('getRichTextByPath', 'RichText', RichText);
export const getSpriteByPath = finder('getSpriteByPath', 'Sprite', Sprite);
export const getProgressBarByPath = finder('getProgressBarByPath', 'ProgressBar', ProgressBar);

/** Returns true if the node and all its ancestors are active. */
export function isActive(node: Node): boolean {
  for (let at: Node | null = node; at; at = at.parent) if (!at.active) return false;
  return true;
}

function finder<T>(caller: string, kind: string, type: ClassOf<T>) {
  return (parent: MaybeNode, path: string): T | null => {
    const child = childAt(caller, parent, path);
    const component = child?.getComponent(type) ?? null;
    // Warns only if the child exists, since `childAt` has already reported a missing one.
    if (child && !component) console.warn(`${caller}: ${kind} Component isn't exist!`, path);
    return component;
  };
}

function childAt(caller: string, parent: MaybeNode, path: string): Node | null {
  const child = parent?.getChildByPath(path) ?? null;
  // A null parent also ends here, and the wording tells the two cases apart.
  if (!child) console.warn(`${caller}: ${parent ? 'node' : 'parent'} is null!`, path);
  return child;
}
