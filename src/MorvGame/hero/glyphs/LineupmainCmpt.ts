/*
 * Fills a list node with glyph groups 1 to 3 when the panel starts, and rebuilds all three once a
 * requested plan change calls back. The other tap handlers only open panels.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { LineupGroupItemCmpt } from '#game/hero/glyphs/LineupGroupItemCmpt';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** All glyph groups in a popup, for the developers' tools. */
export class LineupmainCmpt extends UICmpt {
  list: Node;
  groupPrefab: Prefab;

  override start(): void {
    if (this.list.children.length === 0) this.show();
  }

  onTapSyntheticLineup(): void {
    openPanel(UIe.Prefab.lineupSynthetic);
  }

  onTapPlan(_event: unknown, planId: string): void {
    // The popup can close before the callback runs, so the nodes are rebuilt only while it is
    // valid.
    LineupMgr.Instance.sendChangePlan(planId, () => this.isValid && this.show());
  }

  onTapRule(): void {
    openPanel(UIe.Prefab.rule, 'Lineup');
  }

  private show(): void {
    this.list.destroyAllChildren();
    for (const group of [1, 2, 3] as const) LineupGroupItemCmpt.add(this.groupPrefab, this.list, group);
  }
}
