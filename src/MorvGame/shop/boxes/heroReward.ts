import type { Reward } from '#game/city/rewards/rewardCells';
import { HeroHeadCmpt, type HeroHeadData } from '#game/hero/heroes/HeroHeadCmpt';
import { heroConfig } from '#main/tables/initConfig';
import { RES, UIe } from '#main/ui/RES';

/** A hero as a reward. Without a quality of its own it has that of its row. */
export function heroReward(hero: HeroHeadData): Reward {
  const row = heroConfig.GetConfig(hero.id ?? '');
  const quality = hero.quality ?? String(row?.quality ?? 1);
  return {
    name: row?.name ?? '',
    quality: Number.parseInt(quality, 10),
    createCell: (use) =>
      RES.getPrefabAsync(UIe.Prefab.heroHead, (error, node) => {
        if (!node) return console.error(error);
        node.getComponent(HeroHeadCmpt)!.initParams({ ...hero, quality });
        use(node);
      }),
  };
}
