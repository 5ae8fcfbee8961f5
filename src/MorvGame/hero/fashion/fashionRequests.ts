import { isPlaced } from '#game/hero/fashion/fashionRules';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { isAwaiting } from '#main/net/spendGuard';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';

/** Buys an outfit's next star. `onRaised` runs before other screens hear of it. */
export function raiseStar(skinId: string, onRaised: () => void): void {
  if (isAwaiting('skin_upStar')) return;
  HttpFunction.reqSkinUpgradeStar(skinId, (reply) => {
    SPlayer.Inst.hSkin.updateSkinList(reply);
    onRaised();
    Core.message.dispatchEvent('upgrade_skin_star');
    LogicFormula.calculateTotalCE(true);
  });
}

/** Takes a skill out of the current plan, or puts it into the first empty slot. */
export function toggleSkill(skillId: string): void {
  // Until the reply arrives, a second skill would be sent to the same slot.
  if (isAwaiting('skin_useSkill')) return;
  const { hSkin } = SPlayer.Inst;
  if (isPlaced(skillId)) hSkin.removeSkillSkill(skillId);
  else if (!hSkin.useSkinSkill(skillId)) Core.gui.toast(lang.format('cwym'));
}
