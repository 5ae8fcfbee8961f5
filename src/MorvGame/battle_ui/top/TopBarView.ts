import type { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import type { TopBarCtrl } from '#game/battle_ui/top/TopBarCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getLabelByPath } from '#main/core/view/NodeUtil';
import { PathView } from '#main/ui/PathView';

/** Binds the clock, the speed button and the pause button, which every top bar has. */
export abstract class TopBarView extends PathView {
  abstract readonly ctrl: TopBarCtrl;
  /** The path of the speed button. */
  protected abstract readonly speedButton: string;

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    this.onTap('BtnPause', () => ctrl.btnGamePause());
    this.onTap(this.speedButton, () => ctrl.combatSpeedChanged());
  }

  override onDestroy(): void {
    this.ctrl.doDestroy();
  }

  updateBattleDuration(text: string): void {
    this.label('Timer/Time').string = text;
  }

  setGameSpeed(speed: number): void {
    if (speed > 1) this.child(`${this.speedButton}/FastForward`).active = true;
    this.label(`${this.speedButton}/Label`).string = `×${speed.toFixed(1)}`;
  }

  protected onTap(path: string, handler: () => void): void {
    BtnUtil.btnTween(this.child(path), () => {
      // The press animation delays a tap, and the battle may end meanwhile.
      if (this.isValid && !Combat.combatSystem.isGameEnd()) handler();
    });
  }

  protected label(path: string): Label {
    return getLabelByPath(this.node, path)!;
  }
}
