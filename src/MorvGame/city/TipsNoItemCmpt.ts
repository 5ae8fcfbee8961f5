/*
 * Fills a tip with the name of a lacking item, and on the goto tap opens the item's source list if
 * it has one. The item id arrives in _params.
 */
import type { Label } from '#engine/widgets/Label';
import { features } from '#main/core/features';
import { lang } from '#main/lang/Language';
import { itemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Shows which item the player lacks and links to its sources. */
export class TipsNoItemCmpt extends UICmpt {
  declare _params: string;
  label: Label;

  override start(): void {
    const name = itemConfigs.GetConfig(this._params)?.name;
    const space = lang.currentLanguage === 'en' ? ' ' : '';
    // An id without a config or name falls back to the NoItem text, which takes no name.
    this.label.string = name ? name + space + lang.format('NoItem2') : lang.format('NoItem');
  }

  onTapGoto(): void {
    if (features.itemSources?.has(this._params)) {
      UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.CommonItemFrom, this._params, LayerType.PopUp);
    }
    // Closes and runs the callback even when the item has no sources.
    this.doClose();
    this.fun?.call(this.target);
  }
}
