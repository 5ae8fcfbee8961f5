/*
 * Registers the equipment page with the city's pages when this module loads, giving its prefab,
 * view, music and preparation.
 */
import { cityPages } from '#game/city/cityPages';
import { EquipRootView } from '#game/equip/page/EquipRootView';
import { preparePage } from '#game/equip/page/preparePage';
import { EResPath } from '#main/ui/EResPath';
import { EUIName } from '#main/ui/UIConst';

cityPages[EUIName.Equip] = {
  prefab: EResPath.EquipUI,
  view: EquipRootView,
  music: 'BGM10',
  prepare: preparePage,
};
