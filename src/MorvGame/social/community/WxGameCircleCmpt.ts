import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Sprite } from '#engine/widgets/Sprite';
import { CommunityPanel } from '#game/social/community/CommunityPanel';
import { GameCircleMgr } from '#game/social/community/GameCircleMgr';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { TranslateLabel } from '#main/lang/TranslateLabel';

const TASKS_TAB = 1;

/** Returns the image type for an address. One without a known ending counts as a PNG. */
function imageTypeOf(url: string): string {
  const path = url.split(/[?#]/)[0].toLowerCase();
  if (/\.jpe?g$/.test(path)) return '.jpg';
  return path.endsWith('.webp') ? '.webp' : '.png';
}

/** The game circle's tasks, and the QR code of the official account. */
export class WxGameCircleCmpt extends CommunityPanel {
  qrCode: Sprite;
  qrTip: TranslateLabel;
  private loadingUrl = '';

  override onEnable(): void {
    this.listen(gameEvents, 'gameCircleRedUpdate', this.refresh);
    this.refresh();
    GameCircleMgr.Instance.fetchInfo(undefined, () =>
      Core.gui.toast(lang.format('circle_club_fetch_failed')),
    );
  }

  refresh(): void {
    const circle = GameCircleMgr.Instance;
    const showsTasks = this.tab === TASKS_TAB;
    this.scrollview.node.active = showsTasks;
    this.none.active = !showsTasks;
    const qrUrl = circle.getQrUrl();
    this.node.find('tabs')!.active = Boolean(qrUrl) || !showsTasks;
    this.qrTip.text = qrUrl ? 'circle_club_scan' : 'circle_club_no_code';
    this.loadQrCode(qrUrl);
    if (showsTasks) this.showTasks(circle.getSortedTasks());
  }

  /** The loader caches the image by its address. After a failure the placeholder stays until the next try. */
  private loadQrCode(url: string): void {
    if (!url || url === this.loadingUrl) return;
    this.loadingUrl = url;
    Core.res.loadRemote<SpriteFrame>(url, { ext: imageTypeOf(url) }, (error, frame) => {
      if (url !== this.loadingUrl) return;
      this.loadingUrl = '';
      if (!frame) console.warn('[WxGameCircleCmpt] load QR code fail', error);
      else if (this.isValid) this.qrCode.frame = frame;
    });
  }
}
