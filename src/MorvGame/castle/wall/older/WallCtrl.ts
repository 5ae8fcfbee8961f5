/*
 * Fills the older wall page with the upgrade rows that bring a skill, and with two attribute lines
 * written as colored markup. Refreshing the header and buying a level are inherited from the
 * shared page controller, which calls initList and updateWallAttr.
 */
import type { WallModel } from '#game/castle/wall/older/WallModel';
import type { WallView } from '#game/castle/wall/older/WallView';
import { WallPageCtrl } from '#game/castle/wall/WallPageCtrl';
import { colored } from '#game/castle/wall/wallMarkup';
import { BASE_DURABILITY, levelRow, wallLevel } from '#game/castle/wall/wallRules';
import { textByKey } from '#main/lang/textByKey';

const GOLD = '#f7c52e';
const GREEN = '#65e757';

/** The wall page of the design in which wall levels brought the skills. The castle doesn't build it. */
export class WallCtrl extends WallPageCtrl<WallView, WallModel> {
  initList(): void {
    this.view?.removeContentChild();
    for (const [key, row] of this.model?.wallUpgradeList ?? []) {
      // Rows without an unlockSkill get no list item. Without a model the loop has nothing to run
      // over and the list stays empty.
      if (row.unlockSkill) this.view?.initWallList(key, row, wallLevel(), () => this._upgradeWallSkill());
    }
  }

  updateWallAttr(): void {
    const [row, next] = [levelRow(wallLevel()), levelRow(wallLevel() + 1)];
    // A level without a row adds 0, so the line then shows BASE_DURABILITY alone as the
    // durability.
    const added = row?.wallHP ?? 0;
    // Rows hold totals, so the gain is their difference: 200 now and 260 next gives +60.
    const gain = colored(GREEN, `   +${next ? next.wallHP - added : ''}`);
    this.view?.updateWallAttr(
      textByKey('wall_tips_1') + colored(GOLD, BASE_DURABILITY + added) + gain,
      row ? textByKey('wall_tips_2') + colored(GOLD, `-${row.reduceDMG}`) : '',
    );
  }

  openWallMainUI(): void {}
  clickLeft(): void {}
  clickRight(): void {}
  _upgradeWallSkill(): void {}
}
