/*
 * Supplies the castle's wall tab with the wall's level data, prices and skills. The shared page
 * controller decides when to refresh and calls initList, updateMoney and updateWallAttr, which
 * this class fills in or extends with the rune price, the gains of the next level and the skill
 * count. UPDATE_WALL refreshes just the count here, as the cells and slots listen for it
 * themselves.
 */
import { WallSkillUpgradeCtrl } from '#game/castle/wall/older/WallSkillUpgradeCtrl';
import { WallSkillUpgradeUI } from '#game/castle/wall/older/WallSkillUpgradeUI';
import { openAssembly } from '#game/castle/wall/openWallPanel';
import type { WallNewModel } from '#game/castle/wall/WallNewModel';
import type { WallNewView } from '#game/castle/wall/WallNewView';
import { WallPageCtrl } from '#game/castle/wall/WallPageCtrl';
import { haveOfNeed } from '#game/castle/wall/wallMarkup';
import { BASE_DURABILITY, byProgress, levelRow, wallLevel, wallRunes } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** The castle's wall tab: the wall's level, its six slots and every wall skill. */
export class WallNewCtrl extends WallPageCtrl<WallNewView, WallNewModel> {
  override setView(view: WallNewView): void {
    super.setView(view);
    // viewOnDestroy removes this with the same handler and target. Both must change together, or
    // the listener outlives the page.
    Dispatcher.addEventListener(EventNames.UPDATE_WALL, this.updateSkillNum, this);
  }

  override viewOnDestroy(): void {
    super.viewOnDestroy();
    Dispatcher.removeEventListener(EventNames.UPDATE_WALL, this.updateSkillNum, this);
  }

  /** Sorts the table's own list, so that the assembly pop-up shows the same order. */
  initList(): void {
    this.view?.removeContentChild();
    const skills = ExcelWallSkillNew.Inst.getAll().sort(byProgress);
    // Positions come from the sorted order and start at 0, so the first cell is the one that
    // byProgress puts first.
    for (const [position, { id }] of skills.entries()) this.view?.initWallSkill(position, id);
  }

  override updateMoney(): void {
    super.updateMoney();
    // Both the last level, which has no next row, and a next level without breakconsume end up as
    // null, which hides the second price.
    const runes = levelRow(wallLevel() + 1)?.breakconsume;
    this.view?.updateMoney2(runes ? haveOfNeed(wallRunes(runes)) : null);
  }

  updateWallAttr(): void {
    // A level without a row adds nothing, so the wall then shows BASE_DURABILITY and 0%.
    const { wallHP = 0, reduceDMG = 0 } = levelRow(wallLevel()) ?? {};
    const next = levelRow(wallLevel() + 1);
    this.view?.updateWallAttr(String(BASE_DURABILITY + wallHP), `${reduceDMG}%`);
    // Rows hold totals, so the gain is a difference: wallHP 200 now and 260 next gives 60. Without
    // a next row both gains are 0, which the view shows as blank.
    this.view?.showGains(next ? next.wallHP - wallHP : 0, next ? next.reduceDMG - reduceDMG : 0);
    this.updateSkillNum();
  }

  updateSkillNum(): void {
    this.view?.updateSkillNum(SPlayer.Inst.hWall.getSkillLen(), ExcelWallSkillNew.Inst.getAll().length);
  }

  openWallMainUI(): void {
    openAssembly();
  }

  protected override announceLevel(): void {
    // The new level is already stored when this runs. The base's message rebuilds the list and the
    // header, UPDATE_WALL then reaches the slots and the count, and the celebration comes last, on
    // the new numbers.
    super.announceLevel();
    Dispatcher.dispatch(EventNames.UPDATE_WALL);
    this.view?.celebrate();
  }

  // Nothing calls the members below

  /** Opens the older level screen. No control of the page leads there. */
  _upgradeWallSkill(wallId: string, skillId: string): void {
    // Set before the message goes out, so that its listeners find the flag already changed.
    SPlayer.Inst.memoryRedpointData.WallSKillUpgrade = true;
    Core.message.dispatchEvent('updateWallBtnActive');
    openPopup(UIID.WallUpgradeLevelUI, WallSkillUpgradeUI, (view) => {
      const ctrl = new WallSkillUpgradeCtrl();
      ctrl.setModel(skillId, wallId);
      ctrl.setView(view);
    });
  }
}
