import { system } from '#engine/system';
import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';
import { nativeBridge } from '#main/sdk/nativeBridge';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** Error dialog for a login on another device (type 1) or a network failure (type 2). */
export class CommonTips2Cmpt extends UICmpt {
  declare _params: { type: number };
  info: Label;

  override start(): void {
    const { type } = this._params;
    if (type === 1) this.info.string = lang.format('error401');
    else if (type === 2) this.info.string = lang.format('error409');
  }

  onTap(): void {
    const { type } = this._params;
    if (type === 1) this.logout();
    else if (type === 2) this.doClose();
    else this.fun?.call(this.target);
  }

  /** After a login on another device, closing the dialog also logs out. */
  override doClose(): void {
    if (this._params.type === 1) this.logout();
    else super.doClose();
  }

  /** A channel in a browser may have no logout of its own, so the page is reloaded there. */
  logout(): void {
    if (system.isNative && system.os === 'android') SDKMgr.Inst.logout();
    else if (system.isNative && system.os === 'ios')
      nativeBridge.dispatch('callPlatformFunc:', '{"func":"logout"}');
    else system.restart();
  }
}
