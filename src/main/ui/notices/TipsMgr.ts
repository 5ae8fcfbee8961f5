import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { ReadyText, Wording } from '#main/lang/TextKey';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

type Callback = (...args: never[]) => void;

/** Tip panels display their texts verbatim, so pass keys through `lang.format` first. */
type TipText = ReadyText | '';

/** Short messages and the standard tip panels. */
export class TipsMgr {
  static showTime = 1.5;

  static show(key: Wording): void {
    Core.gui.toast(lang.format(key));
  }

  static show4(title: TipText, info: TipText, btnLabel?: TipText, fun?: Callback, target?: unknown): void {
    open(UIe.Prefab.Tips4, { title, info, btnLabel }, fun, target);
  }

  /** Shows a tip with a single button. */
  static show5(title: TipText, info: TipText, btnLabel?: TipText, fun?: Callback, target?: unknown): void {
    open(UIe.Prefab.Tips4, { title, info, btnLabel, hideBtn1: true }, fun, target);
  }

  /** Shows a tip with a "don't show again this session" checkbox, stored under the given key. */
  static show6(
    title: TipText,
    info: TipText,
    btnLabel: TipText | undefined,
    toggleKey: string,
    fun?: Callback,
    target?: unknown,
  ): void {
    open(UIe.Prefab.Tips4, { title, info, btnLabel, showToggle: toggleKey }, fun, target);
  }

  static showNoItem(itemId: string | number, fun?: Callback, target?: unknown): void {
    open(UIe.Prefab.TipsNoItem, itemId, fun, target);
  }

  static showCost(
    title: TipText,
    info: TipText,
    btnSureLabel: TipText | undefined,
    btnCancelLabel: TipText | undefined,
    cost: string | number,
    icon: string,
    fun?: Callback,
    target?: unknown,
  ): void {
    open(UIe.Prefab.TipsCost, { title, info, btnSureLabel, btnCancelLabel, cost, icon }, fun, target);
  }

  // Nothing calls the members below

  static isTips(text: string): boolean {
    return text.startsWith('TIPS');
  }
}

function open(key: string, data: unknown, fun?: Callback, target?: unknown): void {
  openPanel(key, data, { onDone: fun, owner: target });
}
