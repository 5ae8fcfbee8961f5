/*
 * Turns the dialog's item list into cells and owns them until the dialog is destroyed.
 * `viewOnLoad` needs the container and the options to be set already; it prepares the view for the
 * number of models before adding the cells.
 */
import type { Node } from '#engine/Node';
import { ItemCtrl } from '#game/city/cells/ItemCtrl';
import { ItemModel } from '#game/city/cells/ItemModel';
import { DialogCtrl } from '#game/city/dialogs/DialogCtrl';
import type { DialogOptions } from '#game/city/dialogs/DialogOptions';
import type { UniversalRewardDialogView } from '#game/city/dialogs/UniversalRewardDialogView';
import { HItem } from '#main/player/items/HItem';
import { SPackArrayShowItem } from '#main/player/items/SPackShowItem';
import { UIID } from '#main/ui/UIID';

export class UniversalRewardDialogCtrl extends DialogCtrl<UniversalRewardDialogView> {
  protected readonly screen = UIID.UniversalRewardDialog;
  private container: Node;
  private cells: ItemCtrl[] = [];

  setItemContainer(container: Node): void {
    this.container = container;
  }

  viewOnLoad(): void {
    const models = modelsOf(this.options.items);
    this.view.tweenEntry();
    this.view.showTitle(this.options.title);
    this.view.fitRows(models.length);
    this.cells = models.map((model) => new ItemCtrl(model));
    for (const cell of this.cells) {
      cell.setNodeParent(this.container);
      cell.doShowSelf();
    }
  }

  override doDestroy(): void {
    // `splice(0)` empties the list as it hands the cells over, so a repeated call does not destroy
    // a cell twice.
    for (const cell of this.cells.splice(0)) cell.doDestroy();
    super.doDestroy();
  }
}

/**
 * A missing list gives no models, and so an empty dialog.
 */
function modelsOf(items: DialogOptions['items'] = []): ItemModel[] {
  if (items instanceof SPackArrayShowItem)
    return items.items.map(({ id, type, num }) => new ItemModel(id, type, num));
  return items.flatMap((entry) => {
    if (entry instanceof HItem) return new ItemModel(entry.id, 0, entry.count.value);
    // The middle test excludes null, whose `typeof` is also "object" and on which `in` would
    // throw.
    const isStack = typeof entry === 'object' && entry && 'id' in entry && 'count' in entry;
    // `flatMap` drops the empty array, so an unsuitable entry vanishes: `{ id: 40001, count: 5 }`
    // becomes a model with id "40001" and amount 5, while a bare 5 is skipped.
    return isStack ? new ItemModel(String(entry.id), 0, Number(entry.count)) : [];
  });
}
