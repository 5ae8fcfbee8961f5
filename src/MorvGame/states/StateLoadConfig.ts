/*
 * Reads the packaged configuration files and feeds them to `ExcelFactory` in slices spread over
 * several steps, so that parsing does not hold up a single frame. The login state follows once all
 * files are handled.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { assets, JsonAsset } from '#engine/assets';
import { forFrameTime } from '#game/states/forFrameTime';
import { GameState } from '#game/states/GameState';
import { StateLogin } from '#game/states/StateLogin';
import { Core } from '#main/core/Core';
import { ExcelFactory } from '#main/tables/ExcelFactory';

/** Loads the data files packaged with the client: triggers, skill prefabs and guides. */
export class StateLoadConfig extends GameState {
  private files: JsonAsset[] = [];

  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(0);
    this.step = this.load;
  }

  private load(): void {
    Core.res.loadDir(
      'excel',
      'config',
      JsonAsset,
      (finished, total) => LoadingCtrl.Inst.setProgress(finished / total),
      (error, files) => {
        // Decided by the missing files rather than by the error, which is only passed on to the
        // retry prompt.
        if (!files) {
          this.retry(error, this.load);
          return;
        }
        // Copied into an array of its own, because `feed` hands the same one to `forFrameTime`
        // until nothing is left.
        this.files = [...files];
        this.step = this.feed;
      },
    );
  }

  private feed(): void {
    const more = forFrameTime(this.files, (file) => {
      ExcelFactory.excelConfigFactory(file);
      // The raw asset is released as soon as the factory has processed it.
      assets.releaseById(file.id);
    });
    this.step = more ? this.feed : this.finish;
  }

  private finish(): void {
    LoadingCtrl.Inst.setProgress(1);
    this.machine.setState(new StateLogin(this.machine));
  }
}
