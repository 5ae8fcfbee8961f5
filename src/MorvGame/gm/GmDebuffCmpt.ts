import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { BattleTool } from '#game/gm/BattleTool';
import { GmDebuffItemCmpt } from '#game/gm/GmDebuffItemCmpt';
import { offerDebuff, type TypedDebuff } from '#game/gm/testDebuffs';
import { GM } from '#main/core/config/GM';

/** How long enemies take the debuffs, in seconds. */
const OPEN_SECONDS = 0.2;

/** Puts debuffs on all enemies of the field, each composed in a row of its own. */
export class GmDebuffCmpt extends BattleTool {
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    this.createDebuffNode();
  }

  /** The timer that would clear the flag dies with the panel. */
  override onDestroy(): void {
    super.onDestroy();
    GM.OPENDEBUFF = false;
  }

  createDebuffNode(): void {
    const row = this.itemPrefab.create();
    row.getComponent(GmDebuffItemCmpt)!.initParams([undefined, this.apply, this]);
    this.list.addChild(row);
  }

  onTapClear(): void {
    Combat.debuffSystem.removeAllDebuffs();
  }

  private apply(debuff: TypedDebuff): void {
    offerDebuff(debuff);
    GM.OPENDEBUFF = true;
    this.scheduleOnce(this.closeDebuffs, OPEN_SECONDS);
  }

  private closeDebuffs(): void {
    GM.OPENDEBUFF = false;
  }
}
