/*
 * Tells the player which item is lacking, with its cell and a line on where to find it. One button
 * serves both cases: it shows the item's sources if there are some, and otherwise just confirms.
 */
import type { Label } from '#engine/widgets/Label';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { lang } from '#main/lang/Language';
import { itemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Shows which item the player lacks and links to its sources. */
export class TipsNoItemCmpt extends UICmpt {
  declare _params: string;
  cell: ItemCmpt;
  label: Label;
  sourceLabel: Label;
  buttonLabel: Label;

  override start(): void {
    // An item that isn't in the table yields no name, so the general text appears and the cell is
    // hidden.
    const { name, source } = itemConfigs.GetConfig(this._params) ?? {};
    this.label.string = name ? lang.format('NoItem2', { val: name }) : lang.format('NoItem');
    this.cell.node.active = !!name;
    this.cell.showAlone(this._params);
    this.sourceLabel.node.active = !!source;
    this.sourceLabel.string = lang.format('item_foundAt', { val: source ?? '' });
    if (!ItemSourceHelper.hasSources(this._params)) this.buttonLabel.string = lang.format('sure');
  }

  onTapGoto(): void {
    if (ItemSourceHelper.hasSources(this._params)) ItemSourceHelper.showSources(this._params);
    this.doClose();
    // Called with or without sources, after the closing.
    this.fun?.call(this.target);
  }
}
