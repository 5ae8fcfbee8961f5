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
  /** Offers not to show this tip again in this run, under this key. */
  showToggle?: string;
}

/** The plain tip with a confirm button and one to leave. */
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

  /** The callback may show the next tip. */
  onTap(): void {
    this.doClose();
    this.fun?.call(this.target);
  }

  /** Runs before the box changes. */
  onTapToggle(): void {
    const key = this._params.showToggle;
    const manager = UIMgrCmpt.Instance;
    if (!key) return;
    manager.SaveOnce = manager.SaveOnce.filter((each) => each !== key);
    if (!this.toggle.isChecked) manager.SaveOnce.push(key);
  }
}
