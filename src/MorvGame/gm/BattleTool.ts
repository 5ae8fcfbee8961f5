import { Core } from '#main/core/Core';
import { UICmpt } from '#main/ui/UICmpt';

/** Base of the developers' panels over a battle. They close with it, even while they are hidden. */
export class BattleTool extends UICmpt {
  override onLoad(): void {
    Core.message.on('LeavingTheBattle', this.onBattleLeft, this);
  }

  override onDestroy(): void {
    Core.message.off('LeavingTheBattle', this.onBattleLeft, this);
  }

  private onBattleLeft(): void {
    this.node.destroy();
  }
}
