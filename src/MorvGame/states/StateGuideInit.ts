import { GameState } from '#game/states/GameState';
import { StateEnterGame } from '#game/states/StateEnterGame';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';

/** Creates the tutorial guide on its layer. The guide starts in `StateGameRun`. */
export class StateGuideInit extends GameState {
  override stateBegin(): void {
    this.step = () => {
      Core.guide = features.guide.create(Core.gui.guide);
      this.machine.setState(new StateEnterGame(this.machine));
    };
  }
}
