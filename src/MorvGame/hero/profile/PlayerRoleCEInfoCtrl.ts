import type { Point } from '#engine/Matrix';
import type { PlayerRoleCEInfoUI } from '#game/hero/profile/PlayerRoleCEInfoUI';

/** Places the combat power box. */
export class PlayerRoleCEInfoCtrl {
  private view: PlayerRoleCEInfoUI;

  setView(view: PlayerRoleCEInfoUI): void {
    this.view = view;
    view.ctrl = this;
  }

  /** Call before the view loads. */
  setbox(position: Point, rankKey = ''): void {
    this.view.position = position;
    this.view.rankKey = rankKey;
  }

  close(): void {
    this.view.close();
  }
}
