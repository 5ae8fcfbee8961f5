import { LayerType } from '#main/ui/layers/LayerType';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Opens a panel by key. An array of three in `params` is treated as data, callback and callback owner. */
export function openPanel(key: string, params: unknown = null, layer = LayerType.PopUp): void {
  UIMgrCmpt.Instance.OpenPrefabByType(key, params, layer);
}
