/*
 * Lists the event's packs, keeping those for its own template or for every edition that also have
 * something to give. The list is filled on opening and again when a new day starts, as limits may
 * have changed.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { packsOf } from '#game/events/research/researchRules';
import { SkillResrearchShopItemCmpt } from '#game/events/research/SkillResrearchShopItemCmpt';
import { fillCells } from '#game/shop/RowCell';
import { UICmpt } from '#main/ui/UICmpt';

/** The research's packs. Its parameter is the event's template. */
export class SkillResearchShopCmpt extends UICmpt {
  declare _params: number;
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  private show(): void {
    fillCells(this.list, packsOf(this._params), [this.itemPrefab, SkillResrearchShopItemCmpt]);
  }
}
