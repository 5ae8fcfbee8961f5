/*
 * Adds the views of the page's two parts to their nodes and passes the page's life cycle on to
 * `MainCityCtrl`. Registering in `onLoad` ensures that both controllers exist before `viewOnStart`
 * runs.
 */
import { LevelListView } from '#game/city/levels/LevelListView';
import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { SystemView } from '#game/city/SystemView';
import { MBaseView } from '#main/ui/MBaseView';

/** The city page: the level list and the buttons around it. */
export class MainCityView extends MBaseView {
  override onLoad(): void {
    const ctrl = MainCityCtrl.Inst;
    ctrl.setSystemView(this.getNode('System')!.addComponent(SystemView));
    ctrl.setLevelListView(this.getNode('LevelList')!.addComponent(LevelListView));
  }

  override start(): void {
    MainCityCtrl.Inst.viewOnStart();
  }

  override onDestroy(): void {
    MainCityCtrl.Inst.viewOnDestroy();
  }
}
