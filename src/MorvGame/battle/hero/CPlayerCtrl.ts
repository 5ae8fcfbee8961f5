import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { CPlayerModel } from '#game/battle/hero/CPlayerModel';
import type { CPlayerView } from '#game/battle/hero/CPlayerView';

/** The hero on the wall, from whom every skill is cast. `other` is the partner's hero in a team raid. */
export class CPlayerCtrl {
  readonly model: CPlayerModel;

  constructor(
    readonly view: CPlayerView,
    readonly other = false,
  ) {
    this.model = new CPlayerModel(other);
    view.setCtrl(this);
    if (other) Combat.playerOther = this;
    else Combat.player = this;
  }

  viewOnLoaded(): void {
    this.model.setPosition(this.other ? Combat.playerPositionOther : Combat.playerPosition);
    this.view.setPosition(this.model.position);
  }

  getPosition(): Readonly<Point> {
    return this.model.position;
  }

  doAttack(): void {
    this.view.doAttack();
  }

  combatPause(): void {
    this.view.stopAnimation();
  }

  combatResume(): void {
    this.view.startAnimation();
  }

  gameEnd(): void {
    this.view.doDestroy();
  }
}
