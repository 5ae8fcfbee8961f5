import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { Toggle, type ToggleHost } from '#engine/widgets/Toggle';

/**
 * Keeps exactly one toggle among its children checked, or at most one with `allowSwitchOff`. The other toggle
 * is unchecked silently, so handlers run once per change, for the newly checked one.
 */
export class ToggleGroup extends Component implements ToggleHost {
  /** Whether the checked toggle can be unchecked. */
  @setting allowSwitchOff = false;
  /** Called with (toggle, layout data) when a toggle is checked. */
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

  /** Checks the first toggle if none is checked. */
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
