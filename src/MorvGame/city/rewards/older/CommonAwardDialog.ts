/*
 * Shows a list of gems in the shared award screen. `initGemstone` keeps the close callback,
 * centres the list for the number of entries and adds one cell per gem once the prefab has loaded;
 * `close` runs the callback and removes the dialog.
 */
import type { Prefab } from '#engine/assets';
import { framePath, showPicture } from '#game/city/cells/cellParts';
import { AwardScreenView } from '#game/city/rewards/AwardScreenView';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { ExcelGemstones } from '#main/tables/older/ExcelGemstones';
import { EResPath } from '#main/ui/EResPath';

/**
 * `addGem` reads just the second and third values.
 */
type GemEntry = readonly [type: number, id: number, count: number, ...rest: unknown[]];

/** Lists gems of the older template as rewards. */
export class CommonAwardDialog extends AwardScreenView {
  protected readonly stagger = 0.05;
  private onClose: (() => void) | undefined;

  initGemstone(entries: readonly GemEntry[], onClose?: () => void): void {
    this.onClose = onClose;
    this.setCenter(entries.length);
    PoolSystem.Inst.getPrefab(BundleID.MorvBundle, EResPath.GemstoneItem, (error, prefab) => {
      if (prefab) for (const entry of entries) this.addGem(prefab, entry);
      else console.error(error);
    });
  }

  override close(): void {
    // Runs while the dialog's node still exists.
    this.onClose?.();
    this.node?.destroy();
  }

  private addGem(prefab: Prefab, [, id, count]: GemEntry): void {
    const gem = ExcelGemstones.Inst.getGemstoneDataByID(id);
    // An id without a row in the table gets no cell.
    if (!gem) return;
    const cell = prefab.create();
    showPicture(cell, 'icon', gem.icon);
    showPicture(cell, '', framePath(gem.quality));
    // The small mark that tells which equipment slot the gem fits.
    showPicture(cell, 'posBg/pos', `equipmentPos/equip_pos_${gem.equipPos}`);
    this.setLabelStr(cell.find('count'), count);
    this.addProp(cell);
  }
}
