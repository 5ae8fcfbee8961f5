/*
 * Compares the amount held of an item with the amount needed and has the view show both beside the
 * icon. The last resource is kept, so the view can ask for a redraw when it is enabled.
 */
import { ItemHelper } from '#game/city/cells/ItemHelper';
import { owned } from '#game/city/items/purse';
import type { ResourceDemandView } from '#game/equip/merge/ResourceDemandView';
import { Utils } from '#main/core/util/Utils';

export interface Resource {
  id: string | number;
  /** The amount needed. */
  num: number;
}

/** Shows how much of an item the player holds against how much is needed. */
export class ResourceDemandCtrl {
  private resource: Resource | undefined;

  constructor(private readonly view: ResourceDemandView) {}

  setResource(_index: number, resource: Resource): void {
    this.resource = resource;
    this.updateResource();
  }

  updateResource(): void {
    // The view may be enabled before it has been given a resource.
    if (!this.resource) return;
    const { id, num } = this.resource;
    const held = owned(String(id));
    // Compares the plain numbers, before they are shortened to text. Exactly enough is green: 5 of
    // 5 passes, 4 of 5 is red.
    const color = held < num ? '#ff0000' : '#00ff00';
    const [have, need] = [held, num].map((count) => Utils.propertyNumberToString(count));
    this.view.showDemand(
      `<outline color=black width=3><color=${color}>${have}</color>/<color=#ffffff>${need}</color></outline>`,
    );
    const icon = ItemHelper.getIconNew(id);
    if (icon) this.view.initIcon(icon);
  }

  doDestroy(): void {
    this.resource = undefined;
    this.view.destroy();
  }
}
