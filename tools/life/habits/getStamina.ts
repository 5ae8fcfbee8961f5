import { canPay, diamonds, owned } from '#game/city/items/purse';
import { PhysicalBuyPopCmpt } from '#game/recharge/stamina/PhysicalBuyPopCmpt';
import { Item } from '#main/player/items/Item';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** Less than this doesn't pay for every level. */
const LOW = 20;
/** The day's last purchases are left, for other things that diamonds buy. */
const SPARED_PURCHASES = 2;

/** Looks for more stamina once a session: free supplies, and what diamonds buy early in the day. */
export const getStamina: Habit = {
  async act(player) {
    const offers = shown('physicalBuyPop')?.getComponent(PhysicalBuyPopCmpt);
    if (offers) return accept(player, offers);
    const counter = shown('PropertyCell03');
    if (!counter || owned(Item.stamina) >= LOW || player.visited.has(counter.name)) return false;
    if (!(await player.tap(counter))) return false;
    player.visited.add(counter.name);
    return true;
  },
};

async function accept(player: Player, offers: PhysicalBuyPopCmpt): Promise<boolean> {
  const { buyButton, buyUses, price, supplyRed } = offers;
  const station = supplyRed.isLive && supplyRed.parent;
  if (station && player.isWorthTrying(station)) return player.tryOut(station);
  const isWorthIt = Number.parseInt(buyUses.string, 10) > SPARED_PURCHASES;
  return isWorthIt && canPay(diamonds(Number(price.string))) && player.tap(buyButton.node);
}
