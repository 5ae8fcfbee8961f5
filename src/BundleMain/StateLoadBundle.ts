/*
 * First state of the boot: loads the bundles one after another, puts the loading screen on the
 * canvas and hands over to `StateLoadGame`. Each stage sets `step` for the next one, and while a
 * callback is pending no step is set, so frames pass without work.
 */
import { askToRetry } from '#boot/askToRetry';
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { LoadingView } from '#boot/LoadingView';
import type { MainStateCtrl } from '#boot/MainStateCtrl';
import { miniGame } from '#boot/miniGame';
import { StateLoadGame } from '#boot/StateLoadGame';
import { SteppedState } from '#boot/SteppedState';
import { assets } from '#engine/assets';
import { system } from '#engine/system';
import { PoolSystem } from '#main/core/assets/PoolSystem';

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

/** Loads the bundles in sequence, then the loading screen. */
export class StateLoadBundle extends SteppedState<MainStateCtrl> {
  /**
   * Index of the bundle being loaded. It moves on only after a success.
   */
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
        this.fail(`资源包 ${name} 加载失败`, error);
        return;
      }
      this.next++;
      // Called directly instead of through `step`, so no frame is lost between two bundles.
      this.loadBundles();
    });
  }

  private openLoadingScreen(): void {
    PoolSystem.Inst.getNode('BundleLoading', 'Loading', (error, node) => {
      if (!node) {
        this.fail('Loading 界面资源加载失败', error);
        return;
      }
      // The view is registered first, because `LoadingCtrl` silently drops calls while it has
      // none, and the `showGGTips` below would be lost.
      LoadingCtrl.Inst.setView(node.addComponent(LoadingView));
      this.machine.canvas.addChild(node);
      LoadingCtrl.Inst.showGGTips();
      this.step = () => this.machine.setState(new StateLoadGame(this.machine));
    });
  }

  /** Some browsers cache a failed module import, so only a restart recovers reliably. */
  private fail(what: string, error: unknown): void {
    const restart = () => system.restart();
    console.error(`[${this}]`, what, error);
    const isTold = miniGame.showDialog('资源加载失败', `${what}，请删除小游戏后重试`, restart);
    // Used where the runtime has no dialog of its own, so that the player can still restart.
    if (!isTold) askToRetry(restart);
  }
}
