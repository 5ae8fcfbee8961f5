/*
 * Starts the client: loads the code bundle, then the main bundle, and puts the "GameMain" prefab
 * on the stage. The remaining methods fetch subpackages through the mini-game runtimes and open
 * each one as a bundle.
 */
import { askToRetry } from '#boot/askToRetry';
import { miniGame } from '#boot/miniGame';
import { assets, Prefab } from '#engine/assets';
import { Component } from '#engine/Component';
import { stage } from '#engine/Stage';
import { system } from '#engine/system';

const FRAME_RATE = 61;

/** Client entry point: loads the game code, opens the "GameMain" scene and destroys itself. */
export class StartSceneMgr extends Component {
  override start(): void {
    stage.frameRate = FRAME_RATE;
    assets.loadBundle('MorvGame', (error) => {
      // A failure here is only logged. `openMain` runs either way, and it is there that the player
      // gets a prompt.
      if (error) console.error(error);
      this.openMain();
    });
  }

  private openMain(): void {
    assets.loadBundle('BundleMain', (error, bundle) => {
      // A failed load and a bundle without the prefab both leave `scene` empty, so one check
      // covers them.
      const scene = bundle?.take('GameMain', Prefab)?.create();
      if (!scene) {
        console.error('[StartSceneMgr]', error);
        askToRetry(() => system.restart());
        return;
      }
      stage.root.addChild(scene);
      // This node goes only once the new scene is in place. After a failure it stays, behind the
      // prompt.
      this.node.destroy();
    });
  }

  // Nothing calls the members below

  /** Downloads subpackages in order, for builds that fetch them after launch. Stops at the first failure. */
  loadWechatSubpackages(names: readonly string[], done: () => void): void {
    const { wechat } = miniGame;
    if (!wechat?.loadSubpackage) {
      console.warn('[StartSceneMgr] no sub-packages here');
      done();
      return;
    }
    // Takes one name off per call: `['a', 'b']` loads `a`, calls itself with `['b']`, then with
    // `[]`, which ends in `done`.
    const [name, ...rest] = names;
    if (!name) {
      done();
      return;
    }
    wechat.loadSubpackage({
      name,
      success: () => {
        console.log('[StartSceneMgr] sub-package', name);
        openBundle(name, () => this.loadWechatSubpackages(rest, done));
      },
      // `done` is not called after a failed download.
      fail: (reason) => {
        console.error('[StartSceneMgr] sub-package', name, reason);
        miniGame.showDialog('加载失败', `分包 ${name} 加载失败，请重启小游戏`);
      },
    });
  }

  onTTminisLoadSubpackage(): void {
    for (const name of ['MorvGame', 'resources']) this.loadSubpackage(name);
  }

  loadSubpackage(name: string): void {
    const { byteDance } = miniGame;
    const fail = (reason: unknown) => console.error('[StartSceneMgr] sub-package', name, reason);
    const load = () => byteDance?.loadSubpackage?.({ name, success: () => openBundle(name), fail });
    // Loading starts only when the download ahead has succeeded. Without this runtime the optional
    // calls do nothing.
    const task = byteDance?.preDownloadSubpackage?.({ name, success: load, fail });
    task?.onProgressUpdate?.(({ progress, totalBytesWritten, totalBytesExpectedToWrite }) =>
      console.log(name, progress, totalBytesWritten, totalBytesExpectedToWrite),
    );
  }
}

/**
 * Calls `then` even if the bundle fails to open, so a chain of subpackages goes on after the
 * logged error.
 */
function openBundle(name: string, then?: () => void): void {
  assets.loadBundle(name, (error) => {
    if (error) console.error(error);
    then?.();
  });
}
