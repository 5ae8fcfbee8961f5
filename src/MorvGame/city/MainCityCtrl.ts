/*
 * Holds the controllers of the city page's two parts. The singleton outlives the page: the views
 * register their parts on loading, `viewOnStart` follows, and `viewOnDestroy` drops both so that
 * the next page can register new ones.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { LevelListCtrl } from '#game/city/levels/LevelListCtrl';
import type { LevelListView } from '#game/city/levels/LevelListView';
import { SystemCtrl } from '#game/city/SystemCtrl';
import type { SystemView } from '#game/city/SystemView';
import { recharge } from '#game/recharge/RechargeManager';
import { GameMgr } from '#game/social/GameMgr';
import { Singleton } from '#main/core/Singleton';

/** Controls the city page. */
export class MainCityCtrl extends Singleton<MainCityCtrl>() {
  /** Unset until the page is first shown. */
  levelList: LevelListCtrl | undefined;
  private system: SystemCtrl | undefined;

  setSystemView(view: SystemView): void {
    this.system = new SystemCtrl(view);
  }

  setLevelListView(view: LevelListView): void {
    this.levelList = new LevelListCtrl(view);
  }

  viewOnStart(): void {
    LoadingCtrl.Inst.hide();
    recharge.reCheckOreder();
    GameMgr.Instance.global_getQuestionOnOff();
  }

  /**
   * The system controller must clean up before its reference goes. Afterwards
   * `scrollToCurrentLevel` does nothing until a new list registers.
   */
  viewOnDestroy(): void {
    this.system?.doDestroy();
    this.system = undefined;
    this.levelList = undefined;
  }

  scrollToCurrentLevel(): void {
    this.levelList?.scrollToCurrentLevel();
  }
}
