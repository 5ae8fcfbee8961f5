/*
 * Registers the book as the castle content under btn_magic and provides two features to code that
 * reaches them by name. All of this happens on loading, so the module has to be imported before
 * any of it is used.
 */
import { CastleMagicCtrl } from '#game/castle/book/CastleMagicCtrl';
import { CastleMagicModel } from '#game/castle/book/CastleMagicModel';
import { CastleMagicView } from '#game/castle/book/CastleMagicView';
import { SpecialSkillsTreeView } from '#game/castle/book/tree/SpecialSkillsTreeView';
import { SpecialSkillsView } from '#game/castle/book/tree/SpecialSkillsView';
import { castleContents } from '#game/castle/castleContents';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { Core } from '#main/core/Core';
import { provide } from '#main/core/features';
import { SPlayer } from '#main/player/SPlayer';
import { EResPath } from '#main/ui/EResPath';
import { UIID } from '#main/ui/UIID';

castleContents.btn_magic = {
  path: EResPath.CastleMagicNode,
  // Has to precede build, which takes this component for granted.
  prepare: (node) => node.addComponent(CastleMagicView),
  build(node) {
    const ctrl = new CastleMagicCtrl(node.getComponent(CastleMagicView)!, new CastleMagicModel());
    // The content is being built anew, so the mark is cleared; once it is set again, isStale
    // reports the content as outdated.
    SPlayer.Inst.newUnlockSkill = false;
    return {
      revisit: () => ctrl.updateListView(),
      leave() {
        for (const popup of [UIID.CastleSkillDetails, UIID.MiYanLayer]) Core.gui.remove(popup);
      },
      isStale: () => SPlayer.Inst.newUnlockSkill,
      discard: () => ctrl.unRegisterListener(),
    };
  },
};

provide('cardAtlas', {
  // Looks the manager up at the call, not on loading.
  setSyntheticAtlasCount: (cardId) => SkillSelectMgr.Instance.setSyntheticAtlasCount(cardId),
});
provide('specialSkills', { openList: SpecialSkillsView.open, openTree: SpecialSkillsTreeView.open });
