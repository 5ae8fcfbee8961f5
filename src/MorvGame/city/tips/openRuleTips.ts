/*
 * Opens the rules dialog by its id and, when its node is added, gives it a view and a new
 * controller with the texts.
 */
import { RuleTipsCtrl } from '#game/city/tips/RuleTipsCtrl';
import { RuleTipsView } from '#game/city/tips/RuleTipsView';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

export function openRuleTips(title: string, content: string): void {
  Core.gui.open(UIID.RuleTips, null, {
    onAdded(node) {
      const ctrl = new RuleTipsCtrl();
      ctrl.setView(node.addComponent(RuleTipsView));
      ctrl.setData(title, content);
    },
  });
}
