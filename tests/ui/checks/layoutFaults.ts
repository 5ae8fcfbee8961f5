import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { VirtualList } from '#engine/widgets/VirtualList';
import type { DeclaredFields } from '#tests/ui/checks/declaredFields';

/** Returns the faults of a freshly built layout, before any of its code runs. */
export async function layoutFaults(root: Node, fields: DeclaredFields): Promise<string[]> {
  const faults: string[] = [];
  for (const component of componentsOf(root)) {
    for (const field of await fields.missingIn(component)) {
      faults.push(`${field} is never filled: name it in the layout, or declare it optional`);
    }
    const { node } = component;
    if (component instanceof Button && node.name === 'Node' && node.parent) {
      faults.push(`A button in "${node.parent.name}" has no name`);
    }
  }
  return [...new Set(faults)];
}

/** A virtual list keeps its item template outside the tree. */
function componentsOf(root: Node): Component[] {
  return root.getComponentsInChildren(Component).flatMap((component) => {
    const item = component instanceof VirtualList && component.item;
    return item && 'parent' in item ? [component, ...componentsOf(item)] : [component];
  });
}
