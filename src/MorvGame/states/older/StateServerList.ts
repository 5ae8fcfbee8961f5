import { GameState } from '#game/states/GameState';
import { StateLogin } from '#game/states/StateLogin';

/** Goes on to the login, whose screen lists the servers. */
export class StateServerList extends GameState {
  override stateBegin(): void {
    this.step = () => this.machine.setState(new StateLogin(this.machine));
  }
}
