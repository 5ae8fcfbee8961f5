/*
 * Joins the challenge page to the controllers of its modes, so that one call can hide the page or
 * refresh its data. The view must first hand over itself and its controllers: updateData uses
 * those of the abyss and the boss without a check, whereas hide does nothing while there is no
 * view.
 */
import type { Node } from '#engine/Node';
import type { AbyssChallengeCtrl } from '#game/modes/abyss/AbyssChallengeCtrl';
import type { ChallengeView } from '#game/modes/challenge/ChallengeView';
import type { BossChallengeCtrl } from '#game/modes/phantom/BossChallengeCtrl';
import { EUIName } from '#main/ui/UIConst';

export class ChallengeCtrl {
  readonly uiName = EUIName.Challenge;
  abyssChallengeCtrl: AbyssChallengeCtrl;
  bossChallengeCtrl: BossChallengeCtrl;
  /**
   * Held as a plain object, since updateData doesn't refresh the team raid.
   */
  teamraidChallengeCtrl: object | undefined;
  private _view: ChallengeView | undefined;

  get node(): Node | undefined {
    return this._view?.node;
  }

  setView(view: ChallengeView): void {
    this._view = view;
  }

  setAbyssChallengeCtrl(ctrl: AbyssChallengeCtrl): void {
    this.abyssChallengeCtrl = ctrl;
  }

  setBossChallengeCtrl(ctrl: BossChallengeCtrl): void {
    this.bossChallengeCtrl = ctrl;
  }

  setTeamraidChallengeCtrl(ctrl: object): void {
    this.teamraidChallengeCtrl = ctrl;
  }

  hide(): void {
    if (this.node) this.node.active = false;
  }

  updateData(): void {
    this.abyssChallengeCtrl.updateData();
    this.bossChallengeCtrl.fetchInfo();
  }

  // Nothing calls the members below

  hasView(): boolean {
    return !!this._view;
  }
}
