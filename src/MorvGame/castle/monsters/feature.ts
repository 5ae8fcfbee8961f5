/*
 * Registers the monster guide as the content of its castle tab. `prepare` adds the view that
 * `build` then looks up and joins to a new controller and model.
 */
import { castleContents } from '#game/castle/castleContents';
import { CastleMonsterGuideCtrl } from '#game/castle/monsters/CastleMonsterGuideCtrl';
import { CastleMonsterGuideModel } from '#game/castle/monsters/CastleMonsterGuideModel';
import { CastleMonsterGuideView } from '#game/castle/monsters/CastleMonsterGuideView';
import { EResPath } from '#main/ui/EResPath';

castleContents.btn_monsterGuide = {
  path: EResPath.CastleMonsterNode,
  prepare: (node) => node.addComponent(CastleMonsterGuideView),
  build(node) {
    const ctrl = new CastleMonsterGuideCtrl();
    ctrl.setView(node.getComponent(CastleMonsterGuideView)!);
    ctrl.setModel(new CastleMonsterGuideModel());
    ctrl.initData();
    // Later visits keep the filled lists but go back to the first one.
    return { revisit: () => ctrl.initData() };
  },
};
