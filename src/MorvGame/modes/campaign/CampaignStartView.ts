/*
 * Shows the player's current level with its cost, and requests the battle. The level is looked up
 * again on each use, so a start doesn't depend on what the labels showed. The view charges nothing
 * itself: it either reports the missing item or sends `PrepareToBattle` with the level's id.
 */
import { Component } from '#engine/Component';
import type { Label } from '#engine/widgets/Label';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { EMItemID } from '#main/player/items/EMItemID';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import type { MLevelExcelData } from '#main/tables/campaign/MLevelExcelData';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** The city page's button that starts the player's current level. */
export class CampaignStartView extends Component {
  levelName: Label;
  cost: Label;

  override onEnable(): void {
    const { id, psCost } = currentLevel();
    this.levelName.string = textByKey('level_number', id);
    this.cost.string = `x${psCost}`;
  }

  onStart(): void {
    const { id, psCost } = currentLevel();
    // Owning exactly the cost is enough: with a cost of 5, a count of 5 starts and 4 doesn't.
    if (ItemManager.Instance.GetItemCount(EMItemID.MBodyPower) < psCost)
      TipsMgr.showNoItem(EMItemID.MBodyPower);
    else Core.message.dispatchEvent('PrepareToBattle', { level: id });
  }
}

/** Returns the first level that isn't passed, or the last one when all are. */
function currentLevel(): MLevelExcelData {
  const passed = SPlayer.Inst.hGlobal.max_level;
  // With 7 levels passed this looks for row 8, and returns row 7 if there is none.
  return ExcelMLevel.Inst.getDataById(passed + 1) ?? ExcelMLevel.Inst.getDataById(passed)!;
}
