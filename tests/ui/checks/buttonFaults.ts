import { nodeAt } from '#engine/input';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { Toggle } from '#engine/widgets/Toggle';
import { isShown } from '#tests/engine/isShown';

/** Returns the visible buttons below a node that do nothing when they, or their captions, are tapped. */
export function buttonFaults(root: Node): string[] {
  const buttons = root
    .getComponentsInChildren(Button)
    .filter(({ node, enabled, interactable }) => isShown(node) && enabled && interactable);
  return [
    ...buttons
      .filter((button) => !isAnswered(button))
      .map(({ node }) => `The button "${node.parent?.name}/${node.name}" does nothing`),
    ...buttons
      .filter(isCaptionDeaf)
      .map(({ node }) => `The caption of the button "${node.parent?.name}/${node.name}" ignores touches`),
  ];
}

/** Whether a button's only texts stand below its touch area. */
function isCaptionDeaf({ node }: Button): boolean {
  const texts = [...node.getComponentsInChildren(Label), ...node.getComponentsInChildren(RichText)]
    .filter((text) => text.string && isShown(text.node))
    .map((text) => text.node.worldBox);
  const isDeaf = ({ left, right, bottom, top }: Node['worldBox']) => {
    const y = (bottom + top) / 2;
    return y < node.worldBox.bottom && !nodeAt(node, (left + right) / 2, y);
  };
  return texts.length > 0 && texts.every(isDeaf);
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
