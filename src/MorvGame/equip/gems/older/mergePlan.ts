/*
 * Works out which spare gems would be used up by merging each slot's gems from the lowest quality
 * upwards. Products of one step count as material for the next, but only gems from the bag are
 * listed.
 */
import { PLANS } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import type { GemstoneModel } from '#main/player/older/GemstoneModel';
import { Constants } from '#main/tables/settings/Constants';

/** The older template's merge plan, over its own bag. The screens use `LogicFormula.mergerGemData`. */
export function getTotalMergerGemstone(): { gem: GemstoneModel; showCount: number }[] {
  const { MaxGemstoneQuality, MinMergerNumber } = Constants;
  const inlaid = PLANS.flatMap((plan) => Morv.hero?.getAllInlayGemstones(plan) ?? []);
  const spares = Morv.backpackSystem.getGemstonesList().map((gem) => {
    // Each plan's inlaid copy is kept, and one more if locked: of 5 copies, two inlaid and locked,
    // 2 are spare.
    const kept = inlaid.filter((id) => id === gem.id).length + (gem.isLock ? 1 : 0);
    return { gem, showCount: Math.max(0, gem.count - kept) };
  });
  const plan: typeof spares = [];
  for (const slot of new Set(spares.map(({ gem }) => gem.equipPos))) {
    let products = 0;
    for (let quality = 1; quality < MaxGemstoneQuality; quality++) {
      const stacks = spares.filter(({ gem }) => gem.equipPos === slot && gem.quality === quality);
      const merges = Math.floor(
        stacks.reduce((sum, { showCount }) => sum + showCount, products) / MinMergerNumber,
      );
      // Products are used first. If 3 make one, spares of 4 and 3 give 2 merges and list 4 and 2;
      // those 2 products with 5 spares of the next quality give 2 more and list 4.
      let missing = merges * MinMergerNumber - products;
      for (const { gem, showCount } of stacks) {
        if (missing > 0 && showCount > 0) plan.push({ gem, showCount: Math.min(missing, showCount) });
        missing -= showCount;
      }
      products = merges;
    }
  }
  return plan;
}
