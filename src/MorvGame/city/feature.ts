/*
 * Registers the main city's prefab, view and music under its page name, and scrolls to the current
 * level on show.
 */
import { cityPages } from '#game/city/cityPages';
import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { MainCityView } from '#game/city/MainCityView';
import { EUIName } from '#main/ui/UIConst';

cityPages[EUIName.MainCity] = {
  prefab: 'MainCity/MainCityView',
  view: MainCityView,
  music: 'BGM13',
  onShow: () => MainCityCtrl.Inst.scrollToCurrentLevel(),
};
