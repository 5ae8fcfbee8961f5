import { askToRetry } from '#boot/askToRetry';
import { assets, Prefab } from '#engine/assets';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';

const FRAME_RATE = 61;

/** The client's first code: fetches the game's own, opens the scene "GameMain" and goes. */
export class StartSceneMgr extends Component {
  override start(): void {
    stage.frameRate = FRAME_RATE;
    assets.loadBundle('MorvGame', (error) => {
      if (error) console.error(error);
      this.openMain();
    });
  }

  private openMain(): void {
    assets.loadBundle('BundleMain', (error, bundle) => {
      const scene = bundle?.take('GameMain', Prefab)?.create();
      if (scene) this.replaceBy(scene);
      else this.retry(error);
    });
  }

  private replaceBy(scene: Node): void {
    stage.root.addChild(scene);
    this.node.destroy();
  }

  private retry(error: unknown): void {
    console.error('[StartSceneMgr]', error);
    askToRetry(() => this.openMain());
  }
}
