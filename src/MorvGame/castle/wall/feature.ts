/*
 * Registers the wall tab with the castle page: the path of its prefab, the view to put on the
 * node, and the controller and model to connect to it.
 */
import { castleContents } from '#game/castle/castleContents';
import { WallNewCtrl } from '#game/castle/wall/WallNewCtrl';
import { WallNewModel } from '#game/castle/wall/WallNewModel';
import { WallNewView } from '#game/castle/wall/WallNewView';
import { EResPath } from '#main/ui/EResPath';

castleContents.btn_wallNew = {
  path: EResPath.WallNewNode,
  prepare: (node) => node.addComponent(WallNewView),
  build(node) {
    const ctrl = new WallNewCtrl();
    ctrl.setModel(new WallNewModel());
    // Relies on prepare having added the view to this same node.
    ctrl.setView(node.getComponent(WallNewView)!);
    return {};
  },
};
