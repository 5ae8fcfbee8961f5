/*
 * Adds itself to the check handlers of the `ToggleGroup` on its node when it loads, and passes
 * each change on to the options given to `setOptions`. Before that call, and once `doDestroy` has
 * cleared the options, a change is only logged.
 */
import { Component } from '#engine/Component';
import { Handler } from '#engine/widgets/Handler';
import type { Toggle } from '#engine/widgets/Toggle';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';

interface TabOptions {
  tabChangeCallback(tab: number, data: string): void;
}

/** Reports when a toggle in its node's group changes. */
export class TabButtonsView extends Component {
  private options: TabOptions | undefined;

  override onLoad(): void {
    // The method is given by name, so this string must match it.
    this.getComponent(ToggleGroup)?.checks.push(Handler.of<TabButtonsView>(this, 'ToggleContainerCallback'));
    const second = this.node.getChildByName('Toggle2');
    if (second) second.active = false;
  }

  ToggleContainerCallback(toggle: Toggle, _data: string): void {
    console.log(toggle.node);
    this.options?.tabChangeCallback(1, '');
  }

  doDestroy(): void {
    const group = this.getComponent(ToggleGroup);
    if (group) group.checks = [];
    this.options = undefined;
    this.destroy();
  }

  setOptions(options: TabOptions): void {
    this.options = options;
  }
}
