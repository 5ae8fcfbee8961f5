import type { MainStateCtrl } from '#boot/MainStateCtrl';
import { StateLoadGame } from '#boot/StateLoadGame';
import { SteppedState } from '#boot/SteppedState';

/** Goes on to the game. The login screen offers updates. */
export class StateCheckHotfix extends SteppedState<MainStateCtrl> {
  override stateBegin(): void {
    this.step = () => this.machine.setState(new StateLoadGame(this.machine));
  }
}
