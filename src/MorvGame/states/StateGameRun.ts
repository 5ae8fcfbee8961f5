import { GameState } from '#game/states/GameState';
import { Core } from '#main/core/Core';

/** The player is in the city. */
export class StateGameRun extends GameState {
  override stateBegin(): void {
    Core.guide?.start();
  }
}
