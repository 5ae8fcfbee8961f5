/*
 * Gives callers one place to open the prompt, reward and enemy dialogs. Each method pairs a screen
 * id with its view class, and `open` hands the options to the controller that the new view has
 * created.
 */
import type { Component } from '#engine/Component';
import { ConfirmationBoxView } from '#game/city/dialogs/ConfirmationBoxView';
import type { DialogOptions } from '#game/city/dialogs/DialogOptions';
import { EnemyInfoDlgView } from '#game/city/dialogs/EnemyInfoDlgView';
import { UniversalRewardDialogView } from '#game/city/dialogs/UniversalRewardDialogView';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/**
 * The part of a view that `open` relies on, so any component whose `ctrl` takes options fits.
 */
type DialogView = Component & { ctrl: { setOption(options: DialogOptions): void } };

/** Opens the standard dialogs. */
export class Dialog {
  static openPromptBox(options: DialogOptions): void {
    open(UIID.ConfirmationBox, ConfirmationBoxView, options);
  }

  /** Lists the given amounts. For the rewards of a server reply use `showGains`. */
  static openRewardDialog(options: DialogOptions): void {
    open(UIID.UniversalRewardDialog, UniversalRewardDialogView, options);
  }

  static openEnemyInfoDialog(options: DialogOptions): void {
    open(UIID.EnemyInfoDialog, EnemyInfoDlgView, options);
  }
}

function open(id: UIID, view: new () => DialogView, options: DialogOptions): void {
  // The options have to arrive before the view's `onLoad`, because the reward and enemy
  // controllers read them there.
  openScreen(id, view, ({ ctrl }) => ctrl.setOption(options));
}
