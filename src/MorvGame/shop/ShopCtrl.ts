import type { Node } from '#engine/Node';
import { Singleton } from '#main/core/Singleton';
import type { UICmpt } from '#main/ui/UICmpt';
import { EUIName } from '#main/ui/UIConst';

/** Gives access to the shop page once it has been built. */
export class ShopCtrl extends Singleton<ShopCtrl>() {
  readonly uiName = EUIName.Shop;
  private view: UICmpt | undefined;

  get node(): Node | undefined {
    return this.view?.node;
  }

  setView(view: UICmpt): void {
    this.view = view;
  }

  hide(): void {
    if (this.node) this.node.active = false;
  }

  close(): void {
    this.hide();
  }

  viewOnDestroy(): void {
    this.view = undefined;
  }

  // Nothing calls the members below

  hasView(): boolean {
    return !!this.view;
  }
}
