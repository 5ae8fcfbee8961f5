import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { Toggle } from '#engine/widgets/Toggle';
import { isShown } from '#tests/engine/isShown';

/** Returns the visible buttons below a node that do nothing when they are tapped. */
export function buttonFaults(root: Node): string[] {
  return root
    .getComponentsInChildren(Button)
    .filter((button) => isShown(button.node) && button.enabled && button.interactable && !isAnswered(button))
    .map(({ node }) => `The button "${node.parent?.name}/${node.name}" does nothing`);
}

/** A button without an action leaves the tap to the button around it. */
function isAnswered(button: Button): boolean {
  if (button instanceof Toggle || button.clicks.length > 0 || isHeard(button)) return true;
  for (let node = button.node.parent; node; node = node.parent) {
    const outer = node.getComponent(Button);
    if (outer) return isAnswered(outer);
  }
  return false;
}

/** Whether anything but the button itself listens to its touches. */
function isHeard(button: Button): boolean {
  const { node } = button;
  button.enabled = false;
  const isHeard = (['click', 'touch-start', 'touch-end'] as const).some((type) => node.hasListener(type));
  button.enabled = true;
  return isHeard;
}
