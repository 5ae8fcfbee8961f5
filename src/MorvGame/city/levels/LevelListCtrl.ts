import { gameEvents } from '#engine/EventBus';
import { boxesWait, boxesWaitBetween } from '#game/city/common/waitingRewards';
import { openSupplyOf } from '#game/city/itemSupply';
import { canPay } from '#game/city/items/purse';
import { LevelListPage } from '#game/city/levels/LevelListPage';
import type { LevelListView } from '#game/city/levels/LevelListView';
import type { LevelWidgetCtrl } from '#game/city/levels/LevelWidgetCtrl';
import { currentLevel, isReached } from '#game/city/levels/progress';
import { isUnanswered } from '#game/modes/campaign/unansweredStart';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';
import type { HLevelData } from '#main/player/progress/HLevelData';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The left arrow's badge looks for waiting boxes this many levels behind the highest one passed. */
const BADGE_REACH = 6;

/** Decides which level the list shows, and what the player can do with it. */
export class LevelListCtrl {
  curPageIdx = 0;
  pageCount = 0;
  private _currentShow: LevelWidgetCtrl | undefined;
  /** The level at whose box the guide will point once its page is drawn. */
  private guidedLevel = 0;

  constructor(private readonly _view: LevelListView) {
    _view.setCtrl(this);
  }

  private get page(): LevelListPage {
    return this._view.getComponent(LevelListPage)!;
  }

  private get level(): number {
    return this.curPageIdx + 1;
  }

  private get staminaCost(): number {
    return ExcelMLevel.Inst.getDataById(this.level)?.psCost ?? 0;
  }

  // Turning

  scrollToCurrentLevel(): void {
    this.page.showNextFightView();
  }

  showLevelWidget(level: number): void {
    this.page.turnTo(level);
  }

  /** Draws the list again from the player's record. */
  refresh(): void {
    this.page.updateListItemCount();
  }

  /** Turns to the next fight after a victory that leaves no boxes to open. */
  onNotifyLevelInfoEvent(_name: string, record: HLevelData): void {
    const { levelId } = record;
    if (levelId === this.level && record.hasPass() && !boxesWait(levelId))
      gameEvents.emit('OnLevelListPageAdd');
    else this.refresh();
  }

  allLevelBoxGot(): void {
    this.page.turnTo(currentLevel());
  }

  /** Turns to the highest level that has a box waiting, and points at the box. */
  checkBoxListCanGet(): void {
    let level = highestPassedLevel();
    while (level > 0 && !boxesWait(level)) level--;
    if (!level) return;
    this.guidedLevel = level;
    this.page.turnTo(level);
    this.page.onListPageChange(level - 1);
  }

  pointAtDetails(): void {
    this._currentShow?.pointAtDetails();
  }

  // The current page

  setLevelWidgetCtrl(widget: LevelWidgetCtrl | undefined): void {
    this._currentShow = widget;
    if (widget?.levelId !== this.guidedLevel) return;
    this.guidedLevel = 0;
    widget.checkBoxListCanGet();
  }

  levelWidgetShowChanged(): void {
    const hasPatrol = hasPassed(systemConfigs.Patrol_hour_Unlock);
    this._view.showSweepBtn(hasPatrol);
    this._view.showStartGameBtn(isReached(this.level));
    this._view.setStartGameTiliCount(this.staminaCost);
    this._view.showBoxesWait(boxesWait(this.level));
  }

  updateLeftAndRightBtnRedPoint(): void {
    const { level } = this;
    const passed = highestPassedLevel();
    const first = Math.max(1, passed - BADGE_REACH);
    this._view.updateLeftAndRightBtnRedPoint(
      level <= passed + 1 && boxesWaitBetween(first, level),
      boxesWaitBetween(level + 1, passed + 1),
      level <= passed,
    );
  }

  switchEffect(): void {
    this._currentShow?.startTweenEffect();
  }

  // Buttons

  /** The level's boxes are opened before it is played again. */
  doCombatStart(): void {
    const { level } = this;
    if (!isReached(level)) return;
    if (boxesWait(level)) {
      this._currentShow?.levelBoxCallback();
      return;
    }
    if (canPay({ id: Item.stamina, count: this.staminaCost }) || isUnanswered(level))
      Core.message.dispatchEvent('PrepareToBattle', { level });
    else openSupplyOf(Item.stamina);
  }

  doSweep(): void {
    openPanel(UIe.Prefab.factoryPatrol);
  }
}
