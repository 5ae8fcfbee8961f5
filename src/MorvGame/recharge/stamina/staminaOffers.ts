/** What the stamina pop-ups share. */
import { shopConfig } from '#main/tables/initConfig';

const STAMINA_GOODS = '4';

/** Returns the row of "Shop" that sells stamina for diamonds. */
export function diamondOffer() {
  const [{ _id, price, times, count, rewards }] = shopConfig.GetTypeArrConfig(STAMINA_GOODS);
  return { id: _id, price, times, stamina: count ?? rewards[0].count };
}

export const countColor = (count: number): string => (count >= 1 ? '#14FF00' : '#FF0000');
