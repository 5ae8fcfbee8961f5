import { EnemyInfoDlgView } from '#game/city/dialogs/EnemyInfoDlgView';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

export interface DialogOptions {
  /** For the enemy card, the monster's row id. */
  content: string;
  closeCallback?: () => void;
  thisArg?: unknown;
}

/** Opens the standard dialogs. */
export class Dialog {
  static openEnemyInfoDialog(options: DialogOptions): void {
    Core.gui.open(UIID.EnemyInfoDialog, null, {
      onAdded: (node) => node.addComponent(EnemyInfoDlgView).setOption(options),
    });
  }
}
