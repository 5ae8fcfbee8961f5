import type { MainStateCtrl } from '#boot/MainStateCtrl';
import { StateEmpty } from '#boot/StateEmpty';
import { SteppedState } from '#boot/SteppedState';
import { system } from '#engine/system';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/** Adds the game root to the canvas, behind the loading screen. Its component drives the whole game. */
export class StateLoadGame extends SteppedState<MainStateCtrl> {
  override stateBegin(): void {
    this.step = this.load;
  }

  private load(): void {
    PoolSystem.Inst.getNode('MorvBundle', 'prefab/GameRoot', (error, root) => {
      if (!root) {
        this.retry(error, () => system.restart());
        return;
      }
      this.machine.canvas.insertChild(root, 0);
      this.machine.setState(new StateEmpty(this.machine));
    });
  }
}
