/*
 * Opens the profile's popups and gives each view a new controller. The controller is attached in
 * the callback passed to `openPopup`, which must run before the view loads, because the power box
 * reads its position and controller in `onLoad`.
 */
import type { Point } from '#engine/Matrix';
import { PlayerInfoCtrl } from '#game/hero/profile/PlayerInfoCtrl';
import { PlayerInfoUI } from '#game/hero/profile/PlayerInfoUI';
import { PlayerRoleCEInfoCtrl } from '#game/hero/profile/PlayerRoleCEInfoCtrl';
import { PlayerRoleCEInfoUI } from '#game/hero/profile/PlayerRoleCEInfoUI';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

export function openPlayerInfo(): void {
  openPopup(UIID.PlayerInfo, PlayerInfoUI, (view) => new PlayerInfoCtrl().setView(view));
}

/** Opens the combat power box. `position` is from the middle of the screen. */
export function openPowerBox(position: Point, rankKey = ''): void {
  openPopup(UIID.PlayerRoleCEInfo, PlayerRoleCEInfoUI, (view) => {
    const ctrl = new PlayerRoleCEInfoCtrl();
    // `setbox` writes to the view that `setView` stores, so this order can't be swapped.
    ctrl.setView(view);
    ctrl.setbox(position, rankKey);
  });
}
