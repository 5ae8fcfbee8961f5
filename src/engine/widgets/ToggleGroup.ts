import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { Toggle, type ToggleHost } from '#engine/widgets/Toggle';

/**
 * Keeps at most one of the toggles on its child nodes checked, and always one unless told otherwise.
 * The toggle that loses its mark tells nobody, so a handler hears once of a change: from the checked one.
 */
export class ToggleGroup extends Component implements ToggleHost {
  /** Whether the checked toggle can be unchecked. */
  @setting allowSwitchOff = false;
  /** Called with (toggle, text of the layout) when a toggle is checked. */
  @setting checks: Handler[] = [];

  get toggles(): Toggle[] {
    return this.node.children.flatMap((child) => child.getComponent(Toggle) ?? []);
  }

  get checked(): Toggle | null {
    return this.toggles.find((toggle) => toggle.isChecked) ?? null;
  }

  override onEnable(): void {
    this.listen(this.node, 'child-added', this.adopt);
    this.listen(this.node, 'child-removed', this.letGo);
    this.adopt();
  }

  override onDisable(): void {
    for (const toggle of this.toggles) toggle.host = null;
  }

  mayUncheck(toggle: Toggle): boolean {
    return this.allowSwitchOff || this.toggles.some((other) => other !== toggle && other.isChecked);
  }

  wasChecked(toggle: Toggle, silently: boolean): void {
    for (const other of this.toggles) if (other !== toggle) other.setSilently(false);
    if (!silently) callAll(this.checks, toggle);
  }

  /** Without a checked toggle the first one is taken. */
  private adopt(): void {
    const { toggles } = this;
    for (const toggle of toggles) toggle.host = this;
    const [first, ...rest] = toggles.filter((toggle) => toggle.isChecked);
    for (const toggle of rest) toggle.setSilently(false);
    if (!first && !this.allowSwitchOff) toggles[0]?.setSilently(true);
  }

  private letGo(node: Node): void {
    const toggle = node.getComponent(Toggle);
    if (toggle) toggle.host = null;
  }
}
