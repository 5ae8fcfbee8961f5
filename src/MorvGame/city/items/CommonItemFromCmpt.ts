/*
 * Fills a panel with one item's name, description, owned count and cell, then adds a row for each
 * source that ItemSourceHelper returns for the id in `_params`. `start` runs `show`, which ends in
 * `showSources`. A tap on a row's button hands the source back to ItemSourceHelper, which checks
 * for combat and locks before this panel closes.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { type ItemSource, ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { owned } from '#game/city/items/purse';
import { BundleID } from '#main/core/assets/BundleID';
import { Utils } from '#main/core/util/Utils';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { itemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists the places that yield an item, each with a button that leads there. */
export class CommonItemFromCmpt extends UICmpt {
  declare _params: string | number;
  nameLabel: Label;
  descLabel: Label;
  numLabel: Label;
  itemNode: Node;
  /** The template of a source's row, and the rows' container. */
  sourceRow: Node;
  sourceList: Node;

  override start(): void {
    this.show();
  }

  show(): void {
    const id = this._params;
    const row = itemConfigs.GetConfig(id);
    // An id without a config row gets a tip and closes the panel before any label is written.
    if (!row) {
      TipsMgr.show('NoItem');
      this.doClose();
      return;
    }
    this.nameLabel.string = row.name ?? '';
    this.descLabel.string = row.desc ?? '';
    this.numLabel.string = textByIndex(Caption.quantity, owned(id));
    this.itemNode.getComponent(ItemCmpt)!.showAlone(id);
    this.showSources();
  }

  showSources(): void {
    // Emptied first, so that a repeated call doesn't list the same sources twice.
    this.sourceList.destroyAllChildren();
    for (const source of ItemSourceHelper.getSources(this._params))
      this.sourceList.addChild(this.rowFor(source));
  }

  private rowFor(source: ItemSource): Node {
    const row = cloneNode(this.sourceRow);
    const lockText = ItemSourceHelper.getUnlockTip(source.type);
    const [lock, button] = [row.find('lock')!, row.find('go')!];
    row.active = true;
    ViewUtil.setSprite(row.find('icon')!, BundleID.MorvBundle, `Sources/${source.type}`);
    ViewUtil.setLabelStr(row.find('name')!, source.name);
    ViewUtil.setLabelStr(lock, lockText ?? '');
    lock.active = !!lockText;
    Utils.setGray(button, !!lockText);
    // Added for a locked source too: the tap evaluates the lock afresh and answers with a toast if
    // it still holds.
    button.on('click', () => this.go(source));
    return row;
  }

  private go(source: ItemSource): void {
    // Closing is passed as a callback, so a refused tap leaves the list open.
    ItemSourceHelper.tryNavigate(source, () => this.doClose());
  }

  // Nothing calls the members below

  /** Goes to the first source. */
  gotoTest(): void {
    const [first] = ItemSourceHelper.getSources(this._params);
    if (first) this.go(first);
  }
}
