import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

interface TipsNormalParams {
  title: string;
  info: string;
  btnLabel?: string;
  hideBtn1?: boolean;
  /** Adds a "don't show again this session" checkbox, stored under this key. */
  showToggle?: string;
}

/** Standard dialog with confirm and cancel buttons. */
export class TipsNormalCmpt extends UICmpt {
  declare _params: TipsNormalParams;
  title: Label;
  info: Label;
  btnLabel: Label;
  btn1: Node;
  toggle: Toggle;

  override start(): void {
    const { title, info, btnLabel, hideBtn1, showToggle } = this._params;
    this.title.string = title;
    this.info.string = info;
    if (btnLabel) this.btnLabel.string = btnLabel;
    if (hideBtn1) this.btn1.active = false;
    this.toggle.node.active = !!showToggle;
  }

  /** Closes first, because the callback may open another dialog. Only an answer that was given is remembered. */
  onTap(): void {
    const { showToggle } = this._params;
    if (showToggle && this.toggle.isChecked) UIMgrCmpt.Instance.SaveOnce.push(showToggle);
    this.doClose();
    this.fun?.call(this.target);
  }
}
