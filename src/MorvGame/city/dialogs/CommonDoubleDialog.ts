/*
 * Asks the player to accept or refuse a cost or a plain text, and reports the answer through
 * callbacks. The opener's `fill` stores the callbacks and shows one of two alternative nodes,
 * while `start` sets the fixed texts and binds the buttons. Every way out goes through `answer`,
 * which lets one answer through, starts the closing animation and runs the matching callback.
 */
import type { Node } from '#engine/Node';
import { Toggle } from '#engine/widgets/Toggle';
import { showPicture } from '#game/city/cells/cellParts';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

type Amount = string | number | null;
type OnConfirm = (skillId: number, isSilenced: boolean) => void;
type OnCancel = () => void;

const TEXTS: readonly (readonly [parent: string, label: string, key: CodeTextKey])[] = [
  ['title', 'Label', 'morv_common_tips_6'],
  ['cancelBtn', 'name', 'morv_common_tips_4'],
  ['sureBtn', 'name', 'morv_common_tips_3'],
  ['skillLevelUpNode', 'lab1', 'castle_book_tips_12'],
  ['skillLevelUpNode', 'lab4', 'castle_book_tips_6'],
  ['TipOfTheDay', 'Label', 'castle_book_tips_17'],
];

/** Confirms one or two costs, or a text. Icons are paths in "PropIcon". */
export class CommonDoubleDialog extends BaseView {
  /**
   * Handed back to `onConfirm`. It stays 0 unless `init` sets it, so callers of `initNormal` and
   * `initLabel` get 0.
   */
  skillID = 0;
  private onConfirm: OnConfirm | undefined;
  private onCancel: OnCancel | undefined;
  private isClosing = false;

  /** `fill` calls one of the `init` methods. */
  static open(fill: (dialog: CommonDoubleDialog) => void): void {
    openScreen(UIID.CommonDoubleDialog, CommonDoubleDialog, fill);
  }

  /** The price of a skill's upgrade: coins, and the item with this icon. */
  init(
    skillId: number,
    icon: string,
    coins: Amount,
    items: Amount,
    onConfirm?: OnConfirm,
    onCancel?: OnCancel,
  ): void {
    this.skillID = skillId;
    // With 4800 coins and 12 items, `lab2` shows 4800 beside the fixed first icon and `lab3` shows
    // 12 beside `icon`.
    this.initNormal('item/item_10002', coins, icon, items, onConfirm, onCancel);
  }

  initNormal(
    icon1: string | null,
    amount1: Amount,
    icon2: string | null,
    amount2: Amount,
    onConfirm?: OnConfirm,
    onCancel?: OnCancel,
  ): void {
    this.onConfirm = onConfirm;
    this.onCancel = onCancel;
    this.showLine('skillLevelUpNode');
    this.showCost('icon1', icon1, 'lab2', amount1);
    this.showCost('icon2', icon2, 'lab3', amount2);
  }

  /**
   * Sets no cancel callback, so refusing a text just closes the dialog.
   */
  initLabel(text: string, onConfirm?: OnConfirm): void {
    this.onConfirm = onConfirm;
    this.showLine('labelNode');
    this.setLabelStr(this.part('content'), text);
  }

  /** Offers to silence the dialog for the day. The opener stores the answer. */
  showTipOfTheDay(): void {
    this.part('TipOfTheDay').active = true;
  }

  override start(): void {
    TweenUtil.commonLayerPop(this.node);
    for (const [parent, label, key] of TEXTS) this.setLabelStr(this.part(parent).find(label), textByKey(key));
    // Reads `onCancel` at the tap, not here, so it does not matter whether `start` runs before or
    // after the callbacks are stored.
    const cancel = () => this.answer(this.onCancel);
    const box = this.part('TipOfTheDay').getComponent(Toggle)!;
    BtnUtil.btnClick(this.part('closeBtn'), () => this.close());
    BtnUtil.btnClick(this.part('cancelBtn'), cancel);
    BtnUtil.btnClick(this.part('SpriteSplash'), cancel);
    // The checkbox is read at the moment of confirming. Its state is passed on even if
    // `showTipOfTheDay` was not called.
    BtnUtil.btnClick(this.part('sureBtn'), () =>
      this.answer(() => this.onConfirm?.(this.skillID, box.isChecked)),
    );
  }

  override close(): void {
    // Closing answers neither yes nor no: the dialog goes away and no callback runs.
    this.answer(undefined);
  }

  /** Only the first answer counts. */
  private answer(callback: (() => void) | undefined): void {
    // The buttons remain on screen during the closing animation, so a second tap could otherwise
    // run another callback.
    if (this.isClosing) return;
    this.isClosing = true;
    TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.CommonDoubleDialog));
    // Runs at once, without waiting for the animation that ends in the removal of the screen.
    callback?.();
  }

  private showLine(shown: string): void {
    for (const name of ['skillLevelUpNode', 'labelNode']) this.part(name).active = name === shown;
  }

  /**
   * Icon and amount are hidden independently. A null or empty icon hides the picture and a null
   * amount hides the label, but an amount of 0 is still shown.
   */
  private showCost(iconName: string, icon: string | null, labelName: string, amount: Amount): void {
    this.part(iconName).active = !!icon;
    if (icon) showPicture(this.part(iconName), '', icon);
    this.part(labelName).active = amount !== null;
    this.setLabelStr(this.part(labelName), amount ?? '');
  }

  private part(name: string): Node {
    return this.node.find(name)!;
  }
}
