import { GameMgr } from '#game/social/GameMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** Asks before the battle pass is reset. */
export class Zltips extends UICmpt {
  onTapReset(): void {
    GameMgr.Instance.sendResetPass(() => {
      this.doClose();
      this.fun?.call(this.target);
    });
  }
}
