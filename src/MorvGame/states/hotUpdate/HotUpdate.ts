/*
 * Runs the update panel: it shows the size and versions, then swaps the confirm button for a
 * progress bar, and that for a retry button if the download fails. The work itself is done by the
 * `download` function in the parameters, whose result decides between restarting the game and
 * closing the panel.
 */
import type { Node } from '#engine/Node';
import { system } from '#engine/system';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { ClientUpdate } from '#game/states/hotUpdate/ClientUpdate';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { FWKMsg } from '#main/ui/router/FWKMsg';
import { UICmpt } from '#main/ui/UICmpt';

declare module '#main/ui/router/FWKMsg' {
  interface RouterMessages {
    HotUpdateOver: '';
  }
}

const MEGABYTE = 1024 * 1024;
const RESTART_DELAY = 100;

/** Offers a newer client, shows its download and restarts the game with it. */
export class HotUpdate extends UICmpt {
  /**
   * Narrows the type without emitting a field. A plain object with these three members is enough,
   * which is what the samples pass.
   */
  declare _params: Pick<ClientUpdate, 'version' | 'bytes' | 'download'>;
  lb_tip: TranslateLabel;
  lb_version: TranslateLabel;
  lb_progress: TranslateLabel;
  progressBar: ProgressBar;
  btn_sure: Node;
  btn_retry: Node;

  override start(): void {
    const { bytes, version } = this._params;
    // For example, 13,421,773 bytes are shown as 12.80.
    this.lb_tip.string = lang.format('hotUpdateTip', { value: (bytes / MEGABYTE).toFixed(2) });
    this.lb_version.string = `${Core.config.game.version} → ${version}`;
    this.showOnly(this.btn_sure);
  }

  onTapUpdate(): void {
    void this.download('updateLoading');
  }

  onTapRetry(): void {
    // Calls the same function as the first attempt; ClientUpdate itself decides whether to fetch
    // only the failed files or to check again.
    void this.download('updateReload');
  }

  onTapExit(): void {
    system.end();
  }

  override doClose(): void {
    super.doClose();
    new FWKMsg('HotUpdateOver', '').send();
  }

  private async download(tip: TextKey): Promise<void> {
    this.lb_tip.string = lang.format(tip);
    this.showProgress(0);
    this.showOnly(this.progressBar.node);
    try {
      // False means that the update is no longer offered, so the panel closes and HotUpdateOver is
      // sent.
      const isInstalled = await this._params.download((fraction) => this.showProgress(fraction));
      if (isInstalled) setTimeout(() => system.restart(), RESTART_DELAY);
      else this.doClose();
    } catch (error) {
      console.warn('[HotUpdate>download]>>', error);
      // The panel may have been destroyed while the download was running, and its labels with it.
      if (!this.isValid) return;
      this.lb_tip.string = lang.format('updateFaild');
      this.showOnly(this.btn_retry);
    }
  }

  private showProgress(fraction: number): void {
    if (!this.isValid) return;
    // A fraction of 0.4267 reads as 42.67%.
    this.progressBar.progress = fraction;
    this.lb_progress.string = `${(fraction * 100).toFixed(2)}%`;
  }

  /** Of the parts that take turns, shows this one. */
  private showOnly(part: Node): void {
    for (const each of [this.progressBar.node, this.btn_sure, this.btn_retry]) each.active = each === part;
  }
}
