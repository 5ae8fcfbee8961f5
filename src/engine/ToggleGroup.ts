import { Component } from '#engine/Component';
import type { Handler } from '#engine/Handler';
import { setting } from '#engine/setting';
import { Toggle } from '#engine/Toggle';

/** Keeps exactly one of the toggles among its children checked. */
export class ToggleGroup extends Component {
  /** Whether a tap on the checked toggle unchecks it. */
  @setting allowSwitchOff = false;
  /** Called with (toggle, text of the layout) when another toggle is checked. */
  @setting checks: Handler[] = [];

  get toggles(): Toggle[] {
    return this.node.children.flatMap((child) => child.getComponent(Toggle) ?? []);
  }

  get checked(): Toggle | null {
    return this.toggles.find((toggle) => toggle.isChecked) ?? null;
  }
}
