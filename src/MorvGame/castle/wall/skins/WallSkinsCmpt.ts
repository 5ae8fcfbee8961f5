/*
 * Builds a row for each collectable skin at the start, and redraws them all when one changes or a
 * new day begins. Redrawing doesn't sort again, so a skin unlocked meanwhile keeps its place.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { canUnlock, collectableSkins } from '#game/castle/wall/skins/skinRules';
import { WallSkinRowCmpt } from '#game/castle/wall/skins/WallSkinRowCmpt';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists the wall's skins; those that wait to be unlocked come first. */
export class WallSkinsCmpt extends UICmpt {
  list: Node;
  rowPrefab: Prefab;

  override start(): void {
    // True counts as 1: an unlockable b against a locked a gives 1 - 0, which puts b first. Ties
    // keep the table's order.
    for (const skin of collectableSkins().sort((a, b) => Number(canUnlock(b)) - Number(canUnlock(a)))) {
      const row = Object.assign(this.rowPrefab.create(), { name: skin.id });
      row.getComponent(WallSkinRowCmpt)!.initParams([skin, this.showRows, this]);
      this.list.addChild(row);
    }
    this.listen(Core.message, EEventName.wall_upgrade_wall_skin, this.showRows);
    this.listen(gameEvents, 'newDay', this.showRows);
  }

  private showRows(): void {
    if (!this.isValid) return;
    for (const row of this.list.getComponentsInChildren(WallSkinRowCmpt)) row.show();
  }
}
