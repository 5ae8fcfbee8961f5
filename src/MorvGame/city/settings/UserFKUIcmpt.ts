/*
 * Lets the player choose a feedback type, write a text and send it through `GameMgr`. The chosen
 * type is kept as a number from 1 to 3, and each choice refreshes the shown name and folds the
 * list.
 */
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { GameMgr } from '#game/social/GameMgr';
import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** The names of the types 1 to 3. */
const TYPE_KEYS = ['Bug', 'zbjb', 'yjjy'] as const;

/** The feedback form. */
export class UserFKUIcmpt extends UICmpt {
  /** The list of types that drops down. */
  nodeList: Node;
  typeName: Label;
  centent: EditBox;
  /** The list's arrow. */
  xlBtn: Node;
  uid: Label;
  /**
   * Must be in the order of `TYPE_KEYS` and hold no more than three labels.
   */
  labels: Label[] = [];
  type = 1;

  override start(): void {
    for (const [i, label] of this.labels.entries()) label.string = lang.format(TYPE_KEYS[i]);
    this.centent.placeholder = lang.format('feedback_hint');
    this.uid.string = String(SPlayer.Inst.id);
    this.showType();
  }

  onTapType(_touch: Touch, type: string): void {
    // The type arrives as a string: '2' becomes 2, and `showType` then reads `TYPE_KEYS[1]`.
    this.type = Number(type);
    this.showType();
  }

  onTapxl(): void {
    this.setListOpen(!this.nodeList.active);
  }

  onTap(): void {
    const text = this.centent.string;
    // Trimming serves just this check; the text is sent as typed.
    if (!text.trim()) {
      TipsMgr.show('wtfkk');
      return;
    }
    // The form closes only in the callback, so until then the text remains.
    GameMgr.Instance.global_setQuestion(this.type, text, () => {
      this.doClose();
      this.fun?.call(this.target);
    });
  }

  private showType(): void {
    this.typeName.string = lang.format(TYPE_KEYS[this.type - 1]);
    this.setListOpen(false);
  }

  private setListOpen(isOpen: boolean): void {
    this.nodeList.active = isOpen;
    // A negative scale turns the arrow over while the list is closed.
    this.xlBtn.scaleY = isOpen ? 1 : -1;
  }
}
