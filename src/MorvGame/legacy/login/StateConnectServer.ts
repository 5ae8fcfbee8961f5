import { LoadingCtrl } from '#boot/LoadingCtrl';
import { StateCheckRoleExist } from '#game/legacy/login/StateCheckRoleExist';
import { GameState } from '#game/states/GameState';

/** Starts the older login. It opens no connection: the first command does. */
export class StateConnectServer extends GameState {
  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(0.05, true);
    this.step = () => this.machine.setState(new StateCheckRoleExist(this.machine));
  }
}
