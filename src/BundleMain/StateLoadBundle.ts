import { LoadingCtrl } from '#boot/LoadingCtrl';
import { LoadingView } from '#boot/LoadingView';
import type { MainStateCtrl } from '#boot/MainStateCtrl';
import { StateLoadGame } from '#boot/StateLoadGame';
import { SteppedState } from '#boot/SteppedState';
import { assets } from '#engine/assets';
import { PoolSystem } from '#main/core/PoolSystem';

const BUNDLES = [
  'BundleLoading',
  'PropIcon',
  'formalUI',
  'excel',
  'sound',
  'ui',
  'MorvBundle',
  'creature',
  'Map',
] as const;

/** Loads the bundles one after the other, and then the loading screen. */
export class StateLoadBundle extends SteppedState<MainStateCtrl> {
  private next = 0;

  override stateBegin(): void {
    this.step = this.loadBundles;
  }

  private loadBundles(): void {
    const name = BUNDLES[this.next];
    if (!name) {
      this.step = this.openLoadingScreen;
      return;
    }
    assets.loadBundle(name, (error) => {
      if (error) {
        this.retry(error, this.loadBundles);
        return;
      }
      this.next++;
      this.loadBundles();
    });
  }

  private openLoadingScreen(): void {
    PoolSystem.Inst.getNode('BundleLoading', 'Loading', (error, node) => {
      if (!node) {
        this.retry(error, this.openLoadingScreen);
        return;
      }
      LoadingCtrl.Inst.setView(node.addComponent(LoadingView));
      this.machine.canvas.addChild(node);
      LoadingCtrl.Inst.showGGTips();
      this.step = () => this.machine.setState(new StateLoadGame(this.machine));
    });
  }
}
