import { Component } from '#engine/Component';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import { Core } from '#main/core/Core';

/** What a prompt says and does. Without `needCancel` it has only the OK button. */
export interface PromptConfig {
  title?: string;
  content?: string;
  okWord?: string;
  cancelWord?: string;
  needCancel?: boolean;
  okFunc?: () => void;
  cancelFunc?: () => void;
  closeFunc?: () => void;
}

/** A question with an OK and a Cancel button. Each answer closes it. */
export class CommonPrompt extends Component {
  lab_title: Label;
  lab_content: Label;
  lab_ok: Label;
  /** Inside the Cancel button. */
  lab_cancel: Label;
  config: PromptConfig = {};

  onAdded(config?: PromptConfig | null): void {
    this.config = config ?? {};
    const { title, content, okWord, cancelWord, needCancel = false } = this.config;
    this.lab_title.string = title ?? '';
    this.lab_content.string = content ?? '';
    this.lab_ok.string = okWord ?? '';
    this.lab_cancel.string = cancelWord ?? '';
    this.lab_cancel.node.parent!.active = needCancel;
    this.node.active = true;
  }

  override onDestroy(): void {
    this.config = {};
  }

  onTouchEnd({ target }: Touch): void {
    if (target.name === 'btn_ok') this.onOk();
    else if (target.name === 'btn_cancel') this.onCancel();
  }

  onOk(): void {
    this.config.okFunc?.();
    this.close();
  }

  onCancel(): void {
    this.config.cancelFunc?.();
    this.close();
  }

  onClose(): void {
    this.config.closeFunc?.();
    this.close();
  }

  close(): void {
    Core.gui.removeByNode(this.node);
  }
}
