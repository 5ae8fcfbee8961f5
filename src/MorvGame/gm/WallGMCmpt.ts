import type { Toggle } from '#engine/widgets/Toggle';
import { Combat } from '#game/battle/Combat';
import { BattleTool } from '#game/gm/BattleTool';
import { addTrigger, removeTrigger } from '#game/gm/gemTriggers';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Per mille, by the wall skill's trigger key. */
const VALUES: Readonly<Record<string, readonly number[]>> = {
  ws1001: [50, 500],
  ws1003: [50],
  ws1006: [50],
  wss1001: [],
  wss1006: [],
};

/** Switches the wall's triggers on and off in the running battle. A developer key shows the panel. */
export class WallGMCmpt extends BattleTool {
  private readonly open = new Map<string, Trigger>();

  override onLoad(): void {
    super.onLoad();
    UIMgrCmpt.Instance.GMWallNode = this.node;
    this.node.active = false;
  }

  onTap(toggle: Toggle, key: string): void {
    const before = this.open.get(key);
    if (before) removeTrigger(before);
    this.open.delete(key);
    const trigger = toggle.isChecked && Combat.triggerSystem.createGemTrigger(key, ...VALUES[key]);
    if (!trigger) return;
    this.open.set(key, trigger);
    addTrigger(trigger);
  }
}
