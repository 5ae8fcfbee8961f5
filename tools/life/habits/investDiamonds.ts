/*
 * Makes at most one purchase per call, and only while the workshop's panel is open.
 */
import { FactoryUpCmpt, UpState } from '#game/castle/workshop/FactoryUpCmpt';
import { canPay, diamonds } from '#game/city/items/purse';
import { shown } from '../Person';
import type { Habit } from './Habit';

/** Unlocks and upgrades the workshop's buildings, which pay back more than they cost. */
export const investDiamonds: Habit = {
  async act(player) {
    const panel = shown('factoryup');
    const building = panel?.getComponent(FactoryUpCmpt);
    if (!panel || !building) return false;
    // This one flag picks both the button and its price label; if they disagreed, the diamonds
    // would be checked against the wrong price.
    const isLocked = building.state === UpState.Unlock;
    const button = shown(isLocked ? 'unlockButton' : 'upgradeButton', panel);
    const price = Number((isLocked ? building.unlockComs : building.upgradeComs).string);
    return !!button && canPay(diamonds(price)) && player.tap(button);
  },
};
