/*
 * Opens the rules dialog and, once its view is handed over, joins it to a new controller that
 * holds the texts.
 */
import { RuleTipsCtrl } from '#game/city/tips/older/RuleTipsCtrl';
import { RuleTipsView } from '#game/city/tips/older/RuleTipsView';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

export function openRuleTips(title: string, content: string): void {
  openScreen(UIID.RuleTips, RuleTipsView, (view) => {
    const ctrl = new RuleTipsCtrl();
    ctrl.setView(view);
    ctrl.setData(title, content);
  });
}
