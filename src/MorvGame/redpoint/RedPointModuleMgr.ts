import type { Node } from '#engine/Node';
import { Badge } from '#game/redpoint/badges';
import { dressBadge } from '#game/redpoint/dressBadge';
import { RPChallengeModule } from '#game/redpoint/modules/RPChallengeModule';
import { RPMailModule } from '#game/redpoint/modules/RPMailModule';
import { RPRankModule } from '#game/redpoint/modules/RPRankModule';
import { RPSweepModule } from '#game/redpoint/modules/RPSweepModule';
import { RPEquipRoot, RPMailRoot, RPRankRoot, RPSweepRoot } from '#game/redpoint/nodeNames';
import { EmRPModule } from '#game/redpoint/RedPointConst';
import { RedPointHelper } from '#game/redpoint/RedPointHelper';
import { RedPointItemView } from '#game/redpoint/RedPointItemView';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { RedPointTree } from '#game/redpoint/RedPointTree';
import { Core } from '#main/core/Core';
import { Singleton } from '#main/core/Singleton';

declare module '#main/core/view/RedPointView' {
  interface RedPointModules {
    [EmRPModule.Mail]: RPMailModule;
    [EmRPModule.Sweep]: RPSweepModule;
    [EmRPModule.Rank]: RPRankModule;
    [EmRPModule.ShenYuan]: RPChallengeModule;
  }
}

/** Registers the badge tree's modules, and attaches badges to buttons that have a child "RedPoint". */
export class RedPointModuleMgr extends Singleton<RedPointModuleMgr>() {
  /** Starts a new tree, so a second login keeps nothing of the first. */
  initModule(): void {
    RedPointTree.Inst.clear();
    RedPointHelper.Inst.redNameCheckedMap.clear();
    Core.redPoint.clear();
    Core.redPoint.addModule(EmRPModule.Mail, new RPMailModule());
    Core.redPoint.addModule(EmRPModule.Sweep, new RPSweepModule());
    Core.redPoint.addModule(EmRPModule.Rank, new RPRankModule());
    Core.redPoint.addModule(EmRPModule.ShenYuan, new RPChallengeModule());
  }

  /** Safe to repeat: a button keeps one badge. */
  addCommonBtn(button: Node, nodeName: string): void {
    const node = button.getChildByName('RedPoint')!;
    const view = node.getComponent(RedPointItemView) ?? node.addComponent(RedPointItemView);
    RedPointTree.Inst.getRedPointItem(nodeName)?.setRedPointObject(view.ctrl);
  }

  addMailBtn(button: Node): void {
    this.addCommonBtn(button, RPMailRoot);
  }

  addRankBtn(button: Node): void {
    this.addCommonBtn(button, RPRankRoot);
    // It only ever says that the ranks have opened.
    dressBadge(button.getChildByName('RedPoint')!, true);
  }

  /** No-op: the main screen sets the castle tab's badge from `castleTabWaits`. */
  addCastleBtn(_button: Node): void {}

  // Nothing calls the members below

  addEquipBtn(button: Node): void {
    this.addCommonBtn(button, RPEquipRoot);
  }

  /** The button carries the newcomer gifts' badge until the player has opened them. */
  addSweepBtn(button: Node): void {
    if (redPoint.isOpened(Badge.NewcomerGifts)) {
      this.addCommonBtn(button, RPSweepRoot);
      return;
    }
    button.active = true;
    redPoint.addRed(Badge.NewcomerGifts, button.getChildByName('RedPoint'));
  }
}
