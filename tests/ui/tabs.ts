import type { Node } from '#engine/Node';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { isShown } from '#tests/engine/isShown';

/** Walks through the tabs of a screen, each once, including those that only appear on another tab's page. */
export class Tabs {
  private readonly visited = new Set<string>();

  constructor(private readonly root: Node) {}

  /** Taps the next tab. Returns false if all were visited. */
  next(): boolean {
    const open = this.root
      .getComponentsInChildren(ToggleGroup)
      .flatMap((group) => group.toggles)
      .filter(({ node, interactable }) => isShown(node) && interactable && !this.visited.has(placeOf(node)));
    for (const tab of open) if (tab.isChecked) this.visited.add(placeOf(tab.node));
    const inner = open.findLast((tab) => !tab.isChecked && tab.node.parent !== open[0].node.parent);
    const tab = inner ?? open.find(({ isChecked }) => !isChecked);
    if (!tab) return false;
    this.visited.add(placeOf(tab.node));
    tab.click();
    return true;
  }
}

/** An identifier that is stable when a screen rebuilds its tabs. */
function placeOf(node: Node): string {
  return node.parent ? `${placeOf(node.parent)}/${node.siblingIndex}` : '';
}
