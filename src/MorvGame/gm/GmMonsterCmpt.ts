/*
 * Shows a row for each of three monsters of the wave when it opens, and passes typed figures on to
 * spawnMonsters and to the overrides in GM. The overrides are static, so they outlast the panel
 * and are read back into their boxes at the next opening.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { EditBox } from '#engine/widgets/EditBox';
import { Combat } from '#game/battle/Combat';
import { BattleTool } from '#game/gm/BattleTool';
import { GmMonsterItemCmpt } from '#game/gm/GmMonsterItemCmpt';
import { numberIn } from '#game/gm/numberIn';
import { spawnMonsters } from '#game/gm/spawnMonsters';
import { GM } from '#main/core/config/GM';

/**
 * These names serve as keys of GM and as node names of the boxes.
 */
type Override = 'monsterHP' | 'monsterSpeed' | 'monsterDamage';

/** Shows how strong the current wave's monsters are, sends more, and overrides the figures of all new enemies. */
export class GmMonsterCmpt extends BattleTool {
  /** Begins with the headings. */
  list: Node;
  itemPrefab: Prefab;
  monsId: EditBox;
  monsCount: EditBox;
  /** Named after their overrides. */
  overrides: EditBox[] = [];

  override start(): void {
    // Missing entries repeat the first: a wave of 5 and 8 gives rows for 5, 8 and 5. An empty wave
    // hides the list.
    const [first, second = first, third = first] = Combat.enemySystem.waveMonsters;
    this.list.active = !!first;
    if (first) for (const listId of [first, second, third]) this.addRow(listId);
    for (const box of this.overrides) box.string = String(GM[box.node.name as Override] ?? '');
  }

  onOverride(box: EditBox, key: string): void {
    // A typed 0 removes the override.
    GM[key as Override] = numberIn(box) || undefined;
  }

  onAdd(): void {
    spawnMonsters(numberIn(this.monsId), numberIn(this.monsCount));
  }

  private addRow(listId: number): void {
    const row = this.itemPrefab.create();
    row.getComponent(GmMonsterItemCmpt)!.initParams(listId);
    this.list.addChild(row);
  }
}
