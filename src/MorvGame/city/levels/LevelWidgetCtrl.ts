/*
 * Joins a level's table row with the player's record and drives one page of the list and its
 * boxes. The view sets the level, registers the boxes and then asks for an update, in that order,
 * because boxes take over the level when they are added. Claiming collects the boxes that are
 * ready, sends one request and, on the reply, updates the record before the list is redrawn. It
 * also decides when the guide may point at a box.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { UnlockCheck } from '#game/city/gates/UnlockCheck';
import { BOX_GUIDE, DETAILS_GUIDE } from '#game/city/levels/guideIds';
import { EmRewardState, type LevelBoxCtrl } from '#game/city/levels/LevelBoxCtrl';
import { LevelBoxView } from '#game/city/levels/LevelBoxView';
import { openLevelDetail } from '#game/city/levels/LevelDetailView';
import type { LevelWidgetView } from '#game/city/levels/LevelWidgetView';
import { isReached, recordOf } from '#game/city/levels/progress';
import { quickPickedPrivilege } from '#game/city/rewards/quickPickedPrivilege';
import { enableAnchor } from '#game/guide/anchors';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import { QuickClaim } from '#main/net/contracts/quickClaims';
import { MainTask } from '#main/net/contracts/tasks';
import { Morv } from '#main/player/Morv';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const BOX_TIPS = ['level_level_box_01', 'level_level_box_02', 'level_level_box_03'] as const;

/** Controls one page of the level list. The list reuses it for other levels. */
export class LevelWidgetCtrl {
  private _level = 0;
  /** By box number, which is also the number of stars that the box needs. */
  private readonly _levelBox = new Map<number, LevelBoxCtrl>();

  constructor(
    private readonly _view: LevelWidgetView,
    private readonly onClaimed: () => void,
  ) {}

  get levelId(): number {
    return this._level;
  }

  get passed(): boolean {
    return !!this._serverData?.hasPass();
  }

  /**
   * A level without a record counts as 0 stars, which leaves its boxes unearned.
   */
  get stars(): number {
    return this._serverData?.stars ?? 0;
  }

  private get _excelData() {
    return ExcelMLevel.Inst.getDataById(this._level);
  }

  /**
   * Looked up on each access instead of being kept, so a reused widget can't show the record of
   * its former level.
   */
  private get _serverData() {
    return recordOf(this._level);
  }

  setLevelId(level: number): void {
    this._level = level;
  }

  /**
   * Runs again whenever the page is rendered, so an existing box component is reused. The ctrl
   * gets the current level, and a changed level takes away the guide's anchor. Each box has the
   * same callback: tapping one that is ready claims its neighbours too.
   */
  addRewardBox(number: number, node: Node): void {
    const { ctrl } = node.getComponent(LevelBoxView) ?? node.addComponent(LevelBoxView);
    ctrl.setData(number, this._level);
    ctrl.setCallback(() => this.levelBoxCallback());
    ctrl.setShowTips(textByKey(BOX_TIPS[number - 1]));
    this._levelBox.set(number, ctrl);
  }

  updateView(): void {
    const { _view: view, _excelData: row, _serverData: record, passed } = this;
    if (!row) return;
    view.setLevelNum(row.id);
    view.setChapter(row.area);
    view.setLevelBkg(row.levelBg);
    view.showLevelMonster(row);
    view.setPassableState(isReached(row.id));
    // A passed level hands over the remaining health, another one the time. Without a record the
    // value is 0, for which the view hides the result.
    view.setDurationAdherence(passed, (passed ? record?.hpRate : record?.time) ?? 0);
    // A health rate of 80 fills the bar to 0.8. A lost fight leaves it empty even if there is a
    // record.
    view.setStarProgress(record && passed ? record.hpRate / 100 : 0);
    this.showLevelBox(this.stars);
  }

  showLevelBox(stars: number): void {
    const record = this._serverData;
    const isClaimed = [record?.pickReward1, record?.pickReward2, record?.pickReward3];
    for (const [number, box] of this._levelBox) {
      const earned = isClaimed[number - 1] ? EmRewardState.HasGet : EmRewardState.CanGet;
      // With 2 stars and the first reward taken, box 1 becomes HasGet, box 2 CanGet and box 3
      // NotGet.
      box.setRewardState(number <= stars ? earned : EmRewardState.NotGet);
    }
  }

  startTweenEffect(): void {
    if (isReached(this._level)) this._view.startTweenEffect();
  }

  btnShowLevelDetailClick(): void {
    openLevelDetail(this._level);
  }

  /** Claims all earned boxes of the level. The widget may show another level by the time of the reply. */
  levelBoxCallback(): void {
    // The level and the box numbers are fixed before the request, because a redraw can give the
    // widget and its boxes other values before the reply.
    const level = this._level;
    const numbers = this.waitingBoxes.map(({ flag }) => flag);
    playEffect(EmSoundConfig.S26);
    const onReply = () => {
      for (const number of numbers) {
        // The reply changes the local record box by box, and each box counts as one step of the
        // chest task.
        SPlayer.Inst.hPve.updateLevelDataById(level, number);
        features.mainTasks.setMainTaskDate(MainTask.levelChests, 1);
      }
      // The record and task above are updated even if the widget is gone. The redraw comes last,
      // so that it finds every box updated.
      if (this._view.isValid) this.onClaimed();
    };
    const goOn = () => {
      // The list moves on after the boxes of the highest passed level. After claiming on an older
      // level it stays there.
      if (level === highestPassedLevel()) gameEvents.emit('OnLevelListPageAdd');
    };
    quickPickedPrivilege(QuickClaim.LevelBoxes, level, onReply, goOn);
  }

  private get waitingBoxes(): LevelBoxCtrl[] {
    return [...this._levelBox.values()].filter((box) => box.canGet());
  }

  // Guides

  /** Points at the first box that can be claimed. Returns false if there is none. */
  checkBoxListCanGet(): boolean {
    // The map keeps the order of insertion, and the view adds box 1 first, so this is the lowest
    // number that is ready.
    const [box] = this.waitingBoxes;
    box?.showGide();
    return !!box;
  }

  checkFirstBoxGetState(): boolean {
    return !!this._serverData?.pickReward1;
  }

  pointAtDetails(): void {
    enableAnchor(this._view.wenhaoGuide, DETAILS_GUIDE);
  }

  /** Leads a newcomer to the first box, once the screens of the first victory have closed. */
  guideToFirstBox(): void {
    if (!this.needsBoxGuide) return;
    const manager = UIMgrCmpt.Instance;
    const point = () => {
      // Checked again, because this function may be stored and run later, when the first box may
      // already be taken.
      if (this.needsBoxGuide) Morv.mainUICtrl.openGuideNode(BOX_GUIDE, true);
    };
    // The pointing is either handed to the UI manager for later, in one of two slots, or done at
    // once. The second slot is used during a running battle, unless it holds `true`.
    if (UnlockCheck.checkSkillUnlock2()) manager.gameoverFunc = point;
    else if (features.battle.isRunning() && manager.Guide2004 !== true) manager.Guide2004 = point;
    else point();
  }

  private get needsBoxGuide(): boolean {
    return this._level === 1 && highestPassedLevel() === 1 && !this.checkFirstBoxGetState();
  }

  // Nothing calls the members below

  get tiLiConsume(): number {
    return this._excelData?.psCost ?? 0;
  }
}
